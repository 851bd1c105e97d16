/*
 * Test helpers that put the store into one known event and observe what the app does there. The
 * sample rows enter through the app's own actions, so they land in the same slices as loaded
 * content. Screens, addresses and toasts are caught by Jest spies, which have to be in place
 * before the action under test, while alerts are read from the overlays that
 * ScreenOverlayManager.shared holds.
 */
import {pause} from '@/core/common/pause';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {type SessionRecord} from '@/core/records/contentRecords';
import {type UserRecord} from '@/core/records/userRecords';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {type AlertRecord} from '@/core/ui/showAlert';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {updateEventInitInfo} from '@/state/appEvent/appEventSlice';
import {updateOtherInitInfo} from '@/state/appOther/appOtherSlice';
import {setShowSplash} from '@/state/appTemp/appTempSlice';
import {updateCurrentUserInfo} from '@/state/appUser/appUserSlice';
import {updateEventInfo} from '@/state/appUser/signInOperations';
import {store} from '@/state/store';

export const SPEAKER = {speakerid: 12, name: 'Ida'};
/**
 * Each row is a different case: 31 has no conditions, 32 is taken, 34 is assigned to group 2, 35
 * ended in 2020, and 36 is taken but marked as editable and tied to session 51.
 */
export const SURVEYS = [
  {formid: 31},
  {formid: 32, surveytaken: 1},
  {formid: 34, settingsjson: {assignto: {group: ['2']}}},
  {formid: 35, formname: 'Ropes', settingsjson: {enddate: '2020-01-01 09:00:00'}},
  {formid: 36, surveytaken: 1, allowedit: 1, sessionid: 51},
];
export const QUEST = {id: 41, challengetype: 'quest'};
/**
 * Unlike QUEST, these carry a condition: 42 is assigned to team 4, and 43 starts in 2100.
 */
const OTHER_QUESTS = [
  {id: 42, settings_json: {assignto: {team: [4]}}},
  {id: 43, settings_json: {startdate: '2100-01-01 09:00:00'}},
];

const TABS = [
  {tabid: 211, name: '', type: 'meetings', taborder: 1, quicklinkorder: 1},
  {tabid: 221, name: '', type: 'users', taborder: 99, quicklinkorder: 0},
];

/** Takes the user into event 1, whose splash is over and whose schedule holds the sessions. */
export async function enterSampleEvent(
  sessions: Partial<SessionRecord>[] = [],
  user?: Partial<UserRecord>,
): Promise<void> {
  const row = {eventid: 1, seocode: 'demo', eventsettings_by_eventid: [{}]};
  // Awaited, so that the dispatches below come after the event was entered.
  await store.dispatch(updateEventInfo(row));
  store.dispatch(setShowSplash(false));
  store.dispatch(updateEventInitInfo({tabs: TABS}));
  // The spread comes last, so a test can replace the id 7 or the token. Without a user this part
  // of the state is left as it is.
  if (user) store.dispatch(updateCurrentUserInfo({appuserid: 7, session_token: 's&t', ...user}));
  store.dispatch(
    updateOtherInitInfo({
      schedules: {201: [{scheduledateid: 1, tracks: [{sessions}]}]},
      speakers: [SPEAKER],
      news: {213: [{newsid: 21}]},
      surveys: SURVEYS,
      gamification: [QUEST, ...OTHER_QUESTS],
    } as unknown as Parameters<typeof updateOtherInitInfo>[0]),
  );
}

/** Records which screens open, which addresses, and what the user is told. */
export function watchScreens(): {opened: unknown[]; told: string[]} {
  const seen = {opened: [] as unknown[], told: [] as string[]};
  // Stores the whole argument list, so a call with a name and parameters becomes one array in
  // `opened`, while openURL adds the bare address.
  const open = ((...screen: unknown[]) => void seen.opened.push(screen)) as never;
  jest.spyOn(NavigationUtil, 'navigate').mockImplementation(open);
  jest.spyOn(NavigationUtil, 'push').mockImplementation(open);
  // `push` returns the new length, which is at least 1, so the promise resolves to true.
  jest.spyOn(NavigationUtil, 'openURL').mockImplementation(async url => !!seen.opened.push(url));
  jest.spyOn(SKToastMsg, 'showToast').mockImplementation(({title}) => void seen.told.push(title));
  return seen;
}

/** The alert on top of the screens. */
export function shownAlert(): AlertRecord | undefined {
  // The alert's props sit on the child of the topmost overlay's frame. With no overlay, `at(-1)`
  // is undefined and so is the result.
  const frame = ScreenOverlayManager.shared.arrOverlays.at(-1)?.props as {children?: {props: AlertRecord}} | undefined;
  return frame?.children?.props;
}

/** The question that the app asks by itself, once nothing else is on the screen. */
export async function askedQuestion(): Promise<AlertRecord | undefined> {
  // Gives up after 100 rounds of pause(20), so undefined means that no question came in that time.
  for (let tries = 0; tries < 100 && !shownAlert(); tries++) await pause(20);
  return shownAlert();
}
