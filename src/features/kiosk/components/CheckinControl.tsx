import {StyleSheet, View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {ImageSize, SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, BorderColor, colorOnTheme, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextLabel} from '@/core/ui/SKTextLabel';

type CheckinControlProps = {
  text: string;
  /** Stands below the text. */
  time?: string;
  /** Says which of several it is to those who can't see it. */
  label?: string;
  isDone: boolean;
  /** In the event's colour; otherwise white, and green once it is done. */
  isFilled?: boolean;
  onPress: () => void;
  onEdit?: () => void;
  onReset?: () => void;
};

function lookOf(isDone: boolean, isFilled: boolean) {
  if (isFilled) {
    return {color: isDone ? SKColors.grey700 : colorOnTheme(), box: BackgroundColor(SKColors.theme, isDone ? 0.5 : 1)};
  }
  if (isDone)
    return {color: SKColors.green300, box: [BackgroundColor(SKColors.green50), BorderColor(SKColors.green100)]};
  return {color: SKColors.grey400, box: [BackgroundColor(), BorderColor(SKColors.grey200)]};
}

/** Checks somebody in or out; once that is done, it can only be corrected or undone. */
export function CheckinControl({
  text,
  time,
  label = text,
  isDone,
  isFilled = false,
  onPress,
  onEdit,
  onReset,
}: CheckinControlProps) {
  const {color, box} = lookOf(isDone, isFilled);
  const {kEdit, kReset} = LanguageText.dynamic;
  const icon = (name: string, glyph: SKIconType, run: () => void) => (
    <CustomButton accessibilityLabel={`${name}: ${label}`} onPress={run} style={[CommonStyles.flexCenter, styles.icon]}>
      <SKIcon icon={glyph} size={SKFontSize.size16} color={color} />
    </CustomButton>
  );
  return (
    <View style={[CommonStyles.flexOne, CommonStyles.flexRow, CommonStyles.hideOverflow, styles.box, box]}>
      <CustomButton
        disabled={isDone}
        accessibilityLabel={label}
        onPress={onPress}
        style={[CommonStyles.flexOne, CommonStyles.justifyCenter, styles.text]}
      >
        <SKTextLabel
          text={text}
          fontType="bold"
          fontSize={isFilled ? SKFontSize.size14 : SKFontSize.size12}
          color={color}
          numberOfLines={2}
        />
        {time ? <SKTextLabel text={time} fontSize={SKFontSize.size12} color={color} numberOfLines={2} /> : null}
      </CustomButton>
      {isDone && onEdit && icon(kEdit, SKIconType.editPencil, onEdit)}
      {isDone && onReset && icon(kReset, SKIconType.change, onReset)}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {minHeight: 48, borderRadius: 8, borderWidth: 1, borderColor: 'transparent'},
  text: {paddingStart: SKMargin.m8, paddingVertical: SKMargin.m4},
  // On the narrowest phones two of them leave just enough room for a date.
  icon: {width: ImageSize(30)},
});
