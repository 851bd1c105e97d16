/*
 * Sums up the lines of a native text layout for the listener, before the replaced handler gets the
 * event; without lines, each figure is 0.
 */
import {type TextMeasureModule} from './textMeasure.types';

export const textLinesProps: TextMeasureModule['textLinesProps'] = (listener, own) => ({
  onTextLayout(event) {
    const {lines} = event.nativeEvent;
    listener({
      count: lines.length,
      width: Math.max(0, ...lines.map(line => line.width)),
      height: lines.reduce((height, line) => height + line.height, 0),
      firstLineWidth: lines[0]?.width ?? 0,
    });
    own?.onTextLayout?.(event);
  },
});
