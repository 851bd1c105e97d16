/*
 * Lays a tinted cover with a short explanation over a composer when a logged-in user has
 * networking off or an invisible profile, and hides the keyboard soon after. It reads the user's
 * state from the store and vanishes once both are on.
 */
import {useEffect} from 'react';
import {StyleSheet, View} from 'react-native';

import {showNetworkingPopup} from '@/app/consent/showNetworkingPopup';
import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {hideKeyboard} from '@/platform/keyboard';
import {selUserState} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {noticeTextColor} from '@/ui/text/noticeTextColor';

/**
 * In milliseconds.
 */
const KEYBOARD_DELAY = 100;

/** Covers a composer while the user may not write to others, and says why. */
export function NetworkingBlocker() {
  const {isLoggedIn, isNetworking, isVisible} = useAppSelector(selUserState);
  // Somebody who isn't logged in is not blocked here; a logged-in user needs both flags.
  const isBlocked = isLoggedIn && !(isNetworking && isVisible);

  useEffect(() => {
    if (!isBlocked) return undefined;
    const timer = setTimeout(hideKeyboard, KEYBOARD_DELAY);
    // If the block ends or the component goes away within the delay, the keyboard is left alone.
    return () => clearTimeout(timer);
  }, [isBlocked]);

  // Has to stay below the effect, as hooks must run on each render. Invisibility outranks
  // networking: with both off, the cover names the invisible profile and a press does nothing.
  if (!isBlocked) return null;
  const {kTurnOnNetworkingText, kInvisibleProfile} = LanguageText.dynamic;
  return (
    <CustomButton
      // Without an action it still keeps touches from what it covers.
      accessibilityRole={isVisible ? undefined : 'none'}
      onPress={isVisible ? showNetworkingPopup : undefined}
      style={[StyleSheet.absoluteFill, CommonStyles.hideOverflow, styles.cover, BackgroundColor()]}
    >
      <View
        style={[CommonStyles.flexOne, CommonStyles.flexCenter, styles.tint, BackgroundColor(SKColors.orange300, 0.15)]}
      >
        <SKTextLabel
          text={isVisible ? kTurnOnNetworkingText : kInvisibleProfile}
          fontType="bold"
          fontSize={SKFontSize.size14}
          textAlign="center"
          style={noticeTextColor()}
        />
      </View>
    </CustomButton>
  );
}

const styles = StyleSheet.create({cover: {borderRadius: 8}, tint: {paddingHorizontal: SKMargin.m12}});
