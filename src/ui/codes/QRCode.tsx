import qrcode from 'qrcode-generator';
import {useMemo} from 'react';
import Svg, {Path, Rect} from 'react-native-svg';

import {memo} from '@/core/theme/memo';

type QRCodeProps = {
  value: string;
  /** Of one side, with the quiet zone. */
  size: number;
  color?: string;
  backgroundColor?: string;
  /** Kept free on every side: scanners want four of the code's smallest squares, also from what lies around. */
  quietZone?: number;
  /** How much of the code can be damaged: L, M, Q, H. */
  errorLevel?: 'L' | 'M' | 'Q' | 'H';
};

/** The dark squares as one outline, a run of neighbours at a time, in units of one square. */
function outline(value: string, errorLevel: NonNullable<QRCodeProps['errorLevel']>) {
  const code = qrcode(0, errorLevel);
  // The package takes a text for a list of bytes.
  code.addData(String.fromCharCode(...new TextEncoder().encode(value)));
  code.make();
  const count = code.getModuleCount();
  let path = '';
  for (let row = 0; row < count; row++) {
    for (let column = 0; column < count; column++) {
      const start = column;
      while (column < count && code.isDark(row, column)) column++;
      if (column > start) path += `M${start} ${row}h${column - start}v1h${start - column}z`;
    }
  }
  return {path, count};
}

export const QRCode = memo(function QRCode({
  value,
  size,
  color = '#000000',
  backgroundColor = '#FFFFFF',
  quietZone = 0,
  errorLevel = 'L',
}: QRCodeProps) {
  const {path, count} = useMemo(() => outline(value, errorLevel), [value, errorLevel]);
  const room = (quietZone * count) / (size - 2 * quietZone);
  const side = count + 2 * room;
  return (
    <Svg width={size} height={size} viewBox={`${-room} ${-room} ${side} ${side}`}>
      <Rect x={-room} y={-room} width={side} height={side} fill={backgroundColor} />
      <Path d={path} fill={color} />
    </Svg>
  );
});
