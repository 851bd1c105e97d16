/*
 * Draws a named icon as a vector outline in one colour, hidden from screen readers, so whatever
 * surrounds it must carry the meaning.
 */
import {type StyleProp, View, type ViewStyle} from 'react-native';
import Svg, {Path} from 'react-native-svg';

import {colorWithOpacity, SKColors} from '@/core/theme/SKColors';
import {findIcon} from './findIcon';

type NamedIconProps = {name: string; size: number; color?: SKColors; style?: StyleProp<ViewStyle>};

/** An icon of the sets from which organisers choose. */
export function NamedIcon({name, size, color = SKColors.theme, style}: NamedIconProps) {
  const icon = findIcon(name);
  // The size is the height; the width follows the icon's box. A box of 576 by 512 at size 16
  // becomes 18 wide.
  const width = (size * icon.width) / icon.height;
  return (
    <View aria-hidden style={[{width, height: size}, style]}>
      <Svg width={width} height={size} viewBox={`0 0 ${icon.width} ${icon.height}`}>
        <Path d={icon.path} fill={colorWithOpacity(color)} />
      </Svg>
    </View>
  );
}
