import {parseJson} from '@/core/common/parseJson';

/**
 * What the columns of the back end hold where that isn't simply a text, by their names: the same in all its tables. The
 * back end is old, so a number can come as a text, and a list or a time as nothing. `readColumns` puts that right where
 * replies and what was saved enter, and a request for rows with a number that is missing here doesn't compile.
 */
const NUMBERS = [
  // Ids
  'activityid adminuserid advtid apptabid associatedid blockby blockby2 bookmarkid challengeid challengeidfk chatid',
  'chatthreadid commentid commentlikesid communitycategoryid communitycategoryidfk communitypostcommentid',
  'communitypostid communitypostidfk communitypostlikeid eventid exhibitorid exhibitoridfk failed_id followid',
  'formid galleryid groupid guideid id idbehalf idextra idreported interactivemapid interestid itineraryid leadid',
  'leadretrievalformid likeid localchatid locationid meetingratingformid newsid notificationid orderid',
  'parentassociatedid parentid pollid pollresultid productid qaid qrid questid relatedid replyid scheduledateid',
  'scheduletrackid sesseionratingformid sessionid sessionratingid socialfeedcommentid socialfeedid socialfeedlikeid',
  'speakerid speakeridfk sponsorid sponsoridfk tabid teamid typeid',
  // People
  'appuserid attendeeid checkinbyid commentbyid commentedby createdby deletedby likedby likedbyid newrequesterid',
  'postedby postedbyid postedbyuserid questionedby receiverid replyby scanneduserid senderid user1 user2 userid',
  'useridfk',
  // Flags
  'allow_checkin allow_edit_profile allow_multiple_print allow_registration allow_rsvp_cancellation allowdiscussion',
  'allowedit allowliveqa allowmultiplelogin allowpoll allowrating allowspeakerchat autoconfirm autoprint bookmarked',
  'bothwayscan chatinvites checkedin checkedout checkin_only close_when_max_winner_reached disable_scan',
  'displayfullname enable_rear_camera enablechat enableusercomment enableuserposting featured fold_at_top isactive',
  'isadmin isadminsent isarchived isautopublish_qa isavailable isbottommenuactive iscompleted isdefault isimportant',
  'isinternal isinvisible isloginmandatory ismandatory ismeetingavailable ismember isnetworking isprivate',
  'ispublished ispurchased isread isrecurring isreviewer isrsvp issuperadmin isverified listed manual_verification',
  'me postedbyusernetworking print_after_registration profile_pic_required public rating restrictstarttime1',
  'restrictstarttime2 restrictstarttime3 restrictstarttime4 restrictstarttime5 rsvp selected show_email show_phone',
  'show_qr show_social showalways showconvertedtimezone shownetworkingusercount showpopup showquicklinksonhome',
  'showresult speakerprofileshare success supportenabled surveytaken two_sided_badge userwaitlistmode valid',
  'waitlistmode',
  // Rights and settings
  'add_gallery add_social allow_user_preference android background_image border can_initiate',
  'chat_delete_interval createjobpost_community createmeetups_community daywiseaccess default_breaktime',
  'default_duration disable_drop_vcard enable_kiosk_jspdf enable_phone_based_login enable_wallet enabled',
  'gamification_grouped_leaderboard gamification_sound_enabled grid_size group_sponsors hide_icon hide_label ios',
  'kioskmode_adminfeature lead_qualification manageattendees_adminfeature manageattendees_checkin',
  'manageattendees_checkout max_meeting_duration moderate_community moderate_gallery moderate_social',
  'mybadges_visibility new_profile_share overviewinline_interval qr_zoom_level session_quizzes',
  'sessioncheckins_adminfeature sessioncheckins_checkin sessioncheckins_checkout sessionlivestream',
  'sessionpollandliveqa show_nearby_attendee show_suggestions sidemenu_interval version',
  // Counts, places and sizes
  'allowed_reprint breaktime capacity checkin_count checkout_count commentcount count countSchedule displayorder',
  'duration errorcode event_count featured_order location_height location_width location_x location_y',
  'matchpercentage maxwinner messages mutual_interests_count order pinorder points postcount print_next_timeout',
  'print_timeout quicklinkorder rank ranking scanner_height scanner_width sessioncounter taborder total',
  'totalcomment totalcomments totalcount totallike totallikes totalmember totalpoints totalread totalusers',
  'unanswered_polls unixtimestamp unreadcount userpost_count users_count views y_offset',
] as const;

/** Lists of numbers. */
const NUMBER_LISTS = [
  'eventdatearr exhibitorids my_sessions speakerids sponsorids teammembers user_interests users volunteers',
] as const;

/** Texts of ids with commas between them. One id alone can come as a number. */
const ID_TEXTS = ['assigned_groups gamification_teams tags usercategory'] as const;

/** Lists that their records always have. */
const LISTS = ['checkedinusers checkedoutusers eventdates images rooms sessions slots ticketinfo tracks'] as const;

/** Records of lists, by the tabs that show them. */
const LISTS_BY_TAB = ['news newsList schedules'] as const;

