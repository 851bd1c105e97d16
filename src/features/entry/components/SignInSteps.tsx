/*
 * Lays out the sign-in screen of one event: its icon and name, an explanation, then either the
 * single sign-on choices or the form. The progress of the sign-in lives in useSignIn; its result
 * sets the header here and goes whole to SignInForm, so both follow the same step. The only state
 * kept here is whether the single sign-on choices show, and it goes one way, from them to the
 * form.
 */
import {useState} from 'react';
import {StyleSheet, useWindowDimensions, View} from 'react-native';
import {SafeAreaView} from 'react-native-safe-area-context';

import {Common} from '@/core/common/Common';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {LanguageText} from '@/core/language/LanguageText';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {type CommonScreens} from '@/core/navigation/routes';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {headline, ImageSize, SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, BorderColor, SKColors} from '@/core/theme/SKColors';
import {Appearing} from '@/core/ui/Appearing';
import {AppImage} from '@/core/ui/AppImage';
import {LayoutAnimationUtil} from '@/core/ui/LayoutAnimationUtil';
import {SKButton} from '@/core/ui/SKButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {NavButtonType} from '@/ui/header/NavButtonType';
import {useHeader} from '@/ui/header/useHeader';
import {SKKeyboardAwareScrollView} from '@/ui/input/SKKeyboardAwareScrollView';
import {noticeTextColor} from '@/ui/text/noticeTextColor';
import {termsAddress} from '../terms';
import {useSignIn} from '../useSignIn';
import {SignInForm} from './SignInForm';

/** The terms and the button come into view with the field. */
const BELOW_FIELD = 180;
/** Set large, a longer name would push the field off the screen. */
const LONG_NAME = 60;

/** The sign-in from the address to the passcode. */
export function SignInSteps(params: CommonScreens['SignIn']) {
  // In this component credentials matter only by being there: they put the explanation into a
  // coloured notice and give the form its login label. Their content is left to useSignIn, which
  // gets all of params.
  const {event, disableBack, credentials} = params;
  const signIn = useSignIn(params);
  const {isPasscodeStep} = signIn;
  // Read on the first render only, so a later change of `event` does not bring the single sign-on
  // choices back once the user has chosen email. Missing settings or a missing sso entry count as
  // off.
  const [usesSSO, setUsesSSO] = useState(() => Boolean(event.settings?.custom_settings.sso?.enabled));
  const texts = LanguageText.dynamic;

  // The passcode step is asked for first, so its Back button shows even when disableBack is set;
  // disableBack only takes the cross away from the first step. Back runs signIn.backToEmail and so
  // stays within this screen's own flow.
  useHeader({
    text: texts.kLoginText,
    left: isPasscodeStep ? NavButtonType.Back : disableBack ? NavButtonType.None : NavButtonType.Cross,
    actions: {[NavButtonType.Back]: signIn.backToEmail},
  });

  // Trimmed before it is measured, so blanks around the name do not count towards LONG_NAME.
  const name = Common.parseCurrentLanguageContent(event.eventname ?? '').trim();
  // A name of exactly 60 characters keeps size32, one of 61 gets size24. The same value goes to
  // the label's fontSize and to headline(), which have to agree.
  const nameSize = name.length > LONG_NAME ? SKFontSize.size24 : SKFontSize.size32;
  // A low window keeps its room for the form.
  const iconSize = Math.min(ImageSize(90), useWindowDimensions().height * 0.2);
  // Shared by the button under the single sign-on choices and by the terms row in the form, so
  // both lead to the same page. The address is worked out on the press, not on each render.
  const openTerms = () => void NavigationUtil.openURL(termsAddress(event));
  // The order settles what shows when several conditions hold: the passcode step outranks
  // credentials, and these outrank single sign-on. An event with single sign-on that is opened
  // with credentials therefore shows kLoginFromDeeplink above the single sign-on buttons.
  const explanation = isPasscodeStep
    ? texts.kEnterCodeToLogin
    : credentials
      ? texts.kLoginFromDeeplink
      : usesSSO
        ? texts.kSSOLoginDesc
        : texts.kEnterRegistrationEmail;

  return (
    <SafeAreaView edges={['bottom']} style={[CommonStyles.flexOne, BackgroundColor()]}>
      <SKKeyboardAwareScrollView
        offset={BELOW_FIELD}
        style={CommonStyles.flexOne}
        contentContainerStyle={[CommonStyles.narrow, styles.content]}
      >
        <AppImage
          source={NetworkAPI.getFilePath(event.eventicon, 70)}
          style={[
            CommonStyles.borderRadiusStandard,
            {width: iconSize, height: iconSize},
            BackgroundColor(SKColors.grey50),
          ]}
        />
        <SKTextLabel
          text={name}
          fontType="bold"
          fontSize={nameSize}
          accessibilityRole="header"
          style={headline(nameSize)}
        />
        {credentials ? (
          <View style={[styles.notice, BackgroundColor(SKColors.orange300, 0.1), BorderColor(SKColors.orange300)]}>
            <SKTextLabel text={explanation} style={noticeTextColor()} />
          </View>
        ) : (
          <SKTextLabel text={explanation} color={SKColors.grey500} />
        )}
        {usesSSO ? (
          <View style={styles.choices}>
            <SKButton text={texts.kLoginWithSSO} onPress={signIn.openSingleSignOn} />
            <SKButton
              type="text"
              text={texts.kLoginWithEmail}
              txtStyle={styles.underlined}
              onPress={() => {
                // Comes before the state change, since a layout animation is prepared for the next
                // layout; called afterwards, it could miss the swap from the buttons to the form.
                LayoutAnimationUtil.animateFlip();
                setUsesSSO(false);
              }}
            />
            <SKButton type="text" text={texts.kTermsAndConditions} onPress={openTerms} />
          </View>
        ) : (
          <Appearing>
            <SignInForm signIn={signIn} isFromLink={Boolean(credentials)} onOpenTerms={openTerms} />
          </Appearing>
        )}
        {signIn.supportenabled && (
          <View style={[CommonStyles.flexRow, CommonStyles.flexCenter, styles.support]}>
            <SKTextLabel text={texts.kProblemLoginIn} fontSize={SKFontSize.size14} color={SKColors.grey500} />
            <SKButton
              type="text"
              text={texts.kContactSupport}
              fontSize={SKFontSize.size14}
              onPress={() => NavigationUtil.navigate('Common', {screen: 'SupportChat'})}
            />
          </View>
        )}
      </SKKeyboardAwareScrollView>
    </SafeAreaView>
  );
}

/**
 * flexGrow stretches the content to the height of a tall window, which leaves free space for the
 * support row's automatic top margin to push that row to the bottom. When the content is taller
 * than the window, no space is left over and the row simply follows the form.
 */
const styles = StyleSheet.create({
  content: {flexGrow: 1, padding: SKMargin.m24, gap: SKMargin.m16},
  notice: {borderWidth: 1, borderRadius: 8, padding: SKMargin.m12},
  choices: {gap: SKMargin.m8, marginTop: SKMargin.m8},
  underlined: {textDecorationLine: 'underline'},
  support: {gap: SKMargin.m4, flexWrap: 'wrap', marginTop: 'auto'},
});
