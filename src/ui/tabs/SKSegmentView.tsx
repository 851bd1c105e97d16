/*
 * Draws a row of buttons that act as a radio group and keeps the index of the chosen one in its
 * own state. A press on another segment stores its index, which redraws the row, and then hands
 * index and text to the owner.
 */
import {useState} from 'react';
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, BorderColor, SKColors} from '@/core/theme/SKColors';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';

type SKSegmentViewProps = {
  /**
   * Each text is also the React key of its segment, so no two may be equal.
   */
  items: readonly string[];
  /** Chosen at first. */
  selected?: number;
  onChange: (index: number, text: string) => void;
  /** What the choice is about, for a screen reader. */
  label?: string;
  style?: StyleProp<ViewStyle>;
};

/** The choice between two values in a form. */
export function SKSegmentView({items, selected = 0, onChange, label, style}: SKSegmentViewProps) {
  // `selected` only seeds this state. A later change of the prop doesn't move the choice, unless
  // the owner mounts the component anew, as with another `key`.
  const [chosen, setChosen] = useState(selected);
  return (
    <View
      role="radiogroup"
      aria-label={label}
      style={[
        CommonStyles.flexRow,
        CommonStyles.borderWidth1,
        CommonStyles.hideOverflow,
        styles.frame,
        BorderColor(SKColors.grey100),
        BackgroundColor(SKColors.grey50),
        style,
      ]}
    >
      {items.map((item, index) => (
        <CustomButton
          key={item}
          disableEffect
          accessibilityRole="radio"
          aria-checked={index === chosen}
          onPress={() => {
            // `onChange` runs only for a real change: with 0 chosen, a press on 0 ends here, while
            // one on 1 reports 1 and its text.
            if (index === chosen) return;
            setChosen(index);
            onChange(index, item);
          }}
          style={[
            CommonStyles.flexOne,
            CommonStyles.flexCenter,
            styles.segment,
            index === chosen && [CommonStyles.shadow, BackgroundColor()],
          ]}
        >
          <SKTextLabel
            text={item}
            shouldParse
            fontType="medium"
            fontSize={SKFontSize.size14}
            numberOfLines={1}
            color={index === chosen ? SKColors.grey700 : SKColors.grey500}
          />
        </CustomButton>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: {borderRadius: 25},
  segment: {height: 36, borderRadius: 25, paddingHorizontal: SKMargin.m8},
});
