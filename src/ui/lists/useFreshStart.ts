import {type RefObject, useEffect, useRef} from 'react';

import {type RecyclingListRef} from './RecyclingList';

/** What the user has asked for anew is shown from its start; `wish` names it. */
export function useFreshStart<Item>(list: RefObject<RecyclingListRef<Item> | null>, wish: string): void {
  const shown = useRef(wish);
  useEffect(() => {
    if (shown.current !== wish) list.current?.scrollToOffset({offset: 0, animated: false});
    shown.current = wish;
  }, [list, wish]);
}
