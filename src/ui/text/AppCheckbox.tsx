import {type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle} from 'react-native';

import {NetworkAPI} from '@/core/http/NetworkAPI';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {ImageWidthHeight, SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, BorderColor, SKColors, TextColor} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {AppImage} from '@/core/ui/AppImage';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKButton} from '@/core/ui/SKButton';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextLabel} from '@/core/ui/SKTextLabel';

type AppCheckboxProps = {
  /** What it answers, which a phone's screen reader says behind the option. A browser reads it from what lies around. */
  question?: string;
  /** With `type` "image" the server path of the option's picture. */
  text: string;
  type?: 'image' | (string & {});
  selected?: boolean;
  /** One of several options, of which only one can be chosen. */
  isRadioButton?: boolean;
  hasBorder?: boolean;
  /** Shows the result behind the option. */
  hasAnswered?: boolean;
  /** 0 to 100. */
  barPercent?: number;
  /** A small text to touch below the option, such as the number of votes. */
  subtitle?: string;
  fontSize?: number;
  numberOfLines?: number;
  textStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  /** The row gives its text, the subtitle nothing. */
  onPress?: (text?: string) => void;
};

/** One option to choose, in polls, forms and settings. */
export function AppCheckbox({
  question,
  text,
  type,
  selected = false,
  isRadioButton = false,
  hasBorder = false,
  hasAnswered = false,
  barPercent = 0,
  subtitle,
  fontSize = SKFontSize.size14,
  numberOfLines,
  textStyle,
  style,
  onPress,
}: AppCheckboxProps) {
  const {radio, radioSelected, checkbox, checkboxChecked} = SKIconType;
  const [off, on] = isRadioButton ? [radio, radioSelected] : [checkbox, checkboxChecked];
  const isPale = hasBorder || (isRadioButton && !selected);

  return (
    <CustomButton
      accessibilityRole={isRadioButton ? 'radio' : 'checkbox'}
      aria-checked={selected}
      accessibilityHint={question}
      disabled={!onPress}
      onPress={() => onPress?.(text)}
      style={[style, CommonStyles.flexRow, hasBorder ? [styles.card, BorderColor(SKColors.grey300)] : styles.row]}
    >
      <SKIcon
        icon={selected ? on : off}
        size={SKFontSize.size20}
        color={isPale ? SKColors.grey200 : SKColors.theme}
        style={styles.glyph}
      />
      <View style={CommonStyles.flexOne}>
        <View style={CommonStyles.paddingHorizontal12}>
          {hasAnswered && (
            <View style={[styles.result, {width: `${barPercent}%`}, BackgroundColor(SKColors.theme, 0.2)]} />
          )}
          {type === 'image' ? (
            <AppImage
              source={NetworkAPI.getFilePath(text)}
              style={[CommonStyles.borderRadiusStandard, styles.picture]}
            />
          ) : (
            <SKTextLabel
              text={text}
              shouldParse
              fontSize={fontSize}
              numberOfLines={numberOfLines}
              style={[styles.text, textStyle]}
            />
          )}
        </View>
        {subtitle ? (
          <SKButton
            type="text"
            text={subtitle}
            fontSize={SKFontSize.size10}
            txtStyle={TextColor(SKColors.grey300)}
            hitSlop={SKMargin.m8}
            onPress={() => onPress?.()}
            style={[CommonStyles.noHeightConstraint, styles.subtitle]}
          />
        ) : null}
      </View>
    </CustomButton>
  );
}

const styles = StyleSheet.create({
  card: {borderWidth: 1, borderRadius: 4, padding: SKMargin.m12, marginVertical: SKMargin.m4},
  row: {paddingVertical: SKMargin.m8},
  // On one line with the text beside it, which is smaller.
  glyph: {marginVertical: 6, marginEnd: SKMargin.m4},
  result: {position: 'absolute', start: 0, top: 0, bottom: 0, borderRadius: 4},
  picture: {...ImageWidthHeight(100, 100)},
  text: {marginVertical: SKMargin.m8},
  subtitle: {alignSelf: 'flex-start', paddingHorizontal: SKMargin.m12, paddingBottom: 0},
});
