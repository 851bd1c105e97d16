import {PixelRatio, type TextStyle, type ViewStyle} from 'react-native';

import {Common} from '@/core/common/Common';
import {type DesignerElementRecord, type DesignerTemplateRecord} from '@/core/records/designRecords';

/** A design as it is drawn, in points. */
export type Canvas = {
  width: number;
  height: number;
  /** Points for each of the design's pixels, which hold two designer units. */
  scale: number;
};

type Room = {width: number; height: number};

/** The whole design, as large as the room allows; nothing for a design without a size. */
export function fitCanvas(
  {canvas_size, measurement}: Pick<DesignerTemplateRecord, 'canvas_size' | 'measurement'>,
  room: Room,
): Canvas | undefined {
  const [width, height] = (canvas_size ?? '').split('#').map(side => Common.convertToPixel(measurement, Number(side)));
  if (!(width > 0 && height > 0)) return undefined;
  const scale = Math.min(room.width / width, room.height / height);
  return {width: width * scale, height: height * scale, scale};
}

const scaled = (units: number, {scale}: Canvas) => (units * scale) / 2;

/** A number, also from a text such as "24px"; nothing for other texts. */
function numberOf(value: unknown): number | undefined {
  const number = typeof value === 'string' ? parseFloat(value) : value;
  return typeof number === 'number' && Number.isFinite(number) ? number : undefined;
}

/** A side that is not given in numbers runs over the whole design. */
function side(value: unknown, whole: number, canvas: Canvas): number {
  return PixelRatio.roundToNearestPixel(typeof value === 'number' ? scaled(value, canvas) : whole);
}

export type LayerBox = Pick<ViewStyle, 'zIndex'> & {
  position: 'absolute';
  left: number;
  top: number;
  width: number;
  height: number;
};

export function layerBox({x, y, style, displayOrder, htmlType}: DesignerElementRecord, canvas: Canvas): LayerBox {
  return {
    position: 'absolute',
    left: scaled(x, canvas),
    top: scaled(y, canvas),
    width: side(style.width, canvas.width, canvas),
    height: side(style.height, canvas.height, canvas),
    // Shapes lie below everything that has an order.
    ...(displayOrder && htmlType !== 'shape' ? {zIndex: 2000 - displayOrder} : undefined),
  };
}

export function pictureRadius({radius}: DesignerElementRecord, canvas: Canvas): number {
  return scaled(numberOf(radius) ?? 0, canvas);
}

/** These hold words. All others take numbers, and a phone would end the app over a word in their place. */
const words = new Set([
  'color',
  'backgroundColor',
  'borderColor',
  'borderStyle',
  'fontFamily',
  'fontStyle',
  'textAlign',
  'textTransform',
  'textShadowColor',
]);
const ownWays = new Set(['width', 'height', 'fontSize', 'borderRadius', 'fontWeight', 'ttf_url', 'textDecoration']);

export function textStyle({style}: DesignerElementRecord, canvas: Canvas): TextStyle & {fontSize: number} {
  const {fontSize, borderRadius, fontWeight, textDecoration = ''} = style;
  const rest = Object.entries(style).flatMap(([name, value]) => {
    if (ownWays.has(name)) return [];
    const usable = words.has(name) ? value : numberOf(value);
    return usable === undefined || usable === null ? [] : [[name, usable]];
  });
  const lines = ['underline', 'line-through'].filter(line => textDecoration.includes(line));
  const corners = numberOf(borderRadius) ?? 0;
  return {
    ...(Object.fromEntries(rest) as TextStyle),
    fontSize: scaled(numberOf(fontSize) ?? 0, canvas),
    // Only a text is given in designer units.
    borderRadius: typeof borderRadius === 'string' ? scaled(corners, canvas) : corners,
    fontWeight: fontWeight === undefined ? undefined : (`${fontWeight}` as TextStyle['fontWeight']),
    textDecorationLine: (lines.join(' ') || 'none') as TextStyle['textDecorationLine'],
  };
}
