/**
 * The event's content as the back end sends it. Rows are kept whole, so they may hold more columns than are
 * named here. A value that is missing can also arrive as null: test optional members for truth.
 */

/** The back end sends flags as 0 and 1 or as booleans. */
export type Flag = boolean | number;

export type SessionCheckinType = 'selfcheckin' | 'bothside' | 'scanqr' | 'showqr' | 'nocheckinneeded';

export type SessionRecord = {
  sessionid: number;
  apptabid: number;
  title: string;
  description?: string;
  /** "general", or "additional" for a paid or separately booked session. */
  sessiontype?: string;
  /** Its date part names the day. */
  starttime: string;
  endtime?: string;
  starttime_gmt: string;
  endtime_gmt: string;
  location?: string;
  /** Comma-separated interest ids. */
  tags?: string;
  trackname?: string;
  speakerids?: number[];
  exhibitorids?: number[];
  sponsorids?: number[];
  rsvp?: Flag;
  /** 0 means no seat limit. */
  capacity?: number;
  ispurchased?: Flag;
  /** Comma-separated ids of the tickets that include the session. */
  ticketassociated?: string | null;
  /** The user's place at somebody else's meeting table; an empty `status` is a request without an answer. */
  meeting_status?: {status?: string};
  /** The others at a meeting table: their ids, joined by commas. */
  other_users?: string;
  /** For whom the meeting table belongs to. */
  meeting_requests?: MeetingTableRequestRecord[];
  videolink?: string;
  additionalvideo1?: string;
  additionalvideo2?: string;
  additionalvideo3?: string;
  additionalvideo4?: string;
  restrictstarttime1?: Flag;
  restrictstarttime2?: Flag;
  restrictstarttime3?: Flag;
  restrictstarttime4?: Flag;
  restrictstarttime5?: Flag;
  file1?: string;
  file2?: string;
  file3?: string;
  file4?: string;
  file5?: string;
  checkintype?: SessionCheckinType;
  allowliveqa?: Flag;
  allowpoll?: Flag;
  allowrating?: Flag;
  allowdiscussion?: Flag;
  sessionratingid?: number;
  coverimage?: string;
  backgroundcolor?: string;
  primarytextcolor?: string;
  secondarytextcolor?: string;
  settings?: Record<string, unknown> & {allow_rsvp_cancellation?: Flag};
};

/** A video of a session, and the column that names it. */
export type SessionVideoLinkRecord = {
  videourl: string;
  videokey: keyof SessionRecord;
  /** The video can't be opened before the session starts. */
  restrictstarttime: Flag;
};

/** Somebody who would like to sit at a meeting table, or does: then `status` is set. */
export type MeetingTableRequestRecord = {appuserid: number; status?: string | null; notes?: string | null};

export type ScheduleTrackRecord = {
  scheduletrackid: number;
  /** "All" is the day's aggregate entry; "##NOTRACK##" holds the sessions without a track. */
  trackname: string;
  sessions: SessionRecord[];
};

export type ScheduleDayRecord = {
  scheduledateid: number;
  /** "YYYY-MM-DD" */
  scheduledate: string;
  tracks: ScheduleTrackRecord[];
};

/** A day as strips of days write it. */
export type DateTabItemRecord = {
  /** "YYYY-MM-DD" */
  date: string;
  /** The day of the month. */
  D: string;
  /** The weekday. */
  dd: string;
  /** The month. */
  mm: string;
};

/** A row of the user's agenda. */
export type AgendaRow = {
  scheduledateid: number;
  scheduledate: string;
  scheduletrackid: number;
  trackname: string;
  session: SessionRecord;
  /** The bookmark that put the session on the agenda; absent when something else did. */
  bookmarkid?: number;
};

export type SpeakerRecord = {
  speakerid: number;
  firstname: string;
  /** Missing for those who go by one name. */
  lastname?: string;
  profileimage?: string;
  position?: string;
  company?: string;
  country?: string;
  categorytitle?: string;
  description?: string;
  email?: string;
  phone?: string;
  /** The place among the featured speakers; from 100000 on the speaker is not featured. */
  featured?: number;
  enablechat?: Flag;
  file1?: string;
  file2?: string;
  file3?: string;
  file4?: string;
  file5?: string;
  facebook?: string;
  linkedin?: string;
  twitter?: string;
  instagram?: string;
};

