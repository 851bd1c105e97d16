import {type Flag} from './contentRecords';
import {type MeetingRecord} from './userRecords';

/** A weekly time in which the user can be booked. */
export type MeetingWindowRecord = {
  /** 1 is Monday, 7 is Sunday. */
  day: number;
  /** Minutes after midnight, like `till`; 0 means not chosen yet. */
  from: number;
  till: number;
};

export type MeetingSettingsRecord = {
  /** 0 while the user has saved none. */
  id: number;
  /** Minutes, like `breaktime`. */
  duration?: number;
  breaktime?: number;
  autoconfirm?: Flag;
  schedule: MeetingWindowRecord[];
  timezone: string;
};

export type MeetingSlotRecord = {
  /** Unix seconds, like `endtime`. */
  starttime: number;
  endtime: number;
  /** False when the user has another meeting then. */
  isavailable: boolean;
};

/** When and where the other side can be met. */
export type MeetingAvailabilityRecord = {
  info: {image?: string | null; name: string; public?: boolean};
  /** The days, each as the unix second of its 00:00 UTC. */
  eventdatearr: number[];
  /** By day: the rooms with their free times. */
  slots_by_tracks: Record<
    string,
    {track: {scheduletrackid: number; trackname: string | null}; slots: MeetingSlotRecord[]}[]
  >;
  sender_timezone: string;
  location?: string;
};

/** A meeting as it is asked for, moved or answered. */
export type MeetingBookingRecord = Pick<MeetingRecord, 'starttime' | 'endtime' | 'user1' | 'user2'> &
  Partial<MeetingRecord> & {
    isavailable: boolean;
    d: string;
    /** The room. */
    linked_track?: number;
  };

/** A place at a meeting table, asked for, given or taken back. */
export type MeetingTableChangeRecord = Pick<MeetingRecord, 'user1' | 'user2' | 'status'> & {mid: number};

/** Whom a public booking or a place at a meeting table is for. */
export type MeetingRequestOptionsRecord = {
  public?: boolean;
  type?: 'attendee' | 'exhibitor' | 'sponsor';
  /** The public room in which the person is met. */
  room?: number;
};
