/*
 * Draws a thin bar that takes the theme colour and sends a pale light along itself while the store
 * says that a screen loads. The flag drives both the drawing and the effect that starts and stops
 * the loop.
 */
import {useEffect} from 'react';
import {Animated, Dimensions, StyleSheet, View} from 'react-native';

import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {useSimpleAnimation} from '@/core/ui/useSimpleAnimation';
import {isRTL} from '@/platform/layoutDirection';
import {selNavShimmer} from '@/state/appSettings/appSettingsSelectors';
import {useAppSelector} from '@/state/hooks';

const RUN = 800;
/**
 * Measured once, when the module loads. A window 390 wide gives 340, or -340 where the layout runs
 * from right to left.
 */
const distance = (Dimensions.get('window').width - 50) * (isRTL() ? -1 : 1);

/** The line under a header along which a light runs while the screen loads. */
export function NavShimmer() {
  const isLoading = useAppSelector(selNavShimmer);
  const {animSimple, animateLoop} = useSimpleAnimation(false, RUN);

  useEffect(() => {
    if (!isLoading) return undefined;
    // Each loading phase starts from the edge, not from where the last one was stopped.
    animSimple.setValue(0);
    animateLoop(distance, RUN, {isLinear: true});
    return () => animSimple.stopAnimation();
  }, [animSimple, animateLoop, isLoading]);

  return (
    <View style={[styles.bar, isLoading && BackgroundColor(SKColors.theme)]}>
      {isLoading && (
        <Animated.View
          style={[styles.light, BackgroundColor(SKColors.whiteNoChange, 0.5), {transform: [{translateX: animSimple}]}]}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {height: 2, overflow: 'hidden'},
  light: {width: 150, height: 2},
});
