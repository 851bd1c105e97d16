/*
 * Governs polls, live questions, and the likes and replies under them. Whether a question can be
 * read is decided in one place, and likes and replies follow that decision through the question's
 * id. Moderators of the session get wider rights throughout. A new question is completed with its
 * nickname and publishing state before it is stored, and the session's speakers are notified by
 * the created hook.
 */
import {commentRules, removeComments} from '../domain/comments';
import {checkVote, mayModerate} from '../domain/moderation';
import {notify} from '../domain/notify';
import {type Call} from '../http/Call';
import {type Row} from '../tables/schema';
import {type AllRules} from '../tables/TableRules';
import {likeRules} from './likes';

const anonymous = 'Anonymous';

/**
 * A missing id or a deleted question counts as closed, so likes and replies to it are refused.
 */
function isOpen(call: Call, qaid: number | undefined): boolean {
  const question = call.db.live_qa.get(qaid);
  return question !== undefined && mayRead(call, question);
}

function mayRead(call: Call, question: Row<'live_qa'>): boolean {
  // The test for me > 0 keeps a caller whose id is 0 from passing as the author of a question
  // stored with 0.
  const isOwn = call.me > 0 && question.questionedby === call.me;
  return question.ispublished || isOwn || mayModerate(call, question.sessionid);
}

/** Tells the speakers of a session that somebody asked them something. */
function tellSpeakers(call: Call, {sessionid, question, qaid, questionedby}: Row<'live_qa'>): void {
  const speakers = (call.db.sessions.get(sessionid)?.speakerids ?? []) as number[];
  // A person without a speaker key is compared as 0, which matches nobody as long as no speaker
  // has the id 0.
  const people = call.db.appuser.filter(row => row.eventid === call.eventid && speakers.includes(row.speakeridfk ?? 0));
  for (const {appuserid} of people) {
    notify(call, appuserid, {
      type: 'session',
      relatedtext: question,
      associatedid: qaid,
      parentassociatedid: sessionid,
      extrainfo: {associatedtype: 'liveqa'},
      ...(questionedby === null && {createdby: null, postedbyuserid: null, postedbyusername: anonymous}),
    });
  }
}

export const questionRules: AllRules = {
  poll_questions: {
    // Archiving hides a poll from the audience, while the session's moderators still see it.
    visible: (call, poll) => !poll.isarchived || mayModerate(call, poll.sessionid),
    mayManage: (call, poll) => mayModerate(call, poll.sessionid),
    mayCreate: (call, poll) => mayModerate(call, poll.sessionid ?? 0),
  },
  poll_results: {
    owner: 'appuserid',
    personal: ['appuserid'],
    create: checkVote,
    change: call => call.refuse(),
  },
  live_qa: {
    guest: true,
    owner: 'questionedby',
    visible: mayRead,
    mayManage: (call, question) => mayModerate(call, question.sessionid),
    shown: ({db}, question) => ({
      ...question,
      totallikes: db.live_qa_likes.filter(row => row.qaid === question.qaid).length,
      totalcomments: db.live_qa_reply.filter(row => row.qaid === question.qaid).length,
    }),
    // The three computed fields follow the spread and so override what the client sent. A
    // moderator's question is published at once; others wait unless isautopublish_qa is 1.
    create(call, values) {
      const isModerator = mayModerate(call, values.sessionid ?? 0);
      return {
        ...values,
        nickname: values.questionedby ? null : anonymous,
        ispublished: isModerator || call.event.isautopublish_qa === 1,
        isimportant: false,
      };
    },
    created: tellSpeakers,
    change(call, question, changes) {
      if (mayModerate(call, question.sessionid)) return changes;
      // An author who isn't a moderator can alter the text alone. Other columns are dropped, and
      // without a new text the stored one is written back.
      return {question: changes.question ?? question.question};
    },
    removed({db}, {qaid}) {
      removeComments(db, 'live_qa_reply', 'qaid', qaid);
      db.live_qa_likes.deleteWhere(row => row.qaid === qaid);
    },
  },
  live_qa_likes: likeRules('live_qa_likes', {
    owner: 'likedby',
    targets: ['qaid'],
    isOpen: (call, like) => isOpen(call, like.qaid),
  }),
  live_qa_reply: {
    ...commentRules('live_qa_reply'),
    owner: 'replyby',
    fixed: ['qaid', 'parentid'],
    visible: (call, reply) => isOpen(call, reply.qaid),
    mayManage: (call, reply) => mayModerate(call, call.db.live_qa.get(reply.qaid)?.sessionid ?? 0),
    create(call, values) {
      if (!isOpen(call, values.qaid)) call.refuse();
      return {...values, nickname: values.replyby ? null : anonymous};
    },
  },
};
