import {type ReactElement, use, useLayoutEffect, useRef} from 'react';

import {NewDataContext} from './NewData';

type LateRowProps = {isLate: boolean; children: ReactElement | null};

/** A row that is late shows what it showed before until the rows in the window are there. */
export function LateRow({isLate, children}: LateRowProps) {
  const former = useRef(children);
  const shown = isLate && use(NewDataContext) ? former.current : children;
  useLayoutEffect(() => {
    former.current = shown;
  }, [shown]);
  return shown;
}
