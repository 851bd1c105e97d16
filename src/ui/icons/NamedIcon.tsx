import {useContext} from 'react';
import {type StyleProp, View, type ViewStyle} from 'react-native';
import Svg, {Path} from 'react-native-svg';

import {colorWithOpacity, SKColors} from '@/core/theme/SKColors';
import {ThemeContext} from '@/core/theme/ThemeContext';
import {useIcon} from './useIcon';

type NamedIconProps = {name: string; size: number; color?: SKColors; style?: StyleProp<ViewStyle>};

/** An icon of the sets from which organisers choose. */
export function NamedIcon({name, size, color = SKColors.theme, style}: NamedIconProps) {
  useContext(ThemeContext);
  const icon = useIcon(name);
  // The place is held while the sets load.
  const width = icon ? (size * icon.width) / icon.height : size;
  return (
    <View aria-hidden style={[{width, height: size}, style]}>
      {icon && (
        <Svg width={width} height={size} viewBox={`0 0 ${icon.width} ${icon.height}`}>
          <Path d={icon.path} fill={colorWithOpacity(color)} />
        </Svg>
      )}
    </View>
  );
}
