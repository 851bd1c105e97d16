/*
 * Slides a profile up over a blurred picture and slides it down again before the screen is left.
 * The close button, the back press and a pull past the top all end in close, which runs the way
 * out once. The motion is a single animated value, turned into a vertical offset.
 */
import {useRoute} from '@react-navigation/native';
import {useEffect, useRef} from 'react';
import {Animated, ScrollView, StyleSheet, useWindowDimensions, View} from 'react-native';

import {useFocusAnalytics} from '@/core/analytics/useFocusAnalytics';
import {LanguageText} from '@/core/language/LanguageText';
import {type ScreenRoute} from '@/core/navigation/routes';
import {useBackPress} from '@/core/navigation/useBackPress';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {AppImage} from '@/core/ui/AppImage';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKIcon} from '@/core/ui/SKIcon';
import {useSimpleAnimation} from '@/core/ui/useSimpleAnimation';
import {useLightStatusBar} from '@/ui/navigation/useLightStatusBar';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {SHEET_TOP, UserProfileUI} from './components/UserProfileUI';

/**
 * Both durations are in milliseconds. CLOSING is used for the motion and for the timer that leaves
 * the screen, so the two stay in step.
 */
const OPENING = 250;
const CLOSING = 200;
/** Systems that let a page be pulled past its top give this as an offset below zero. */
const CLOSING_PULL = 50;

/** Another user's profile, a sheet that comes up from below. */
export function UserProfile() {
  const {appuserid} = useRoute<ScreenRoute<'UserProfile'>>().params;
  const {height} = useWindowDimensions();
  const {goBack} = useRootNavigation();
  const {animateNow, interpolate} = useSimpleAnimation(false, OPENING);
  // A ref changes at once, without waiting for a render, so a second call to close within the same
  // moment already sees it.
  const isClosing = useRef(false);
  useFocusAnalytics('attendees', appuserid);
  useLightStatusBar();
  // The value starts at the hidden end, so the sheet is mounted out of sight and comes up after
  // the first render.
  useEffect(() => animateNow(), [animateNow]);

  const close = () => {
    // One pull sends many scroll events past the limit. Without this check each of them would
    // start another timer, and goBack would leave more than one screen.
    if (isClosing.current) return;
    isClosing.current = true;
    animateNow(0, CLOSING, true);
    // Leaving at once would unmount the sheet before its motion is seen.
    setTimeout(goBack, CLOSING);
  };
  // Returning true marks the press as handled; otherwise the screen would be left right away,
  // without the motion.
  useBackPress(() => {
    close();
    return true;
  });

  // Maps the value from the full window height to 0: in a window 800 high the sheet starts 800
  // below its place. The height is read on each render, so it follows a rotation.
  const motion = {transform: [{translateY: interpolate([height, 0])}]};
  return (
    <View style={[CommonStyles.flexOne, CommonStyles.hideOverflow]}>
      <AppImage source={images.profileBlur} isAsset resizeMode="cover" style={StyleSheet.absoluteFill} />
      <Animated.View style={[CommonStyles.flexOne, CommonStyles.narrow, motion]}>
        <View style={[CommonStyles.absoluteBottom, styles.ground, BackgroundColor(SKColors.grey50)]} />
        <ScrollView
          showsVerticalScrollIndicator={false}
          scrollEventThrottle={16}
          onScroll={({nativeEvent}) => {
            // An offset of -50 is not enough yet, -51 closes.
            if (nativeEvent.contentOffset.y < -CLOSING_PULL) close();
          }}
        >
          <CustomButton
            disableEffect
            accessibilityLabel={LanguageText.dynamic.kClose}
            onPress={close}
            style={[CommonStyles.alignCenter, styles.above]}
          >
            <SKIcon icon={SKIconType.crossCircleFill} size={30} color={SKColors.whiteNoChange} />
          </CustomButton>
          <UserProfileUI key={appuserid} appuserid={appuserid} />
        </ScrollView>
      </Animated.View>
    </View>
  );
}

/**
 * The ground lies at the bottom behind the scrolled page, within the moving view, so it comes and
 * goes with the sheet. SHEET_TOP is shared with UserProfileUI, so the space above the sheet has to
 * be changed there.
 */
const styles = StyleSheet.create({
  ground: {height: 300},
  above: {height: SHEET_TOP, justifyContent: 'flex-end', paddingBottom: SKMargin.m8},
});
