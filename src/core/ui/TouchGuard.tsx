import {type ReactNode} from 'react';
import {type GestureResponderEvent, View} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {meetsShield, shieldPlace} from '@/platform/shield';
import {type Place} from '@/platform/shield.types';
import {SKToastMsg} from './SKToastMsg';

/** Where the user touched last, unless another touch there is meant as well. */
let touched: Place | undefined;

/** Call it when another screen or overlay shows: the second tap of the double tap that brought it must not act there. */
export const guardNewView = () => touched && shieldPlace(touched);

/** Call it when the last touch can at once be followed by another one at the same place, as on "Back". */
export const welcomeNextTouch = () => {
  touched = undefined;
};

function holdsBack({nativeEvent}: GestureResponderEvent): boolean {
  touched = {x: nativeEvent.pageX, y: nativeEvent.pageY};
  SKToastMsg.noteTouch();
  return meetsShield(touched);
}

/** Lies around everything and hears of each touch first: one touch opens one page, and sends a notice away. */
export function TouchGuard({children}: {children: ReactNode}) {
  return (
    <View style={CommonStyles.flexOne} onStartShouldSetResponderCapture={holdsBack}>
      {children}
    </View>
  );
}
