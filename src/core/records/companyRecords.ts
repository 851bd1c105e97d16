import {type AttendeeRecord} from './attendeeRecords';
import {type FormFieldKey} from './formRecords';

/** A sponsor's category, as each sponsor's row carries it. */
export type SponsorCategoryRecord = {
  membershiptype: string;
  /** May hold one part per language. */
  membershiptitle: string;
  bgcolor: string;
  textcolor: string;
  /** Lower ones come first. */
  priorityindex: number;
};

/** One filled field of a company's profile, as its page shows it. */
export type ExhibitorDetailEntryRecord = {
  /** The name of the form's field, or "section". */
  typename: string;
  label: string;
  data: string | Record<string, unknown>[];
  key: FormFieldKey;
};

/** How often people came to a booth's page, wrote to its staff, kept it and mailed it. */
export type ExhibitorStatsRecord = {
  views?: number | null;
  messages?: number | null;
  bookmarked?: number | null;
  /** Its column holds an address elsewhere, so a count that comes as a text stays one. */
  email?: number | string | null;
};

/** What the JSON text `others` of a stored exhibitor or sponsor holds. */
export type ExhibitorOthersRecord = {
  extra?: {associatedusers?: AttendeeRecord[]};
  checkout?: Record<string, ExhibitorDetailEntryRecord>;
  /** Absent when the booth stands on no floor plan. */
  map?: {interactivemapid: number};
};

/** The details of an exhibitor or sponsor as the back end answers them; `info` holds the company's own columns. */
export type CompanyDetailsRecord<Info> = ExhibitorOthersRecord & {info: Info};
