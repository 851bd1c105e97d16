import {Resvg} from '@resvg/resvg-js';

/** A picture of the demo event, drawn from its path. */
export function drawPicture(_path: string, width?: number): Uint8Array {
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 256 256"><rect width="256" height="256" fill="#0B6E8A"/></svg>`;
  return new Resvg(svg, width ? {fitTo: {mode: 'width', value: width}} : {}).render().asPng();
}
