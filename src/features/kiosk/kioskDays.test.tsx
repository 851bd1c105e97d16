/*
 * Drives the scan hook through three simulated days on fake timers, while the back end answers, is
 * cut off or hangs. Desk draws nothing and hands the hook's result to the test, and patched
 * listener methods count what window and document hold. After every night the timers and listeners
 * must equal an early count, and then a changed attendee and passcode must reach the device.
 */
import {NavigationContainer} from '@react-navigation/native';
import {act} from 'react';

import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {navigationRef} from '@/core/navigation/navigationRef';
import {PlainStack as Stack} from '@/core/navigation/testing/PlainStack';
import {type KioskAttendeeRecord} from '@/core/records/kioskRecords';
import {preparePlatform} from '@/platform/prepare';
import {updateKioskSyncTimestamp} from '@/state/appOther/appOtherSlice';
import {store} from '@/state/store';
import {fakeBackEnd} from '@/state/testing/fakeBackEnd';
import {draw} from '@/ui/testing/draw';
import {findKioskUserById, storeKioskUsers} from './kioskUsers';
import {useKioskScan} from './useKioskScan';

const ANA = 1;
const MINUTE = 60_000;
const HOUR = 60 * MINUTE;

const person = (username: string) => ({appuserid: ANA, username, userqrstring: 'ANA'}) as KioskAttendeeRecord;
/** What the organisers have changed lately. */
let changed: KioskAttendeeRecord[] = [];
let passcode = '1357';

let desk: ReturnType<typeof useKioskScan>;

function Desk() {
  const makeBadge = async () => 'kMissingTemplate' as const;
  desk = useKioskScan({makeBadge, isAutomatic: false, attendeesEvery: 2 * MINUTE, edit: () => undefined});
  return null;
}

/** How many listeners the page itself holds. */
let listeners = 0;
// The count follows calls, so a listener added twice counts as two even though the page keeps one.
// Reflect.apply passes the target as "this", which the native methods need.
for (const target of [window, document]) {
  const {addEventListener, removeEventListener} = target;
  target.addEventListener = (...call: unknown[]) => {
    listeners += 1;
    Reflect.apply(addEventListener, target, call);
  };
  target.removeEventListener = (...call: unknown[]) => {
    listeners -= 1;
    Reflect.apply(removeEventListener, target, call);
  };
}

const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));
const held = () => ({timers: jest.getTimerCount(), listeners});

it('stays up to date for three days and gathers nothing, whatever the network does', async () => {
  EVENT_CONSTANTS.eventid = 7;
  await preparePlatform();
  storeKioskUsers([person('Ana')]);
  store.dispatch(updateKioskSyncTimestamp('2027-01-01 08:00:00'));
  jest.useFakeTimers({now: new Date('2027-01-01T08:00:00Z')});
  let isSilent = false;
  fakeBackEnd(({path}) => {
    if (isSilent) return new Promise(() => undefined);
    // Read anew at each request, so assigning changed or passcode later shows in the next answer.
    return {resource: path.endsWith('badge_kiosksettings') ? [{passcode}] : path.endsWith('appuser') ? changed : []};
  });
  draw(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name="KioskScanJSPdf" component={Desk} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await pass(MINUTE);
  act(() => desk.closeSplash());
  // No timer ends just when they are counted.
  await pass(HOUR / 2 + 30_000);
  // The half minute carries through the loop: this count falls at 31.5 minutes of timer time, the
  // nightly ones at 151.5, 273.5 and 395.5.
  const atFirst = held();

  for (const day of [1, 2, 3]) {
    // Moves the clock without firing timers; the two hours that follow then run past midnight UTC.
    jest.setSystemTime(new Date(`2027-01-0${day}T23:00:00Z`));
    // At night the network goes, and when it is back it says nothing for a while.
    NetworkAPI.userAccess.isConnected = false;
    await pass(HOUR);
    NetworkAPI.userAccess.isConnected = true;
    isSilent = true;
    await pass(HOUR / 2);
    isSilent = false;
    await pass(HOUR / 2);
    expect(held()).toEqual(atFirst);

    changed = [person(`Ana ${day}`)];
    passcode = `000${day}`;
    // As long as attendeesEvery, so one interval has to bring both changes.
    await pass(2 * MINUTE);
    expect(findKioskUserById(ANA)?.username).toBe(`Ana ${day}`);
    expect(store.getState().appOther.kiosksettings?.passcode).toBe(passcode);
    changed = [];
  }
});
