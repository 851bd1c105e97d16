import {Resvg} from '@resvg/resvg-js';

import {at, svgFile} from './svg';

/** A drawing moved and scaled so that it fills a square of `size` around the origin. */
export function fit(content: string, size: number): string {
  const box = new Resvg(svgFile({width: 600, height: 600, content: at(300, 300, 1, content)})).getBBox();
  if (!box) return content;
  const scale = size / Math.max(box.width, box.height);
  const x = -(box.x + box.width / 2 - 300) * scale;
  const y = -(box.y + box.height / 2 - 300) * scale;
  return `<g transform="translate(${x.toFixed(2)} ${y.toFixed(2)}) scale(${scale.toFixed(4)})">${content}</g>`;
}
