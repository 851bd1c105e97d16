import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {allOf, anyOf, is, isNot, word} from '@/core/http/filter';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {kHttpMethod, kRequestType} from '@/core/http/requestTypes';
import {ApiResourcesT} from '@/core/http/resources';
import {type HudMode} from '@/core/records/apiRecords';
import {type GamificationLogRecord} from '@/core/records/contentRecords';
import {
  type ActivityRecord,
  type BookmarkRecord,
  type MeetingRecord,
  type NoteRecord,
  type NotificationRecord,
  type RsvpStatusRecord,
  type ScanDataRecord,
  type SuggestedContactRecord,
} from '@/core/records/userRecords';
import {withKinds} from '@/state/appUser/withKinds';
import {withLaterScans} from '@/state/appUser/withLaterScans';
import {createOperation} from '@/state/createOperation';
import {
  getCommon,
  hasSession,
  ofEvent,
  ofUser,
  readRows,
  readTable,
  required,
  resourceOf,
  rowsOf,
  runScript,
} from '@/state/requests';

export const fetchGamificationLogs = createOperation(
  'appUser/fetchGamificationLogs',
  async () => {
    if (!hasSession()) throw new Error();
    const rows = await readTable<GamificationLogRecord>(
      ApiResourcesT.gamification_user_points_log,
      {fields: 'challengeid,award,points,sessioncounter', filter: allOf(ofEvent(), ofUser('userid'))},
      'none',
    );
    return required(rows);
  },
  {latestWins: true},
);

export const fetchBookmarks = createOperation(
  'appUser/fetchBookmarks',
  async (): Promise<BookmarkRecord[]> => {
    if (!hasSession()) return [];
    const rows = await readTable<BookmarkRecord>(
      ApiResourcesT.bookmarks,
      {fields: 'bookmarkid,type,typeid,remindon', filter: allOf(ofEvent(), ofUser())},
      'none',
    );
    return required(rows);
  },
  {latestWins: true},
);

export const fetchUserNotes = createOperation(
  'appUser/fetchUserNotes',
  async (): Promise<NoteRecord[]> => {
    if (!hasSession()) return [];
    const rows = await readTable<NoteRecord>(
      ApiResourcesT.notes,
      {
        filter: allOf(ofEvent(), ofUser()),
        fields: 'id,image,note,speakerid,sponsorid,exhibitorid,attendeeid,updatedon,additional_attachments',
        order: 'updatedon desc',
      },
      'none',
    );
    return required(rows);
  },
  {latestWins: true},
);

/** People whom the back end suggests to meet. */
export const fetchSuggestedContacts = createOperation(
  'appUser/fetchSuggestedContacts',
  async (): Promise<SuggestedContactRecord[]> => {
    const reply = await runScript<{resource: SuggestedContactRecord[]}>(kRequestType.NETWORKUSERS, null, {
      section: 'suggestions_v2',
      appuserid: NetworkAPI.userAccess.userId,
    });
    return required(rowsOf(reply));
  },
  {latestWins: true},
);

export const fetchUserNotifications = createOperation(
  'appUser/fetchUserNotifications',
  async (): Promise<NotificationRecord[]> => {
    const rows = await readTable<NotificationRecord>(ApiResourcesT.notifications, {
      fields:
        'parentassociatedid,apptabid,associatedid,communitycategoryid,communitypostid,createdby,createdon,image,' +
        'isread,notification_details,notificationid,notificationtext,postedbyuserid,redirectto,redirectvalue,' +
        'socialfeedid,title,type,extrainfo',
      filter: allOf(ofEvent(), ofUser('sentto'), is('issent', 1)),
      order: 'createdon desc',
    });
    return withKinds(required(rows));
  },
  {latestWins: true},
);

/** The form with which booth staff qualify a lead, as JSON text. */
export const fetchLeadForm = createOperation('appUser/fetchLeadForm', async (formid: number | undefined) => {
  if (!formid) throw new Error();
  const reply = await NetworkAPI.request<{formjson: string}>(
    kHttpMethod.GET,
    kRequestType.INSIGHTS,
    {[ApiResourcesT.event_forms]: formid},
    {fields: 'formjson', eventid: EVENT_CONSTANTS.eventid},
  );
  if (!NetworkAPI.isValidResponse(reply, 'formjson')) throw new Error();
  return reply.formjson;
});

export const fetchMyScans = createOperation(
  'appUser/fetchMyScans',
  async ({hud, limitMs}: {hud?: HudMode; limitMs?: number} | undefined = {}, {getState}): Promise<ScanDataRecord> => {
    const before = getState().appUser.scanData.scans;
    const reply = await getCommon<{resource: Partial<ScanDataRecord>}>(ApiResourcesT.myscans, {}, hud, {limitMs});
    const {scans, volunteers, externalleads} = required(resourceOf(reply));
    const now = getState().appUser.scanData.scans;
    return {
      scans: withLaterScans(scans ?? [], before, now),
      volunteers: volunteers ?? [],
      externalleads: externalleads ?? [],
    };
  },
  {latestWins: true},
);

export const fetchMyMeetings = createOperation(
  'appUser/fetchMyMeetings',
  async () => {
    const rows = await readRows<MeetingRecord>(kRequestType.TABLE, ApiResourcesT.meeting_new, {
      filter: allOf(ofEvent(), isNot('status', word('cancelled')), anyOf(ofUser('user1'), ofUser('user2'))),
      order: 'starttime',
      fields: 'id,starttime,endtime,title,description,user1,user2,createdby,location,status',
    });
    return required(rows);
  },
  {latestWins: true},
);

export const fetchMyRSVPs = createOperation(
  'appUser/fetchMyRSVPs',
  async () => {
    const reply = await NetworkAPI.request<{resource: Record<string, RsvpStatusRecord>}>(
      kHttpMethod.GET,
      kRequestType.COMMONGET,
      {[ApiResourcesT.my_rsvps]: null},
      {v: 2},
    );
    return required(resourceOf(reply));
  },
  {latestWins: true},
);

export const fetchMyActivities = createOperation(
  'appUser/fetchMyActivities',
  async () => {
    const rows = await readTable<ActivityRecord>(ApiResourcesT.appuser_activity, {
      fields: 'activityid,title,description,startdate,enddate,location',
      filter: allOf(ofUser(), ofEvent(), is('isdeleted', 0)),
      order: 'createdon DESC',
    });
    return required(rows);
  },
  {latestWins: true},
);