export type NewsRecord = {
  newsid: number;
  newstitle: string;
  /** HTML */
  newscontent?: string;
  newsimage?: string;
  createdon: string;
  featured?: Flag;
};

/** The page of a web-page tab: an address to load or HTML to show. */
export type WebPageRecord = {
  websiteurl?: string;
  htmlcontent?: string;
};

export type SurveyRecord = {
  formid: number;
  formname: string;
  formlogo?: string;
  description?: string;
  /** The form's field list as JSON text. */
  formjson?: string;
  formnumber?: number | string;
  formtype?: string;
  formsettings?: unknown;
  /** Absent for a survey of the whole event. */
  sessionid?: number;
  surveytaken?: Flag;
  ismandatory?: Flag;
  allowedit?: Flag;
  settingsjson?: {
    assignto?: {group?: string[]; specific?: string[]};
    startdate?: string;
    enddate?: string;
  };
};

export type LocationMapRecord = {
  name: string;
  latitude?: number | string;
  longitude?: number | string;
  location?: string;
  state?: string;
  zipcode?: string;
  thumbimagepath?: string;
  displayorder: number;
};

export type InteractiveMapRecord = {
  interactivemapid: number;
  mapname: string;
  /** The floor plan's file; its presence marks this kind of map. */
  mapfilepath: string;
  mappreview?: string;
  thumbfilepath?: string;
  /** Width and height joined by "#". */
  mapsize?: string;
  /** "cm" when absent. */
  measurement?: string;
  displayorder: number;
};

export type MapRecord = LocationMapRecord | InteractiveMapRecord;

export type MapShapeKind =
  'rectangle' | 'circle' | 'triangle' | 'pentagon' | 'line' | 'free' | 'arrow' | 'text' | 'svg' | 'image';

/** One of the ids is set. */
export type MapLocationLinkRecord = {
  exhibitorid?: number;
  sessionid?: number;
  speakerid?: number;
  sponsorid?: number;
};

export type MapPropertiesRecord = {
  /** Lower ones are drawn first. */
  zindex?: number;
  /** In degrees. */
  rotation?: number;
  opacity?: number;
  strokecolor?: string;
  strokewidth?: number;
  fontsize?: number;
  fontcolor?: string;
  fontfamily?: string;
  fontstyle?: string;
  /** The name of an icon. */
  fonttitle?: string;
  /** JSON text: the corners of a free shape, from its own place. */
  points?: string;
  startX?: number;
  startY?: number;
  sizedisplay?: boolean;
};

/** A shape on a floor plan, with what stands there. */
export type MapLocationRecord = {
  locationid?: number;
  shape: MapShapeKind;
  location_x: number;
  location_y: number;
  /** The end of a line, the radius of triangles and pentagons. */
  location_width: number;
  location_height: number;
  color?: string;
  description?: string;
  /** Of a picture: its path on the server. */
  locationname?: string;
  boothno?: string;
  size?: string;
  properties: MapPropertiesRecord;
  interactivemaplocation_exhibitor_link_by_locationid?: MapLocationLinkRecord[];
  interactivemaplocation_session_link_by_locationid?: MapLocationLinkRecord[];
  interactivemaplocation_speaker_link_by_locationid?: MapLocationLinkRecord[];
  interactivemaplocation_sponsor_link_by_locationid?: MapLocationLinkRecord[];
};

export type MapLists = {
  location?: LocationMapRecord[];
  interactive?: InteractiveMapRecord[];
};

/** The kinds of interaction that the app reports. */
export type LoggedChallengeType =
  | 'openapp'
  | 'attendsession'
  | 'ratesession'
  | 'scansessionqr'
  | 'survey'
  | 'trivia'
  | 'liveqaask'
  | 'liveqalike'
  | 'exhibitors'
  | 'exhibitor'
  | 'exhibitorconnect'
  | 'exhibitorsdeal'
  | 'sponsors'
  | 'sponsor'
  | 'speakers'
  | 'news'
  | 'qr'
  | 'scanuserqr'
  | 'scanexhibitorqr'
  | 'scansponsorqr'
  | 'scanspeakerqr'
  | 'completeprofile'
  | 'social'
  | 'socialaddpoll'
  | 'socialphotopost'
  | 'socialvote'
  | 'socialcomment'
  | 'sociallike'
  | 'community'
  | 'communitycomment'
  | 'communitylike'
  | 'makeconnection'
  | 'sendmessage'
  | 'conversationer'
  | 'bookmarkitem'
  | 'globalsearch'
  | 'gallerypost'
  | 'gallerycontest';

