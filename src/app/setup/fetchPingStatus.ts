/*
 * Asks the back end for news and lets the reply take a single path: it ends the stay, warns the
 * user, starts a set-up, or writes the changed rows to the store. The time of the last accepted
 * answer is kept between checks and sent with the next one, so a failed check loses no changes. A
 * reply for a former event or user is dropped.
 */
import {showInactiveUser} from '@/app/showInactiveUser';
import {Common} from '@/core/common/Common';
import {dayjs} from '@/core/common/dayjs';
import {ApiResourcesT} from '@/core/http/resources';
import {serverNow} from '@/core/http/serverTime';
import {updateOtherInitInfo, updateScheduleList, updateSpeakerList} from '@/state/appOther/appOtherSlice';
import {updateSettingsInitInfo} from '@/state/appSettings/appSettingsSlice';
import {updateUserInitInfo} from '@/state/appUser/appUserSlice';
import {fetchMyMeetings} from '@/state/appUser/appUserThunks';
import {createOperation} from '@/state/createOperation';
import {appuserDictionary} from '@/state/dictionaries/appuserDictionary';
import {pickColumns} from '@/state/dictionaries/pickColumns';
import {storeCompanies} from '@/state/operations/storeCompanies';
import {getCommon, resourceOf} from '@/state/requests';
import {type AppDispatch} from '@/state/store';
import {deviceReport} from './deviceReport';
import {leaveClosedEvent, leaveForOtherDevice} from './eventEndings';
import {fetchAppInitInfo} from './fetchAppInitInfo';
import {noteVisit} from './noteVisit';
import {type PingStatusRecord} from './setupRecords';
import {untilAnswered} from './untilAnswered';

const TIME_LIMIT_MS = 30_000;

const startedAt = Date.now();

/** When the last answered check was sent, by the server's clock. */
let lastCheck: number | undefined;

/** Before the first check it is the start of the app, which the device's own clock has measured. */
const changedSince = () => lastCheck ?? startedAt + serverNow() - Date.now();

/**
 * A column that is not in the reply leaves the stored data alone. An empty list does count as a
 * change, since it is truthy.
 */
function applyChanges(changes: PingStatusRecord, speakersort: string | undefined, dispatch: AppDispatch): void {
  // The details that were read before belong to the old rows.
  storeCompanies(changes, {extraFields: {responses: ''}});
  if (changes.schedules) dispatch(updateScheduleList(changes.schedules));
  if (changes.speakers) dispatch(updateSpeakerList({list: changes.speakers, speakersort}));
  if (changes.surveys) dispatch(updateOtherInitInfo({surveys: changes.surveys}));

  const user = changes.user_info;
  if (!user) return;
  dispatch(updateUserInitInfo({...pickColumns(changes, ['user_access']), user_info: appuserDictionary(user)}));
  // Tests for the key and not the value, so that an address that became null is taken over too.
  if ('email' in user) dispatch(updateSettingsInitInfo({email: user.email as string | null}));
  untilAnswered('meetings', () => dispatch(fetchMyMeetings()).unwrap());
}

/** Asks what has changed since the last answered check. An answer without news changes nothing, so nothing is redrawn. */
export const fetchPingStatus = createOperation(
  'fetchPingStatus',
  async (_: void, {getState, dispatch}) => {
    const state = getState();
    const {insideEvent, eventInfo} = state.appEvent;
    if (!insideEvent || !eventInfo?.eventid) return;

    const isCurrent = noteVisit();
    // Taken before the request goes out: what changes while it is under way is then covered by the
    // next check.
    const sentAt = serverNow();
    const reply = await getCommon<{resource: PingStatusRecord}>(
      ApiResourcesT.ping_status,
      {
        ...deviceReport(state),
        cachedon: eventInfo.settings?.cachedon ?? '',
        timestamp: Common.toMySqlDateTime(dayjs(changedSince())),
      },
      'none',
      {limitMs: TIME_LIMIT_MS},
    );
    const status = resourceOf(reply);
    if (!status || !isCurrent()) return;
    // Stays below the return above, so that an unanswered check leaves the old time in place.
    lastCheck = sentAt;

    // The first match wins. With init the other columns are ignored, because the set-up loads the
    // content itself.
    if ('valid' in status && !status.valid) leaveClosedEvent(dispatch);
    else if (status.auth_status === 'multiple') leaveForOtherDevice(dispatch);
    else if (status.auth_status === 'waitlist') showInactiveUser();
    else if ('init' in status) void dispatch(fetchAppInitInfo({refresh: 'purge' in status}));
    else applyChanges(status, eventInfo.settings?.speakersort, dispatch);
  },
  {outlivesStay: true},
);
