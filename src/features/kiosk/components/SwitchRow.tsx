/*
 * Lays out a title, an optional note and a switch in one row. The switch shows the value it is
 * given, so it moves for good only when the parent changes that value.
 */
import {StyleSheet, View} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {SKSwitch} from '@/ui/input/SKSwitch';

/**
 * An undefined value counts as off, and an empty note takes up no line.
 */
type SwitchRowProps = {title: string; note?: string; value: boolean | undefined; onPress: () => void};

/** A setting that is on or off, inside a panel. */
export function SwitchRow({title, note, value = false, onPress}: SwitchRowProps) {
  return (
    <View style={[CommonStyles.row, styles.row]}>
      <View style={CommonStyles.flexOne}>
        <SKTextLabel text={title} />
        {note ? <SKTextLabel text={note} fontSize={SKFontSize.size12} color={SKColors.grey400} /> : null}
      </View>
      <SKSwitch value={value} onValueChange={onPress} accessibilityLabel={title} />
    </View>
  );
}

const styles = StyleSheet.create({row: {minHeight: 48, gap: SKMargin.m12}});
