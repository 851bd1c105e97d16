import {type Flag} from './contentRecords';

/** The look of a promotion card: server image paths under `preview1`, `preview2` and so on. */
export type PromotionPreviewRecord = Record<`preview${number}`, string | undefined>;

export type UserFeatureRecord = {notes?: boolean; bookmarks?: boolean; notifications?: boolean};

/** The quick links of the dashboard. */
export type QuickLinkSettingsRecord = {
  grid_size?: number;
  border?: boolean;
  background_image?: boolean;
  hide_label?: boolean;
  hide_icon?: boolean;
};

export type CustomSettingsRecord = {
  user_feature: UserFeatureRecord;
  disable_modal_anim?: {ios?: boolean; android?: boolean};
  sso?: {enabled?: boolean};
  enable_phone_based_login?: boolean;
  gamification_challenge_visibility?: string;
  /** "none", "required" or any other text. */
  open_profile_after_login?: string;
  qr_zoom_level?: number;
  session_linked_speaker?: string;
  session_quizzes?: boolean;
  new_profile_share?: boolean;
  group_sponsors?: boolean;
  gamification_grouped_leaderboard?: boolean;
  show_nearby_attendee?: boolean;
  disable_drop_vcard?: boolean;
  mybadges_visibility?: boolean;
  chat_delete_interval?: number;
  daywiseaccess?: boolean;
  enable_wallet?: boolean;
  gamification_sound_enabled?: boolean;
  enable_kiosk_jspdf?: boolean;
  [member: string]: unknown;
};

/** The event's settings row with its JSON members decoded. Members that are not named here are kept as they came. */
export type EventSettingsRecord = {
  cachedon?: string;
  isloginmandatory?: boolean;
  allowmultiplelogin?: boolean;
  termsandconditions?: string;
  attendeesort?: string;
  speakersort?: string;
  exhibitorsort?: string;
  sponsorsort?: string;
  bothwayscan?: boolean;
  showquicklinksonhome?: boolean;
  isbottommenuactive?: boolean;
  meetingratingformid?: number;
  leadretrievalformid?: number;
  sesseionratingformid?: number;
  allowspeakerchat?: boolean;
  /** From when on sessions can be rated: "begin", "after_session", "anytime", or so many minutes before their end. */
  allowsessionrating?: string;
  scheduleview?: string;
  speakerlistview?: string;
  /** The profile frames on offer, as JSON text. */
  all_frames?: string;
  gamification_title?: string;
  gamification_desc?: string;
  speakerprofileshare?: boolean;
  meetingsettings: {
    allow_user_preference?: boolean;
    max_meeting_duration?: number;
    default_duration?: number;
    default_breaktime?: number;
    autoconfirm?: boolean;
    [member: string]: unknown;
  };
  advertisment_settings: {
    adrotation?: 'fixed_order' | 'random_rotation' | 'single_random';
    sidemenu_interval?: number;
    overviewinline_interval?: number;
    [member: string]: unknown;
  };
  overview_settings: {
    appearance?: 'auto' | 'dark' | 'light';
    layout?: string[];
    settings?: {countdown?: {from?: string; till?: string}; [card: string]: unknown};
    quicklink?: QuickLinkSettingsRecord;
    viewtype_exhibitor?: string;
    viewtype_speaker?: string;
    viewtype_sponsor?: string;
    [member: string]: unknown;
  };
  session_settings: Record<string, unknown>;
  matchmaking_criteria: {show_suggestions?: boolean; [member: string]: unknown};
  profileshare?: {
    attendee?: PromotionPreviewRecord;
    speaker?: PromotionPreviewRecord;
    exhibitor?: PromotionPreviewRecord;
  };
  custom_settings: CustomSettingsRecord;
  [member: string]: unknown;
};

/** Local paths of the event's downloaded media; a path is absent when the event has no such file. */
export type EventImagePathsRecord = {
  icon?: string;
  cover?: string;
  coverVideo?: string;
  splashVideo?: string;
  splash?: string;
};

export type EventRecord = {
  eventid: number;
  chatinvites?: boolean;
  country?: string;
  eventcover?: string;
  covervideo?: string;
  splashvideo?: string;
  eventdescription?: string;
  eventenddate?: string;
  eventicon?: string;
  eventname?: string;
  eventstartdate?: string;
  eventtimezone?: string;
  splashimg?: string;
  isautopublish_qa?: boolean;
  seocode?: string;
  showconvertedtimezone?: boolean;
  shownetworkingusercount?: boolean;
  themecolor?: string;
  darkthemecolor?: string;
  announcement?: string;
  settings?: EventSettingsRecord;
  imgpaths: EventImagePathsRecord;
  eventcode?: string;
  supportenabled?: boolean;
};

