import {useEffect} from 'react';
import {StyleSheet, useWindowDimensions, View} from 'react-native';

import {getAppLanguage, isRightToLeft} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {Spinner} from '@/core/ui/Spinner';
import {isRTL} from '@/platform/layoutDirection';
import {useAppSelector} from '@/state/hooks';

/** Nobody waits longer, whatever the network does. */
const LONGEST_MS = 20_000;

/** Covers the app until it speaks the language. One that is read the other way ends with a new start of the app. */
export function LanguageChange({language, text, modalId}: {language: string; text: string; modalId?: string}) {
  const {width, height} = useWindowDimensions();
  const isSpoken = useAppSelector(getAppLanguage) === language && isRTL() === isRightToLeft(language);
  useEffect(() => {
    const timer = setTimeout(() => ScreenOverlayManager.close(modalId), isSpoken ? 0 : LONGEST_MS);
    return () => clearTimeout(timer);
  }, [isSpoken, modalId]);

  return (
    <View style={[CommonStyles.flexCenter, styles.cover, {width, height}, BackgroundColor(SKColors.blackNoChange)]}>
      <SKTextLabel text={text} fontType="bold" color={SKColors.whiteNoChange} />
      <Spinner size={30} tintColor={SKColors.whiteNoChange} />
    </View>
  );
}

const styles = StyleSheet.create({cover: {gap: SKMargin.m16}});
