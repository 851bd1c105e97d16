/*
 * Answers questions typed to the event's companion and keeps a log of them. A prompt is first
 * looked up among the suggested questions in other languages, then among the fixed questions, and
 * only then searched for in everything the event can show. Follow-up questions are added next, and
 * the whole answer is translated if the prompt was a suggested question in another language. The
 * fixed questions, the suggested ones and the follow-ups are tied together by their exact wording,
 * so a change to one has to be carried through to the others.
 */
import {attendees, english} from '../domain/people';
import {type Call} from '../http/Call';
import {Refusal} from '../http/Refusal';
import {type Services} from '../http/services';
import {contentIn} from '../seed/translateContent';
import {translations} from '../seed/translations';
import {type AnyRow} from '../tables/Table';
import {localTime, timeOf} from '../times';
import {productList} from './companies';

/**
 * What the screen gets back. A result of null differs from an empty list: `ask` adds no follow-up
 * questions to null, but does add them when a search found nothing.
 */
interface Answer {
  result: AnyRow[] | null;
  note?: string;
  annotate?: string;
  actions?: AnyRow[];
  questions?: string[];
}

/**
 * Each of these, once written by `plain`, must equal a value in `ownQuestions`, or `translated`
 * leaves it in English.
 */
const followUps = [
  'What sessions are happening today?',
  'Where can I find exhibitor booths?',
  "What's the Wi-Fi password?",
];

