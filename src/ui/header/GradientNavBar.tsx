import {LinearGradient} from 'expo-linear-gradient';
import {useContext} from 'react';

import {colorWithOpacity, SKColors} from '@/core/theme/SKColors';
import {ThemeContext} from '@/core/theme/ThemeContext';
import {NavBar, type NavBarProps} from './NavBar';

/** A header that lies over its screen. */
export function GradientNavBar(props: NavBarProps) {
  useContext(ThemeContext);
  return (
    <LinearGradient colors={[colorWithOpacity(SKColors.theme, 0.6), colorWithOpacity(SKColors.theme, 0)]}>
      <NavBar {...props} style={transparent} />
    </LinearGradient>
  );
}

const transparent = {backgroundColor: 'transparent'};
