import {useEffect, useReducer} from 'react';

import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';

/** Draws the overlay stack. It lies above the screens; the layer mounted last is the one that draws. */
export function ScreenOverlayContainer() {
  const [, redraw] = useReducer((count: number) => count + 1, 0);

  useEffect(() => {
    ScreenOverlayManager.shared.updateObserver = redraw;
    // An overlay may have come between the first drawing and this effect.
    redraw();
  }, []);

  return ScreenOverlayManager.getScreens();
}
