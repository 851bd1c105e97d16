import {type Flag} from '@/core/records/contentRecords';

/** One entry of the attendee directory. Rows are kept whole; a missing value can also arrive as null. */
export type AttendeeRecord = {
  appuserid: number;
  username: string;
  firstname?: string;
  lastname?: string;
  jobtitle?: string;
  institution?: string;
  /** With its letters shifted: read it through `Common.decipherMe`. */
  email?: string;
  profileurl?: string;
  coverimage?: string;
  frameurl?: string;
  videourl?: string;
  audiourl?: string;
  /** Comma-separated ids of user categories. */
  usercategory?: string;
  isnetworking?: Flag;
  isinvisible?: Flag;
  ismeetingavailable?: Flag;
  /** Latitude and longitude in degrees, joined by ",". */
  location?: string;
};
