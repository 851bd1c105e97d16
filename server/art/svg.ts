/** A colour between two others. */
export function mix(from: string, to: string, share: number): string {
  // Reads the three channels from a hash and six hex digits; shorter forms do not work. Halfway
  // from #000000 to #ffffff is 127.5, rounded to 128, so #808080.
  const parts = [1, 3, 5].map(start => {
    const [a, b] = [from, to].map(colour => parseInt(colour.slice(start, start + 2), 16));
    return Math.round((a ?? 0) + ((b ?? 0) - (a ?? 0)) * share);
  });
  return `#${parts.map(part => part.toString(16).padStart(2, '0')).join('')}`;
}

export const darker = (colour: string, share = 0.2) => mix(colour, '#0b1a24', share);
export const lighter = (colour: string, share = 0.2) => mix(colour, '#ffffff', share);

/** A gradient with its own id, from top to bottom unless turned. */
export function gradient(id: string, colours: string[], turned = false): string {
  // Spreads the stops evenly, three colours at 0, 0.5 and 1. It needs at least two, since one
  // would divide zero by zero.
  const stops = colours.map(
    (colour, index) => `<stop offset="${index / (colours.length - 1)}" stop-color="${colour}"/>`,
  );
  const end = turned ? 'x2="1" y2="1"' : 'x2="0" y2="1"';
  return `<linearGradient id="${id}" x1="0" y1="0" ${end}>${stops.join('')}</linearGradient>`;
}

export function at(x: number, y: number, scale: number, content: string): string {
  // Scaling happens first, about the content's own origin, and that origin then lands on x and y.
  return `<g transform="translate(${x.toFixed(1)} ${y.toFixed(1)}) scale(${scale.toFixed(3)})">${content}</g>`;
}

export interface Drawing {
  width: number;
  height: number;
  content: string;
}

export function svgFile({width, height, content}: Drawing): string {
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}">${content}</svg>`;
}
