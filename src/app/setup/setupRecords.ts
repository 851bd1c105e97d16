import {type EventLanguageRecord} from '@/core/records/deviceRecords';
import {type EventRow, type MenuTabRecord} from '@/core/records/eventRecords';
import {type UserRow} from '@/core/records/userRecords';
import {type EventInitInfo} from '@/state/appEvent/appEventSlice';
import {type NetworkingInitInfo} from '@/state/appNetworking/appNetworkingSlice';
import {type OtherInitInfo} from '@/state/appOther/appOtherSlice';
import {type UserInitInfo} from '@/state/appUser/appUserSlice';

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
} & Omit<UserInitInfo, 'user_info'> &
  Pick<OtherInitInfo, 'schedules' | 'surveys'> &
  Pick<EventInitInfo, 'usercategories'> &
  NetworkingInitInfo;

/** A menu tab as the back end sends it. */
export type TabRow = Partial<Omit<MenuTabRecord, 'tabid' | 'name' | 'type'>> & {
  apptabid?: number;
  displaytabname?: string;
  tabslected?: string;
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
  languages?: EventLanguageRecord[];
} & OtherInitInfo &
  Omit<EventInitInfo, 'tabs' | 'eventinfo'>;

/** What has changed since the last check. Each member acts by being there. */
export type PingStatusRecord = {
  valid?: boolean | number;
  auth_status?: AuthStatus;
  /** The event must be set up anew, with `purge` from scratch. */
  init?: unknown;
  purge?: unknown;
  exhibitors?: object[];
  sponsors?: object[];
  user_info?: UserRow;
} & Pick<OtherInitInfo, 'schedules' | 'speakers' | 'surveys'> &
  Pick<UserInitInfo, 'user_access'>;
