/*
 * Gives a device what it needs to open an event and to stay current: the event search, the
 * caller's whole content, a content preview, and a ping that reports changes. myContent sends
 * everything at once, while pingStatus compares the times the device sends with the rows and
 * returns only the parts that moved. Both take the sign-in state from authStatus and build their
 * members with the same helpers, so a part sent by a ping has the same form as in the full load.
 * Usage rows come in through analytics.
 */
import {surveysFor} from '../domain/answers';
import {eventRow} from '../domain/eventRows';
import {attendees, ownRow, sameText} from '../domain/people';
import {rsvpMap} from '../domain/rsvp';
import {type Call} from '../http/Call';
import {Refusal} from '../http/Refusal';
import {guest, type Services} from '../http/services';
import {translations} from '../seed/translations';
import {readRows} from '../tables/reads';
import {type Row} from '../tables/schema';
import {type AnyRow} from '../tables/Table';
import {TableAccess} from '../tables/TableAccess';
import {timeText} from '../times';
import {categoriesOf, contentFile, exhibitorsOf, languageFor, speakersOf, sponsorsOf} from './contentFile';
import {searchByFilters} from './directory';
import {socialPage} from './feeds';
import {myScans} from './scans';
import {allSchedules, scheduleOf, scheduleTabs} from './schedules';

function search(call: Call): AnyRow {
  const {searchText = '', group} = call.query;
  const text = searchText.trim().toLowerCase();
  const found = call.db.event.filter(event => {
    // The groups are a comma-separated list and are compared as whole entries. For "3,12" the
    // group "12" matches, while "1" does not.
    const isInGroup = !group || event.groups.split(',').includes(group);
    if (!isInGroup) return false;
    // Text of digits alone is taken as an event number and must match exactly, so "2024" finds
    // event 2024 and not a name that contains it.
    if (/^\d+$/.test(text)) return event.eventid === Number(text);
    // Without a text a group lists all its events, but a search with neither text nor group finds
    // nothing.
    if (!text) return Boolean(group);
    // Simple tags in the name become spaces, so that their letters cannot match the search text.
    return event.eventname
      .replace(/<\/?\w+>/g, ' ')
      .toLowerCase()
      .includes(text);
  });
  return {
    resource: found.map(event => {
      const texts = translations[event.ownlanguage];
      // Where no translations exist for the event's own language, this stays undefined and the
      // language member is left out of the row.
      const language = texts && {'tr-lang': event.ownlanguage, translations: JSON.stringify(texts)};
      return {...eventRow(call.db, event), ...(language && {language})};
    }),
  };
}

function authStatus(call: Call, person: Row<'appuser'>): 'waitlist' | 'multiple' | 'ok' {
  // The waiting list and inactive state are tested before the device, so such a person is told
  // "waitlist" even when also signed in elsewhere.
  if (person.userwaitlistmode === 1 || person.isactive === 0) return 'waitlist';
  // A person without a recorded device counts as signed in nowhere else, which lets the first
  // device through even when multiple logins are forbidden.
  const isElsewhere = person.logindeviceid !== null && person.logindeviceid !== call.request.device;
  return call.eventSettings.allowmultiplelogin === 0 && isElsewhere ? 'multiple' : 'ok';
}

/** The rows that a table read with this query gives. */
function rowsOf(call: Call, table: string, query: Record<string, string>): unknown {
  // Going through TableAccess and readRows with the caller's call puts these lists on the same
  // path as a table read by query.
  return readRows(new TableAccess(call, table), query).resource;
}

function personalContent(call: Call, person: Row<'appuser'>): AnyRow {
  const {db, eventid, me} = call;
  const mine = `(appuserid=${me})`;
  const galleries = db.apptabs.filter(tab => tab.eventid === eventid && tab.tabslected === 'gallery');
  // Active people with the same address at any event are counted, this event included. The count
  // is raised to at least 1 in the reply, which matters for an inactive person with no other
  // entry.
  const elsewhere = db.appuser.filter(other => other.isactive === 1 && sameText(other.email, person.email));
  return {
    auth_status: authStatus(call, person),
    user_info: ownRow(call, person),
    ...(person.access !== null && {user_access: person.access}),
    usercategories: categoriesOf(db, eventid).filter(row => call.isAdmin || row.isinternal === 0),
    event_count: Math.max(1, elsewhere.length),
    bookmarks: rowsOf(call, 'bookmarks', {filter: mine}),
    notes: rowsOf(call, 'appuser_notes', {filter: mine, order: 'updatedon desc'}),
    notifications: rowsOf(call, 'notifications', {filter: `((sentto=${me})AND(issent=1))`, order: 'createdon desc'}),
    gamification_log: rowsOf(call, 'gamification_user_points_log', {filter: `(userid=${me})`}),
    my_rsvps_with_status: rsvpMap(call),
    myscans: myScans(call).scans,
    schedules: allSchedules(db, eventid, me),
    surveys: surveysFor(call),
    communities: rowsOf(call, 'communitycategory', {order: 'updatedon desc'}),
    chatthreads: rowsOf(call, 'chatthread', {
      filter: `((senderid=${me})OR(receiverid=${me}))`,
      order: 'updateon desc',
      include_unreadcount: 'true',
    }),
    social: socialPage(call, {}),
    gallery: Object.fromEntries(
      galleries.map(({apptabid}) => [
        apptabid,
        rowsOf(call, 'gallery', {
          filter: `(apptabid=${apptabid})`,
          related: 'comments_by_galleryid,gallerylikes_by_galleryid',
          order: 'displayorder asc,createon desc',
        }),
      ]),
    ),
    reported_contents: rowsOf(call, 'reported_contents', {filter: `(reported_by=${me})`}),
    users_count: attendees(call).filter(other => other.isnetworking === 1).length,
  };
}

