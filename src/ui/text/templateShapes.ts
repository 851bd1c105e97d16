/**
 * Holds named shapes as SVG geometry: `type` tells whether to draw the path in `d` or the circle
 * from its centre and radius. Each shape has its own scale, so `vb` must change along with the
 * coordinates. A name that isn't in the table gives undefined, which the `Partial` makes callers
 * handle.
 */
type TemplateShape = {
  /** The smallest box around the shape. */
  vb: {x: number; y: number; w: number; h: number};
} & ({type: 'path'; d: string} | {type: 'circle'; d: ''; cx: number; cy: number; r: number});

/**
 * Shared by the rectangle and the triangle, whose paths both run from 0 to 24 on each axis.
 */
const square = {x: 0, y: 0, w: 24, h: 24};

/** The shapes that the layers of designed cards and badges can name. */
export const templateShapes: Partial<Record<string, TemplateShape>> = {
  rectangle: {type: 'path', d: 'M0 0H24V24H0Z', vb: square},
  circle: {type: 'circle', d: '', cx: 8, cy: 8, r: 8, vb: {x: 0, y: 0, w: 16, h: 16}},
  triangle: {type: 'path', d: 'M24,24H0L12,0Z', vb: square},
  star: {
    type: 'path',
    d: 'M16 4.588l2.833 8.719H28l-7.416 5.387 2.832 8.719L16 22.023l-7.417 5.389 2.833-8.719L4 13.307h9.167L16 4.588z',
    vb: {x: 4, y: 4.588, w: 24, h: 22.825},
  },
  hexagon: {
    type: 'path',
    d: 'M0,92.375l46.188-80h92.378l46.185,80l-46.185,80H46.188L0,92.375z',
    vb: {x: 0, y: 0, w: 184.751, h: 184.751},
  },
  heart: {
    type: 'path',
    d: 'M4 1c2.21 0 4 1.755 4 3.92C8 2.755 9.79 1 12 1s4 1.755 4 3.92c0 3.263-3.234 4.414-7.608 9.608a.513.513 0 0 1-.784 0C3.234 9.334 0 8.183 0 4.92 0 2.755 1.79 1 4 1z',
    vb: {x: 0, y: 1, w: 16, h: 13.75},
  },
};
