/*
 * Runs LeadForm inside the real store and a navigator, for a scanned person whose profile is not
 * in the store. It checks that the waiting text comes first and that the form replaces it after
 * three seconds on a faked clock.
 */
import {NavigationContainer, type ParamListBase} from '@react-navigation/native';
import {createNativeStackNavigator} from '@react-navigation/native-stack';
import {act} from 'react';
import {AppRegistry} from 'react-native';
import {Provider} from 'react-redux';

import {LanguageText} from '@/core/language/LanguageText';
import {store} from '@/state/store';
import {LeadForm} from './LeadForm';

const Stack = createNativeStackNavigator<ParamListBase>();
const shows = (text: string) => document.body.textContent?.includes(text);

it('waits for the profile of whom it is about, but not for ever', async () => {
  // React expects this flag wherever act is used, and warns without it.
  Object.assign(globalThis, {IS_REACT_ACT_ENVIRONMENT: true});
  // Must come before the screen mounts, or its interval would run on the real clock and advancing
  // the time would not reach it.
  jest.useFakeTimers();
  const formjson = JSON.stringify([{id: 'remark', key: 'textarea', label: 'What was said'}]);
  // Both actions are dispatched as if the requests had succeeded. They must precede the render,
  // because LeadForm decides only once whether it can qualify.
  store.dispatch({type: 'appUser/fetchLeadForm/fulfilled', payload: formjson});
  const scans = [{id: 31, userid: 7, scanneduserid: 42}];
  store.dispatch({type: 'appUser/fetchMyScans/fulfilled', payload: {scans, volunteers: [], externalleads: []}});
  AppRegistry.registerComponent('form', () => () => (
    <Provider store={store}>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="LeadForm" component={LeadForm} initialParams={{appuserid: 42, id: 31}} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>
  ));
  const rootTag = document.body.appendChild(document.createElement('div'));
  await act(async () => AppRegistry.runApplication('form', {rootTag}));
  expect(shows(LanguageText.dynamic.kFetchingLeadInfo)).toBe(true);
  // One full period of LeadForm's interval, so its first tick has marked the profile as late.
  await act(async () => jest.advanceTimersByTime(3000));
  expect(shows('What was said')).toBe(true);
});
