import {Component, type ReactNode} from 'react';
import {type StyleProp, Text, type TextProps, type TextStyle} from 'react-native';

import {parseCurrentLanguageContent} from '@/core/common/text';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {fontFamilyWithType} from '@/core/theme/fonts';
import {SKFontSize} from '@/core/theme/sizes';
import {SKColors, TextColor} from '@/core/theme/SKColors';
import {ThemeContext} from '@/core/theme/ThemeContext';
import {textAlignment} from '@/platform/textAlign';
import {textLinesProps} from '@/platform/textMeasure';
import {readingMark} from './readingMark';

export type FontType = 'regular' | 'medium' | 'bold';

export type SKTextLabelProps = Omit<TextProps, 'onPress' | 'style' | 'disabled'> & {
  /** Drawn before the children; a list holds runs of text. */
  text?: ReactNode;
  /** "default", "bebas", "icon", "custom", "inherit" or the name of a font. */
  fontFamily?: string;
  fontType?: FontType;
  fontSize?: number;
  color?: SKColors;
  colorOpacity?: number;
  textAlign?: TextStyle['textAlign'];
  /** Draws only the current language's part of `text`. */
  shouldParse?: boolean;
  disabled?: boolean;
  onPress?: () => void;
  onLineCount?: (lines: number) => void;
  style?: StyleProp<TextStyle>;
};

/** Every text and every icon of the app. */
export class SKTextLabel extends Component<SKTextLabelProps> {
  static contextType = ThemeContext;

  render() {
    const {
      text,
      fontFamily = 'default',
      fontType,
      fontSize = SKFontSize.size16,
      color = SKColors.grey700,
      colorOpacity,
      textAlign = 'auto',
      numberOfLines = 0,
      shouldParse = false,
      disabled = false,
      onPress,
      onLineCount,
      style,
      children,
      ...rest
    } = this.props;

    const shown = shouldParse && typeof text === 'string' ? parseCurrentLanguageContent(text) : text;
    const computed: TextStyle = TextColor(color, colorOpacity);
    if (fontFamily !== 'inherit') {
      computed.fontSize = fontSize;
      computed.textAlign = textAlignment(textAlign);
      computed.fontFamily = fontFamilyWithType(fontFamily, fontType);
      if (fontFamily !== 'icon') computed.lineHeight = fontSize * 1.4;
    }

    return (
      <Text
        allowFontScaling={false}
        suppressHighlighting
        // As on the phone: a browser would otherwise mark text when a sheet or a row is dragged.
        selectable={false}
        // Screen readers would spell out the glyph of an icon.
        aria-hidden={fontFamily === 'icon' && !onPress && !rest.accessibilityLabel ? true : undefined}
        {...rest}
        {...(onPress && !disabled ? pressProps(onPress, rest) : undefined)}
        {...(onLineCount && textLinesProps(lines => onLineCount(lines.count), rest))}
        numberOfLines={numberOfLines}
        style={[computed, style, disabled ? CommonStyles.disabled : undefined]}
      >
        {fontFamily !== 'icon' && readingMark([shown, children])}
        {shown}
        {children}
      </Text>
    );
  }
}

/** A browser gives text no key presses of its own. */
function pressProps(onPress: () => void, {accessibilityRole = 'link'}: TextProps) {
  return {
    accessibilityRole,
    onPress: () => onPress(),
    onKeyDown: (event: {key: string}) => {
      if (event.key === 'Enter') onPress();
    },
  };
}
