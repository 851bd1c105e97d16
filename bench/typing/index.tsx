/*
 * Measures how fast a list answers typing. The address decides which data is stored and which
 * screen stands for the app: the people, the exhibitors, or the search over the event; the floor
 * is a plain list of the same names. `measure` mounts a screen through `show`, which `Page` sets
 * as it renders, then enters each text with `type` and watches the document until the list fits.
 * App and floor share one page, so they must run one after the other.
 */
import {NavigationContainer} from '@react-navigation/native';
import {registerRootComponent} from 'expo';
import {type ComponentType, useState} from 'react';
import {Text, View} from 'react-native';
import {SafeAreaProvider} from 'react-native-safe-area-context';
import {Provider} from 'react-redux';

import {PlainStack} from '@/core/navigation/testing/PlainStack';
import {createRealmObjects} from '@/core/storage/database';
import {ExhibitorModel} from '@/core/storage/schemas/ExhibitorModel';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {ExhibitorUI} from '@/features/exhibitors/ExhibitorUI';
import {GlobalSearch} from '@/features/home/GlobalSearch';
import {AttendeesList} from '@/features/networking/AttendeesList';
import {PlatformRoot} from '@/platform/PlatformRoot';
import {preparePlatform} from '@/platform/prepare';
import {updateEventInitInfo} from '@/state/appEvent/appEventSlice';
import {updateOtherInitInfo} from '@/state/appOther/appOtherSlice';
import {updateUserInteractionGuide} from '@/state/appSettings/appSettingsSlice';
import {store} from '@/state/store';
import {RecyclingList} from '@/ui/lists/RecyclingList';
import {AppSearchBar} from '@/ui/pickers/AppSearchBar';

/** What the page measures stands in its address: a directory, or the search over the whole event. */
const isOfPeople = location.search === '?people';
const isOfEvent = location.search === '?event';
const COUNT = isOfPeople ? 10_000 : 5000;
const SESSIONS = 1500;
const ROW_HEIGHT = isOfPeople ? 84 : 112;
/** The global search begins with the third letter. */
const searches = ['1', '12', '123', '7', '78', '4', '49', '498'].map(text => (isOfEvent ? `or ${text}` : text));

const noun = isOfPeople ? 'Person' : 'Exhibitor';
/**
 * 7919 shares no factor with either count, so every number comes once, out of order: index 2 gives
 * 5838 among 10,000 people and 838 among 5,000 exhibitors. The plain list relies on this, as the
 * name is its key.
 */
const names = Array.from({length: COUNT}, (_, index) => `${noun} ${(index * 7919) % COUNT}`);

/** The floor: as many names in a list of plain texts. */
function PlainTexts() {
  const [searched, setSearched] = useState('');
  return (
    <View style={CommonStyles.flexOne}>
      <AppSearchBar onSearch={setSearched} />
      <RecyclingList
        data={names.filter(name => name.includes(searched))}
        keyExtractor={name => name}
        renderItem={({item}) => <Text style={{height: ROW_HEIGHT}}>{item}</Text>}
      />
    </View>
  );
}

const Directory = isOfPeople ? AttendeesList : () => <ExhibitorUI title="Exhibitors" />;
const screens = {app: isOfEvent ? GlobalSearch : Directory, floor: PlainTexts};
type TypingBench = Record<keyof typeof screens, () => Promise<number>>;

/** Set once the page stands. */
let show: ((screen: ComponentType | undefined) => void) | undefined;

const nextFrame = () => new Promise<number>(resolve => requestAnimationFrame(resolve));
const pause = (ms: number) => new Promise(resolve => setTimeout(resolve, ms));

/** Rows that wait to be used again lie out of sight. */
const isInView = (element: Element) => {
  const {top, bottom} = element.getBoundingClientRect();
  return bottom > 0 && top < innerHeight;
};
/**
 * React Native for the web gives its texts `dir=auto`. The digit after the noun keeps headings
 * such as "Exhibitors" out.
 */
const shownNames = () =>
  [...document.querySelectorAll('[dir=auto]')]
    .filter(isInView)
    .map(({textContent}) => textContent)
    .filter(text => /^(Exhibitor|Person) \d/.test(text));

