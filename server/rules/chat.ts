/*
 * Sets what may be done with conversations, their messages and the messages to the support desk. A
 * thread joins two people and carries the state on which its messages depend: who asked, whether
 * the other agreed, who blocks, and up to when each side has cleared. Messages are checked against
 * that state when written and read, and a new one in turn moves the thread's `updateon`. Support
 * messages have no thread and go by e-mail address.
 */
import {notify} from '../domain/notify';
import {maySeeSupport} from '../domain/supportAccess';
import {type Call} from '../http/Call';
import {Refusal} from '../http/Refusal';
import {type Row} from '../tables/schema';
import {type AllRules} from '../tables/TableRules';
import {timeText} from '../times';

type Thread = Row<'chatthread'>;

/** The time up to which the caller has cleared the conversation. */
function clearedUntil(call: Call, thread: Thread): string {
  // Whoever is not the sender is taken for the receiver, so callers outside the thread must be
  // dealt with beforehand.
  return (thread.senderid === call.me ? thread.senderclearts : thread.receiverclearts) ?? '';
}

function messagesFor(call: Call, thread: Thread): Row<'chat'>[] {
  const cleared = clearedUntil(call, thread);
  // Times are compared as texts, and a message sent at the very moment of clearing counts as
  // cleared.
  return call.db.chat.filter(row => row.chatthreadid === thread.chatthreadid && row.sendon > cleared);
}

function threadExtras(call: Call, thread: Thread, withUnread: boolean) {
  const messages = messagesFor(call, thread);
  // The last one in table order is taken, without sorting by time. Deleted messages neither show
  // as latest nor count as unread.
  const latest = messages.filter(row => row.deletedby === null).at(-1);
  const unread = messages.filter(row => row.receiverid === call.me && row.isread === 0 && row.deletedby === null);
  return {
    chat_by_chatthreadid: latest ? [latest] : [],
    ...(withUnread && {unreadcount: unread.length}),
  };
}

const statuses = ['requested', 'accepted', 'denied'];