/** All kinds of challenge: also those that the back end counts by itself and those of quests. */
export type GamificationChallengeType =
  | LoggedChallengeType
  | 'communitygetcomment'
  | 'communitygetlike'
  | 'quest'
  | 'scanqr'
  | 'uploadmedia'
  | 'verificationtext';

export type GamificationChallengeRecord = {
  id: number;
  challengetype: GamificationChallengeType;
  challengename: string;
  challengedesc?: string;
  /** "point", "rank" or another kind of reward. */
  rewardtype?: string;
  points?: number;
  /** Server file path of a reward document. */
  award?: string;
  /** JSON text; its `criteria` is how often the challenge counts before it is complete. */
  trigger_rule?: string;
  isrecurring?: Flag;
  showpopup?: Flag;
  challenge_rule?: string;
  /** Comma-separated ids of the winning gallery posts in rank order. */
  result?: string;
  /** Absent for a challenge that counts on every tab. */
  apptabid?: number;
  relatedid?: number;
  settings_json?: {
    assignto?: {
      group?: (string | number)[];
      team?: (string | number)[];
      specific?: (string | number)[];
    };
    startdate?: string;
    enddate?: string;
    taskmode?: string;
    maxwinner?: number;
    participants?: string;
    winningtext?: string;
    close_when_max_winner_reached?: Flag;
    /** Of a task: organisers decide whether an answer is right. */
    manual_verification?: Flag;
  };
  /** The session whose quiz it is; absent for a challenge of the event. */
  sessionid?: number;
  /** The quest of a task. */
  challengeidfk?: number | null;
  /** The tasks of a quest. */
  gamification_challenge_by_challengeidfk?: GamificationChallengeRecord[];
};

/** A challenge that the user has completed at least once. */
export type GamificationLogRecord = {
  challengeid: number;
  /** How often it has counted for the user. */
  sessioncounter: number;
  points: number;
  award?: string;
};

/** What an interaction earned: the challenge that it was reported for, and the entry that the back end made. */
export type CompletedChallengeRecord = {reported: GamificationChallengeRecord; entry: GamificationLogRecord};

export type EventFormRecord = {
  formid: number;
  formjson: string;
  formtype?: string;
  ispublished?: Flag;
};

export type KioskSettingsRecord = {
  passcode?: string;
  checkin_only?: Flag;
  allow_checkin?: Flag;
  allow_multiple_print?: Flag;
  allowed_reprint?: number;
  allow_edit_profile?: Flag;
  profile_pic_required?: Flag;
  autoprint?: Flag;
  disable_scan?: Flag;
  enable_rear_camera?: Flag;
  two_sided_badge?: Flag;
  fold_at_top?: Flag;
  y_offset?: number;
  /** Seconds, 10 when absent. */
  print_timeout?: number;
  /** Seconds, 5 when absent. */
  print_next_timeout?: number;
  allow_registration?: Flag;
  registration_link?: string;
  print_after_registration?: Flag;
  /** Comma-separated names of questions whose answers the search by name covers too. */
  search_by_tagname?: string | null;
  scanner_width?: number;
  scanner_height?: number;
  bgcolor?: string;
  image_landscape?: string;
  image_portrait?: string;
  scan_position?: string;
  scan_button_color?: string;
  scan_text_color?: string;
  registration_position?: string;
  registration_button_color?: string;
  registration_text_color?: string;
};

export type BadgeTemplateRecord = {
  /** Comma-separated ids of the user categories that it serves. */
  usercategory?: string;
  isdefault?: Flag;
  /** JSON text of the design's layers. */
  template: string;
  /** Width and height joined by "#". */
  badge_size?: string;
  /** "cm" or inches. */
  measurement?: string;
};