/** Types as a user does, and gives the time until the list shows the names with the text and no others. */
async function type(text: string): Promise<number> {
  const field = document.querySelector('input') as HTMLInputElement;
  const start = performance.now();
  // React puts a setter of its own on the field to remember the last value. Writing `field.value`
  // would go through it, and React would then take the event for no change; the prototype's setter
  // goes round it.
  Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')?.set?.call(field, text);
  // Has to bubble, because React listens at the root and not at the field.
  field.dispatchEvent(new Event('input', {bubbles: true}));
  for (;;) {
    await nextFrame();
    const shown = shownNames();
    // An empty list would pass `every`, hence the check of the length. After "12" the text "123"
    // is answered only when no name in view lacks it, as "Exhibitor 1200" does.
    if (shown.length && shown.every(name => name.includes(text))) return performance.now() - start;
    if (performance.now() - start > 20_000) throw new Error(`The list did not answer "${text}"`);
  }
}

/** The mean time of an answer. */
async function measure(screen: ComponentType): Promise<number> {
  while (!show) await nextFrame();
  show(screen);
  await pause(1500);
  let sum = 0;
  // The texts grow letter by letter and then start over, so the list has to narrow at times and to
  // change altogether at others: "123" is followed by "7".
  for (const text of searches) {
    sum += await type(text);
    await pause(300);
  }
  show(undefined);
  await pause(200);
  return sum / searches.length;
}

function storeExhibitors(): void {
  // The menu of the directory has opened by itself before.
  store.dispatch(updateUserInteractionGuide({exhibitorBrowse: 3}));
  const rows = names.map((name, index) => ({
    exhibitorid: index + 1,
    name,
    displayorder: index,
    featured: false,
    // Without the digits that are searched for.
    booth: 'ABCDEFGH'[index % 8],
    industry: `Industry ${index % 40}`,
    country: `Country ${index % 60}`,
    categories: [`Category ${index % 90}`],
    profileimage: `morvella/2417/images/exhibitors/x${index}.png`,
  }));
  createRealmObjects(ExhibitorModel, rows, 'exhibitorid');
}

function storePeople(): void {
  const data = names.map((username, index) => ({
    appuserid: index + 1,
    username,
    firstname: noun,
    lastname: username.slice(noun.length + 1),
    jobtitle: 'Boat builder',
    institution: `Yard ${'ABCDEFGH'[index % 8]}`,
    email: 'someone@demo.test',
    profileurl: `morvella/2417/images/appusers/x${index}.png`,
    isnetworking: 1,
  }));
  // Dispatches by hand the action that ends a successful fetch, so the people reach the store
  // without a request.
  store.dispatch({type: 'appAttendees/fetchAttendeesList/fulfilled', payload: {data, force: true}});
}

/** Beside the exhibitors the global search looks through the programme. */
function storeMenu(): void {
  const tab = (tabid: number, type: string) => ({tabid, type, name: type, taborder: tabid});
  // The 2 of the schedule's tab comes back as `apptabid` in each session and as the key of
  // `schedules`; change them together.
  store.dispatch(updateEventInitInfo({tabs: [tab(1, 'exhibitor'), tab(2, 'schedule')]}));
  const sessions = Array.from({length: SESSIONS}, (_, index) => ({
    sessionid: index + 1,
    apptabid: 2,
    title: `Session ${index}`,
    description: 'Three knots that hold, and one that lets go when you want it to.',
    starttime: '2030-05-14 08:00:00',
    starttime_gmt: '2030-05-14 08:00:00',
    endtime_gmt: '2030-05-14 09:00:00',
  }));
  const day = {scheduledateid: 1, scheduledate: '2030-05-14', tracks: [{scheduletrackid: 1, trackname: '', sessions}]};
  store.dispatch(updateOtherInitInfo({schedules: {2: [day]}}));
}

async function prepare(): Promise<TypingBench> {
  await preparePlatform();
  if (isOfPeople) storePeople();
  else storeExhibitors();
  if (isOfEvent) storeMenu();
  return {app: () => measure(screens.app), floor: () => measure(screens.floor)};
}

Object.assign(window, {bench: prepare()});

function Page() {
  const [Screen, setScreen] = useState<ComponentType>();
  // A component is itself a function, and React would call it as an updater if it were passed to
  // `setScreen` bare. The wrapper gives it back as the new state.
  show = screen => setScreen(() => screen);
  return Screen ? <Screen /> : null;
}

registerRootComponent(function TypingPage() {
  return (
    <SafeAreaProvider>
      <PlatformRoot>
        <Provider store={store}>
          <NavigationContainer>
            <PlainStack.Navigator>
              <PlainStack.Screen name="Page" component={Page} initialParams={{title: 'People'}} />
            </PlainStack.Navigator>
          </NavigationContainer>
        </Provider>
      </PlatformRoot>
    </SafeAreaProvider>
  );
});
