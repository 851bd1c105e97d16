/*
 * Runs the header inside a real navigation container, with a plain stack and a second stack nested
 * in it, and checks what its buttons close and open. Every route draws the same test screen, whose
 * title is the name of its route. The helpers rely on that: they read the titles to tell which
 * screens are mounted, and find a button by the title beside it.
 */
import {NavigationContainer, useNavigation, useRoute} from '@react-navigation/native';
import {act} from 'react';
import {createRoot, type Root} from 'react-dom/client';
import {Text} from 'react-native';
import {SafeAreaInsetsContext} from 'react-native-safe-area-context';
import {Provider} from 'react-redux';

import {navigationRef} from '@/core/navigation/navigationRef';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {PlainStack as Stack} from '@/core/navigation/testing/PlainStack';
import {store} from '@/state/store';
import {type ScreenNavigation} from '@/ui/navigation/closeScreen';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {NavBar, type NavBarProps} from './NavBar';
import {NavButtonType} from './NavButtonType';

/**
 * Filled as each screen renders, so that a test can go back from a screen that others cover.
 */
const screens: Record<string, ReturnType<typeof useRootNavigation>> = {};
/**
 * Read when a screen renders, so a test must fill in its entry before it navigates there.
 */
const headers: Record<string, NavBarProps> = {};
/**
 * Stays outside the document. Clicks still work, since React listens on the root's own container.
 */
const page = document.createElement('div');
let root: Root;

function Screen() {
  const {name} = useRoute();
  const navigation = useNavigation<ScreenNavigation>();
  screens[name] = useRootNavigation();
  return <NavBar {...headers[name]} navigation={navigation} text={name} />;
}

function Common() {
  return (
    <Stack.Navigator>
      <Stack.Screen name="SignIn" component={Screen} />
      <Stack.Screen name="Weblink" component={Screen} />
    </Stack.Navigator>
  );
}

/**
 * Gives the titles in the order of the page, covered screens included, so the last one is on top.
 */
function open(): string[] {
  return [...page.querySelectorAll('[role=heading]')].map(title => title.textContent ?? '');
}

function press(screen: string, label: string): void {
  const header = [...page.querySelectorAll('[role=heading]')].find(title => title.textContent === screen);
  // Searching only the row around the title keeps apart the equal buttons of several mounted
  // screens. If none is found, nothing is pressed and the expectation that follows fails.
  const button = header?.parentElement?.querySelector<HTMLElement>(`[aria-label="${label}"]`);
  act(() => button?.click());
}

beforeEach(() => {
  // Tells React that updates are wrapped in act; without it React warns about them.
  Object.assign(globalThis, {IS_REACT_ACT_ENVIRONMENT: true});
  root = createRoot(page);
  act(() =>
    root.render(
      <Provider store={store}>
        <SafeAreaInsetsContext value={{top: 0, right: 0, bottom: 0, left: 0}}>
          <NavigationContainer ref={navigationRef}>
            <Stack.Navigator>
              {['Home', 'Notes', 'Chat', 'Scanner', 'GlobalSearch'].map(name => (
                <Stack.Screen key={name} name={name} component={Screen} />
              ))}
              <Stack.Screen name="Common" component={Common} />
            </Stack.Navigator>
          </NavigationContainer>
        </SafeAreaInsetsContext>
      </Provider>,
    ),
  );
});

// The same element gets a new root before each test, so the old one has to be gone first.
afterEach(() => act(() => root.unmount()));

it('closes the screen that asks, not the one on top', () => {
  act(() => NavigationUtil.navigate('Notes'));
  act(() => NavigationUtil.navigate('Chat', {receiverid: 1}));
  act(() => screens.Notes.goBack());
  expect(open()).toEqual(['Home', 'Chat']);
  // Notes has already left the stack and Home is its first screen, so neither call may change
  // anything.
  act(() => screens.Notes.goBack());
  act(() => screens.Home.goBack());
  expect(open()).toEqual(['Home', 'Chat']);
});

it('closes an inner stack with its last screen', () => {
  const source = {uri: 'https://example.org'};
  act(() => NavigationUtil.navigate('Common', {screen: 'SignIn', params: {event: {} as never}}));
  // Common is already open, so this adds Weblink to its inner stack instead of opening a second
  // Common.
  act(() => NavigationUtil.navigate('Common', {screen: 'Weblink', params: {source}}));
  expect(open()).toEqual(['Home', 'SignIn', 'Weblink']);
  // SignIn lies under Weblink at this point and must go without taking it along.
  act(() => screens.SignIn.goBack());
  expect(open()).toEqual(['Home', 'Weblink']);
  expect(navigationRef.getCurrentRoute()?.params).toHaveProperty('source', source);
  // Weblink is now the only screen of the inner stack, so going back has to remove Common as a
  // whole.
  press('Weblink', 'Go back');
  expect(open()).toEqual(['Home']);
});

it('lets the screen take a button over', () => {
  const goBack = jest.fn();
  headers.Notes = {right: NavButtonType.QR};
  headers.Chat = {
    secondRight: NavButtonType.Search,
    right: <Text>the right</Text>,
    actions: {[NavButtonType.Back]: goBack},
  };
  act(() => NavigationUtil.navigate('Notes'));
  act(() => NavigationUtil.navigate('Chat', {receiverid: 1}));
  // The screen's own action replaces the usual one, which is why Chat is still open in the last
  // expectation.
  press('Chat', 'Go back');
  press('Chat', 'Search');
  expect(goBack).toHaveBeenCalledTimes(1);
  expect(page.textContent).toContain('the right');
  // Notes is covered by two screens by now, yet its button still opens the scanner on top of them.
  press('Notes', 'QR Code');
  expect(open()).toEqual(['Home', 'Notes', 'Chat', 'GlobalSearch', 'Scanner']);
});
