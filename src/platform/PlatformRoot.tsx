import {type ReactNode} from 'react';

import {HiddenPages} from './runPage';

/** Drawn once around the whole app: what the platform layer itself has to draw. */
export function PlatformRoot({children}: {children: ReactNode}) {
  return (
    <>
      {children}
      <HiddenPages />
    </>
  );
}
