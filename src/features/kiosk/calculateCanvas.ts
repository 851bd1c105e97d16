import {type ScaledSize} from 'react-native';

import {type KioskBadgeData} from '@/core/records/badgeRecords';
import {type PrinterSettingsRecord} from '@/core/records/deviceRecords';
import {fitCanvas} from '@/ui/designer/layerGeometry';

/** The badge is laid out twice as large as it fits the window, so that nothing is enlarged for the printer. */
const ENLARGED = 2;

type Room = Pick<ScaledSize, 'width' | 'height'>;

/** How a badge is drawn out of sight, and the picture that comes of it: a dot of the printer for each pixel. */
export function calculateCanvas(
  {badgeTemplate, twosided, zebraPageWidth, zebraPageHeight}: KioskBadgeData,
  {type, rotation}: Pick<PrinterSettingsRecord, 'type' | 'rotation'>,
  {width, height}: Room,
) {
  const {badge_size, measurement = 'cm'} = badgeTemplate;
  const canvas = fitCanvas(
    {canvas_size: badge_size, measurement},
    {width: width * ENLARGED, height: height * ENLARGED},
  );
  if (!canvas) return undefined;
  const sides = twosided ? 2 : 1;
  const degrees = type === 'zebra' ? rotation : 0;
  const isTurned = Math.abs(degrees) === 90;
  const turned = (size: Room): Room => (isTurned ? {width: size.height, height: size.width} : size);
  return {
    canvas,
    degrees,
    sheet: {width: canvas.width, height: canvas.height * sides},
    box: turned({width: canvas.width, height: canvas.height * sides}),
    picture: turned({width: Math.round(zebraPageWidth), height: Math.round(zebraPageHeight) * sides}),
  };
}
