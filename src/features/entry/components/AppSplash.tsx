/*
 * Shows the pulsing app logo, sets the language to start with and ends the splash after a set
 * time. useBuildEvent can hold the splash, in which case no timer runs, and can report that it is
 * stuck, which brings up the retry row. The splash ends by setting the showSplash flag to false in
 * the store.
 */
import {useEffect} from 'react';
import {Animated, StyleSheet, View} from 'react-native';
import {SafeAreaView} from 'react-native-safe-area-context';

import {APP_CONFIGS} from '@/core/constants/appConstants';
import {getAppLanguage, getInterfaceLanguage, isRightToLeft} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {SKColors} from '@/core/theme/SKColors';
import {AppImage} from '@/core/ui/AppImage';
import {buildValue} from '@/platform/buildConfig';
import {isRTL} from '@/platform/layoutDirection';
import {updateCurrentLanguage} from '@/state/appSettings/appSettingsSlice';
import {setShowSplash} from '@/state/appTemp/appTempSlice';
import {useAppDispatch} from '@/state/hooks';
import {splashGround} from '../splashGround';
import {useBuildEvent} from '../useBuildEvent';
import {usePulse} from '../usePulse';
import {SplashTrouble} from './SplashTrouble';

/** The app's own splash, from which the search for an event or the build's event follows. */
export function AppSplash() {
  const dispatch = useAppDispatch();
  const {isHeld, isStuck, retry} = useBuildEvent();
  const pulse = usePulse(600);

  // Effects run in the order they are written, so the language is dispatched before the next
  // effect asks for the direction of the app's language.
  useEffect(() => {
    dispatch(updateCurrentLanguage(buildValue('DEFAULT_LANGUAGE') ?? getInterfaceLanguage()));
  }, [dispatch]);
  // When isHeld turns false the effect runs again, so the full time counts from the release and
  // not from the first drawing.
  useEffect(() => {
    if (isHeld) return undefined;
    // The next screen starts the app anew when its layout has to be turned, and then this one has its full time.
    const isTurning = isRTL() !== isRightToLeft(getAppLanguage());
    const timer = setTimeout(() => dispatch(setShowSplash(false)), isTurning ? 0 : APP_CONFIGS.splashTimeout);
    // Leaving the screen or being held again cancels the timer, so a late one cannot end the
    // splash.
    return () => clearTimeout(timer);
  }, [dispatch, isHeld]);

  return (
    <View style={[CommonStyles.flexOne, CommonStyles.flexCenter, splashGround(SKColors.blue100).style]}>
      <Animated.View style={pulse}>
        <AppImage source={images.appLogo} isAsset style={styles.logo} />
      </Animated.View>
      {isStuck && (
        <SafeAreaView edges={['bottom']} style={[CommonStyles.absoluteBottom, CommonStyles.paddingStandard]}>
          <SplashTrouble onRetry={retry} />
        </SafeAreaView>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  logo: {width: 200, height: 200},
});
