import {type ReactNode, type RefObject} from 'react';
import {View} from 'react-native';

import {BottomBar} from '@/app/menu/BottomBar';
import {FloatingButton} from '@/app/menu/FloatingButton';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';

type MenuScreenProps = {
  refList?: RefObject<unknown>;
  /** What the floating button does in place of offering the event's quick actions; null leaves it out. */
  action?: {label: string; onPress: () => void} | null;
  children: ReactNode;
};

/** The frame of a menu tab's screen. Another touch of its tab leads `refList` back to its start. */
export function MenuScreen({refList, action, children}: MenuScreenProps) {
  return (
    <View style={[CommonStyles.flexOne, BackgroundColor(SKColors.grey50)]}>
      <View style={CommonStyles.flexOne}>{children}</View>
      {action !== null && <FloatingButton {...action} />}
      <BottomBar refList={refList} />
    </View>
  );
}