/** An event as the back end sends it, before `eventDictionary` has read it. */
export type EventRow = {eventid: number; [column: string]: unknown};

export type MenuTabRecord = {
  tabid: number;
  /** May hold one part per language. */
  name: string;
  type: string;
  /** Below 99: side menu; 99: AI companion; 100: quick links only; above 100: bottom bar. */
  taborder: number;
  quicklinkorder?: number;
  /** A server file path, or JSON text whose `title` names a vector icon. */
  iconimagepath?: string;
  dark_iconimagepath?: string;
  quicklinkicon?: string;
  dark_quicklinkicon?: string;
  /** JSON text: grid size of the dashboard → `backgroundimagespath` and `darkbackgroundimagespath`. */
  backgroundimages?: string;
};

export type BottomTabRecord = {
  type: string;
  /** The id that the tab opens: a menu tab, or a community category. */
  parent?: number;
  name: string;
  tabid: number;
  iconimagepath?: string;
  dark_iconimagepath?: string;
};

/** What the user may do within one menu tab. An absent flag means no, save for `can_initiate`. */
export type TabAccessRecord = {
  can_initiate?: boolean;
  sessionpollandliveqa?: boolean;
  sessionlivestream?: boolean;
  add_social?: boolean;
  add_gallery?: boolean;
  lead_qualification?: boolean;
  moderate_social?: boolean;
  moderate_gallery?: boolean;
  moderate_community?: boolean;
  createmeetups_community?: boolean;
  createjobpost_community?: boolean;
};

export type AdminFeaturesRecord = {
  manageattendees_adminfeature?: boolean;
  manageattendees_checkin?: boolean;
  manageattendees_checkout?: boolean;
  sessioncheckins_adminfeature?: boolean;
  sessioncheckins_checkin?: boolean;
  sessioncheckins_checkout?: boolean;
  kioskmode_adminfeature?: boolean;
};

/** The signed-in user's rights. Without such a record everything is allowed. */
export type UserAccessRecord = {
  scanning?: {lead_qualification?: boolean};
  adminfeatures?: AdminFeaturesRecord;
  meeting?: unknown;
  version?: number;
  /** Its column holds a code elsewhere, so a flag that comes as a text stays one. */
  qr?: Flag | string;
  /** A menu tab's id as decimal text. The presence of the key opens the tab, whatever it holds. */
  [tabid: `${number}`]: TabAccessRecord | null | undefined;
};

export type CheckinAccessMode = 'none' | 'all' | 'checkin' | 'checkout';

export type AdRecord = {
  advtid: number;
  bannerimg?: string;
  screen: 'splash' | 'home' | 'sidemenu' | 'overviewinline';
  showalways?: boolean;
  /** User category ids joined by ","; none means everybody. */
  assigned_groups?: string;
  externallink?: string;
  relatedid?: number;
  internalscreen?: string;
};

export type InterestRecord = {interestid: number; interest: string; category_name?: string};

export type UserCategoryRecord = {id: number; groupname: string; isinternal?: boolean; count?: number; type?: string};

export type ProductCategoryRecord = {name: string; master_subcategory_by_categoryid?: {name: string}[]};

export type EventGuideRecord = {
  id: number;
  type: string;
  title?: string;
  content?: string;
  category?: string;
  /** A server file path, or the text that describes an icon. */
  image?: string;
} & {[file in `file${1 | 2 | 3 | 4 | 5 | 6 | 7 | 8 | 9 | 10}`]?: string};

/** The language that an event is held in, with the app's texts in it. */
export type SpokenLanguageRecord = {'tr-lang'?: string; translations?: unknown};

type ListedEvent = Pick<
  EventRecord,
  'eventid' | 'eventname' | 'eventicon' | 'eventstartdate' | 'eventenddate' | 'country'
>;

/** An event row as the search finds it. */
export type EventSearchRecord = EventRow &
  ListedEvent & {
    eventsettings_by_eventid?: {isloginmandatory?: unknown}[];
    language?: SpokenLanguageRecord | null;
  };

/** What an event card reads: a found row, or the record of an event. */
export type EventItem = ListedEvent & {language?: SpokenLanguageRecord | null};
