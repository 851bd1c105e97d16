import {StyleSheet, View} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {CustomButton} from '@/core/ui/CustomButton';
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
  return (
    <View style={[CommonStyles.row, styles.setting]}>
      <SKTextLabel
        text={label}
        fontSize={SKFontSize.size12}
        color={SKColors.grey400}
        numberOfLines={2}
        style={styles.label}
      />
      {onChange && (
        <>
          <SKSwitch
            value={value}
            onValueChange={onChange}
            accessibilityLabel={label}
            style={[CommonStyles.smallSwitch, styles.switch]}
          />
          {/* The switch is too small for a finger, and speaks for itself. */}
          <CustomButton
            disableEffect
            focusable={false}
            aria-hidden
            importantForAccessibility="no"
            onPress={() => onChange(!value)}
            style={StyleSheet.absoluteFill}
          />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  setting: {flexShrink: 1, minHeight: 44},
  label: {flexShrink: 1},
  // The room that it gave up by being drawn smaller.
  switch: {marginStart: -3, marginEnd: -8},
});
