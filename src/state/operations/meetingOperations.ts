import {parseJson} from '@/core/common/parseJson';
import {allOf} from '@/core/http/filter';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {kHttpMethod, kRequestType} from '@/core/http/requestTypes';
import {ApiResourcesT} from '@/core/http/resources';
import {type EventSettingsRecord} from '@/core/records/eventRecords';
import {
  type MeetingAvailabilityRecord,
  type MeetingBookingRecord,
  type MeetingRequestOptionsRecord,
  type MeetingSettingsRecord,
  type MeetingTableChangeRecord,
  type MeetingWindowRecord,
} from '@/core/records/meetingRecords';
import {type MeetingStatus} from '@/core/records/userRecords';
import {onStayEnd} from '@/core/stay';
import {timeZone} from '@/platform/locale';
import {
  ofEvent,
  ofUser,
  postCommon,
  readTable,
  resourceOf,
  rowsOf,
  runScript,
  writeRow,
  writeTable,
} from '@/state/requests';

/** When the other side can be met. `timezone` is the one in which the user reads times. */
export async function fetchingMeetingSlots(
  {userid, other}: {userid: number; other?: MeetingRequestOptionsRecord},
  timezone: string,
): Promise<MeetingAvailabilityRecord | false> {
  const body = {sender: NetworkAPI.userAccess.userId, receiver: userid, others: other, timezone, v: 3};
  const reply = await runScript<{resource: MeetingAvailabilityRecord}>(kRequestType.MEETINGSLOTS, null, body);
  return resourceOf(reply) ?? false;
}

/**
 * Books a meeting, or moves or answers one. Gives its id, or a text with the reason against it, which is empty when
 * there is none to tell.
 */
export async function setMyMeeting(
  data: Partial<MeetingBookingRecord> | MeetingTableChangeRecord,
  other?: MeetingRequestOptionsRecord,
): Promise<number | string> {
  const reply = await postCommon<{resource: {id?: number}[]}>(ApiResourcesT.schedule_meeting, {data, other});
  if (NetworkAPI.isValidResponse(reply)) return reply.resource?.[0]?.id ?? 0;
  const failure = NetworkAPI.getErrorFromResponse(reply);
  return (typeof failure === 'object' && failure.message) || '';
}

export async function meetingStatusUpdate(status: MeetingStatus, meetingid: number): Promise<boolean> {
  if (!meetingid) return false;
  const body = {status, updatedby: NetworkAPI.userAccess.userId};
  const reply = await writeTable(kHttpMethod.PATCH, ApiResourcesT.meeting_new, body, 'nav', meetingid);
  return NetworkAPI.isValidResponse(reply, null);
}

// The user's own settings

type SettingsRow = Omit<MeetingSettingsRecord, 'schedule'> & {schedule?: string | null};

/** The row that is being made for the user, or was since the settings were read: what is saved then changes that one. */
let creation: Promise<number | undefined> | undefined;
onStayEnd(() => (creation = undefined));

/** The user's settings, or the event's defaults, which have the `id` 0. Nothing when the back end gave no answer. */
export async function fetchMeetingSettings({
  default_duration: duration,
  default_breaktime: breaktime,
  autoconfirm,
}: EventSettingsRecord['meetingsettings']): Promise<MeetingSettingsRecord | undefined> {
  const rows = await readTable<SettingsRow>(
    ApiResourcesT.meeting_settings,
    {
      filter: allOf(ofEvent(), ofUser()),
      fields: 'id,duration,breaktime,autoconfirm,schedule,timezone',
    },
    'full',
  );
  if (!rows) return undefined;
  creation = undefined;
  const row = rows.at(0);
  if (!row) return {id: 0, duration, breaktime, autoconfirm, schedule: [], timezone: timeZone()};
  const schedule = parseJson<MeetingWindowRecord[]>(row.schedule);
  return {...row, schedule: Array.isArray(schedule) ? schedule : [], timezone: timeZone()};
}

/** Saves the settings and gives their row's id, or nothing when they were not saved. Nobody needs to wait for it. */
export async function updateMeetingSettings(settings: MeetingSettingsRecord): Promise<number | undefined> {
  const columns = {...settings, schedule: JSON.stringify(settings.schedule)};
  const id = settings.id || (creation && (await creation));
  if (!id) return (creation = createSettings(columns));
  const reply = await writeTable(kHttpMethod.PATCH, ApiResourcesT.meeting_settings, {...columns, id}, 'nav', id);
  return NetworkAPI.isValidResponse(reply, null) ? id : undefined;
}

async function createSettings(columns: object): Promise<number | undefined> {
  const row = {...columns, id: undefined, appuserid: NetworkAPI.userAccess.userId};
  const reply = await writeRow<{id: number}>(kHttpMethod.POST, ApiResourcesT.meeting_settings, row, 'nav');
  const id = rowsOf(reply)?.[0]?.id;
  if (id) return id;
  // When the answer got lost the row can stand all the same, and the next save must not make a second one.
  const query = {filter: allOf(ofEvent(), ofUser()), fields: 'id'};
  return (await readTable<{id: number}>(ApiResourcesT.meeting_settings, query, 'none'))?.[0]?.id;
}
