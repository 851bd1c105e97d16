import {Path} from 'react-native-svg';

import {findIcon} from '@/ui/icons/findIcon';
import {type PlanShape} from '../drawShape';

/** An icon of the sets from which organisers choose, inside the drawing of a plan. */
export function PlanIcon({name, at: [x, y], angle, size, color}: NonNullable<PlanShape['icon']>) {
  const icon = findIcon(name);
  return (
    <Path d={icon.path} fill={color} transform={`translate(${x} ${y}) rotate(${angle}) scale(${size / icon.height})`} />
  );
}
