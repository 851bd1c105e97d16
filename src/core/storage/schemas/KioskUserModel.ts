import {type Schema} from '../schema';

/** An attendee as the back end sends it to the kiosk. */
interface KioskAttendee {
  appuserid: number;
  eventid: number;
  email?: string | null;
  userqrstring?: string | null;
  externalqr?: string | null;
  oldqr?: string | null;
  username?: string | null;
  profileurl?: string | null;
  jsscript?: string | null;
  pageWidth?: number | null;
  pageHeight?: number | null;
  isadmin?: boolean | number | null;
}

/** The kiosk's own copy of an attendee, for work without a connection. */
export class KioskUserModel {
  static readonly schema = {
    name: 'KioskUser',
    primaryKey: 'appuserid',
    properties: {
      appuserid: 'integer',
      eventid: 'integer',
      email: {type: 'text', indexed: true, searched: true},
      userqrstring: {type: 'text', indexed: true},
      externalqr: 'text?',
      oldqr: 'text?',
      username: {type: 'text', indexed: true, searched: true},
      profileurl: 'text?',
      jsscript: 'text?',
      pageWidth: 'integer?',
      pageHeight: 'integer?',
      isadmin: 'integer',
      /** The JSON text of the attendee's whole record: several kilobytes. */
      metadata: 'text',
    },
  } as const satisfies Schema;

  static generate(attendee: KioskAttendee) {
    const {appuserid, eventid, email, userqrstring, externalqr, oldqr, username} = attendee;
    const {profileurl, jsscript, pageWidth, pageHeight, isadmin} = attendee;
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
      metadata: JSON.stringify(attendee),
    };
  }
}
