/*
 * Wraps a navigator in a container that carries the app's colours and writing direction. Every
 * container made here takes the same `navigationRef`, so calls through that ref reach the one that
 * is mounted and attached.
 */
import {DefaultTheme, NavigationContainer} from '@react-navigation/native';
import {type ReactNode, useContext} from 'react';

import {navigationRef} from '@/core/navigation/navigationRef';
import {colorWithOpacity, SKColors} from '@/core/theme/SKColors';
import {ThemeContext} from '@/core/theme/ThemeContext';
import {guardNewView} from '@/core/ui/TouchGuard';
import {isRTL} from '@/platform/layoutDirection';

/** Holds a navigator. The one that shows is the app's navigation. */
export function ScreenContainer({children}: {children: ReactNode}) {
  const {isDarkMode} = useContext(ThemeContext);
  // Worked out at each render, and reading the theme context causes one whenever the theme
  // changes.
  const ground = colorWithOpacity(SKColors.white);
  const theme = {
    ...DefaultTheme,
    dark: isDarkMode,
    colors: {...DefaultTheme.colors, background: ground, card: ground},
  };
  return (
    <NavigationContainer
      ref={navigationRef}
      theme={theme}
      direction={isRTL() ? 'rtl' : 'ltr'}
      onStateChange={guardNewView}
      // Headers name their screens.
      documentTitle={{enabled: false}}
    >
      {children}
    </NavigationContainer>
  );
}
