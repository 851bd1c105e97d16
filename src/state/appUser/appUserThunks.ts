import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {allOf, anyOf, is, isNot, word} from '@/core/http/filter';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {type HttpMethod, kHttpMethod, kRequestType, type RequestType} from '@/core/http/requestTypes';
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
import {createOperation} from '@/state/createOperation';
import {hasSession, ofEvent, ofUser, required} from '@/state/requests';

type Request = {
  method?: HttpMethod;
  type?: RequestType;
  path?: Record<string, number | null>;
  params?: object;
  hud?: HudMode;
};

/** The reply's `resource`, or nothing when the request failed or its answer has another form. */
async function fetchRecord<Resource extends object>({
  method = kHttpMethod.GET,
  type = kRequestType.INSIGHTS,
  path = {},
  params = {},
  hud = 'nav',
}: Request): Promise<Resource | undefined> {
  const reply = await NetworkAPI.request<{resource: Resource}>(method, type, path, params, hud);
  const resource = NetworkAPI.isValidResponse(reply) ? reply.resource : undefined;
  return typeof resource === 'object' && resource !== null ? resource : undefined;
}

async function fetchRows<Row>(request: Request): Promise<Row[] | undefined> {
  const rows = await fetchRecord<Row[]>(request);
  return Array.isArray(rows) ? rows : undefined;
}

export const fetchGamificationLogs = createOperation('appUser/fetchGamificationLogs', async () => {
  if (!hasSession()) throw new Error();
  const rows = await fetchRows<GamificationLogRecord>({
    path: {[ApiResourcesT.gamification_user_points_log]: null},
    params: {fields: 'challengeid,award,points,sessioncounter', filter: allOf(ofEvent(), ofUser('userid'))},
    hud: 'none',
  });
  return required(rows);
});

export const fetchBookmarks = createOperation('appUser/fetchBookmarks', async (): Promise<BookmarkRecord[]> => {
  if (!hasSession()) return [];
  const rows = await fetchRows<BookmarkRecord>({
    path: {[ApiResourcesT.bookmarks]: null},
    params: {fields: 'bookmarkid,type,typeid,remindon', filter: allOf(ofEvent(), ofUser())},
    hud: 'none',
  });
  return rows ?? [];
});

export const fetchUserNotes = createOperation('appUser/fetchUserNotes', async (): Promise<NoteRecord[]> => {
  if (!hasSession()) return [];
  const rows = await fetchRows<NoteRecord>({
    path: {[ApiResourcesT.notes]: null},
    params: {
      filter: allOf(ofEvent(), ofUser()),
      fields: 'id,image,note,speakerid,sponsorid,exhibitorid,attendeeid,updatedon,additional_attachments',
      order: 'updatedon desc',
    },
    hud: 'none',
  });
  return rows ?? [];
});

/** People whom the back end suggests to meet. */
export const fetchSuggestedContacts = createOperation(
  'appUser/fetchSuggestedContacts',
  async (): Promise<SuggestedContactRecord[]> => {
    const contacts = await fetchRows<SuggestedContactRecord>({
      method: kHttpMethod.POST,
      type: kRequestType.NETWORKUSERS,
      params: {section: 'suggestions_v2', appuserid: NetworkAPI.userAccess.userId},
    });
    return contacts ?? [];
  },
);

export const fetchUserNotifications = createOperation(
  'appUser/fetchUserNotifications',
  async (): Promise<NotificationRecord[]> => {
    const rows = await fetchRows<NotificationRecord>({
      path: {[ApiResourcesT.notifications]: null},
      params: {
        fields:
          'parentassociatedid,apptabid,associatedid,communitycategoryid,communitypostid,createdby,createdon,image,' +
          'isread,notification_details,notificationid,notificationtext,postedbyuserid,redirectto,redirectvalue,' +
          'socialfeedid,title,type,extrainfo',
        filter: allOf(ofEvent(), ofUser('sentto'), is('issent', 1)),
        order: 'createdon desc',
      },
    });
    return rows ?? [];
  },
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

export const fetchMyScans = createOperation('appUser/fetchMyScans', async (): Promise<ScanDataRecord> => {
  const {scans, volunteers, externalleads} = required(
    await fetchRecord<Partial<ScanDataRecord>>({
      method: kHttpMethod.POST,
      type: kRequestType.COMMONGET,
      path: {[ApiResourcesT.myscans]: null},
    }),
  );
  return {scans: scans ?? [], volunteers: volunteers ?? [], externalleads: externalleads ?? []};
});

export const fetchMyMeetings = createOperation('appUser/fetchMyMeetings', async () =>
  required(
    await fetchRows<MeetingRecord>({
      type: kRequestType.TABLE,
      path: {[ApiResourcesT.meeting_new]: null},
      params: {
        filter: allOf(ofEvent(), isNot('status', word('cancelled')), anyOf(ofUser('user1'), ofUser('user2'))),
        order: 'starttime',
        fields: 'id,starttime,endtime,title,description,user1,user2,createdby,location,status',
      },
    }),
  ),
);

export const fetchMyRSVPs = createOperation('appUser/fetchMyRSVPs', async () =>
  required(
    await fetchRecord<Record<string, RsvpStatusRecord>>({
      type: kRequestType.COMMONGET,
      path: {[ApiResourcesT.my_rsvps]: null},
      params: {v: 2},
    }),
  ),
);

export const fetchMyActivities = createOperation('appUser/fetchMyActivities', async () =>
  required(
    await fetchRows<ActivityRecord>({
      path: {[ApiResourcesT.appuser_activity]: null},
      params: {
        fields: 'activityid,title,description,startdate,enddate,location',
        filter: allOf(ofUser(), ofEvent(), is('isdeleted', 0)),
        order: 'createdon DESC',
      },
    }),
  ),
);
