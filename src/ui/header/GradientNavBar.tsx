import {LinearGradient} from 'expo-linear-gradient';

import {LightColors, SKColors} from '@/core/theme/SKColors';
import {NavBar, type NavBarProps} from './NavBar';

/** A header that lies over its screen, whose glyphs are white in both appearances. */
export function GradientNavBar(props: NavBarProps) {
  // The theme colour of the dark would only brighten the picture beneath.
  const theme = LightColors[SKColors.theme];
  return (
    <LinearGradient colors={[`rgba(${theme}, 0.6)`, `rgba(${theme}, 0)`]}>
      <NavBar {...props} isOverPicture style={transparent} />
    </LinearGradient>
  );
}

const transparent = {backgroundColor: 'transparent'};
