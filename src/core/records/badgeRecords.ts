import {type BadgeTemplateRecord} from './contentRecords';
import {type DesignerElementRecord} from './designRecords';

/** What an attendee's badge says. Texts that are missing are empty. */
export type KioskBadgeUserRecord = {
  eventname: string;
  /** Where the event takes place. */
  country: string;
  /** The event's icon as base64 text. */
  eventicon: string;
  username: string;
  firstname: string;
  lastname: string;
  company: string;
  designation: string;
  comesfrom: string;
  /** The names of the attendee's categories; "-" without one. */
  usercategory: string;
  userqrstring: string;
  email: string;
  externalqr: string;
  /** A path on the server, or the address of a photo taken at the kiosk. */
  userimage: string;
  ticketaccess: string;
  interests: string;
  primarycategory?: string;
};

/** The size of a badge: in pixels at 96 per inch, and in dots of the printer. */
export type BadgePageSize = {pageWidth: number; pageHeight: number; zebraPageWidth: number; zebraPageHeight: number};

/** Everything that a badge is drawn from. */
export type KioskBadgeData = BadgePageSize & {
  userData: KioskBadgeUserRecord;
  badgeTemplate: Pick<BadgeTemplateRecord, 'badge_size' | 'measurement'>;
  /** The layers of the design. */
  templateData: DesignerElementRecord[];
  /** The attendee's answers by the names of their fields. */
  userResponses: Record<string, unknown>;
  twosided: boolean;
  twosidedreverse: boolean;
  /** Families of the fonts that were loaded for single layers, by their ids. */
  fontList: Record<string, string>;
};
