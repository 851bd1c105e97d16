import {Path} from 'react-native-svg';

import {useIcon} from '@/ui/icons/useIcon';
import {type PlanShape} from '../drawShape';

/** An icon of the sets from which organisers choose, inside the drawing of a plan. */
export function PlanIcon({name, at: [x, y], angle, size, color}: NonNullable<PlanShape['icon']>) {
  const icon = useIcon(name);
  if (!icon) return null;
  return (
    <Path d={icon.path} fill={color} transform={`translate(${x} ${y}) rotate(${angle}) scale(${size / icon.height})`} />
  );
}
