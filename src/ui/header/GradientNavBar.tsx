import {LinearGradient} from 'expo-linear-gradient';

import {colorWithOpacity, SKColors} from '@/core/theme/SKColors';
import {NavBar, type NavBarProps} from './NavBar';

/** A header that lies over its screen. */
export function GradientNavBar(props: NavBarProps) {
  return (
    <LinearGradient colors={[colorWithOpacity(SKColors.theme, 0.6), colorWithOpacity(SKColors.theme, 0)]}>
      <NavBar {...props} style={transparent} />
    </LinearGradient>
  );
}

const transparent = {backgroundColor: 'transparent'};
