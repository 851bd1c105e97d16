import {Dimensions} from 'react-native';

import {type MenuTabRecord, type UserFeatureRecord} from '@/core/records/eventRecords';
import {SKIconType} from '@/core/theme/SKIconType';
import {buildValue} from '@/platform/buildConfig';
import {device} from '@/platform/device';
import {files} from '@/platform/files';

/** False in a released build, which is also what runs in demonstrations. */
export const IS_DEV = __DEV__;

/** Settings of the whole app. The root component rewrites `sideMenuWidth`, the event's set-up `eventFont`. */
export const APP_CONFIGS = {
  toastTimeout: 2500,
  splashTimeout: 2000,
  isAndroid: device.platformName === 'android',
  isIOS: (device.platformName as string) === 'ios',
  /** This installation, as the back end knows it. */
  fingerprint: `${device.platformName}.${device.uniqueId}`,
  bundleID: device.bundleId,
  sideMenuWidth: Dimensions.get('window').width - 64,
  eventFont: 'DMSans',
  /** Marks sessions without a track and interests without a category; never shown. */
  noTrack: '##NOTRACK##',
  meetingDurationInterval: 15,
  meetingBreaks: [2, 3, 5, 10, 15, 20, 25, 30],
  defaultThumbRatio: 30,
  keystrokeTimeout: 200,
  fetchTimeout: 500,
  screenDelay: 500,
  featuredProductsInterval: 30000,
  mainPath: `${files.documentsPath}/morvella.nosync/`,
  /** A mention inside a stored text; the user's id takes the place of "-d-". */
  mentionReplacer: '<&#;-d-;#&>',
  /** An order that means "no order". */
  defaultValue: 100000,
  cardIdentifier: buildValue('WALLET_IDENTIFIER') ?? '',
  supportChatClosedType: 'closed',
};

/** The longest inputs, in characters. */
export const APP_CHARACTER_LIMIT = {
  vcardNoteLimit: 500,
  sessionPollQuestionLimit: 500,
  sessionPollOptionLimit: 100,
  pulsePostLimit: 500,
  exhibitorAboutLimit: 10000,
  sponsorAboutLimit: 10000,
  speakerAboutLimit: 10000,
  sessionTitleLimit: 200,
  sessionDescriptionLimit: 10000,
  noteLimit: 2000,
} as const;

/** What every request to the back end carries. "X-LANG" follows the language of the texts. */
export const NETWORK_EXTRA_HEADERS = {
  // A header holds nothing but Latin letters.
  'X-App-Name': (buildValue('MR_APP_NAME') ?? '').replace(/[^\x20-\x7e]+/g, encodeURIComponent),
  'X-Client-Name': buildValue('X_CLIENT_NAME') ?? '',
  'X-DreamFactory-Api-Key': buildValue('API_KEY') ?? '',
  'X-APP-INSTANCE-ID': APP_CONFIGS.fingerprint,
  'X-APP-ID': device.bundleId,
  'X-APP-VERSION': `${device.version} (${device.buildNumber})`,
  'X-LANG': 'en',
};

export const API_ERROR_CODES = {
  NO_INTERNET: 'no_internet',
  ACCESS_TOKEN_EXPIRED: 401,
  NEED_AUTHENTICATION: 403,
} as const;

const api = buildValue('API_URL') ?? '';

/** The platform's addresses. Those with "###NAME###" parts are templates. */
export const SERVER_URLS = {
  domain: buildValue('DOMAIN') ?? '',
  api,
  /** For uploads. */
  apiD: buildValue('API_URL_D') ?? api,
  file: buildValue('FILE_URL') ?? '',
  terms: buildValue('TERMS_URL') ?? '',
  privacy: buildValue('PRIVACY_URL') ?? '',
  liveQA: buildValue('LIVEQA_REMOTE') ?? '',
  poll: buildValue('POLL_REMOTE') ?? '',
  zoom: buildValue('ZOOM_MEETING') ?? '',
  ticket: buildValue('TICKET_URL') ?? '',
  exhibitorStats: buildValue('STATS_URL') ?? '',
};