/** Texts such as "2027-01-31 09:00:00", or in some tables the seconds since 1970. A missing one reads as an empty text. */
const TIMES = [
  'addedon createdon createon endtime endtime_gmt scheduledate sendon senton starttime starttime_gmt updatedon updateon',
] as const;

/** Left as they come: fields of forms, and switches whose names stand for something else in other tables. */
const FOREIGN = ['form_responses', 'volunteerLeadForm', 'user_feature'] as const;

/** What the days and tracks of a programme, known by their ids, have even when it didn't come. */
const NEEDED = [
  ['scheduledateid', 'scheduledate'],
  ['scheduledateid', 'tracks'],
  ['scheduletrackid', 'sessions'],
] as const;

type Names<Line extends string> = Line extends `${infer Name} ${infer Rest}` ? Name | Names<Rest> : Line;
type Declaration<Value> = [Value] extends [boolean | number]
  ? Names<(typeof NUMBERS | typeof TIMES)[number]>
  : [Value] extends [number[]]
    ? Names<(typeof NUMBER_LISTS)[number]>
    : string;

type Checked<Column, Value> = unknown extends Value
  ? Value
  : Column extends string
    ? string extends Column
      ? Checked<number, Value>
      : Column extends Declaration<NonNullable<Value>>
        ? Column extends (typeof FOREIGN)[number]
          ? Value
          : Checked<number, Value>
        : 'This column must be declared in columns.ts'
    : Value extends string
      ? Value
      : Declared<Value>;

/**
 * What a record must fit: itself, unless it has a column that should be declared above and isn't. The compiler then names
 * the column.
 */
export type Declared<Value> = {[Column in keyof Value]: Checked<Column, Value[Column]>};

type Kind = 'number' | 'numbers' | 'ids' | 'list' | 'lists' | 'time' | 'foreign';

const kinds = new Map<string, Kind>();
const declare = (kind: Kind, lines: readonly string[]) =>
  lines.forEach(line => line.split(' ').forEach(column => kinds.set(column, kind)));
declare('number', NUMBERS);
declare('numbers', NUMBER_LISTS);
declare('ids', ID_TEXTS);
declare('list', LISTS);
declare('lists', LISTS_BY_TAB);
declare('time', TIMES);
declare('foreign', FOREIGN);

/** How the back end's database writes a time that there is none of; the hours follow. */
const ZERO_DATE = '0000-00-00';

const asNumber = (text: string) => (/^-?\d{1,15}(\.\d+)?$/.test(text) ? Number(text) : text);

function readNothing(column: string, nothing: null | '' = null): unknown {
  const kind = kinds.get(column);
  if (kind === 'time') return '';
  return kind === 'list' || kind === 'numbers' ? [] : nothing;
}

function readText(column: string, text: string): unknown {
  if (text === '') return readNothing(column, text);
  // Nearly every text ends here, and a reply can hold a hundred thousand.
  if (text >= ':' || text < '-') return text;
  if (text.startsWith(ZERO_DATE)) return readNothing(column);
  const kind = text.length < 20 ? kinds.get(column) : undefined;
  return kind === 'number' || kind === 'time' ? asNumber(text) : text;
}

function readList(list: unknown[], kind?: Kind): unknown[] {
  // All stays as it came, except that empty records go, as they do wherever JSON is read.
  if (kind === 'foreign') return parseJson(JSON.stringify(list)) ?? list;
  let hasGaps = false;
  let hasRows = true;
  for (let place = 0; place < list.length; place++) {
    const item = list[place];
    if (item === null) hasGaps = true;
    else if (typeof item === 'object') list[place] = readColumns(item);
    else if (kind !== 'numbers') hasRows = false;
    else if (typeof item === 'string') list[place] = asNumber(item);
  }
  // An empty row would stop whoever reads the list. Among plain values it keeps their places.
  return hasGaps && hasRows ? list.filter(item => item !== null) : list;
}

function fill(lists: Record<string, unknown>): void {
  for (const tabid in lists) lists[tabid] ??= [];
}

/** Puts the columns right in the reply itself. */
export function readColumns<Value>(value: Value): Value {
  if (Array.isArray(value)) return readList(value) as Value;
  if (typeof value !== 'object' || value === null) return value;
  const row = value as Record<string, unknown>;
  for (const column in row) {
    const held = row[column];
    if (typeof held === 'string') {
      const read = readText(column, held);
      if (read !== held) row[column] = read;
    } else if (typeof held === 'number') {
      if (kinds.get(column) === 'ids') row[column] = `${held}`;
    } else if (held === null) {
      const read = readNothing(column);
      if (read !== null) row[column] = read;
    } else if (Array.isArray(held)) {
      const read = readList(held, kinds.get(column));
      if (read !== held) row[column] = read;
    } else if (typeof held === 'object') {
      readColumns(held);
      if (kinds.get(column) === 'lists') fill(held as Record<string, unknown>);
    }
  }
  for (const [id, column] of NEEDED) if (id in row && !(column in row)) row[column] = readNothing(column);
  return value;
}
