/*
 * Gives the keynote, session 2001, its live questions, polls, votes, comments and check-ins, and
 * adds one finished visit to session 2004. Small local helpers supply the columns that rows share,
 * and their last argument can override them. Rows that hang on others, such as likes and answers,
 * use the id of a parent inserted before them. The sessions must already exist, since the visit
 * copies its times from one.
 */
import {HARBOUR, image, people, type Seed} from './Seed';

const {ana, sam, erin, otto} = people;

/** Questions, polls, comments and check-ins of the keynote. */
export function seedSessionLife(seed: Seed): void {
  const {db} = seed;
  // Without an asker the nickname 'Anonymous' is stored instead. The age follows from the last
  // digit of the id: 3501 gets ago(19) and 3506 ago(14), so higher ids are newer.
  const question = (qaid: number, text: string, questionedby: number | null, more: object = {}) =>
    db.live_qa.insert({
      qaid,
      eventid: HARBOUR,
      sessionid: 2001,
      question: text,
      questionedby,
      nickname: questionedby ? null : 'Anonymous',
      ispublished: true,
      createdon: seed.ago(20 - (qaid % 10)),
      ...more,
    });
  question(3501, 'Which tar do you use?', ana);
  question(3502, 'How do you find out what a plank was before?', 9211, {isimportant: true, displayorder: 1});
  question(3503, 'Have you ever thrown a boat away?', null);
  question(3504, 'Can a ferry be built this way?', erin);
  question(3505, 'Where can I buy old larch?', otto, {ispublished: false});
  question(3506, 'Is it true about the church door?', 9212, {ispublished: false});
  // No replyid is given, so the like below takes it from the row that insert returns.
  const reply = db.live_qa_reply.insert({
    eventid: HARBOUR,
    qaid: 3501,
    replyby: sam,
    reply: 'Pine tar, from the kiln in B05.',
    createdon: seed.ago(12),
  });
  db.commentlikes.insert({eventid: HARBOUR, likedbyid: ana, icon: '👍', liveqa_replyid: reply.replyid});
  for (const likedby of [ana, erin, 9213, 9214])
    db.live_qa_likes.insert({eventid: HARBOUR, qaid: 3502, likedby, icon: '-'});
  db.live_qa_likes.insert({eventid: HARBOUR, qaid: 3501, likedby: sam, icon: '-'});

  // Choices become numbered columns: ['Steel', 'Rope'] fills option1 and option2.
  const poll = (pollid: number, text: string, polltype: string, choices: string[], more: object = {}) =>
    db.poll_questions.insert({
      pollid,
      eventid: HARBOUR,
      sessionid: 2001,
      question: text,
      polltype,
      showresult: true,
      ...Object.fromEntries(choices.map((choice, index) => [`option${index + 1}`, choice])),
      ...more,
    });
  poll(3401, 'Steel or rope?', 'radio', ['Steel', 'Rope']);
  poll(3402, 'What have you built yourself?', 'checkbox', ['A shelf', 'A boat', 'A kite', 'Nothing yet']);
  // The image numbers match the option numbers, so reorder choices and images together.
  poll(3403, 'Which hull do you like best?', 'radio', ['The round one', 'The slim one', 'The one with a roof'], {
    image1: image('polls/hull1'),
    image2: image('polls/hull2'),
    image3: image('polls/hull3'),
  });
  poll(3404, 'Can you hear us at the back?', 'radio', ['Yes', 'What?'], {isarchived: true});
  const vote = (pollid: number, appuserid: number, choice: string) =>
    db.poll_results.insert({eventid: HARBOUR, pollid, appuserid, choice});
  // Five voters give 3401 two votes for Steel and three for Rope. In 3402 the second and fourth
  // tick two choices, joined in one text, and the other three tick one. In 3404 only the last
  // differs. Votes repeat the wording of the options, so change both together.
  for (const [index, person] of [9211, 9212, 9213, 9214, 9215].entries()) {
    vote(3401, person, index < 2 ? 'Steel' : 'Rope');
    vote(3402, person, index % 2 ? 'A shelf<#poll>A kite' : 'A boat');
    vote(3404, person, index === 4 ? 'What?' : 'Yes');
  }

  const comment = db.comments.insert({
    commentid: 3601,
    eventid: HARBOUR,
    sessionid: 2001,
    commentbyid: otto,
    comment: 'There is soup afterwards. See you on the quay.',
    createdon: seed.ago(10),
  });
  db.comments.insert({
    eventid: HARBOUR,
    sessionid: 2001,
    commentbyid: ana,
    comment: 'Keep me a bowl.',
    parentid: comment.commentid,
    createdon: seed.ago(8),
  });
  // commentlikes serves both kinds of like: this one fills common_commentid, the one on the answer
  // above liveqa_replyid.
  db.commentlikes.insert({eventid: HARBOUR, likedbyid: sam, icon: '👍', common_commentid: comment.commentid});

  for (const person of [9152, 9211, 9212, 9213]) {
    db.session_checkin.insert({eventid: HARBOUR, sessionid: 2001, checkinbyid: person, createdon: seed.ago(15)});
  }
  // Checking in at the start and out at the end makes a full visit, whatever start 2004 was given.
  const morning = db.sessions.get(2004);
  db.session_checkin.insert({
    eventid: HARBOUR,
    sessionid: 2004,
    checkinbyid: ana,
    createdon: morning?.starttime_gmt,
    checkouton: morning?.endtime_gmt,
  });
}
