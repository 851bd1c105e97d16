/*
 * Runs the push banner against the real store and event bus, and follows one user through it: not
 * yet asked, invited, dismissed, invited again, opted in, opted out, logged out. The steps build
 * on each other's state, so their order matters. Fake timers stand in for the banner's delay.
 */
import {act} from 'react';
import {AppRegistry} from 'react-native';
import {SafeAreaProvider} from 'react-native-safe-area-context';
import {Provider} from 'react-redux';

import {NotificationService} from '@/app/services/NotificationService';
import {enterSampleEvent} from '@/app/services/testing/sampleEvent';
import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {LanguageText} from '@/core/language/LanguageText';
import {preparePlatform} from '@/platform/prepare';
import {setPushPermissionAsked} from '@/state/appSettings/appSettingsSlice';
import {logout} from '@/state/appUser/appUserSlice';
import {store} from '@/state/store';
import {TurnOnPush} from './TurnOnPush';

/**
 * Searches the whole document's text, so the banner must be the only thing that shows this label.
 */
const isShown = () => document.body.textContent?.includes(LanguageText.dynamic.kTurnOnPush);
/** Whether the banner shows five seconds after the screens stand. */
function isShownWhenReady() {
  // The event arms the banner's timer and must come first; the 5000 milliseconds then just reach
  // its delay.
  act(() => Events.trigger(EventNames.AppIsReady));
  act(() => void jest.advanceTimersByTime(5000));
  return isShown();
}
const report = (isOpted: boolean) => act(() => Events.trigger(EventNames.NotificationPushOptStatus, isOpted));

beforeAll(async () => {
  // Tells React that this environment supports `act`; without it, React warns about each such
  // update.
  Object.assign(globalThis, {IS_REACT_ACT_ENVIRONMENT: true});
  await preparePlatform();
});

it('invites users who lost their pushes, and keeps the reminders of those who never had any', async () => {
  // Has to precede the rendering, so that the banner's timeout is a fake one.
  jest.useFakeTimers();
  const configure = jest.spyOn(NotificationService, 'configureMeetingReminders').mockResolvedValue();
  await enterSampleEvent([], {isadmin: false});
  const App = () => (
    <SafeAreaProvider
      initialMetrics={{frame: {x: 0, y: 0, width: 1, height: 1}, insets: {top: 0, left: 0, right: 0, bottom: 0}}}
    >
      <Provider store={store}>
        <TurnOnPush />
      </Provider>
    </SafeAreaProvider>
  );
  AppRegistry.registerComponent('App', () => App);
  const rootTag = document.body.appendChild(document.createElement('div'));
  act(() => AppRegistry.runApplication('App', {rootTag}));

  // The delay has passed, but the user was never asked for permission, so that condition alone
  // keeps the banner away until the next line sets it.
  expect(isShownWhenReady()).toBe(false);
  act(() => void store.dispatch(setPushPermissionAsked(true)));
  expect(isShown()).toBe(true);
  // If the button is not found, the click is skipped and the next expectation fails.
  act(() => document.querySelector<HTMLElement>(`[aria-label="${LanguageText.dynamic.kClose}"]`)?.click());
  expect(isShown()).toBe(false);
  // Closing lasts only until the app reports ready again.
  expect(isShownWhenReady()).toBe(true);

  // Off while already off: the reminders stay untouched. The two reports after it are real
  // changes, on and then off, and give the calls `false` and `true`.
  report(false);
  expect(configure).not.toHaveBeenCalled();
  report(true);
  expect(isShown()).toBe(false);
  report(false);
  expect(configure.mock.calls).toEqual([[false], [true]]);
  expect(isShown()).toBe(true);
  act(() => void store.dispatch(logout()));
  expect(isShown()).toBe(false);
});
