import {type ReactNode} from 'react';
import {Text, type TextProps} from 'react-native';

export type SKAutoFitTextProps = TextProps & {
  /** Of the box that the text must fit. */
  width: number;
  height: number;
  /** The largest size, tried first. */
  fontSize: number;
  /** The smallest size as a part of `fontSize`. Without it nothing shrinks. */
  minimumFontScale?: number;
  /** The text has its final size. */
  onSettled?: (fontSize: number) => void;
  children?: ReactNode;
};

export function SKAutoFitText({fontSize, style, ...text}: SKAutoFitTextProps) {
  return <Text {...text} style={[style, {fontSize}]} />;
}
