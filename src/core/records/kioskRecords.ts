import {type RowOf} from '@/core/storage/schema';
import {type KioskUserModel} from '@/core/storage/schemas/KioskUserModel';
import {type Flag} from './contentRecords';

/** An attendee as the back end sends it to the kiosk; more columns can come along. */
export type KioskAttendeeRecord = {
  appuserid: number;
  eventid: number;
  email?: string | null;
  username?: string | null;
  firstname?: string | null;
  lastname?: string | null;
  /** Comma-separated ids; the first is the primary category. */
  usercategory?: string | null;
  /** The names of the categories, in the same order. */
  usercategory_name?: string | null;
  profileurl?: string | null;
  userqrstring?: string | null;
  externalqr?: string | null;
  oldqr?: string | null;
  /** How the attendee registered. */
  comesfrom?: string | null;
  jobtitle?: string | null;
  isadmin?: Flag | null;
  formid?: number | null;
  /** JSON text: the answers by the names of their fields. */
  form_values?: string | null;
  /** JSON text: the whole answered form. */
  responses?: string | null;
  tickets_by_appuser_access?: {ticketname?: string | null}[] | null;
  userinterests_by_appuserid?: {interestid: number}[] | null;
};

/** The kiosk's own copy of an attendee. `metadata` holds the record as it came. */
export type KioskUser = RowOf<typeof KioskUserModel>;

/** What lists need of it. */
export type KioskUserLine = Pick<KioskUser, 'appuserid' | 'username' | 'email' | 'profileurl'>;
