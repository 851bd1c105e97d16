import {useEffect, useRef} from 'react';

import {useAppSelector} from './hooks';

/** Runs when the event's content has changed: what could not be drawn may be sound again. */
export function useNewContent(run: () => void): void {
  const content = useAppSelector(state => state.appOther);
  const former = useRef(content);
  useEffect(() => {
    if (former.current === content) return;
    former.current = content;
    run();
  }, [content, run]);
}
