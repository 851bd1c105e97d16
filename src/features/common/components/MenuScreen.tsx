import {type ReactNode, type RefObject, useContext} from 'react';
import {View} from 'react-native';

import {BottomBar} from '@/app/menu/BottomBar';
import {FloatingButton} from '@/app/menu/FloatingButton';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {ThemeContext} from '@/core/theme/ThemeContext';

/** The frame of a menu tab's screen. Another touch of its tab leads `refList` back to its start. */
export function MenuScreen({refList, children}: {refList?: RefObject<unknown>; children: ReactNode}) {
  useContext(ThemeContext);
  return (
    <View style={[CommonStyles.flexOne, BackgroundColor(SKColors.grey50)]}>
      <View style={CommonStyles.flexOne}>{children}</View>
      <FloatingButton />
      <BottomBar refList={refList} />
    </View>
  );
}
