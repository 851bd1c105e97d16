/*
 * Measures how long changes of the day take in a large programme. `prepare` fills the store with
 * made-up sessions and gives two functions to `window.bench`, one for the app's `Schedule` and one
 * for a plain list. Each mounts its screen through `show`, clicks through the tabs of the days and
 * gives the summed time. `shown` lives outside React and is shared by both, so the two must run
 * one after the other, and only once the promise on `window.bench` has resolved.
 */
import {NavigationContainer} from '@react-navigation/native';
import {registerRootComponent} from 'expo';
import {useState, useSyncExternalStore} from 'react';
import {Text, View} from 'react-native';
import {SafeAreaProvider} from 'react-native-safe-area-context';
import {Provider} from 'react-redux';

import {navigationRef} from '@/core/navigation/navigationRef';
import {PlainStack as Stack} from '@/core/navigation/testing/PlainStack';
import {type ScheduleDayRecord, type SessionRecord} from '@/core/records/contentRecords';
import {DateTab} from '@/features/agenda/components/DateTab';
import {Schedule} from '@/features/agenda/Schedule';
import {useScheduleInfo} from '@/features/agenda/useScheduleInfo';
import {PlatformRoot} from '@/platform/PlatformRoot';
import {preparePlatform} from '@/platform/prepare';
import {updateOtherInitInfo} from '@/state/appOther/appOtherSlice';
import {setWindowWidth} from '@/state/appSettings/appSettingsSlice';
import {store} from '@/state/store';
import {RecyclingList} from '@/ui/lists/RecyclingList';

const TAB = '201';
const DAYS = ['2030-05-14', '2030-05-15', '2030-05-16'];
const TRACKS = 12;
const SESSIONS = 1500;
const SPEAKERS = 300;
/** That of most cards. */
const CARD_HEIGHT = 155;

const numbers = (count: number) => Array.from({length: count}, (_value, index) => index);

function session(day: number, track: number, place: number): SessionRecord {
  // Unique as long as a day has no more than 100 tracks and a track no more than 100 places: day
  // 1, track 3, place 5 gives 10306.
  const sessionid = day * 10_000 + track * 100 + place + 1;
  const hour = `${8 + Math.floor(place / 4)}`.padStart(2, '0');
  // Four sessions fill an hour. The callers pass 10 and 14, which keeps the minutes at two digits
  // and below 60: place 13 runs from 11:25 to 11:29, and the last quarter of an hour ends at
  // minute 59.
  const time = (minutes: number) => `${DAYS[day]} ${hour}:${15 * (place % 4) + minutes}:00`;
  return {
    sessionid,
    apptabid: Number(TAB),
    title: `Day ${day}, track ${track}, session ${place}`,
    starttime: time(10),
    starttime_gmt: time(10),
    endtime_gmt: time(14),
    location: `Hall ${track}`,
    trackname: `Track ${track}`,
    speakerids: [(sessionid % SPEAKERS) + 1, ((sessionid * 7) % SPEAKERS) + 1],
    tags: `${sessionid % 9}`,
  };
}

/**
 * Rounded up to whole sessions for a track: 1,500 over 3 days and 12 tracks is 13.9, so each track
 * gets 14 and the programme 1,504.
 */
const schedule = DAYS.map((scheduledate, day): ScheduleDayRecord => ({
  scheduledateid: day + 1,
  scheduledate,
  tracks: numbers(TRACKS).map(track => ({
    scheduletrackid: day * TRACKS + track + 1,
    trackname: `Track ${track}`,
    sessions: numbers(Math.ceil(SESSIONS / DAYS.length / TRACKS)).map(place => session(day, track, place)),
  })),
}));

const speakers = numbers(SPEAKERS).map(index => ({
  speakerid: index + 1,
  firstname: 'Speaker',
  lastname: `${index}`,
  company: `Yard ${index % 70}`,
  profileimage: `morvella/2417/images/speakers/${index}.png`,
}));

/** The floor: the same sessions as plain texts, in a list under the same strip of days. */
function PlainSchedule() {
  const {scheduleDates, scheduleList} = useScheduleInfo(TAB);
  const [day, setDay] = useState(0);
  return (
    <View style={{flex: 1}}>
      <DateTab daysOfEvent={scheduleDates} selectedIndex={day} onSelect={setDay} />
      <RecyclingList
        data={scheduleList[day].tracks.flatMap(track => track.sessions)}
        keyExtractor={({sessionid}) => `${sessionid}`}
        renderItem={({item}) => <Text style={{height: CARD_HEIGHT}}>{`${item.title}\n${item.location}`}</Text>}
      />
    </View>
  );
}

let shown: 'app' | 'floor' | undefined;
const listeners = new Set<() => void>();
/**
 * Stands outside the component, because React subscribes anew whenever it is given another
 * function.
 */
const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => listeners.delete(listener);
};

const pause = (ms: number) => new Promise(resolve => setTimeout(resolve, ms));
const nextFrame = () => new Promise(resolve => requestAnimationFrame(resolve));

async function show(which: typeof shown): Promise<void> {
  shown = which;
  listeners.forEach(tell => tell());
  await pause(1500);
}

/**
 * Looks at the first match alone. A beginning is enough, as the floor puts the hall into the same
 * text. The text goes into the XPath between double quotes, so it must not contain any.
 */
function isShown(text: string): boolean {
  const found = document.evaluate(`//*[starts-with(text(), "${text}")]`, document.body).iterateNext();
  return found instanceof Element && found.checkVisibility({visibilityProperty: true});
}

/** From the touch of a day to the frame that shows its first session. */
async function changeDay(day: number): Promise<number> {
  // Only tabs with a digit in their text count as days, so that `day` is the right index.
  const tab = [...document.querySelectorAll<HTMLElement>('[role=tab]')].filter(each => /\d/.test(each.textContent))[
    day
  ];
  const start = performance.now();
  tab.click();
  let time: number;
  // A frame's callback runs before that frame is painted, so the first look comes a frame later.
  // The time is read before each look, which keeps the last search of the document out of it.
  await nextFrame();
  do {
    await nextFrame();
    time = performance.now() - start;
  } while (!isShown(`Day ${day}, track 0, session 0`));
  await pause(300);
  return time;
}

/** How long six changes of the day take together, in milliseconds. */
async function changeDays(which: 'app' | 'floor'): Promise<number> {
  await show(which);
  let sum = 0;
  // Each day is reached twice and none follows itself. The floor mounts on day 0, so even its
  // first step is a change.
  for (const day of [1, 2, 0, 2, 1, 0]) sum += await changeDay(day);
  await show(undefined);
  return sum;
}

const bench = {app: () => changeDays('app'), floor: () => changeDays('floor')};

async function prepare(): Promise<typeof bench> {
  await preparePlatform();
  store.dispatch(setWindowWidth(window.innerWidth));
  store.dispatch(updateOtherInitInfo({schedules: {[TAB]: schedule}, speakers}));
  return bench;
}

Object.assign(window, {bench: prepare()});

registerRootComponent(function SchedulePage() {
  const which = useSyncExternalStore(subscribe, () => shown);
  return (
    <SafeAreaProvider>
      <PlatformRoot>
        <Provider store={store}>
          {which === 'floor' && <PlainSchedule />}
          {which === 'app' && (
            <NavigationContainer ref={navigationRef}>
              <Stack.Navigator>
                <Stack.Screen name="Schedule" component={Schedule} initialParams={{navId: TAB, title: 'Programme'}} />
              </Stack.Navigator>
            </NavigationContainer>
          )}
        </Provider>
      </PlatformRoot>
    </SafeAreaProvider>
  );
});
