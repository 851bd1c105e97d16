/*
 * Lays out the marks it is given as a radio group of round buttons. The callers decide the look,
 * the ground colour and which mark is chosen; a tap only passes on the mark's value.
 */
import {type ReactNode} from 'react';
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';

import {BackgroundColor, type SKColors} from '@/core/theme/SKColors';
import {CustomButton} from '@/core/ui/CustomButton';

/**
 * `value` serves as React key, spoken label and reported answer at once, so it must be unique
 * within the row.
 */
type RatingRowProps = {
  marks: {value: string; isChosen: boolean; ground?: SKColors; look: ReactNode}[];
  onSelect: (value: string) => void;
  style?: StyleProp<ViewStyle>;
};

/** Five round buttons, from the worst to the best. */
export function RatingRow({marks, onSelect, style}: RatingRowProps) {
  return (
    <View accessibilityRole="radiogroup" style={[styles.row, style]}>
      {marks.map(({value, isChosen, ground, look}) => (
        <CustomButton
          key={value}
          accessibilityRole="radio"
          aria-checked={isChosen}
          accessibilityLabel={value}
          onPress={() => onSelect(value)}
          style={[styles.button, ground !== undefined && BackgroundColor(ground)]}
        >
          {look}
        </CustomButton>
      ))}
    </View>
  );
}

/**
 * Five buttons of 58 need 290 across. In less room they shrink, and the aspect ratio lowers the
 * height with the width, so they stay round.
 */
const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-around'},
  // Smaller only where five of them would not fit beside each other.
  button: {
    flexShrink: 1,
    width: 58,
    aspectRatio: 1,
    borderRadius: 29,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