/** People leave out signs as they like. */
const plain = (question: string) => question.toLowerCase().replace(/['’-]/g, '');

/** Something that the companion can show, with the words that lead to it. */
interface Known {
  /**
   * Holds a single id, and the name of that member tells what kind of thing it is, as in
   * {sessionid: 2001}.
   */
  item: AnyRow;
  name: string;
  text: string;
  note: string;
}

/**
 * Collects the candidates for a search afresh on each call, so changed rows count at once.
 * Inactive companies, private sessions, sessions with a holder, and people who are invisible or
 * not networking are left out, so the search cannot reveal them. The order of the lists matters
 * when scores are equal.
 */
function everythingKnown(call: Call): Known[] {
  const {db, eventid} = call;
  const here = (row: {eventid: number}) => row.eventid === eventid;
  return [
    ...db.exhibitors
      .filter(row => here(row) && row.isactive)
      .map(row => ({
        item: {exhibitorid: row.exhibitorid},
        name: row.name,
        text: `${row.about} ${row.industry} ${((row.categories ?? []) as string[]).join(' ')}`,
        note: row.booth ? `${row.name} is at booth ${row.booth}.` : `${row.name} walks the quay without a booth.`,
      })),
    ...db.sponsor
      .filter(row => here(row) && row.isactive)
      .map(row => ({
        item: {sponsorid: row.sponsorid},
        name: row.name,
        text: row.description,
        note: `${row.name} is one of our partners.`,
      })),
    ...db.speaker.filter(here).map(row => ({
      item: {speakerid: row.speakerid},
      name: `${row.firstname} ${row.lastname}`,
      text: `${row.position} ${row.company} ${row.categorytitle} ${row.description}`,
      note: `${row.firstname} ${row.lastname} speaks at the forum.`,
    })),
    ...db.sessions
      .filter(row => here(row) && row.holder === null && row.isprivate === 0)
      .map(row => ({
        item: {sessionid: row.sessionid},
        name: english(row.title),
        text: `${row.description} ${row.location}`,
        note: `"${english(row.title)}" ${row.location ? `is in: ${english(row.location)}` : 'is in the programme'}.`,
      })),
    ...db.doc_faqs.filter(here).map(row => ({
      item: {guideid: row.id},
      name: english(row.title),
      text: row.content,
      note: `The event guide has this under "${english(row.title)}".`,
    })),
    ...db.news.filter(here).map(row => ({
      item: {newsid: row.newsid},
      name: english(row.newstitle),
      text: row.newscontent,
      note: `There is news about it.`,
    })),
    ...productList(call).map(row => ({
      item: {productid: row.id},
      name: String(row.title),
      text: `${String(row.description)} ${String(row.category)}`,
      note: `You can see "${String(row.title)}" at the forum.`,
    })),
    ...attendees(call)
      .filter(person => person.isnetworking === 1 && person.isinvisible === 0)
      .map(person => ({
        item: {appuserid: person.appuserid},
        name: person.username,
        text: `${person.jobtitle ?? ''} ${person.institution ?? ''}`,
        note: `${person.username} is here and open to new contacts.`,
      })),
  ];
}

/**
 * Words that say nothing about the thing sought. They must be in lower case, as the prompt is
 * lowered before the comparison; words of one or two letters need no entry, since the search skips
 * them anyway.
 */
const smallWords = new Set(
  'who what where when which the and for are can with does sells sell find about have there from this that how'.split(
    ' ',
  ),
);

/** Names count more than texts; a word may also be the beginning of another one. */
function searchAnswer(call: Call, prompt: string): Answer {
  // Takes runs of at least three letters or digits in any script. "Who sells ropes?" leaves only
  // "ropes", because the other two are small words.
  const words = (prompt.toLowerCase().match(/[\p{L}\p{N}]{3,}/gu) ?? []).filter(word => !smallWords.has(word));
  const score = ({name, text}: Known) =>
    words.reduce((sum, word) => {
      // Cutting one final s lets a plural find the singular: "ropes" looks for "rope". If both
      // name and text contain it, the word adds 3 + 1 = 4 points, however often it occurs in them.
      const stem = word.replace(/s$/, '');
      return sum + (name.toLowerCase().includes(stem) ? 3 : 0) + (text.toLowerCase().includes(stem) ? 1 : 0);
    }, 0);
  // The sort is stable, so things with equal points stay in the order of `everythingKnown`,
  // exhibitors first and people last.
  const hits = everythingKnown(call)
    .map(known => ({known, points: score(known)}))
    .filter(({points}) => points > 0)
    .sort((left, right) => right.points - left.points)
    .slice(0, 5);
  // Up to five things are shown, but the note speaks of the first one alone.
  const best = hits[0]?.known;
  // Also reached when the prompt has nothing but small words, as every score is then 0.
  if (!best) return {result: [], note: 'I found nothing about that. Try the name of a person, a booth or a session.'};
  return {result: hits.map(({known}) => known.item), note: best.note};
}

function todaysSessions(call: Call): Answer {
  const {db, event, eventid} = call;
  // Both this day and today's are taken in the event's time zone, so a session late in the evening
  // belongs to the day its visitors see, whatever the server's own zone.
  const dayOf = (text: string) => localTime(timeOf(text), event.eventtimezone).slice(0, 10);
  const today = localTime(Date.now(), event.eventtimezone).slice(0, 10);
  // Start times are ordered as text, which is the order of time only while all of them are written
  // in the same format.
  const sessions = db.sessions
    .filter(
      row =>
        row.eventid === eventid && row.holder === null && row.isprivate === 0 && dayOf(row.starttime_gmt) === today,
    )
    .sort((left, right) => left.starttime_gmt.localeCompare(right.starttime_gmt));
  // The end decides, not the start, so a session that is running still counts as coming.
  const coming = sessions.filter(({endtime_gmt}) => timeOf(endtime_gmt) > Date.now());
  // Once all of today's sessions have ended, the first five of the day are shown instead, with a
  // note that says so. On a day without sessions the result is an empty list.
  return {
    result: (coming.length > 0 ? coming : sessions).slice(0, 5).map(({sessionid}) => ({sessionid})),
    note:
      coming.length > 0
        ? 'This is on now, and comes next.'
        : sessions.length > 0
          ? 'Today’s sessions are over. These were the first.'
          : 'No session today: enjoy the quay.',
    actions: [{action: 'rsvp', id: 2010, type: 'schedule', phrase: 'Save my seat at the splicing table'}],
  };
}

/** Questions with an answer of their own, as `plain` writes them. The first four are those that the screen suggests. */
const fixed: Record<string, (call: Call) => Answer> = {
  'whats the wifi password?': ({db, eventid}) => {
    // The guide entry is looked up by its title, with or without the hyphen. If there is none the
    // result is empty, but the note is still given.
    const entry = db.doc_faqs.find(row => row.eventid === eventid && /wi-?fi/i.test(row.title));
    return {
      result: entry ? [{guideid: entry.id}] : [],
      note: 'The network is "Harbour guests". The password is:',
      annotate: 'tide-and-tar',
    };
  },
  'what sessions are happening today?': todaysSessions,
  'who are the keynote speakers?': ({db, eventid}) => ({
    result: db.speaker
      .filter(row => row.eventid === eventid && row.categorytitle === 'Keynote')
      .map(({speakerid}) => ({speakerid})),
    note: 'These people give the keynotes.',
    actions: [{action: 'note', id: 1201, type: 'speaker', phrase: 'Write a note about Sam Okoye'}],
  }),
  'where can i find exhibitor booths?': ({db, eventid}) => ({
    result: db.exhibitors
      .filter(row => row.eventid === eventid && row.isactive && row.booth !== '')
      .slice(0, 5)
      .map(({exhibitorid}) => ({exhibitorid})),
    note: 'Most booths are in Hall A. The map shows each of them; here are a few.',
    actions: [{action: 'bookmark', id: 1301, type: 'exhibitor', phrase: 'Bookmark Tarline Ropes'}],
  }),
  'my code': ({me}) => ({result: [{qrid: me}], note: 'This is your code.'}),
  'one of each': call => ({
    result: [
      {guideid: call.db.doc_faqs.find(row => row.eventid === call.eventid)?.id},
      {exhibitorid: 1301},
      {sponsorid: 1401},
      {speakerid: 1201},
      {sessionid: 2001},
      {productid: 3101},
      {newsid: 3201},
      {appuserid: 9152},
      {qrid: call.me},
    ],
    note: 'Here is a little of everything.',
  }),
  call: () => ({result: [], note: 'The front desk answers from 07:30.', annotate: '+1 202 555 0170'}),
  write: () => ({result: [], note: 'The front desk reads its mail.', annotate: 'desk@demo.test'}),
  // Null instead of a list, which makes `ask` send the answer without follow-up questions.
  nothing: () => ({result: null}),
};

/**
 * Links the keys of the translated texts to the fixed questions. Each value must be a key of
 * `fixed`, letter for letter; otherwise the translated question would end in a search with its
 * foreign words.
 */
const ownQuestions = {
  kAIQuestion1: 'whats the wifi password?',
  kAIQuestion2: 'what sessions are happening today?',
  kAIQuestion3: 'who are the keynote speakers?',
  kAIQuestion4: 'where can i find exhibitor booths?',
};

/** The questions that the screen suggests, in the event's other languages. */
const suggested = new Map(
  Object.entries(translations).flatMap(([language, texts]) =>
    Object.entries(ownQuestions).map(([key, question]) => [texts[key], {question, language}] as const),
  ),
);

/** Whoever asks in another language is answered in it. */
function translated(answer: Answer, language: string): Answer {
  // A text without a translation stays as it is.
  const words = (text: string) => contentIn(language, text) ?? text;
  const questions = Object.entries(ownQuestions);
  return {
    ...answer,
    note: answer.note && words(answer.note),
    actions: answer.actions?.map(action => ({...action, phrase: words(String(action.phrase))})),
    questions: answer.questions?.map(text => {
      // Goes back from the shown text to its key: "What's the Wi-Fi password?" becomes "whats the
      // wifi password?", which is kAIQuestion1.
      const key = questions.find(([, question]) => question === plain(text))?.[0] ?? '';
      return translations[language]?.[key] ?? text;
    }),
  };
}

function ask(call: Call): Answer {
  // The prompt is cut before it is looked up, searched or logged, so the log never holds more than
  // 1000 characters of it.
  const prompt = call.text('prompt').trim().slice(0, 1000);
  if (!prompt) throw new Refusal('Ask a question first.');
  // Must match the translated text exactly, capitals and signs included, as `plain` is not applied
  // to this lookup.
  const own = suggested.get(prompt);
  const key = own?.question ?? plain(prompt);
  // Looks at own keys only. Otherwise a prompt like "constructor" would find a member that every
  // object inherits, instead of being searched for.
  const answer = (Object.hasOwn(fixed, key) ? fixed[key] : searchAnswer)(call, prompt);
  // Has to come before the translation, so that the follow-ups are translated too. Changing the
  // answer is harmless because each call builds a new one.
  if (answer.result) answer.questions = followUps;
  const known = own ? translated(answer, own.language) : answer;
  // Logs the answer in the language in which it was given.
  call.db.ai_chatlogs.insert({eventid: call.eventid, appuserid: call.me, prompt, response: JSON.stringify(known)});
  return known;
}

export const companionServices: Services = {
  'POST taviskai/aiprompt': ask,
  'DELETE taviskai/ai_chatlogs': ({db, me}) => {
    db.ai_chatlogs.deleteWhere(row => row.appuserid === me);
    return {success: 1};
  },
};
