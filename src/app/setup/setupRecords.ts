import {
  type GamificationChallengeRecord,
  type GamificationLogRecord,
  type MapLists,
  type NewsRecord,
  type ScheduleDayRecord,
  type SpeakerRecord,
  type SurveyRecord,
  type WebPageRecord,
} from '@/core/records/contentRecords';
import {type EventLanguageRecord} from '@/core/records/deviceRecords';
import {
  type AdRecord,
  type EventGuideRecord,
  type EventRow,
  type InterestRecord,
  type UserAccessRecord,
  type UserCategoryRecord,
} from '@/core/records/eventRecords';
import {
  type BookmarkRecord,
  type NoteRecord,
  type NotificationRecord,
  type RsvpStatusRecord,
  type UserRow,
  type UserScanRecord,
} from '@/core/records/userRecords';
import {type NetworkingInitInfo} from '@/state/appNetworking/appNetworkingSlice';

/** "waitlist": the user's login is switched off; "multiple": the user is signed in on another device. */
type AuthStatus = 'waitlist' | 'multiple' | (string & {});

/** The event as this one user sees it. Only a signed-in user's answer has more than the first three members. */
export type MyContentRecord = {
  /** The event is still open to this app. */
  valid?: boolean | number;
  eventinfo: EventRow;
  /** The store's newest version: an iOS part and an Android part joined by "/". */
  version?: string;
  auth_status?: AuthStatus;
  user_info?: UserRow;
  /** Absent: the user may do everything. */
  user_access?: UserAccessRecord;
  bookmarks?: BookmarkRecord[];
  notes?: NoteRecord[];
  notifications?: NotificationRecord[];
  gamification_log?: GamificationLogRecord[];
  event_count?: number;
  my_rsvps?: Record<string, RsvpStatusRecord>;
  my_rsvps_with_status?: Record<string, RsvpStatusRecord>;
  myscans?: UserScanRecord[];
  schedules?: Record<string, ScheduleDayRecord[]>;
  surveys?: SurveyRecord[];
  usercategories?: UserCategoryRecord[] | null;
} & NetworkingInitInfo;

/** A menu tab as the back end sends it. */
export type TabRow = {
  apptabid?: number;
  displaytabname?: string;
  tabslected?: string;
  taborder?: number;
  quicklinkorder?: number;
  iconimagepath?: string;
  dark_iconimagepath?: string;
  quicklinkicon?: string;
  dark_quicklinkicon?: string;
  backgroundimages?: string;
};

/** The event's content file: all that is the same for everybody. */
export type PreviewContentRecord = {
  'tr-lang'?: string;
  /** The texts of that language, as JSON text or decoded. */
  translations?: string | object;
  /** Its presence marks a whole file. The event's record comes with the personal content. */
  eventinfo?: object;
  tabs?: TabRow[];
  exhibitors?: object[];
  sponsors?: object[];
  news?: Record<string, NewsRecord[]>;
  speakers?: SpeakerRecord[];
  webview?: Record<string, WebPageRecord>;
  maps?: MapLists;
  gamification?: GamificationChallengeRecord[];
  schedules?: Record<string, ScheduleDayRecord[]>;
  usercategories?: UserCategoryRecord[];
  interests?: InterestRecord[];
  ads?: AdRecord[];
  eventguide?: EventGuideRecord[];
  languages?: EventLanguageRecord[];
};

/** What has changed since the last check. Each member acts by being there. */
export type PingStatusRecord = {
  valid?: boolean | number;
  auth_status?: AuthStatus;
  /** The event must be set up anew, with `purge` from scratch. */
  init?: unknown;
  purge?: unknown;
  exhibitors?: object[];
  sponsors?: object[];
  /** By menu tab. */
  schedules?: Record<string, ScheduleDayRecord[]>;
  speakers?: SpeakerRecord[];
  surveys?: SurveyRecord[];
  user_info?: UserRow;
  user_access?: UserAccessRecord;
};
