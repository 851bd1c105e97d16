/*
 * Shows a row with a pulsing picture and a randomly changing text while `show` is true. Visibility
 * is handled by mounting: the inner component exists only while shown, so its cleanup functions
 * end both the text timer and the pulse as soon as it is hidden.
 */
import {useEffect, useState} from 'react';
import {Animated, Easing, StyleSheet} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {AppImage} from '@/core/ui/AppImage';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {nativeDriver} from '@/platform/animation';

/**
 * Milliseconds between two picks of a text.
 */
const CHANGE_EVERY = 2000;
/**
 * Milliseconds for one growth of the picture.
 */
const BEAT = 1200;

/** Shows while the companion looks for an answer. */
export const AIThinking = ({show}: {show: boolean}) => (show ? <Thinking /> : null);

function Thinking() {
  const {kAIThinking1, kAIThinking2, kAIThinking3, kAIThinking4, kAIThinking5} = LanguageText.dynamic;
  const texts = [kAIThinking1, kAIThinking2, kAIThinking3, kAIThinking4, kAIThinking5];
  // Picks a starting index from 0 to 4 once per mount, so the row does not open with the same text
  // each time.
  const [chosen, setChosen] = useState(() => Math.floor(Math.random() * texts.length));
  const [scale] = useState(() => new Animated.Value(0.8));
  // The array is rebuilt on every render, its length is not. Depending on the length keeps the
  // timer from restarting with each change of text.
  const {length} = texts;

  useEffect(() => {
    // The same index can come up twice in a row; the text then simply stays for another interval.
    const timer = setInterval(() => setChosen(Math.floor(Math.random() * length)), CHANGE_EVERY);
    return () => clearInterval(timer);
  }, [length]);
  useEffect(() => {
    const options = {toValue: 1.2, duration: BEAT, easing: Easing.out(Easing.ease), useNativeDriver: nativeDriver};
    // Each round starts over at 0.8, so the picture grows to 1.2 and jumps back instead of
    // shrinking gradually.
    const pulse = Animated.loop(Animated.timing(scale, options));
    pulse.start();
    return () => pulse.stop();
  }, [scale]);

  return (
    <Animated.View
      accessibilityLiveRegion="polite"
      style={[CommonStyles.row, styles.row, BackgroundColor(SKColors.blue20)]}
    >
      <Animated.View style={{transform: [{scale}]}}>
        <AppImage source={images.overview.taviskai} isAsset style={styles.picture} />
      </Animated.View>
      <SKTextLabel text={texts[chosen]} fontSize={SKFontSize.size14} color={SKColors.blackNoChange} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  row: {gap: SKMargin.m12, margin: SKMargin.m12, padding: SKMargin.m12, borderRadius: 12},
  picture: {width: 30, height: 30},
});
