import {type TextKey} from '@/core/language/LanguageText';
import {type BrotherCustomRoll} from '@/platform/printer.types';
import {type CheckinActionType} from './checkinRecords';
import {type InterestRecord} from './eventRecords';

export type AppAppearance = 'auto' | 'dark' | 'light';

/** The geometry of a badge roll that the user describes by hand: sizes are kept as they were typed. */
export type CustomRollRecord = Record<Exclude<keyof BrotherCustomRoll, 'rolltype' | 'unit'>, string | number> & {
  rolltype: 'Roll' | 'DieCut' | 'MarkRoll';
  unit: 'inch' | 'mm';
};

/** Empty: none chosen. */
export type PrinterType = '' | 'zebra' | 'brother';

export type PrinterSettingsRecord = {
  type: PrinterType;
  /** IPv4 address or serial number. */
  ip: string;
  port: number;
  dpi: number;
  rotation: number;
  autoprint: boolean;
  rearcamera: boolean;
  fanfold: boolean;
  landscape: boolean;
  checkin: boolean;
  customroll: CustomRollRecord;
  fanfoldreverse: boolean;
  singlepage: boolean;
  /** Vertical offset of the print. */
  Y: string | number;
  mirrorY: string | number;
  disableScan: boolean;
  connectViaUSB?: boolean;
  printerModelName?: string;
  brothermodel?: string;
  brothermodelprefix?: 'QL' | 'PT' | 'TD' | 'RJ' | 'PJ';
  brotherroll?: string;
  showUserCategory?: boolean;
};

/** A check-in made while the device was offline. */
export type KioskCheckinQueueRecord = {appuserid: number; checkintime: string; eventid: number};

/** One-off hints: how often, or whether, each was shown. */
export type InteractionGuideRecord = {
  exhibitorBrowse: number;
  gamificationInfo: number;
  /** Ids of advertisements already seen. */
  ads: number[];
  overviewEventCounter: boolean;
  communitySuggestion: boolean;
  reactionsPop: boolean;
};

/** What a scan at the event's door does at once, where the staff may do both. */
export type AttendeeCheckinSettingsRecord = {type?: CheckinActionType};

export type SessionCheckinSettingsRecord = {fastcheckin: boolean};

/** An entry of the floating button. */
export type FloatingOption = 'agenda' | 'post' | 'note' | 'qr';

/** A language that the event offers. */
export type EventLanguageRecord = {key: string; title: string};

export type FilterOptionRecord = {
  key: string;
  value: string;
  /** What the user reads in place of the value, for an option of the app's own. */
  text?: TextKey;
  selected?: boolean;
};

export type FilterGroupRecord = {
  /** Identifies the group within its list; groups that the back end defines have negative numbers. */
  order: number;
  /** Names a group that the app itself makes: the user reads its text, and code knows the group by it. */
  key?: TextKey;
  /** In the language in which the group was made. */
  title: string;
  type?: 'dropdown';
  defaultSelectedKey?: string;
  data: FilterOptionRecord[];
  /** Tags offered as a cloud; `data` then holds the chosen ones. */
  usetags?: InterestRecord[];
};

export type PipInfoRecord = {
  type: 'normal' | 'youtube';
  url: string;
  /** Seconds from the start. */
  position: number;
  /** What reopens the session's player when the floating one is tapped. */
  navigationData?: {session: unknown; videourl: string};
};

/** Something of the event, by the one id that is set. */
export type AIResultRecord = Partial<
  Record<
    'guideid' | 'exhibitorid' | 'sponsorid' | 'speakerid' | 'sessionid' | 'productid' | 'newsid' | 'appuserid' | 'qrid',
    number | null
  >
>;

export type AIActionRecord = {action: string; id: number; type: string; phrase: string};

/** The companion's answer. */
export type AIReplyRecord = {
  result?: AIResultRecord[] | null;
  note?: string;
  /** A line with a link, an e-mail address or a phone number. */
  annotate?: string;
  actions?: AIActionRecord[];
  /** What one may want to know next. */
  questions?: string[];
};

export type AIChatLogRecord = {type: 'user'; data: string} | {type: 'assistant'; data: AIReplyRecord};

/** Rooms in which table meetings take place. */
export type PublicRoomRecord = {id: number; name: string; users: number[]};

export type PublicMeetingsRecord = {
  total: number;
  users: number[];
  rooms: PublicRoomRecord[];
  company: {id: number; type: 'exhibitor' | 'sponsor'}[];
};

/** What the built-in point-of-sale printer reported. */
export type SunmiPOSRecord = {ready: boolean; model?: string; [member: string]: unknown};
