/*
 * Sends pushes to the attendees of an event, at once or at a chosen time, and lets admins list
 * them and search for what they can lead to. sendPush stores a row in notification_scheduled in
 * either case; deliver turns it into notification rows that share its batchno, and listPushes
 * groups them by that number again. A push sent at once loses its scheduled row straight away,
 * while a later one waits there until sendDuePushes runs.
 */
import {attendees, ids} from '../domain/people';
import {type Call} from '../http/Call';
import {Refusal} from '../http/Refusal';
import {type Services} from '../http/services';
import {type Row, type TableName} from '../tables/schema';
import {type AnyRow, type Database, type Table} from '../tables/Table';
import {momentOf, timeText} from '../times';
import {otherEvents} from './signIn';

type Push = Row<'notification_scheduled'>;

/**
 * The target group is 'all', 'specific' or a category id as text: '7' picks people whose
 * categories include 7. It is worked out afresh at delivery, so who gets a scheduled push can
 * differ from the count stored earlier.
 */
function receivers(db: Database, push: Push): Row<'appuser'>[] {
  const people = attendees({db, eventid: push.eventid});
  if (push.targetgroup === 'all') return people;
  const wanted = ids(push.specificusers);
  return people.filter(person =>
    push.targetgroup === 'specific'
      ? wanted.includes(person.appuserid)
      : ids(person.usercategory).includes(Number(push.targetgroup)),
  );
}

/** No push service is connected: a push becomes a row in the list of each receiver. */
function deliver(db: Database, push: Push): number {
  const people = receivers(db, push);
  for (const person of people) {
    db.notifications.insert({
      eventid: push.eventid,
      sentto: person.appuserid,
      issent: 1,
      type: 'outreach',
      title: push.title,
      notificationtext: push.notificationtext,
      image: push.image,
      batchno: push.batchno,
      postedbyusername: '',
      redirectto: push.redirectto,
      redirectvalue: push.redirectvalue,
    });
  }
  return people.length;
}

/** Sends the scheduled pushes whose time has come. */
export function sendDuePushes(db: Database): void {
  // Both sides are cut to the minute and compared as text, so a push set for the current minute is
  // already due.
  const now = timeText().slice(0, 16);
  for (const push of db.notification_scheduled.filter(row => row.status === 'scheduled' && row.schedule_time <= now)) {
    deliver(db, push);
    // The new status keeps the next run from delivering the push again.
    db.notification_scheduled.change(push, {status: 'sent'});
  }
}

function sendPush(call: Call): AnyRow {
  call.needAdmin();
  const title = call.text('title').trim();
  if (!title) throw new Refusal('A push needs a title.');
  const isRedirected = call.text('redirecttype') !== 'none';
  const isLater = call.text('sendmethod') === 'scheduled';
  const wished = call.text('scheduledate');
  // Text after the minutes is allowed and dropped below: '2030-05-01 09:30:45' becomes '2030-05-01
  // 09:30:00'.
  if (isLater && !/^\d{4}-\d\d-\d\d \d\d:\d\d/.test(wished)) throw new Refusal('Choose when the push is to be sent.');
  // The time is chosen on the event's clocks.
  const at = isLater ? momentOf(`${wished.slice(0, 16)}:00`, call.event.eventtimezone) : Date.now();
  const table = call.db.notification_scheduled;
  const push = table.insert({
    eventid: call.eventid,
    batchno: `B-${call.me}-${Date.now()}-${call.world.nextNumber()}`,
    title,
    notificationtext: call.text('description'),
    image: call.text('imagepath') || null,
    schedule_time: timeText(at).slice(0, 16),
    status: 'scheduled',
    targetgroup: call.text('targetgroup') || 'all',
    specificusers: call.text('specificusers'),
    redirectto: isRedirected ? call.text('redirectto') || null : null,
    redirectvalue: isRedirected ? call.text('redirectvalue') || null : null,
  });
  const count = receivers(call.db, push).length;
  table.change(push, {count});
  if (isLater) return {code: 'success', message: `Scheduled for ${count} people.`};
  deliver(call.db, push);
  // Its time has already come, so a row left here would be delivered a second time by
  // sendDuePushes.
  table.delete(push);
  return {code: 'success', message: `Sent to ${count} people.`};
}

