/*
 * Shows a card that invites users to turn pushes back on. Two event subscriptions feed it: one
 * makes it visible a while after the app is ready, the other tracks whether pushes are on and
 * adjusts the meeting reminders. Store values and the navigation state then decide at each render
 * whether it may show. Both subscriptions run even while the card is hidden, so the component has
 * to stay mounted for the reminders to follow.
 */
import {useContext, useEffect, useRef, useState, useSyncExternalStore} from 'react';
import {StyleSheet, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';

import {isHomeCovered} from '@/app/navigation/isHomeCovered';
import {NotificationService} from '@/app/services/NotificationService';
import {APP_CONFIGS} from '@/core/constants/appConstants';
import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {LanguageText} from '@/core/language/LanguageText';
import {navigationRef} from '@/core/navigation/navigationRef';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {ThemeContext} from '@/core/theme/ThemeContext';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {selIsLoggedIn, selUserId} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';

const DELAY_MS = 5000;

/**
 * Defined outside the component to keep its identity; `useSyncExternalStore` subscribes anew
 * whenever it gets a different function. It returns the function that removes the listener.
 */
const onNavigation = (listener: () => void) => navigationRef.addListener('state', listener);

/** Invites users who once agreed to pushes, and get none now, to turn them on again. */
export function TurnOnPush() {
  const {landscape} = useContext(ThemeContext);
  const {bottom} = useSafeAreaInsets();
  const wasAsked = useAppSelector(state => state.appSettings.pushPermissionAsked);
  const insideEvent = useAppSelector(state => state.appEvent.insideEvent);
  const isLoggedIn = useAppSelector(selIsLoggedIn);
  const userId = useAppSelector(selUserId);
  const isOffered = useAppSelector(NotificationService.isOffered);
  const [isVisible, setVisible] = useState(false);
  const [isOpted, setOpted] = useState(NotificationService.pushOpted);
  // Holds the last reported status for the listener below, which is subscribed once and would
  // otherwise see only the state of the first render.
  const wasOpted = useRef(isOpted);
  const isCovered = useSyncExternalStore(onNavigation, isHomeCovered);

  // Listens only inside an event. A repeated ready signal restarts the wait of five seconds, so
  // the card never appears from an older one. Leaving the event or unmounting cancels a wait still
  // running.
  useEffect(() => {
    if (!insideEvent) return undefined;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const stopListening = Events.subscribe(EventNames.AppIsReady, 'TurnOnPush', () => {
      clearTimeout(timer);
      timer = setTimeout(() => setVisible(true), DELAY_MS);
    });
    return () => {
      clearTimeout(timer);
      stopListening();
    };
  }, [insideEvent]);

  // Off to on calls the service with `false`, on to off with `true`, and off to off makes no call.
  // The old status must be read before it is overwritten, or the change could not be told.
  useEffect(
    () =>
      Events.subscribe(EventNames.NotificationPushOptStatus, 'TurnOnPush', isOn => {
        // Users without pushes hear so at every start, and keep their reminders.
        if (isOn || wasOpted.current) void NotificationService.configureMeetingReminders(!isOn);
        wasOpted.current = isOn;
        setOpted(isOn);
      }),
    [],
  );

  // All conditions must hold together. They are checked at each render, so the card goes at once
  // when the user logs out, opts in or opens something over the home screen, and can return
  // without a new wait while `isVisible` is still true.
  if (!isVisible || isCovered || isOpted || !wasAsked || !isLoggedIn || !isOffered) return null;
  const {kTurnOnPush, kTurnOnPushDesc, kTurnOn, kClose} = LanguageText.dynamic;
  // The position depends on the device: with a lower inset of 34 the card stands 114 above the
  // edge, and in landscape it starts to the right of the side menu's width, or to the left in
  // right-to-left layouts. Closing clears only `isVisible`, so the next ready signal brings the
  // card back.
  return (
    <View
      style={[
        CommonStyles.row,
        styles.card,
        BackgroundColor(),
        {bottom: 80 + bottom, start: 12 + (landscape ? APP_CONFIGS.sideMenuWidth : 0)},
      ]}
    >
      <SKIcon icon={SKIconType.notification} size={SKFontSize.size32} color={SKColors.theme} />
      <CustomButton
        disableEffect
        onPress={() => void NotificationService.setUserId(userId, true)}
        style={[CommonStyles.flexOne, styles.text]}
      >
        <SKTextLabel text={kTurnOnPush} fontType="bold" />
        <SKTextLabel text={`${kTurnOnPushDesc} `} fontSize={SKFontSize.size14}>
          <SKTextLabel text={kTurnOn} fontType="bold" fontSize={SKFontSize.size14} color={SKColors.theme} />
        </SKTextLabel>
      </CustomButton>
      <CustomButton
        disableEffect
        accessibilityLabel={kClose}
        hitSlop={12}
        onPress={() => setVisible(false)}
        style={styles.cross}
      >
        <SKIcon icon={SKIconType.cross} size={SKFontSize.size12} color={SKColors.grey500} />
      </CustomButton>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    position: 'absolute',
    end: 12,
    padding: SKMargin.m16,
    gap: SKMargin.m12,
    borderRadius: 16,
    boxShadow: '0 4px 16px rgba(0, 0, 0, 0.2)',
  },
  text: {paddingEnd: SKMargin.m16},
  cross: {position: 'absolute', top: 12, end: 12},
});
