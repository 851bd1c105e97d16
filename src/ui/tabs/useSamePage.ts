import {Children, isValidElement, type ReactNode, useEffectEvent, useLayoutEffect, useRef} from 'react';

/** Calls `follow` when the page in view has got another place, because others came or went before it. */
export function useSamePage(pages: ReactNode, page: number, follow: (page: number) => void): void {
  const keys = Children.map(pages, (child, index) => `${(isValidElement(child) && child.key) || index}`) ?? [];
  const order = keys.join('\n');
  const inView = useRef({order, key: keys[page]});

  const find = useEffectEvent(() => {
    const {key, order: former} = inView.current;
    const place = order === former ? page : keys.indexOf(key);
    // One that has gone leaves its place to the next.
    const next = place < 0 ? page : place;
    inView.current = {order, key: keys[next]};
    if (next !== page) follow(next);
  });
  useLayoutEffect(() => find(), [order, page]);
}
