/*
 * Checks which ids the hook gives, and in what order, for each kind of strip. Every case fills the
 * store with event settings and a faked answer, then renders a small component that hands the
 * hook's ids out to the test.
 */
import {act} from 'react';
import {AppRegistry} from 'react-native';
import {Provider} from 'react-redux';

import {updateEventInitInfo} from '@/state/appEvent/appEventSlice';
import {store} from '@/state/store';
import {fakeBackEnd} from '@/state/testing/fakeBackEnd';
import {useRecommended} from './useRecommended';

/**
 * The featured orders are 9, 8 and 7, so the featured case must turn the list round to 3, 2, 1.
 */
const entries = [1, 2, 3].map(id => ({id, featured_order: 10 - id}));

it.each([
  ['exhibitor', 'recommended', [1, 3]],
  ['speaker', 'recommended', [1, 3]],
  ['sponsor', 'recommended', [3, 1]],
  ['exhibitor', 'featured', [3, 2, 1]],
  ['exhibitor', 'none', []],
] as const)('puts each %s of the kind "%s" in its order', async (type, kind, ids) => {
  Object.assign(globalThis, {IS_REACT_ACT_ENVIRONMENT: true});
  // The 9 has no entry and must drop out; 3 before 1 tells the served order from that of the list.
  fakeBackEnd(() => ({resource: [3, 9, 1]}));
  const settings = {overview_settings: {[`viewtype_${type}`]: kind}, custom_settings: {}};
  await act(async () => store.dispatch(updateEventInitInfo({eventinfo: {eventid: 5, settings} as never})));
  let shown: readonly number[] = [];
  function Strip() {
    shown = useRecommended(type, entries).ids;
    return null;
  }
  AppRegistry.registerComponent('strip', () => () => (
    <Provider store={store}>
      <Strip />
    </Provider>
  ));
  const rootTag = document.body.appendChild(document.createElement('div'));
  await act(async () => AppRegistry.runApplication('strip', {rootTag}));
  expect(shown).toEqual(ids);
});
