import {csv} from '../domain/csv';
import {mayModerate} from '../domain/moderation';
import {english} from '../domain/people';
import {type Call} from '../http/Call';
import {notFound} from '../http/Refusal';
import {type Services} from '../http/services';
import {type Row} from '../tables/schema';
import {type AnyRow, type Database} from '../tables/Table';

const optionNumbers = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10] as const;
const separator = '<#poll>';

interface Vote {
  appuserid: number;
  choice: string;
}

/** Voters by option: "option2": {users: [...]}. */
function votersByOption(options: [number: number, text: string][], votes: Vote[]): AnyRow {
  const entries = options.map(([number, text]) => {
    const users = votes.filter(vote => vote.choice.split(separator).includes(text)).map(vote => vote.appuserid);
    return [`option${number}`, {users, nickname: []}] as const;
  });
  return Object.fromEntries(entries.filter(([, {users}]) => users.length > 0));
}

function optionsOf(poll: Row<'poll_questions'>): [number, string][] {
  return optionNumbers.flatMap(number => (poll[`option${number}`] ? [[number, poll[`option${number}`]]] : []));
}

/** How many have voted in a poll of a session, and for what. */
export function resultOf(db: Database, poll: Row<'poll_questions'>) {
  const votes = db.poll_results.filter(row => row.pollid === poll.pollid);
  const countOf = (text: string) => votes.filter(vote => vote.choice.split(separator).includes(text)).length;
  return {votes, options: optionsOf(poll).map(([number, text]) => ({number, text, count: countOf(text)}))};
}

function sessionPolls(call: Call): AnyRow {
  const sessionid = call.number('sessionid');
  const polls = call.db.poll_questions.filter(
    row =>
      row.sessionid === sessionid && row.eventid === call.eventid && (!row.isarchived || mayModerate(call, sessionid)),
  );
  return {
    resource: polls.map(poll => {
      const {votes, options} = resultOf(call.db, poll);
      const counts = options.map(({number, count}) => [`option${number}`, count]);
      const answer = votes.find(vote => vote.appuserid === call.me)?.choice ?? '';
      return {...poll, info: {count: votes.length, answer, ...Object.fromEntries(counts)}};
    }),
  };
}

interface Export {
  question: string;
  options: [number, string][];
  votes: Vote[];
}

function pollToExport(call: Call): Export {
  const id = call.number('id');
  if (call.text('actiontype') === 'social') {
    const post = call.db.socialfeed.get(id);
    if (!post || post.eventid !== call.eventid) throw notFound();
    if (!call.isAdmin && post.postedbyid !== call.me) call.refuse();
    const texts = [post.option1, post.option2, post.option3, post.option4];
    return {
      question: post.description,
      options: texts.flatMap((text, index): [number, string][] => (text ? [[index + 1, text]] : [])),
      votes: call.db.socialfeedpollresult.filter(row => row.socialfeedidfk === id),
    };
  }
  const poll = call.db.poll_questions.get(id);
  if (!poll || poll.eventid !== call.eventid) throw notFound();
  if (!mayModerate(call, poll.sessionid)) call.refuse();
  return {
    question: poll.question,
    options: optionsOf(poll),
    votes: call.db.poll_results.filter(row => row.pollid === id),
  };
}

function exportPoll(call: Call): AnyRow {
  const {question, options, votes} = pollToExport(call);
  if (call.body.export !== true) return {success: 1, resource: votersByOption(options, votes)};
  const rows = votes.map(vote => [
    call.db.appuser.get(vote.appuserid)?.username ?? '',
    vote.choice.replaceAll(separator, ', '),
  ]);
  // Devices keep a downloaded file for good, so each export has a name of its own.
  const path = `morvella/${call.eventid}/others/poll_${call.number('id')}_${call.world.nextNumber()}.csv`;
  const bytes = Buffer.from(csv([[english(question)], ['Name', 'Choice'], ...rows]));
  call.world.files.set(path, {bytes, from: ''});
  return {success: 1, path};
}

export const pollServices: Services = {
  'POST get_common/poll': sessionPolls,
  'POST post_common/social_poll_export': exportPoll,
};
