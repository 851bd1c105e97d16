import {type FormFieldRecord} from './formRecords';

/** One user, the signed-in one or another. Built by `appuserDictionary` alone. */
export type UserRecord = {
  appuserid: number;
  email?: string;
  username?: string;
  firstname?: string;
  lastname?: string;
  jobtitle?: string;
  institution?: string;
  phone?: string;
  /** On the signed-in user's own record only. */
  session_token?: string;
  audiourl?: string;
  videourl?: string;
  coverimage?: string;
  profileurl?: string;
  frameurl?: string;
  displayfullname?: unknown;
  exhibitoridfk?: number;
  sponsoridfk?: number;
  speakeridfk?: number;
  isadmin?: boolean;
  issuperadmin?: boolean;
  isreviewer?: boolean;
  isnetworking?: boolean;
  isinvisible?: boolean;
  isactive?: boolean;
  userwaitlistmode?: boolean;
  ismeetingavailable?: boolean;
  language?: string;
  logindeviceid?: string;
  show_qr?: boolean | number;
  show_email?: boolean;
  show_phone?: boolean;
  show_social?: boolean;
  /** Server file paths joined by ",". */
  userattachments?: string;
  /** Category ids joined by ",". */
  usercategory?: string;
  usercategory_name?: string;
  userinterests_by_appuserid?: {interestid: number}[];
  userqrstring?: string;
  externalqr?: string;
  form_responses?: FormFieldRecord[];
  formlayout?: string;
  profileimage_visibility?: string;
  formsettings?: {formlayout?: string; profileimage_visibility?: string};
  gamification_teams?: string;
  my_tickets?: TicketRecord[];
  my_sessions?: number[];
};

/** One of the user's tickets or orders. */
export type TicketRecord = {
  id: number;
  ticketname?: string;
  /** Of who holds it. */
  appuserid?: number;
  username?: string;
  /** With its letters shifted: read it through `Common.decipherMe`. */
  email?: string | null;
  userqrstring?: string;
  /** Orders have one, and a page on which they are managed. */
  orderid?: number | string | null;
  ticketurl?: string | null;
};

/** A user as the back end sends it, before `appuserDictionary` has read it. */
export type UserRow = {appuserid: number; [column: string]: unknown};

export type NetworkingStatusRecord = {
  isLoggedIn: boolean;
  isAdmin?: boolean;
  userId?: number;
  isNetworking: boolean;
  isVisible: boolean;
};

/** The booth that a staff member collects leads for. */
export type VolunteerInfoRecord = {id: number; type: 'exhibitor' | 'sponsor'};

export type BookmarkType = 'schedule' | 'speaker' | 'exhibitor' | 'sponsor' | 'news' | 'social' | 'user';

export type BookmarkRecord = {bookmarkid: number; type: BookmarkType; typeid: number; remindon?: string | null};

/** A note about one speaker, sponsor, exhibitor or attendee. */
export type NoteRecord = {
  id: number;
  note?: string;
  image?: string;
  /** Server paths joined by ",". */
  additional_attachments?: string;
  speakerid?: number;
  sponsorid?: number;
  exhibitorid?: number;
  attendeeid?: number;
  updatedon?: string;
};

/** Whom or what a note is about. */
export type NoteSubjectRecord = {id: number; type: 'exhibitor' | 'sponsor' | 'speaker' | 'attendee'; name: string};

/** A picture of a note: `path` is the server's, `uri` that of a new one on the phone. */
export type NotePictureRecord = {path?: string; uri?: string; mime?: string};

/** What is stored of a note's content. */
export type NoteContent = Required<Pick<NoteRecord, 'note' | 'image' | 'additional_attachments'>>;

