/*
 * Handles the support chat: counts of unread messages, a list of conversations for administrators,
 * and the closing of conversations. One route picks the handler by the request type, and the
 * reading handlers start from messages, which limits rows to the event and to what the caller may
 * see. Closing adds a row of type "closed" and deletes nothing, so the newest row decides how a
 * conversation appears.
 */
import {sameText} from '../domain/people';
import {maySeeSupport} from '../domain/supportAccess';
import {type Call} from '../http/Call';
import {guest, type Services} from '../http/services';
import {type Row} from '../tables/schema';
import {type AnyRow} from '../tables/Table';
import {timeText} from '../times';

type Message = Row<'supportchat'>;

function messages(call: Call): Message[] {
  return call.db.supportchat.filter(row => row.eventid === call.eventid && maySeeSupport(call, row));
}

/** Administrators count what attendees wrote, everybody else the answers to their own conversation. */
function unread(call: Call): AnyRow {
  if (call.number('admin') === 1) {
    call.needAdmin();
    return {resource: {count: messages(call).filter(row => row.isadminsent === 0 && row.isread === 0).length}};
  }
  // The address of a known caller wins over the one in the request, which is used only when there
  // is none.
  const email = call.caller?.email ?? call.text('email');
  const answers = messages(call).filter(
    row => row.isadminsent === 1 && row.isread === 0 && sameText(row.useremail, email),
  );
  // The notice that resolve inserts is also sent as an administrator's message, so it has to be
  // left out or closing a chat would show up as a new answer.
  return {resource: {count: answers.filter(row => row.chattype !== 'closed').length}};
}

/** One row for each conversation, that with the newest message first. */
function threads(call: Call): AnyRow {
  call.needAdmin();
  const byAddress = new Map<string, Message[]>();
  for (const row of messages(call)) {
    // Lower case keeps one conversation together when its address was written in different ways.
    const key = row.useremail.toLowerCase();
    byAddress.set(key, [...(byAddress.get(key) ?? []), row]);
  }
  const rows = [...byAddress.values()].flatMap(conversation => {
    // The last row in table order stands for the whole conversation and supplies its text, type
    // and time, while unreadcount looks at all its rows.
    const latest = conversation.at(-1);
    if (!latest) return [];
    // Somebody can write without being registered for the event. The person is then undefined, and
    // the reply carries null for the id and passcode.
    const person = call.db.appuser.find(row => row.eventid === call.eventid && sameText(row.email, latest.useremail));
    const {useremail, message, chattype, unixtimestamp, senton, isadminsent, isread} = latest;
    return [
      {
        useremail,
        message,
        chattype,
        unixtimestamp,
        senton,
        isadminsent,
        isread,
        useragent: 'android',
        unreadcount: conversation.filter(row => row.isadminsent === 0 && row.isread === 0).length,
        appuserid: person?.appuserid ?? null,
        passcode: person?.passcode ?? null,
      },
    ];
  });
  return {resource: rows.sort((left, right) => right.unixtimestamp - left.unixtimestamp)};
}

function resolve(call: Call): AnyRow {
  call.needAdmin();
  const {emails} = call.body;
  // The addresses may come as a list or as one comma-separated text. Blank entries are dropped
  // below, so "one, ,two" closes two conversations and a missing value closes none.
  const named = Array.isArray(emails) ? emails.map(String) : String(emails ?? '').split(',');
  // All the rows of one request share this moment, both as a number and as text.
  const now = Date.now();
  for (const useremail of named.map(text => text.trim()).filter(Boolean)) {
    call.db.supportchat.insert({
      eventid: call.eventid,
      useremail,
      chattype: 'closed',
      message: 'This conversation was closed.',
      adminuserid: call.me,
      isadminsent: 1,
      unixtimestamp: now,
      senton: timeText(now),
    });
  }
  return {resource: {}, code: 200};
}

const requests: Record<string, (call: Call) => AnyRow> = {fetchunread: unread, thread: threads, resolvechat: resolve};

export const supportServices: Services = {
  'POST supportchat': guest(call => {
    const type = call.text('requesttype');
    // Only the object's own keys count, so a type such as "toString", which every object inherits,
    // is refused like any unknown one.
    return Object.hasOwn(requests, type) ? requests[type]?.(call) : call.refuse();
  }),
};
