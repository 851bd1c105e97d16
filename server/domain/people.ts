/*
 * Reads what the tables hold about a person and shapes it for the app. Lists of ids are stored as
 * text with commas and form answers as JSON, so ids and parsed turn them into values first. On
 * these rest the columns taken from a profile form, the answers shown to others, and the full row
 * that callers get of themselves.
 */
import {cipherMe, shiftKey} from '@/core/common/letterShift';
import {type Call, SERVER} from '../http/Call';
import {type Row} from '../tables/schema';
import {type AnyRow, type Database} from '../tables/Table';

type Person = Row<'appuser'>;

/** An answered field of a profile form. */
interface Answer {
  name?: string;
  key?: string;
  value?: unknown;
  isactive?: boolean;
  options?: {text: string; value: string}[];
}

export function ids(text: string | null | undefined): number[] {
  // "3,7" gives [3, 7]. Empty text needs its own case, because splitting it would leave one empty
  // part and so the id 0.
  return text ? text.split(',').map(Number) : [];
}

/** The English part of a text that holds one part per language. */
export function english(text: string): string {
  // The s flag lets the part run over several lines. A text that does not begin with the en tag
  // comes back whole.
  return /^<en>(.*?)<\/en>/s.exec(text)?.[1] ?? text;
}

/**
 * Broken JSON gives the fallback instead of an error. T is only asserted, so the shape of what was
 * read is not checked.
 */
export function parsed<T>(text: string | null | undefined, otherwise: T): T {
  try {
    return text ? (JSON.parse(text) as T) : otherwise;
  } catch {
    return otherwise;
  }
}

export function sameText(left: string | null | undefined, right: string | null | undefined): boolean {
  // Two missing texts do not count as the same: without the first test undefined would equal
  // undefined, and people without an address would match.
  return Boolean(left && right) && left?.trim().toLowerCase() === right?.trim().toLowerCase();
}

/** Somebody else's address as it travels to the caller. */
export function shiftedFor(call: Call, email: string | null): string | null {
  // The key depends on the event and the caller, so the result must be made for each reader and
  // not shared between them.
  return email === null ? null : cipherMe(email, shiftKey(call.eventid, call.me));
}

export function isPresent(person: Person): boolean {
  return person.isactive === 1 && person.isapproved === 1 && person.userwaitlistmode === 0;
}

/** Everybody who takes part in the event. */
export function attendees(call: {db: Database; eventid: number}): Person[] {
  return call.db.appuser.filter(person => person.eventid === call.eventid && isPresent(person));
}

export function categoryNames(db: Database, person: Person): string {
  // Ids without a category are dropped rather than leaving an empty name between the commas.
  return ids(person.usercategory)
    .flatMap(id => db.usercategories.get(id)?.groupname ?? [])
    .join(',');
}

export function interestsOf(db: Database, appuserid: number): number[] {
  return db.userinterests.having('appuserid', appuserid).map(row => row.interestid);
}

/**
 * Takes one value or several. Where the options give "a" the text "Red", the values "a" and "b"
 * become "Red, b". Entries that are neither text nor number are dropped.
 */
function shownValue({value, options}: Answer): string {
  const values = Array.isArray(value) ? value : [value];
  return values
    .filter(entry => ['string', 'number'].includes(typeof entry))
    .map(entry => options?.find(option => option.value === entry)?.text ?? String(entry))
    .join(', ');
}

/** The columns that follow from the answered profile form. */
export function columnsOfAnswers(responses: string): Partial<Person> {
  const answers = parsed<Answer[]>(responses, []);
  const written = answers.filter(({key = ''}) => !['interest', 'file'].includes(key));
  const shown = written.map(answer => [answer.name ?? '', shownValue(answer)] as const);
  // Answers without a name or value are dropped; of two with the same name the later one wins.
  const byName: Record<string, string> = Object.fromEntries(shown.filter(([name, value]) => name && value));
  return {
    form_values: JSON.stringify(byName),
    jobtitle: byName.designation ?? null,
    institution: byName.company ?? null,
  };
}

const alwaysShown = ['designation', 'company'];

/** Answers that their owner keeps to themselves are left out. */
export function publicAnswers(responses: string | null): string | null {
  if (!responses) return responses;
  const answers = parsed<Answer[]>(responses, []);
  // Only an explicit false hides an answer; one without isactive is shown.
  return JSON.stringify(answers.filter(({name = '', isactive}) => isactive !== false || alwaysShown.includes(name)));
}

export function ticketsOf(call: Call, person: Person): AnyRow[] {
  return call.db.ticketholders.having('appuserid', person.appuserid).map(({ticketid, orderid}) => ({
    id: ticketid,
    ticketname: call.db.tickets.get(ticketid)?.ticketname ?? '',
    appuserid: person.appuserid,
    username: person.username,
    email: shiftedFor(call, person.email),
    userqrstring: person.userqrstring,
    orderid,
    ticketurl: orderid ? `${SERVER}pages/order/${orderid}` : null,
  }));
}

/** The whole row of the caller, as sign-in, set-up and ping send it. */
export function ownRow(call: Call, person: Person): AnyRow {
  // The added keys come after the spread and so win over the row: my_sessions becomes an empty
  // list where the row holds null.
  return {
    ...call.db.appuser.open(person),
    my_sessions: person.my_sessions ?? [],
    usercategory_name: categoryNames(call.db, person),
    userinterests_by_appuserid: interestsOf(call.db, person.appuserid).map(interestid => ({interestid})),
    my_tickets: ticketsOf(call, person),
  };
}
