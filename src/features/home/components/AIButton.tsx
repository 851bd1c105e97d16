/*
 * Draws a round button at the lower end corner of the dashboard that springs into view after a
 * delay and opens the 'taviskai' menu item when pressed. One animated value, kept for the life of
 * the component, drives its scale from 0 to 1.
 */
import {useContext, useEffect, useState} from 'react';
import {Animated, StyleSheet} from 'react-native';
import {initialWindowMetrics} from 'react-native-safe-area-context';

import {LanguageText} from '@/core/language/LanguageText';
import {images} from '@/core/theme/images';
import {iconSquare} from '@/core/theme/sizes';
import {BackgroundColor} from '@/core/theme/SKColors';
import {ThemeContext} from '@/core/theme/ThemeContext';
import {AppImage} from '@/core/ui/AppImage';
import {CustomButton} from '@/core/ui/CustomButton';
import {nativeDriver} from '@/platform/animation';
import {device} from '@/platform/device';
import {useSelectedScreen} from '@/ui/navigation/useSelectedScreen';

/**
 * In milliseconds, counted from mounting.
 */
const SHOWN_AFTER = 1000;

/** Opens the companion from the dashboard. `lift` raises it above what else stands at the screen's foot. */
export function AIButton({lift}: {lift: number}) {
  const {landscape} = useContext(ThemeContext);
  const {navigateToMenuItem} = useSelectedScreen();
  // The initializer function creates the value once; a new one on each render would lose the
  // animation's progress.
  const [scale] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const popping = Animated.spring(scale, {toValue: 1, delay: SHOWN_AFTER, useNativeDriver: nativeDriver});
    popping.start();
    // Stops the spring, or its pending delay, when the button is unmounted early.
    return () => popping.stop();
  }, [scale]);
  return (
    <Animated.View style={[styles.place, {marginBottom: lift, transform: [{scale}]}]}>
      <CustomButton
        accessibilityLabel={LanguageText.dynamic.kAICompanion}
        onPress={() => navigateToMenuItem('taviskai')}
        style={[styles.button, BackgroundColor()]}
      >
        <AppImage source={images.overview.taviskai} isAsset style={iconSquare(50, landscape)} />
      </CustomButton>
    </Animated.View>
  );
}

const {isTablet} = device;

/**
 * Evaluated once when the module loads, outside any component, hence the initial metrics instead
 * of a hook. A tablet with a bottom inset gets 120 + 50 = 170, a phone without one 90; missing
 * metrics count as no inset.
 */
const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    zIndex: 1,
    end: isTablet ? 40 : 20,
    bottom: (initialWindowMetrics?.insets.bottom ? 120 : 90) + (isTablet ? 50 : 0),
  },
  // The button grows with the screen.
  button: {borderRadius: 999, boxShadow: '0 2px 8px rgba(0, 0, 0, 0.3)'},
});
