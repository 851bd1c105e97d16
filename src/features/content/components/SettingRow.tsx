/*
 * Draws one setting around the same two texts in one of two forms. With a toggle, the row and the
 * switch at its end both report the new value through the same callback; otherwise the row opens a
 * choice and ends in a chevron. The row keeps no state of its own, so what it shows changes only
 * when its props do.
 */
import {Pressable, StyleSheet, View} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {SKSwitch} from '@/ui/input/SKSwitch';

/**
 * `change` is given the wanted value and not a mere signal to flip: a press on the row while
 * `value` is true calls change(false).
 */
export type Toggle = {value: boolean; change: (value: boolean) => void};
export type Choice = {current?: string; open: () => void};

type SettingRowProps = {title: string; description: string; toggle?: Toggle; choice?: Choice};

/** A setting with its switch, or with what is chosen and the way to the choice. */
export function SettingRow({title, description, toggle, choice}: SettingRowProps) {
  const style = [CommonStyles.row, CommonStyles.borderRadiusStandard, styles.row, BackgroundColor()];
  const texts = (
    <View style={[CommonStyles.flexOne, styles.texts]}>
      <SKTextLabel text={title} fontType="medium" />
      <SKTextLabel text={description} fontSize={SKFontSize.size12} color={SKColors.grey400} />
    </View>
  );
  // The toggle is looked at first, so a choice passed along with it is not drawn.
  if (toggle) {
    return (
      // The switch speaks for the row, and takes the keys.
      <CustomButton {...silent} onPress={() => toggle.change(!toggle.value)} style={style}>
        {texts}
        {/* A press of the switch itself must not reach the row as well. */}
        <Pressable {...silent} onPress={() => undefined}>
          <SKSwitch value={toggle.value} onValueChange={toggle.change} accessibilityLabel={title} />
        </Pressable>
      </CustomButton>
    );
  }
  return (
    <CustomButton onPress={choice?.open} style={style}>
      {texts}
      {choice?.current !== undefined && <SKTextLabel text={choice.current} fontSize={SKFontSize.size14} />}
      <SKIcon icon={SKIconType.chevronRight} size={SKFontSize.size12} color={SKColors.grey300} />
    </CustomButton>
  );
}

/**
 * Spread on the row and on the Pressable around the switch. A parent that is itself accessible
 * would hide the switch inside it from a screen reader, so both wrappers step back.
 */
const silent = {accessible: false, focusable: false, accessibilityRole: 'none'} as const;

const styles = StyleSheet.create({
  row: {minHeight: 64, padding: SKMargin.m16, gap: SKMargin.m12},
  texts: {gap: 2},
});
