import {cloneElement, type ReactElement} from 'react';

import {memo} from './memo';

/** Draws anew, when colours or texts change, what is kept as it was made: a row of a list, the content of an overlay. */
export const Redrawn = memo(function Redrawn({children}: {children: ReactElement | null}) {
  return children && cloneElement(children);
});