export const chatRules: AllRules = {
  chatthread: {
    owner: 'senderid',
    personal: ['senderid', 'receiverid'],
    mayManage: (call, thread) => [thread.senderid, thread.receiverid].includes(call.me),
    extras: (call, thread, {query}) => threadExtras(call, thread, query.include_unreadcount === 'true'),
    create(call, values) {
      const pair = [values.senderid, values.receiverid];
      const other = call.db.appuser.get(values.receiverid);
      if (!other || other.eventid !== call.eventid || other.appuserid === call.me) return call.refuse();
      // Looks both ways: for the pair 5 and 9 it also finds a thread that 9 once opened with 5, so
      // two people share one conversation.
      const existing = call.db.chatthread.find(row => pair.includes(row.senderid) && pair.includes(row.receiverid));
      if (existing) return {existing};
      return {
        ...values,
        newrequesterid: call.me,
        newrequesterstatus: call.event.chatinvites === 1 ? 'requested' : 'accepted',
        blockstatus: 'no',
        updateon: timeText(),
      };
    },
    created(call, thread) {
      if (thread.newrequesterstatus !== 'requested') return;
      notify(call, thread.receiverid, {
        type: 'connectionrequest',
        associatedid: thread.chatthreadid,
      });
    },
    change(call, thread, changes) {
      const {newrequesterstatus: status, blockstatus, blockby, blockby2} = changes;
      // The answer is built up from nothing, so columns other than the time, the request and the
      // block are dropped from a change.
      const allowed: Partial<Thread> = {updateon: timeText()};
      if (status !== undefined) {
        // Whoever asks cannot say yes for the other one.
        const isOwnWish = thread.newrequesterid === call.me && thread.newrequesterstatus !== 'accepted';
        // The test uses the stored request. After a denial the one who asked still cannot accept,
        // but the other side can.
        if (!statuses.includes(status) || (status === 'accepted' && isOwnWish)) return call.refuse();
        if (status === 'requested') allowed.newrequesterid = call.me;
        // Where the event needs no invitations, a renewed request counts as accepted at once.
        allowed.newrequesterstatus = status === 'requested' && call.event.chatinvites !== 1 ? 'accepted' : status;
      }
      // The sent `blockstatus` merely triggers this; its value is worked out anew from who blocks.
      if (blockstatus !== undefined) Object.assign(allowed, blocking(call, thread, {blockstatus, blockby, blockby2}));
      return allowed;
    },
    remove: call => call.refuse(),
  },
  chat: {
    owner: 'senderid',
    // Whoever opens a conversation has read it. That is no news for the other side's polls.
    read({db, me}, rows) {
      const threads = new Set(rows.map(row => row.chatthreadid));
      // Marks every unread message to the caller in the threads concerned, not just the rows that
      // were read.
      const isNew = (row: Row<'chat'>) => row.isread === 0 && row.receiverid === me && threads.has(row.chatthreadid);
      for (const row of db.chat.filter(isNew)) db.chat.change(row, {isread: 1}, {quiet: true});
    },
    personal: ['senderid', 'receiverid'],
    quiet: ['isread'],
    visible(call, message) {
      const thread = call.db.chatthread.get(message.chatthreadid);
      // Administrators also see what a side has cleared, and a message whose thread is gone stays
      // visible.
      return !thread || call.isAdmin || message.sendon > clearedUntil(call, thread);
    },
    mayChange: (call, message, changes) =>
      message.receiverid === call.me && Object.keys(changes).every(column => column === 'isread'),
    create(call, values, sent) {
      const thread = call.db.chatthread.get(values.chatthreadid);
      if (!thread || ![thread.senderid, thread.receiverid].includes(call.me)) return call.refuse();
      // A block by either side stops both of them.
      if (thread.blockstatus !== 'no' || thread.newrequesterstatus === 'denied') {
        throw new Refusal('This conversation takes no messages.');
      }
      // The one who asked may go on writing while the request is open.
      if (thread.newrequesterstatus === 'requested' && thread.newrequesterid !== call.me) {
        throw new Refusal('Accept the request before you answer.');
      }
      // The fields after the spread win over what was sent, so the receiver comes from the thread
      // and cannot be chosen. A missing, zero or non-numeric local id becomes null.
      return {
        ...values,
        localchatid: Number(sent.localchatid ?? sent.chatid) || null,
        receiverid: thread.senderid === call.me ? thread.receiverid : thread.senderid,
        sendon: timeText(),
        isread: 0,
        deletedby: null,
      };
    },
    created({db}, message) {
      const thread = db.chatthread.get(message.chatthreadid);
      if (thread) db.chatthread.change(thread, {updateon: message.sendon});
    },
    change(call, message, changes) {
      if (message.senderid !== call.me) return {isread: changes.isread};
      // The sender can alter the text and the caption; whatever is left out keeps its old value.
      return {message: changes.message ?? message.message, mediacaption: changes.mediacaption ?? message.mediacaption};
    },
  },
  supportchat: {
    guest: true,
    visible: maySeeSupport,
    mayCreate: () => true,
    mayChange: (_call, _message, changes) => Object.keys(changes).every(column => column === 'isread'),
    quiet: ['isread'],
    create(call, values, sent) {
      // A signed-in person writes under their own address whatever they send; guests and
      // administrators name one.
      const useremail = call.isAdmin ? values.useremail : (call.caller?.email ?? values.useremail);
      if (!useremail?.includes('@')) throw new Refusal('An e-mail address is needed.');
      // Read once, so that both time columns tell the same moment, `unixtimestamp` in
      // milliseconds.
      const now = Date.now();
      return {
        ...values,
        useremail,
        device: call.request.device,
        isadminsent: Number(call.isAdmin && values.isadminsent === 1),
        adminuserid: call.isAdmin && values.isadminsent === 1 ? call.me : null,
        localchatid: Number(sent.localchatid ?? sent.id) || null,
        unixtimestamp: now,
        senton: timeText(now),
        isread: 0,
      };
    },
    remove: call => call.refuse(),
  },
};

/** Each side blocks and unblocks for itself; the thread is free when neither blocks. */
function blocking(call: Call, thread: Thread, wished: Partial<Thread>): Partial<Thread> {
  const others = [thread.blockby, thread.blockby2].filter(id => id !== null && id !== call.me);
  const named = [wished.blockby, wished.blockby2].includes(call.me);
  // With 5 already blocking, a wish by 9 naming 9 gives 5 and 9. If 9 then sends a wish without
  // its own id, 5 remains and the thread stays blocked. Ids of other people in the wish have no
  // effect.
  const blockers = named ? [...others, call.me] : others;
  const [blockby = null, blockby2 = null] = blockers;
  return {blockby, blockby2, blockstatus: blockers.length > 0 ? 'yes' : 'no'};
}
