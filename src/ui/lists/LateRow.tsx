import {type ReactElement, useDeferredValue, useLayoutEffect, useRef} from 'react';

type LateRowProps = {isLate: boolean; children: ReactElement | null};

/** A row that is late shows what it showed before until there is nothing else to do. */
export function LateRow({isLate, children}: LateRowProps) {
  const former = useRef(children);
  // Nothing is put off for rows in time, such as those that come in while the user scrolls.
  const settled = useDeferredValue(isLate ? children : null);
  const shown = isLate && settled !== children ? former.current : children;
  useLayoutEffect(() => {
    former.current = shown;
  }, [shown]);
  return shown;
}
