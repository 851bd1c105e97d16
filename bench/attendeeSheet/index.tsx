/*
 * Measures how smoothly the attendee sheet scrolls, against a plain list of the same people. The
 * page itself draws nothing but the overlay container, in which both sides open. Preparation fills
 * the store with attendees, and its promise is put on window; whoever measures awaits it and then
 * calls one side. Each run opens an overlay, scrolls it for three seconds, closes it and returns
 * frame counts.
 */
import {registerRootComponent} from 'expo';
import {Text, useWindowDimensions, View} from 'react-native';
import {SafeAreaProvider} from 'react-native-safe-area-context';
import {Provider} from 'react-redux';

import {NetworkAPI} from '@/core/http/NetworkAPI';
import {BackgroundColor} from '@/core/theme/SKColors';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {PlatformRoot} from '@/platform/PlatformRoot';
import {preparePlatform} from '@/platform/prepare';
import {selAttendeeById} from '@/state/appAttendees/appAttendeesSelectors';
import {fetchAttendeesList} from '@/state/appAttendees/appAttendeesThunks';
import {updateEventInitInfo} from '@/state/appEvent/appEventSlice';
import {store} from '@/state/store';
import {RecyclingList} from '@/ui/lists/RecyclingList';
import {ScreenOverlayContainer} from '@/ui/overlay/ScreenOverlayContainer';
import {showAttendeeList} from '@/ui/people/showAttendeeList';

/**
 * Milliseconds of a frame at 60 Hz. A faster display can therefore draw more frames than are
 * counted as due.
 */
const FRAME = 1000 / 60;
const DURATION = 3000;
/** Points in a millisecond: a quick fling. */
const SPEED = 3;
/** That of most rows of the sheet. */
const ROW_HEIGHT = 88;

function textOf(id: number): string {
  const {username, jobtitle, institution} = selAttendeeById(id)(store.getState()) ?? {};
  return `${username}\n${jobtitle} at ${institution}`;
}

/** The floor: the same people in a list as high as that of the sheet. */
function PlainSheet({data}: {data: number[]}) {
  const {height} = useWindowDimensions();
  return (
    <View style={[{height: height - 400}, BackgroundColor()]}>
      <RecyclingList
        data={data}
        keyExtractor={String}
        renderItem={({item}) => <Text style={{height: ROW_HEIGHT}}>{textOf(item)}</Text>}
      />
    </View>
  );
}

const pause = (ms: number) => new Promise(resolve => setTimeout(resolve, ms));
const nextFrame = () => new Promise<number>(resolve => requestAnimationFrame(resolve));

function longList(): Element {
  // The scroller is known by its content being over 100 times as high as itself: a list 700 pixels
  // high needs more than 70,000, about 796 rows of 88. Elements without height are left out, since
  // any content would pass for them.
  const found = [...document.querySelectorAll('[role=dialog] *')].find(
    ({scrollHeight, clientHeight}) => scrollHeight > 100 * clientHeight && clientHeight > 0,
  );
  if (!found) throw new Error('The sheet shows no long list');
  return found;
}

/** Scrolls through the list of an overlay and counts the frames that came and those that were due meanwhile. */
async function scrollThrough(modalId: string): Promise<{drawn: number; due: number}> {
  // The overlay needs time to open and lay out its rows, or no long list would be found.
  await pause(1000);
  const list = longList();
  const start = await nextFrame();
  let last = start;
  let drawn = 0;
  while (last - start < DURATION) {
    const now = await nextFrame();
    // The step follows the time passed, so a late frame jumps further and the speed stays the
    // same: 50 pixels after 16.7 ms, 100 after 33.3.
    list.scrollTop += (now - last) * SPEED;
    last = now;
    drawn++;
  }
  ScreenOverlayManager.close(modalId);
  await pause(500);
  // The time that really passed is divided, not DURATION, as the last frame may end later. Three
  // seconds make 180 frames due.
  return {drawn, due: Math.round((last - start) / FRAME)};
}

const bench = {
  app: () => scrollThrough(showAttendeeList({data: store.getState().appAttendees.ids})),
  floor: () =>
    scrollThrough(ScreenOverlayManager.showCustomComponent(PlainSheet, {data: store.getState().appAttendees.ids})),
};
export type SheetBench = typeof bench;

async function prepare(): Promise<SheetBench> {
  await preparePlatform();
  // Nobody signs in here, so the token and the user category are set by hand before the list is
  // fetched.
  NetworkAPI.userAccess.sessionToken = 'bench';
  store.dispatch(updateEventInitInfo({usercategories: [{id: 301, groupname: 'Visitor'}]}));
  await store.dispatch(fetchAttendeesList({force: true}));
  return bench;
}

Object.assign(window, {bench: prepare()});

registerRootComponent(function AttendeeSheetPage() {
  return (
    <SafeAreaProvider>
      <PlatformRoot>
        <Provider store={store}>
          <ScreenOverlayContainer />
        </Provider>
      </PlatformRoot>
    </SafeAreaProvider>
  );
});
