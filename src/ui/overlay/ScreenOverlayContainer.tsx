import {type ReactNode, useEffect, useReducer} from 'react';
import {View} from 'react-native';

import {navigationRef} from '@/core/navigation/navigationRef';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {guardNewView} from '@/core/ui/TouchGuard';

/** Draws the overlay stack above the screens, its children. The layer mounted last is the one that draws. */
export function ScreenOverlayContainer({children}: {children?: ReactNode}) {
  const [, redraw] = useReducer((count: number) => count + 1, 0);

  useEffect(() => {
    ScreenOverlayManager.shared.updateObserver = () => {
      guardNewView();
      redraw();
    };
    // An overlay may have come between the first drawing and this effect.
    redraw();
    return navigationRef.addListener('state', ScreenOverlayManager.followScreens);
  }, []);

  const overlays = ScreenOverlayManager.getScreens();
  return (
    <>
      {children !== undefined && (
        // The phone's screen reader would otherwise go on into the screens that an overlay covers.
        <View
          style={CommonStyles.flexOne}
          importantForAccessibility={ScreenOverlayManager.isOpen() ? 'no-hide-descendants' : 'auto'}
        >
          {children}
        </View>
      )}
      {overlays}
    </>
  );
}
