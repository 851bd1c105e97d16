/*
 * Types four language texts in an endless round. Each timer stores either one more letter or, once
 * the text is whole, the place of the next text, and that new state starts the next timer.
 */
import {useEffect, useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {SKFontSize} from '@/core/theme/sizes';
import {SKTextLabel} from '@/core/ui/SKTextLabel';

/**
 * Both times are in milliseconds: a text of 26 letters needs 25 steps, so 1000 ms, and then stands
 * for PAUSE.
 */
const KEYSTROKE = 40;
const PAUSE = 1500;

/** The headline types itself, one text after the other. */
export function OnboardingHeader() {
  const {onboardingHeader0, onboardingHeader1, onboardingHeader2, onboardingHeader3} = LanguageText;
  const texts = [onboardingHeader0, onboardingHeader1, onboardingHeader2, onboardingHeader3];
  const [{place, typed}, setProgress] = useState({place: 0, typed: 1});
  const text = texts[place];
  // With `>=` an empty text counts as whole too, since `typed` starts at 1.
  const isWhole = typed >= text.length;

  useEffect(() => {
    const timer = setTimeout(
      () => setProgress(isWhole ? {place: (place + 1) % texts.length, typed: 1} : {place, typed: typed + 1}),
      isWhole ? PAUSE : KEYSTROKE,
    );
    return () => clearTimeout(timer);
  }, [isWhole, place, texts.length, typed]);

  return (
    <View accessible accessibilityLabel={text} style={styles.box}>
      <SKTextLabel text={text.slice(0, typed)} fontType="bold" fontSize={SKFontSize.size32} aria-hidden />
    </View>
  );
}

const styles = StyleSheet.create({box: {height: 100, marginTop: 40}});