/**
 * The figures are derived from the count, not measured, and add up to it. For 50 rows: 1 failed, 1
 * errored, 48 successful, of which 9 ios and 39 android. Up to 20 rows nothing fails.
 */
function deliveryDetails(count: number): string {
  const failed = count > 20 ? 1 : 0;
  const successful = count - 2 * failed;
  const ios = Math.floor(successful / 5);
  return JSON.stringify({
    successful,
    failed,
    errored: failed,
    remaining: 0,
    platform_delivery_stats: {android: {successful: successful - ios}, ios: {successful: ios}},
  });
}

/** What was sent, one row for each push, and what will be. `offset` pages both lists. */
function listPushes(call: Call): AnyRow {
  call.needAdmin();
  const {db, eventid} = call;
  const batches = new Map<string, Row<'notifications'>[]>();
  for (const row of db.notifications.filter(entry => entry.eventid === eventid && entry.batchno !== null)) {
    const batch = row.batchno ?? '';
    batches.set(batch, [...(batches.get(batch) ?? []), row]);
  }
  // The rows of a batch differ in receiver and in whether they were read, so the first one speaks
  // for the rest. Newest batches come first, and equal times fall back to the higher id.
  const sent = [...batches.values()]
    .map(rows => ({
      ...(rows[0] as Row<'notifications'>),
      count: rows.length,
      totalread: rows.filter(row => row.isread === 1).length,
      notification_details: rows[0]?.notification_details ?? deliveryDetails(rows.length),
    }))
    .sort((left, right) => right.createdon.localeCompare(left.createdon) || right.notificationid - left.notificationid);
  const scheduled = db.notification_scheduled.filter(row => row.eventid === eventid && row.status !== 'sent');
  const from = Math.max(0, call.number('offset'));
  // A limit of 0 falls back to 10, so offset 20 gives entries 20 to 29; the counts returned are
  // those of the full lists.
  const till = from + (call.number('limit') || 10);
  return {
    response: sent.slice(from, till),
    responseschedule: scheduled.slice(from, till).map(row => db.notification_scheduled.open(row)),
    count: sent.length,
    countSchedule: scheduled.length,
  };
}

/** What a push can lead to: its table, and the columns of its name. */
const targets: Record<string, [table: TableName, ...name: string[]]> = {
  community: ['communitycategory', 'categoryname'],
  exhibitor: ['exhibitors', 'name'],
  news: ['news', 'newstitle'],
  poll: ['poll_questions', 'question'],
  session: ['sessions', 'title'],
  speaker: ['speaker', 'firstname', 'lastname'],
  sponsor: ['sponsor', 'name'],
  survey: ['event_forms', 'formname'],
};

function searchTargets(call: Call): AnyRow {
  call.needAdmin();
  const words = call.text('searchkey').trim().toLowerCase();
  const search = ([name, ...columns]: [TableName, ...string[]]) => {
    const table = call.db[name] as unknown as Table;
    const nameOf = (row: AnyRow) => columns.map(column => row[column]).join(' ');
    // The second filter drops sessions that have a holder and forms that are no survey. Rows
    // without those columns pass, as formtype then defaults to 'survey'.
    return table
      .filter(row => row.eventid === call.eventid && nameOf(row).toLowerCase().includes(words))
      .filter(({holder, formtype = 'survey'}) => !holder && formtype === 'survey')
      .map(row => Object.fromEntries([table.key, 'sessionid', ...columns].map(column => [column, row[column]])));
  };
  return {result: Object.fromEntries(Object.entries(targets).map(([kind, target]) => [kind, search(target)]))};
}

const scripts: Record<string, (call: Call) => unknown> = {
  fetchNotification: listPushes,
  appuserevents_v1: otherEvents,
};

export const pushServices: Services = {
  'POST morvellascript_support': call => {
    const type = call.text('type');
    // hasOwn keeps inherited names such as 'constructor' from being called as a script.
    return Object.hasOwn(scripts, type) ? scripts[type]?.(call) : call.refuse();
  },
  'POST send_admin_push': sendPush,
  'POST morvellascript/outreachAssociateSearch': searchTargets,
};
