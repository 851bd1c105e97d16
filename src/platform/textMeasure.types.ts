import {type TextProps} from 'react-native';

export interface TextLines {
  count: number;
  /** Width of the widest line and height of the whole text, as laid out. */
  width: number;
  height: number;
  firstLineWidth: number;
}

export interface TextMeasureModule {
  /** Properties for a `Text` that reports its lines after each layout. */
  textLinesProps(listener: (lines: TextLines) => void): Pick<TextProps, 'onTextLayout' | 'onLayout'>;
}
