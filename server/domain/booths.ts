import {type Call} from '../http/Call';
import {type Row} from '../tables/schema';

type Person = Row<'appuser'>;

export interface Booth {
  type: 'exhibitor' | 'sponsor';
  id: number;
}

/** The exhibitor or sponsor for which somebody works. */
export function boothOf(person: Person | undefined): Booth | undefined {
  if (person?.exhibitoridfk) return {type: 'exhibitor', id: person.exhibitoridfk};
  if (person?.sponsoridfk) return {type: 'sponsor', id: person.sponsoridfk};
  return undefined;
}

export function staffOf(call: Call, {type, id}: Booth): Person[] {
  const column = type === 'exhibitor' ? 'exhibitoridfk' : 'sponsoridfk';
  return call.db.appuser.filter(person => person.eventid === call.eventid && person[column] === id);
}

/** The caller and everybody who works for the same exhibitor or sponsor. */
export function team(call: Call): number[] {
  const booth = boothOf(call.caller);
  return booth ? staffOf(call, booth).map(person => person.appuserid) : [call.me];
}

/** Whether the caller's booth took this scan, or the visitor left it there. */
export function isOfBooth(call: Call, scan: Row<'userscans'>): boolean {
  const booth = boothOf(call.caller);
  if (!booth) return scan.userid === call.me;
  const target = booth.type === 'exhibitor' ? scan.exhibitorid : scan.sponsorid;
  return target === booth.id || (scan.userid !== null && team(call).includes(scan.userid));
}

export function maySeeScan(call: Call, scan: Row<'userscans'>): boolean {
  return scan.userid === call.me || scan.scanneduserid === call.me || isOfBooth(call, scan);
}

/** Only those who took a scan read what they noted about it. */
export function shownScan(call: Call, scan: Row<'userscans'>): Row<'userscans'> {
  return isOfBooth(call, scan) ? scan : {...scan, response_lead: null};
}
