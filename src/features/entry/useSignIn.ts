import {usePreventRemove} from '@react-navigation/native';
import {useEffect, useRef, useState} from 'react';

import {Common} from '@/core/common/Common';
import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {LanguageText} from '@/core/language/LanguageText';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {type CommonScreens} from '@/core/navigation/routes';
import {useBackPress} from '@/core/navigation/useBackPress';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {clearCookies} from '@/platform/cookies';
import {hideKeyboard} from '@/platform/keyboard';
import {selUserId} from '@/state/appUser/appUserSelectors';
import {clearEmailToken} from '@/state/appUser/appUserSlice';
import {loginUserWithEmail, loginUserWithPassword, resendOTP} from '@/state/appUser/signInOperations';
import {applyEventLook} from '@/state/dictionaries/eventBasedAppSetup';
import {useAppDispatch, useAppSelector} from '@/state/hooks';
import {fetchSSOLink} from '@/state/operations/directoryOperations';
import {store} from '@/state/store';
import {useOnboardingNavigation} from '@/ui/navigation/useOnboardingNavigation';
import {showTermsAcceptancePopup} from './showTermsAcceptancePopup';
import {signInAddress} from './signInAddress';

/** The two steps of a sign-in: the address, then the passcode that was sent there. */
export function useSignIn({event, disableBack, credentials}: CommonScreens['SignIn']) {
  const dispatch = useAppDispatch();
  const {goBack} = useOnboardingNavigation();
  const emailToken = useAppSelector(state => state.appUser.emailToken);
  const isOnSplash = useAppSelector(({appEvent, appTemp}) => appEvent.insideEvent && appTemp.showSplash);
  const [email, setEmail] = useState(credentials?.email ?? '');
  const [hasAsked, setAsked] = useState(false);
  const [isAccepted, setAccepted] = useState(false);
  const userId = useAppSelector(selUserId);
  const [formerUserId] = useState(userId);
  const running = useRef(false);

  const {settings, eventid} = event;
  const allow_phone = Boolean(settings?.custom_settings.enable_phone_based_login);
  const supportenabled = Boolean(event.supportenabled);
  const isPasscodeStep = hasAsked && Boolean(emailToken);

  const backToEmail = () => {
    if (!running.current) dispatch(clearEmailToken());
  };
  // A sign-in that is under way goes on to its end.
  useBackPress(() => running.current);
  usePreventRemove(isPasscodeStep && !isOnSplash, backToEmail);

  useEffect(() => {
    if (userId && userId !== formerUserId) goBack();
  }, [formerUserId, goBack, userId]);

  useEffect(
    () => () => {
      dispatch(clearEmailToken());
      // Whoever looked into another event's sign-in is still in their own event.
      const {insideEvent, eventInfo} = store.getState().appEvent;
      if (insideEvent && eventInfo && eventInfo.eventid !== EVENT_CONSTANTS.eventid) applyEventLook(eventInfo);
    },
    [dispatch],
  );

  /** One request at a time, however often the user presses. */
  const run = async (send: () => Promise<unknown>) => {
    if (running.current) return;
    running.current = true;
    // What was wrong with the last try would stay over the event's splash.
    SKToastMsg.hideToast();
    await send();
    running.current = false;
  };

  const submitEmail = (text: string) => {
    hideKeyboard();
    const address = signInAddress(text, allow_phone);
    setEmail(address);
    const doLogin = () =>
      void run(async () => {
        setAsked(true);
        const {allowmultiplelogin} = settings ?? {};
        // The link's passcode belongs to the link's address.
        const isLinked = credentials && signInAddress(credentials.email, allow_phone) === address;
        const apcode = isLinked ? credentials.passcode : undefined;
        await dispatch(
          loginUserWithEmail({
            email: address,
            allowmultiplelogin,
            istermchecked: true,
            apcode,
            allow_phone,
            supportenabled,
          }),
        );
      });
    if (isAccepted) return doLogin();
    const onAccept = () => {
      setAccepted(true);
      doLogin();
    };
    showTermsAcceptancePopup({terms: settings?.termsandconditions, onAccept});
  };

  const submitPasscode = (text: string, onRefused: (message: string) => void) => {
    hideKeyboard();
    // It is often pasted from the mail, with a blank around or within it.
    const passcode = Common.plainDigits(text).replace(/\s/g, '');
    void run(async () => {
      const outcome = await dispatch(loginUserWithPassword({email, passcode, token: emailToken ?? ''}));
      if ('error' in outcome) onRefused(outcome.error.message ?? '');
    });
  };

  const openSingleSignOn = async () => {
    // The event's language ends with this screen.
    const title = LanguageText.dynamic.kLoginText;
    // Without a way back there would be nothing below the page to return to.
    if (!disableBack) goBack();
    await clearCookies();
    const source = {uri: fetchSSOLink(eventid)};
    const params = {title, source, hideActions: true};
    NavigationUtil.navigate('Common', {screen: 'Weblink', params});
  };

  return {
    email,
    isPasscodeStep,
    isAccepted,
    allow_phone,
    supportenabled,
    toggleAccepted: () => setAccepted(!isAccepted),
    backToEmail,
    submitEmail,
    submitPasscode,
    resend: () => void dispatch(resendOTP({email})),
    openSingleSignOn: () => void openSingleSignOn(),
  };
}

export type SignIn = ReturnType<typeof useSignIn>;
