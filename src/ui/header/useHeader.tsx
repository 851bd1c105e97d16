import {useLayoutEffect, useReducer, useRef} from 'react';

import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {type HeaderRecord, navBarWithProps} from './navBarWithProps';

type Held = {header: HeaderRecord; redraw?: () => void};

function ScreenHeader({held, given}: {held: Held; given: object}) {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  useLayoutEffect(() => {
    held.redraw = redraw;
    return () => {
      held.redraw = undefined;
    };
  }, [held]);
  return navBarWithProps(held.header)(given);
}

/** The screen's own header, drawn anew with the screen. Without one, that of the screen's table stays. */
export function useHeader(header: HeaderRecord | false): void {
  const {setHeader} = useRootNavigation();
  const shown = useRef<Held>(undefined);
  useLayoutEffect(() => {
    if (!header) return;
    if (shown.current) {
      shown.current.header = header;
      shown.current.redraw?.();
      return;
    }
    const held: Held = {header};
    shown.current = held;
    setHeader(given => <ScreenHeader held={held} given={given} />);
  });
}
