import {Common} from '@/core/common/Common';
import {dayjs} from '@/core/common/dayjs';
import {kRequestType} from '@/core/http/requestTypes';
import {ApiResourcesT} from '@/core/http/resources';
import {serverNow} from '@/core/http/serverTime';
import {type AttendeeRecord} from '@/core/records/attendeeRecords';
import {type AttendeesSync, NEVER_SYNCED} from '@/state/appAttendees/appAttendeesSlice';
import {createOperation} from '@/state/createOperation';
import {hasSession, readRows, required} from '@/state/requests';

/** Ten thousand people take a slow network longer than any other answer. */
const TIME_LIMIT_MS = 300_000;

/** Fetches what has changed in the directory since the last sync, or with `force` the whole directory. */
export const fetchAttendeesList = createOperation(
  'appAttendees/fetchAttendeesList',
  async ({force}: {force?: boolean}, {getState}): Promise<AttendeesSync> => {
    const {appAttendees, appEvent} = getState();
    if (!hasSession()) throw new Error('Nobody is signed in');

    const since = appAttendees.updatedon;
    const sentAt = Common.toMySqlDateTime(dayjs(serverNow()));
    const rows = await readRows<AttendeeRecord>(
      kRequestType.COMMONGET,
      ApiResourcesT.attendeelist,
      {sort: appEvent.eventInfo?.settings?.attendeesort, updatedon: force ? undefined : since},
      'none',
      {limitMs: TIME_LIMIT_MS},
    );
    const isWhole = !!force || since === NEVER_SYNCED;
    return {data: required(rows), force: isWhole, updatedon: sentAt};
  },
  {condition: ({force}, {getState}) => !!force || !getState().appAttendees.loading},
);
