import {type TextMeasureModule} from './textMeasure.types';

// As on the phone, a text gives way to what stands beside it only where its style says so, and a long word breaks.
document.head.appendChild(document.createElement('style')).textContent =
  ':where([dir=auto]) {flex-shrink: 0; min-width: 0; max-width: 100%}';

/** The boxes of the lines in an element. One line has a box for each piece of it that looks different. */
function lineWidths(element: Element): number[] {
  const range = document.createRange();
  range.selectNodeContents(element);
  const lines: {bottom: number; left: number; right: number}[] = [];
  for (const {top, bottom, left, right, width} of range.getClientRects()) {
    if (!width) continue;
    const line = lines.at(-1);
    // A box that begins above the middle of the last line stands in it.
    if (line && top < line.bottom - (bottom - top) / 2) {
      line.left = Math.min(line.left, left);
      line.right = Math.max(line.right, right);
    } else lines.push({bottom, left, right});
  }
  return lines.map(({left, right}) => right - left);
}

export const textLinesProps: TextMeasureModule['textLinesProps'] = (listener, own) => ({
  onLayout(event) {
    const {nativeEvent} = event;
    const element = (nativeEvent as unknown as {target: Element}).target;
    const widths = lineWidths(element);
    listener({
      count: widths.length,
      width: Math.max(0, ...widths),
      height: nativeEvent.layout.height,
      firstLineWidth: widths[0] ?? 0,
    });
    own?.onLayout?.(event);
  },
});
