import {type ReactNode} from 'react';
import {type GestureResponderEvent, View} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {meetsShield, shieldPlace} from '@/platform/shield';
import {SKToastMsg} from './SKToastMsg';

/** Where the user touched last. */
let touched = {x: -100, y: -100};

/** Call it when another screen or overlay shows: the second tap of the double tap that brought it must not act there. */
export const guardNewView = () => shieldPlace(touched);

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
