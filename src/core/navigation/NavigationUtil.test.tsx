/*
 * Mounts a small app and checks which screens are open after calls to `NavigationUtil`. Once it is
 * mounted, moves run through `go`, which lets React settle and gives the stack as texts. `Part`
 * notes back presses and focus in `pressed` and `focused`, which the first test reads. The second
 * test goes on from the stack that the first one leaves, so their order matters.
 */
import {NavigationContainer} from '@react-navigation/native';
import {act} from 'react';
import {AppRegistry} from 'react-native';

import {useFocusAnalytics} from '@/core/analytics/useFocusAnalytics';
import {findRows} from '@/core/storage/liveRows';
import {AnalyticsModel} from '@/core/storage/schemas/AnalyticsModel';
import {preparePlatform} from '@/platform/prepare';
import {navigationRef} from './navigationRef';
import {NavigationUtil} from './NavigationUtil';
import {admit} from './routes';
import {PlainStack as Stack} from './testing/PlainStack';
import {useBackPress} from './useBackPress';
import {useScreenFocus} from './useScreenFocus';

const pressed: string[] = [];
const focused: Record<string, boolean> = {};

/** Takes the back key as long as its name is not "Home". */
function Part({name}: {name: string}) {
  focused[name] = useScreenFocus();
  // `push` gives the new length, so the first half is true: a handler that declines the press is
  // noted too.
  useBackPress(() => pressed.push(name) > 0 && name !== 'Home');
  return null;
}

const Home = () => <Part name="Home" />;
function Profile({route}: {route: {params?: {appuserid?: number}}}) {
  useFocusAnalytics('profile', route.params?.appuserid);
  return <Part name={`UserProfile ${route.params?.appuserid}`} />;
}

/**
 * The overlay stands outside the container and so has no NavigationContext: `useBackPress` counts
 * it among the overlays. The kiosk can borrow `Home`, as `isAtKiosk` looks at route names alone.
 */
function App() {
  return (
    <>
      <NavigationContainer ref={navigationRef}>
        <Stack.Navigator>
          <Stack.Screen name="Home" component={Home} />
          <Stack.Screen name="UserProfile" component={Profile} />
          <Stack.Screen name="KioskScan" component={Home} />
        </Stack.Navigator>
      </NavigationContainer>
      <Part name="Overlay" />
    </>
  );
}

const stack = () =>
  navigationRef.getRootState()?.routes.map(({name, params}) => [name, ...Object.values(params ?? {})].join(' '));
const go = (move: () => void) => {
  act(move);
  return stack();
};
const id = (appuserid: number) => admit({appuserid});

beforeAll(async () => {
  Object.assign(globalThis, {IS_REACT_ACT_ENVIRONMENT: true});
  await preparePlatform();
});

it('moves between screens from outside', () => {
  // No container is bound yet, so the call is dropped, not kept for later.
  NavigationUtil.navigate('UserProfile', id(1));
  const rootTag = document.body.appendChild(document.createElement('div'));
  AppRegistry.registerComponent('App', () => App);
  act(() => AppRegistry.runApplication('App', {rootTag}));
  expect(stack()).toEqual(['Home']);

  expect(go(() => NavigationUtil.navigate('UserProfile', id(1)))).toEqual(['Home', 'UserProfile 1']);
  expect(go(() => NavigationUtil.navigate('UserProfile', id(2)))).toEqual(['Home', 'UserProfile 2']);
  // The two parameter objects are separate but equal, so the second push finds them in front and
  // adds nothing.
  const tapTwice = () => [1, 2].forEach(() => NavigationUtil.push('UserProfile', id(3)));
  expect(go(tapTwice)).toEqual(['Home', 'UserProfile 2', 'UserProfile 3']);
  // The match has index 1 among three routes, so 3 - 1 - 1 = 1 screen is popped.
  expect(go(() => NavigationUtil.pushOrNavigate('UserProfile', id(2), 'appuserid'))).toEqual(['Home', 'UserProfile 2']);
  expect(go(() => NavigationUtil.pushOrNavigate('UserProfile', id(4), 'appuserid'))).toEqual([
    'Home',
    'UserProfile 2',
    'UserProfile 4',
  ]);
  expect(go(() => NavigationUtil.navigate('Home', {screen: 'Overview'}, {pop: true}))).toEqual(['Home Overview']);
  expect(go(() => NavigationUtil.goBack())).toEqual(['Home Overview']);
  go(() => NavigationUtil.push('UserProfile', id(6)));
  expect(findRows(AnalyticsModel).map(row => row.associatedid)).toEqual([1, 2, 3, 2, 4, 6]);

  pressed.length = 0;
  act(() => void window.dispatchEvent(new KeyboardEvent('keydown', {key: 'Escape'})));
  expect(pressed).toEqual(['Overlay']);
  // Closed screens keep their entries in `focused`, so just these three are compared.
  expect(focused).toMatchObject({Overlay: true, Home: false, 'UserProfile 6': true});
});

it('leads no visitor out of a kiosk', () => {
  const before = go(() => navigationRef.navigate('KioskScan'));
  expect(go(() => NavigationUtil.navigate('UserProfile', id(7)))).toEqual(before);
  // Profile 6 is open below the kiosk, yet nothing is popped: the kiosk check comes first.
  expect(go(() => NavigationUtil.pushOrNavigate('UserProfile', id(6), 'appuserid'))).toEqual(before);
  // Going back isn't barred at a kiosk, and without its route pushes work again.
  go(() => NavigationUtil.goBack());
  expect(go(() => NavigationUtil.push('UserProfile', id(8)))?.at(-1)).toBe('UserProfile 8');
});
