import {type TextProps} from 'react-native';

export interface TextLines {
  count: number;
  /** Width of the widest line and height of the whole text, as laid out. */
  width: number;
  height: number;
  firstLineWidth: number;
}

type LayoutHandlers = Pick<TextProps, 'onTextLayout' | 'onLayout'>;

export interface TextMeasureModule {
  /** Properties for a `Text` that reports its lines after each layout; `own` are the handlers that they replace. */
  textLinesProps(listener: (lines: TextLines) => void, own?: LayoutHandlers): LayoutHandlers;
}
