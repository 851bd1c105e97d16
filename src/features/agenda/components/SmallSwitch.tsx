import {useContext} from 'react';
import {StyleSheet, View} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {ThemeContext} from '@/core/theme/ThemeContext';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {SKSwitch} from '@/ui/input/SKSwitch';

type SmallSwitchProps = {
  label: string;
  value: boolean;
  /** Without it there is only the label. */
  onChange?: (value: boolean) => void;
};

/** A setting of the list below it. */
export function SmallSwitch({label, value, onChange}: SmallSwitchProps) {
  useContext(ThemeContext);
  return (
    <View style={[CommonStyles.flexRow, CommonStyles.alignCenter, styles.setting]}>
      <SKTextLabel
        text={label}
        fontSize={SKFontSize.size12}
        color={SKColors.grey400}
        numberOfLines={2}
        onPress={onChange && (() => onChange(!value))}
        style={styles.label}
      />
      {onChange && (
        <SKSwitch
          value={value}
          onValueChange={onChange}
          accessibilityLabel={label}
          style={[CommonStyles.smallSwitch, styles.switch]}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  setting: {flexShrink: 1, minHeight: 40},
  label: {flexShrink: 1},
  // The room that it gave up by being drawn smaller.
  switch: {marginStart: -3, marginEnd: -8},
});
