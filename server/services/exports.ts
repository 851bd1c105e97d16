/*
 * Builds tables of text cells from the caller's data and returns them as rows or sends them by
 * mail. exportMyData picks a builder by the endpoint text, and each builder gives a header row
 * followed by the data rows. The scans builder hands over to leads when boothOf finds a booth for
 * the caller; both start from what myScans returns. The likes of a post are the one table with its
 * own checks of the post and the caller's rights, made before any like is read.
 */
import {boothOf} from '../domain/booths';
import {isPostOpen} from '../domain/communities';
import {english, parsed} from '../domain/people';
import {type Call} from '../http/Call';
import {notFound} from '../http/Refusal';
import {type AnyRow} from '../tables/Table';
import {myScans} from './scans';

type Cells = string[][];

function notes({db, me}: Call): Cells {
  // The first lookup that gives a name wins, in the order exhibitor, sponsor, attendee, speaker. A
  // note whose ids lead nowhere keeps its row with an empty first cell.
  const about = (row: {
    exhibitorid: number | null;
    sponsorid: number | null;
    speakerid: number | null;
    attendeeid: number | null;
  }) => {
    const speaker = db.speaker.get(row.speakerid);
    return (
      db.exhibitors.get(row.exhibitorid)?.name ??
      db.sponsor.get(row.sponsorid)?.name ??
      db.appuser.get(row.attendeeid)?.username ??
      (speaker ? `${speaker.firstname} ${speaker.lastname}` : '')
    );
  };
  const rows = db.appuser_notes.filter(row => row.appuserid === me);
  return [['About', 'Note', 'Written'], ...rows.map(row => [about(row), row.note, row.updatedon])];
}

/** Whom the caller scanned, and who scanned the caller. The addresses are plain: the file is for them. */
function scans(call: Call): Cells {
  const {db, me} = call;
  if (boothOf(call.caller)) return leads(call);
  // Takes the other side of each scan: the scanner if the caller was scanned, otherwise the
  // scanned person. Where no person is found, the empty list makes flatMap drop the scan.
  const people = myScans(call).scans.flatMap(
    scan => db.appuser.get(Number((scan.scanneduserid === me ? scan.userid : scan.scanneduserid) ?? 0)) ?? [],
  );
  // The Set compares row objects by identity, so somebody met in several scans shrinks to one line
  // only as long as the table hands out the same object for the same id.
  const unique = [...new Set(people)].filter(person => person.appuserid !== me);
  return [
    ['Name', 'E-mail', 'Company', 'Job title'],
    ...unique.map(person => [person.username, person.email ?? '', person.institution ?? '', person.jobtitle ?? '']),
  ];
}

interface Answer {
  label?: string;
  value?: unknown;
  options?: {text: string; value: string}[];
}

function answerText({value, options}: Answer): string {
  const values = Array.isArray(value) ? (value as unknown[]) : [value ?? ''];
  // The comparison is strict: with an option of value '1' and text 'Yes', the answer '1' becomes
  // 'Yes', while the number 1 stays '1'.
  const texts = values.map(each => options?.find(option => option.value === each)?.text ?? String(each ?? ''));
  return texts.map(english).join(', ');
}

/** The leads of the caller's booth, with a column for each question that was asked about them. */
function leads(call: Call): Cells {
  const {db} = call;
  const {scans: scanned, externalleads} = myScans(call);
  const people = scanned.flatMap(scan => {
    const person = db.appuser.get(Number(scan.scanneduserid ?? 0));
    return person
      ? {...scan, contact: [person.username, person.email, person.phone, person.institution, person.jobtitle]}
      : [];
  });
  const contacts = externalleads.map(lead => {
    const info = parsed<Record<string, string>>(String(lead.leadinfo), {});
    const {firstName = '', lastName = '', email, phone, company, designation} = info;
    return {...lead, contact: [`${firstName} ${lastName}`.trim(), email, phone, company, designation]};
  });
  // Scans and typed contacts now carry the same five contact cells, so one mapping serves both.
  // Their order, then the taker and the time, must match the header below.
  const rows = [...people, ...contacts].map(({contact, ...lead}: AnyRow & {contact: unknown[]}) => {
    const answers = parsed<Answer[]>(lead.response_lead as string | null, []);
    return {
      cells: [...contact, db.appuser.get(Number(lead.userid ?? 0))?.username, lead.createdon].map(cell =>
        String(cell ?? ''),
      ),
      answers: new Map(answers.map(answer => [english(answer.label ?? ''), answerText(answer)])),
    };
  });
  // Collects the labels in the order of their first appearance. If one lead answered A and another
  // B, the columns are A and B, and each row gets an empty cell for the question it lacks, so all
  // rows stay equally wide.
  const questions = [...new Set(rows.flatMap(({answers}) => [...answers.keys()]))];
  return [
    ['Name', 'E-mail', 'Phone', 'Company', 'Job title', 'Taken by', 'Taken on (UTC)', ...questions],
    ...rows.map(({cells, answers}) => [...cells, ...questions.map(question => answers.get(question) ?? '')]),
  ];
}

function likesOfPost(call: Call): Cells {
  const {db} = call;
  const post = db.communitypost.get(call.number('cpostid'));
  // A missing post, one of another event and a closed one get the same answer, so the caller can't
  // tell them apart.
  if (!post || post.eventid !== call.eventid || !isPostOpen(call, post.communitypostid)) throw notFound();
  if (!call.isAdmin && post.postedby !== call.me) call.refuse();
  const people = db.communitypostlike
    .filter(row => row.communitypostidfk === post.communitypostid)
    .flatMap(row => db.appuser.get(row.likedby) ?? []);
  return [
    ['Name', 'E-mail', 'Company'],
    ...people.map(person => [person.username, person.email ?? '', person.institution ?? '']),
  ];
}

const tables: Record<string, (call: Call) => Cells> = {notes, myscan: scans, cpostlike: likesOfPost};

/** A table of the caller's own data, as rows or by mail. */
export function exportMyData(call: Call): AnyRow {
  const endpoint = call.text('endpoint');
  // Without the own-property check, a name such as 'constructor' would find a function that the
  // object inherits.
  const make = Object.hasOwn(tables, endpoint) ? tables[endpoint] : undefined;
  if (!make) return call.refuse();
  const table = make(call);
  if (call.text('response') !== 'email') return {success: 1, resource: table};
  call.world.send({to: call.user.email ?? '', subject: 'Your export from the event', table});
  return {success: 1};
}
