import {type ReactNode} from 'react';
import {View} from 'react-native';
import {Directions, Gesture, GestureDetector} from 'react-native-gesture-handler';
import {useSharedValue} from 'react-native-reanimated';
import {scheduleOnRN} from 'react-native-worklets';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {LayoutAnimationUtil} from '@/core/ui/LayoutAnimationUtil';
import {useGestureKey} from '@/platform/gestures';
import {setPrinterSettings} from '@/state/appSettings/appSettingsSlice';
import {store} from '@/state/store';

function changeCamera(): void {
  LayoutAnimationUtil.animateEaseInOut();
  store.dispatch(setPrinterSettings({rearcamera: !store.getState().appSettings.printerSettings.rearcamera}));
}

/** In points. */
const APART = 30;

/** What only the staff knows: three taps for the full screen, two fingers drawn down for the other camera. */
export function DeskGestures({onFullScreen, children}: {onFullScreen: () => void; children: ReactNode}) {
  useGestureKey('f', changeCamera);
  const first = useSharedValue({x: 0, y: 0});
  const taps = Gesture.Tap()
    .numberOfTaps(3)
    .onBegin(({x, y}) => {
      first.value = {x, y};
    })
    .onEnd(({x, y}, isDone) => {
      // Three quick touches of different things are none of this; the gesture's own limit holds for each touch alone.
      const isOnePlace = Math.hypot(x - first.value.x, y - first.value.y) < APART;
      if (isDone && isOnePlace) scheduleOnRN(onFullScreen);
    });
  const fling = Gesture.Fling()
    .direction(Directions.DOWN)
    .numberOfPointers(2)
    .onStart(() => scheduleOnRN(changeCamera));
  return (
    <GestureDetector gesture={Gesture.Simultaneous(taps, fling)}>
      <View collapsable={false} style={CommonStyles.flexOne}>
        {children}
      </View>
    </GestureDetector>
  );
}