const englishPart = '<en[^>]*>([\\s\\S]*?)</en>';
const defaultParser = new RegExp(`${englishPart}|([\\s\\S]*)`, 'i');

interface EventConstants {
  /** 0 outside an event. */
  eventid: number;
  hasUserFeature: UserFeatureRecord | undefined;
  /** Set when a screen is opened from the menu: the screen then loads its content anew. */
  fetchOnFocus: boolean;
  meetingTabId: string;
  isDarkMode: boolean;
  /** The key of the e-mail letter shift. */
  ecik: number[];
  /** "latitude,longitude" */
  currentLocation: string | undefined;
  /** Picks the English part of a server text (group 1) or else the whole text (group 2). */
  defaultParser: RegExp;
  /** Picks the current language's part. */
  languageParser: RegExp;
}

/** What code outside the components must know of the current event. */
export const EVENT_CONSTANTS: EventConstants = {
  eventid: 0,
  hasUserFeature: undefined,
  fetchOnFocus: false,
  meetingTabId: '',
  isDarkMode: false,
  ecik: [],
  currentLocation: undefined,
  defaultParser,
  languageParser: new RegExp(englishPart, 'i'),
};

/** The dashboard's own menu entry; its name follows the language. */
export const OVERVIEW_EVENT_MENU: MenuTabRecord = {
  tabid: 0,
  name: 'Overview',
  taborder: 0,
  quicklinkorder: 0,
  type: 'home',
};

export const EVENT_MENU_ICON: Partial<Record<string, SKIconType>> = {
  home: SKIconType.overview,
  schedule: SKIconType.calendar,
  speaker: SKIconType.mic,
  maps: SKIconType.maps,
  attendee: SKIconType.user,
  exhibitor: SKIconType.exhibitor,
  sponsor: SKIconType.sponsor,
  news: SKIconType.doc,
  social: SKIconType.share,
  message: SKIconType.chat,
  community: SKIconType.group,
  gallery: SKIconType.imagePlace,
  survey: SKIconType.survey,
  webview: SKIconType.webview,
  about: SKIconType.about,
  gamification: SKIconType.gamification,
  scanner: SKIconType.qr,
  meetings: SKIconType.meetings,
  itinerary: SKIconType.itinerary,
};

/** What joins several values into one stored text. */
export const COMMON_CONSTANTS = {
  poll_choice_separator: '<#poll>',
  image_separator: '<#pi>',
} as const;

/** Lead groups take their colours by position. */
export const LEAD_COLORS = [
  'black',
  'red',
  'orange',
  'aqua',
  'green',
  'blue',
  'silver',
  'maroon',
  'olive',
  'gray',
  'navy',
  'teal',
  'purple',
  'gray',
  'lightgray',
] as const;

/** Width divided by height of the pictures measured so far, by their server path. */
export const CACHE_IMG_RATIO: Partial<Record<string, number>> = {};

/** The shapes of a floor plan that take no touches. */
export const INTERACTIVE_MAP_DISABLED_COMPONENTS: readonly string[] = ['line', 'arrow', 'text'];

/** Menu entries that send a guest to sign-in. */
export const LOGIN_MANDATORY_ROUTES: readonly string[] = [
  'meetings',
  'social',
  'community',
  'attendee',
  'survey',
  'message',
  'gamification',
  'notes',
  'notifications',
  'bookmarks',
  'gallery',
  'scan',
  'communitycategory',
  'taviskai',
  'itinerary',
];

let kioskDeviceInfo: string | undefined;

/** This installation as a JSON text, worked out once. */
export function getKioskDeviceInfo(): string {
  kioskDeviceInfo ??= JSON.stringify({
    platform: device.platformName,
    devicename: device.deviceName,
    model: device.deviceType,
    systemversion: device.systemVersion,
    event: 'entry',
    device: device.uniqueId,
    version: device.version,
    build: device.buildNumber,
    bundleid: device.bundleId,
  });
  return kioskDeviceInfo;
}
