/*
 * Mounts screens with different headers in a real navigator and presses Escape, which stands in
 * for the phone's back key, to see whether the header's action runs.
 */
import {NavigationContainer} from '@react-navigation/native';
import {act} from 'react';
import {createRoot} from 'react-dom/client';

import {PlainStack as Stack} from '@/core/navigation/testing/PlainStack';
import {type HeaderRecord} from './navBarWithProps';
import {NavButtonType} from './NavButtonType';
import {useHeader} from './useHeader';

const {Back, Cross} = NavButtonType;

it('lets the phone’s own key do what the header’s "back" does', () => {
  Object.assign(globalThis, {IS_REACT_ACT_ENVIRONMENT: true});
  const root = createRoot(document.createElement('div'));
  const stepBack = jest.fn();
  const pressWith = (header: HeaderRecord | false) => {
    // A new component each time, so the screen mounts afresh and no header is left over from the
    // previous call.
    function Steps() {
      useHeader(header);
      return null;
    }
    act(() =>
      root.render(
        <NavigationContainer>
          <Stack.Navigator>
            <Stack.Screen name="Steps" component={Steps} />
          </Stack.Navigator>
        </NavigationContainer>,
      ),
    );
    act(() => void window.dispatchEvent(new KeyboardEvent('keydown', {key: 'Escape'})));
    // The mock is shared, so this is a running total: the calls give 1, 1, 2, 2, as Cross and a
    // missing header add nothing.
    return stepBack.mock.calls.length;
  };

  const actions = {[Back]: stepBack};
  expect(pressWith({actions})).toBe(1);
  expect(pressWith({left: Cross, actions})).toBe(1);
  expect(pressWith({left: Back, actions})).toBe(2);
  expect(pressWith(false)).toBe(2);
  act(() => root.unmount());
});