export type NotificationRecord = {
  notificationid: number;
  type: string;
  title?: string;
  /** Holds placeholders that the notification list fills in. */
  notificationtext?: string;
  /** JSON text. */
  notification_details?: string;
  image?: string;
  isread?: boolean | number;
  createdon?: string;
  createdby?: number;
  postedbyuserid?: number;
  redirectto?: string;
  redirectvalue?: string | number;
  associatedid?: number;
  parentassociatedid?: number;
  apptabid?: number;
  communitycategoryid?: number;
  communitypostid?: number;
  socialfeedid?: number;
  extrainfo?: {associatedtype?: string; [member: string]: unknown};
  typekey?: string;
  postedbyusername?: string;
  postedbyusernetworking?: boolean;
  relatedtext?: string;
};

export type MeetingStatus = 'scheduled' | 'accepted' | 'cancelled';

export type MeetingRecord = {
  id: number;
  /** Unix seconds, like `endtime`. */
  starttime: number;
  endtime: number;
  title?: string;
  description?: string;
  /** Who asked for the meeting. */
  user1: number;
  /** Who was invited. */
  user2: number;
  createdby?: number;
  location?: string;
  status: MeetingStatus;
};

/** True: the seat is confirmed; false: on the waiting list. */
export type RsvpStatusRecord = {isrsvp: boolean};

/** An entry of the user's own agenda. */
export type ActivityRecord = {
  activityid: number;
  title?: string;
  description?: string;
  startdate?: string;
  enddate?: string;
  location?: string;
};

export type ItineraryVoucherRecord = {notes?: string; file_path1?: string; file_path2?: string; file_path3?: string};

export type ItineraryItemRecord = {
  itineraryid: number;
  itemtype?: string;
  itemtitle?: string;
  activitydesc?: string;
  activitydate_gmt?: string;
  filepath?: string;
  itinerary_vouchers_by_itinerary_items_id?: ItineraryVoucherRecord[];
};

/** An attendee row of the people whom the back end suggests to meet. */
export type SuggestedContactRecord = {
  appuserid: number;
  username: string;
  user_interests?: number[];
  mutual_interests_count?: number;
  matchpercentage?: number;
  [column: string]: unknown;
};

export type UserScanRecord = {
  id: number;
  /** Who scanned; empty for a card left at a booth. */
  userid?: number | null;
  scanneduserid?: number;
  exhibitorid?: number;
  sponsorid?: number;
  email?: string;
  /** The lead form's answers as JSON text. */
  response_lead?: string | null;
  /** What the person scanned wrote to the booth. */
  note?: string | null;
  /** The stored picture of a card. */
  businesscard?: string | null;
  [column: string]: unknown;
};

export type ExternalLeadRecord = {
  leadid: number;
  /** The staff member who took the lead. */
  userid?: number;
  /** JSON text of a `LeadInfoRecord`. */
  leadinfo?: string;
  response_lead?: string | null;
  businesscard?: string | null;
  [column: string]: unknown;
};

export type LeadInfoRecord = {
  firstName?: string;
  firstname?: string;
  lastName?: string;
  lastname?: string;
  name?: string;
  email?: string;
  phone?: string | string[];
  company?: string;
  designation?: string;
};

export type ScanDataRecord = {
  scans: UserScanRecord[];
  /** The `appuserid`s of the user's booth team. */
  volunteers: number[];
  externalleads: ExternalLeadRecord[];
};

export type UserQrRecord = {qr: string; name?: string};

/** The user's QR codes, one per role. */
export type UserQRSetRecord = {
  personal?: UserQrRecord;
  speaker?: UserQrRecord;
  exhibitor?: UserQrRecord;
  sponsor?: UserQrRecord;
};

/** What the event's QR service makes of a scanned code. The texts are the service's own. */
export type QRScanResultRecord =
  | {id: number; name?: string; type?: string; code?: string}
  /** Refused; the id is 0 where the service names none. */
  | {failed_id: number; type?: string; code?: string}
  | {code: 'no_internet'};

/** What the e-mail sign-in service and the token check answer. */
export type SignInReplyRecord = {
  token?: string | {session_token?: string};
  isverified?: boolean;
  user?: UserRow;
  eventdetails?: {eventid: number; [column: string]: unknown}[];
  errorcode?: number;
};
