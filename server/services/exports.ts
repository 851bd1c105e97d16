import {boothOf} from '../domain/booths';
import {isPostOpen} from '../domain/communities';
import {type Call} from '../http/Call';
import {notFound} from '../http/Refusal';
import {type AnyRow} from '../tables/Table';
import {myScans} from './scans';

type Cells = string[][];

function notes({db, me}: Call): Cells {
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

/** Whom the caller or their booth scanned. The addresses are plain: the file is for them. */
function scans(call: Call): Cells {
  const {db, me} = call;
  const hasBooth = boothOf(call.caller) !== undefined;
  const people = myScans(call).scans.flatMap(scan => {
    const id = scan.scanneduserid === me && !hasBooth ? scan.userid : scan.scanneduserid;
    return db.appuser.get(Number(id ?? 0)) ?? [];
  });
  const unique = [...new Set(people)].filter(person => person.appuserid !== me);
  return [
    ['Name', 'E-mail', 'Company', 'Job title'],
    ...unique.map(person => [person.username, person.email ?? '', person.institution ?? '', person.jobtitle ?? '']),
  ];
}

function likesOfPost(call: Call): Cells {
  const {db} = call;
  const post = db.communitypost.get(call.number('cpostid'));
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
  const make = Object.hasOwn(tables, endpoint) ? tables[endpoint] : undefined;
  if (!make) return call.refuse();
  const table = make(call);
  if (call.text('response') !== 'email') return {success: 1, resource: table};
  call.world.send({to: call.user.email ?? '', subject: 'Your export from the event', table});
  return {success: 1};
}