function myContent(call: Call): AnyRow {
  const {event, caller} = call;
  // A caller without a person still gets the validity, version and event details, but none of the
  // personal members.
  return {
    resource: {
      valid: event.isover === 0,
      version: '0/0',
      eventinfo: eventRow(call.db, event),
      ...(caller && personalContent(call, caller)),
    },
  };
}

/** The content file for those who must not get an older copy out of a cache. */
function preview(call: Call): AnyRow {
  const language = languageFor(call.event, call.query.language);
  if (!language) throw new Refusal('not found', 404);
  return {resource: contentFile(call.db, call.event, language)};
}

/** Only what has changed since the device asked last: each member makes it do something. */
function pingStatus(call: Call): AnyRow {
  const {db, eventid, caller, event, world} = call;
  const since = call.text('timestamp');
  const resource: AnyRow = {valid: event.isover === 0};
  const status = caller && authStatus(call, caller);
  if (status && status !== 'ok') resource.auth_status = status;
  const known = call.text('cachedon');
  // A different cachedon means the device holds outdated content. It is told to load again and the
  // reply ends there, since a full load makes the separate changes below needless.
  if (known !== call.eventSettings.cachedon) {
    resource.init = 1;
    // The times are compared as text. A device that sends no cachedon has an empty text, which
    // sorts before any reset time, so it is told to purge once a reset has happened.
    if (world.resetAt > 0 && known < timeText(world.resetAt)) resource.purge = 1;
    return {resource};
  }
  // Without a time to compare with, nothing can be called new, so the reply stops at the general
  // state.
  if (!since) return {resource};
  // The comparison includes equality, so a row changed at exactly the time the device names is
  // sent again and not missed.
  const isNew = (row: AnyRow) => String(row.updatedon) >= since;
  const changed = {
    exhibitors: exhibitorsOf(db, eventid),
    sponsors: sponsorsOf(db, eventid),
    speakers: speakersOf(db, eventid),
  };
  for (const [name, rows] of Object.entries(changed)) {
    const news = rows.filter(isNew);
    if (news.length > 0) resource[name] = news;
  }
  // A tab counts as changed when one of its sessions or a request for one of them is new. It is
  // then sent whole, as scheduleOf builds it, and not row by row.
  const tabs = scheduleTabs(db, eventid).filter(tab => {
    const sessions = db.sessions.filter(row => row.apptabid === tab.apptabid);
    const ids = new Set(sessions.map(row => row.sessionid));
    return sessions.some(isNew) || db.tablerequests.all().some(row => ids.has(row.sessionid) && isNew(row));
  });
  if (tabs.length > 0) {
    resource.schedules = Object.fromEntries(tabs.map(tab => [tab.apptabid, scheduleOf(db, tab, call.me)]));
  }
  if (!caller) return {resource};
  const surveys = db.surveys.filter(row => row.eventid === eventid);
  const answers = db.survey_response.filter(row => row.appuserid === call.me);
  // A new answer by the caller matters as much as a changed survey, and either one sends the full
  // survey list.
  if (surveys.some(isNew) || answers.some(isNew)) resource.surveys = surveysFor(call);
  const meetings = db.meeting_new.filter(({user1, user2}) => [user1, user2].includes(call.me));
  // With the user's row the app also asks for the meetings anew.
  if (isNew(caller) || meetings.some(isNew)) resource.user_info = ownRow(call, caller);
  // A missing change time becomes an empty text, which sorts before any time the device sends, so
  // access that never changed is not repeated.
  if (caller.access !== null && String(caller.accesschangedon ?? '') >= since) resource.user_access = caller.access;
  return {resource};
}

/** Usage rows; the app deletes its copies when they have arrived. */
function analytics(call: Call): AnyRow {
  // A body without a list is treated as an empty one and answered with a count of 0.
  const rows = Array.isArray(call.body.resource) ? (call.body.resource as unknown[]) : [];
  const {analytics: table} = call.db;
  for (const row of rows) {
    if (!row || typeof row !== 'object') continue;
    // The last three members come from the call and override whatever the row says, so a device
    // cannot file usage under another person or event.
    table.insert({...table.cast(row), eventid: call.eventid, appuserid: call.me, device: call.request.device});
  }
  // The count covers the whole list received, including entries skipped above because they were
  // not objects.
  return {resource: [{count: rows.length}]};
}

export const setUpServices: Services = {
  'GET get_common/search': guest(call => (call.query.type === 'event' ? search(call) : searchByFilters(call))),
  'POST get_common/mycontent': guest(myContent),
  'GET get_common/preview': guest(preview),
  'POST get_common/ping_status': guest(pingStatus),
  'POST post_common/analytics': guest(analytics),
};
