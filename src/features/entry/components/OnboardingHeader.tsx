import {useEffect, useState} from 'react';
import {StyleSheet, useWindowDimensions, View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {headline, SKFontSize} from '@/core/theme/sizes';
import {SKTextLabel} from '@/core/ui/SKTextLabel';

const KEYSTROKE = 40;
const PAUSE = 1500;

/** The headline types itself, one text after the other. */
export function OnboardingHeader() {
  const {onboardingHeader0, onboardingHeader1, onboardingHeader2, onboardingHeader3} = LanguageText;
  const texts = [onboardingHeader0, onboardingHeader1, onboardingHeader2, onboardingHeader3];
  const [{place, typed}, setProgress] = useState({place: 0, typed: 1});
  const text = texts[place];
  const isWhole = typed >= text.length;

  // On a narrow phone the longest text would need a third line.
  const fontSize = Math.min(SKFontSize.size32, Math.floor(useWindowDimensions().width / 12));

  useEffect(() => {
    const timer = setTimeout(
      () => setProgress(isWhole ? {place: (place + 1) % texts.length, typed: 1} : {place, typed: typed + 1}),
      isWhole ? PAUSE : KEYSTROKE,
    );
    return () => clearTimeout(timer);
  }, [isWhole, place, texts.length, typed]);

  return (
    <View accessible accessibilityLabel={text} style={styles.box}>
      <SKTextLabel
        text={text.slice(0, typed)}
        fontType="bold"
        fontSize={fontSize}
        aria-hidden
        style={headline(fontSize)}
      >
        {/* The rest keeps its place, so that no word moves to the next line while it is typed. */}
        <SKTextLabel text={text.slice(typed)} fontFamily="inherit" colorOpacity={0} />
      </SKTextLabel>
    </View>
  );
}

const styles = StyleSheet.create({box: {height: 100, marginTop: 40}});
