import {parseRecord} from '@/core/common/parseJson';
import {type KioskAttendeeRecord} from '@/core/records/kioskRecords';
import {type Schema} from '../schema';

type KioskAttendee = KioskAttendeeRecord & {
  jsscript?: string | null;
  pageWidth?: number | null;
  pageHeight?: number | null;
};

/** The answers alone: searched instead of the whole records, which are ten times as long. */
function answersOf(formValues: string | null | undefined): string | undefined {
  if (!formValues) return undefined;
  return Object.values(parseRecord(formValues)).flat().join('\n');
}

/** The kiosk's own copy of an attendee, for work without a connection. */
export class KioskUserModel {
  static readonly schema = {
    name: 'KioskUser',
    primaryKey: 'appuserid',
    properties: {
      appuserid: 'integer',
      eventid: 'integer',
      email: {type: 'text', searched: true},
      userqrstring: {type: 'text', indexed: true},
      externalqr: {type: 'text?', indexed: true},
      oldqr: {type: 'text?', indexed: true},
      username: {type: 'text', searched: true},
      profileurl: 'text?',
      jsscript: 'text?',
      pageWidth: 'integer?',
      pageHeight: 'integer?',
      isadmin: 'integer',
      answers: {type: 'text?', searched: true},
      /** The JSON text of the attendee's whole record: several kilobytes. */
      metadata: 'text',
    },
  } as const satisfies Schema;

  static generate(attendee: KioskAttendee) {
    const {appuserid, eventid, email, userqrstring, externalqr, oldqr, username} = attendee;
    const {profileurl, jsscript, pageWidth, pageHeight, isadmin, form_values} = attendee;
    return {
      appuserid,
      eventid,
      email: email ?? '',
      userqrstring: userqrstring ?? '',
      externalqr,
      oldqr,
      username: username ?? '',
      profileurl,
      jsscript,
      pageWidth,
      pageHeight,
      isadmin: isadmin ? 1 : 0,
      answers: answersOf(form_values),
      metadata: JSON.stringify(attendee),
    };
  }
}
