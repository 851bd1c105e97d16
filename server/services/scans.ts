/*
 * Collects the scans, colleagues and external leads shown to one caller. myScans picks the rows
 * and passes each scan through scanRow, which shapes it for that caller, and the route wraps the
 * result in a resource member.
 */
import {boothOf, maySeeScan, shownScan, team} from '../domain/booths';
import {shiftedFor} from '../domain/people';
import {type Call} from '../http/Call';
import {type Services} from '../http/services';
import {type Row} from '../tables/schema';
import {type AnyRow} from '../tables/Table';

/** A scan as the caller sees it, with the visitor's address shifted. */
export function scanRow(call: Call, scan: Row<'userscans'>): AnyRow {
  const visitor = call.db.appuser.get(scan.scanneduserid);
  // A scan whose visitor is not found still gives a row, with an empty string as its address.
  return {...shownScan(call, scan), email: shiftedFor(call, visitor?.email ?? null) ?? ''};
}

export function myScans(call: Call): {scans: AnyRow[]; volunteers: number[]; externalleads: AnyRow[]} {
  const scans = call.db.userscans.filter(scan => scan.eventid === call.eventid && maySeeScan(call, scan));
  const colleagues = team(call);
  return {
    scans: scans.map(scan => scanRow(call, scan)),
    volunteers: boothOf(call.caller) ? colleagues : [],
    externalleads: call.db.external_leads.filter(lead => colleagues.includes(lead.userid)).map(lead => ({...lead})),
  };
}

export const scanServices: Services = {'POST get_common/myscans': call => ({resource: myScans(call)})};
