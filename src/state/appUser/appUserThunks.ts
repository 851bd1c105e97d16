/*
 * Asks the back end for the signed-in user's own records at the present event, and for the event's
 * lead form. The table reads name the columns they want and join their conditions with `allOf`, so
 * that a row must meet them all; the other requests carry no such filter here. What a function
 * returns or throws becomes the outcome of the operation that `createFetch` makes of it. Only the
 * scans also look at the store, because their reply is merged with what is already there.
 */
import {allOf, anyOf, is, isNot, word} from '@/core/http/filter';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {kRequestType} from '@/core/http/requestTypes';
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
import {createFetch} from '@/state/createOperation';
import {
  fetchEventFormById,
  getCommon,
  hasSession,
  ofEvent,
  ofUser,
  readResource,
  readRows,
  readTable,
  required,
  resourceOf,
  rowsOf,
  runScript,
} from '@/state/requests';

/**
 * Without a session this fails, whereas bookmarks and notes answer with an empty list. In either
 * case no request is sent.
 */
export const fetchGamificationLogs = createFetch('appUser/fetchGamificationLogs', async () => {
  if (!hasSession()) throw new Error();
  return readTable<GamificationLogRecord>(
    ApiResourcesT.gamification_user_points_log,
    {fields: 'challengeid,award,points,sessioncounter', filter: allOf(ofEvent(), ofUser('userid'))},
    'none',
  );
});

/**
 * An empty list counts as a successful result, so a guest simply has no bookmarks and a caller
 * sees no error.
 */
export const fetchBookmarks = createFetch('appUser/fetchBookmarks', async () => {
  if (!hasSession()) return [];
  return readTable<BookmarkRecord>(
    ApiResourcesT.bookmarks,
    {fields: 'bookmarkid,type,typeid,remindon', filter: allOf(ofEvent(), ofUser())},
    'none',
  );
});

export const fetchUserNotes = createFetch('appUser/fetchUserNotes', async () => {
  if (!hasSession()) return [];
  return readTable<NoteRecord>(
    ApiResourcesT.notes,
    {
      filter: allOf(ofEvent(), ofUser()),
      fields: 'id,image,note,speakerid,sponsorid,exhibitorid,attendeeid,updatedon,additional_attachments',
      order: 'updatedon desc',
    },
    'none',
  );
});

/** People whom the back end suggests to meet. */
export const fetchSuggestedContacts = createFetch('appUser/fetchSuggestedContacts', async () => {
  // The user id is read when the operation runs, not when the module loads, so it follows a change
  // of user.
  const body = {section: 'suggestions_v2', appuserid: NetworkAPI.userAccess.userId};
  return rowsOf(await runScript<{resource: SuggestedContactRecord[]}>(kRequestType.NETWORKUSERS, null, body));
});

export const fetchUserNotifications = createFetch('appUser/fetchUserNotifications', async () => {
  const rows = await readTable<NotificationRecord>(ApiResourcesT.notifications, {
    fields:
      'parentassociatedid,apptabid,associatedid,communitycategoryid,communitypostid,createdby,createdon,image,' +
      'isread,notification_details,notificationid,notificationtext,postedbyuserid,redirectto,redirectvalue,' +
      'socialfeedid,title,type,extrainfo',
    filter: allOf(ofEvent(), ofUser('sentto'), is('issent', 1)),
    order: 'createdon desc',
  });
  // A missing result is passed on as it is; `withKinds` gets to see only real rows.
  return rows && withKinds(rows);
});

/** The form with which booth staff qualify a lead, as JSON text. */
export const fetchLeadForm = createFetch('appUser/fetchLeadForm', fetchEventFormById);

export const fetchMyScans = createFetch(
  'appUser/fetchMyScans',
  async ({hud}: {hud?: HudMode} | undefined = {}, {getState}): Promise<ScanDataRecord> => {
    // This has to be read before the request starts. Compared with `now`, read after the reply, it
    // lets `withLaterScans` tell which scans changed while the request was under way; reading the
    // store once would lose that difference.
    const before = getState().appUser.scanData.scans;
    const reply = await getCommon<{resource: Partial<ScanDataRecord>}>(ApiResourcesT.myscans, {}, hud);
    const {scans, volunteers, externalleads} = required(resourceOf(reply));
    const now = getState().appUser.scanData.scans;
    return {
      scans: withLaterScans(scans ?? [], before, now),
      volunteers: volunteers ?? [],
      externalleads: externalleads ?? [],
    };
  },
);

/**
 * A user can stand on either side of a meeting. For user 7, rows with 7 in `user1` or in `user2`
 * both match, as long as they belong to the event and are not cancelled.
 */
export const fetchMyMeetings = createFetch('appUser/fetchMyMeetings', () =>
  readRows<MeetingRecord>(kRequestType.TABLE, ApiResourcesT.meeting_new, {
    filter: allOf(ofEvent(), isNot('status', word('cancelled')), anyOf(ofUser('user1'), ofUser('user2'))),
    order: 'starttime',
    fields: 'id,starttime,endtime,title,description,user1,user2,createdby,location,status',
  }),
);

export const fetchMyRSVPs = createFetch('appUser/fetchMyRSVPs', () =>
  readResource<Record<string, RsvpStatusRecord>>(kRequestType.COMMONGET, ApiResourcesT.my_rsvps, {v: 2}),
);

export const fetchMyActivities = createFetch('appUser/fetchMyActivities', () =>
  readTable<ActivityRecord>(ApiResourcesT.appuser_activity, {
    fields: 'activityid,title,description,startdate,enddate,location',
    filter: allOf(ofUser(), ofEvent(), is('isdeleted', 0)),
    order: 'createdon DESC',
  }),
);
