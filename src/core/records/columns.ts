/**
 * What the columns of the back end hold where that isn't simply a text, by their names: the same in all its tables. The
 * back end is old, so a number can come as a text, and a list or a time as nothing. `readColumns` puts that right where
 * replies and what was saved enter.
 */
const NUMBERS = [
  // Ids
  'id activityid adminuserid advtid apptabid associatedid blockby blockby2 bookmarkid challengeid challengeidfk chatid',
  'chatthreadid commentid commentlikesid communitycategoryid communitycategoryidfk communitypostcommentid',
  'communitypostid communitypostidfk communitypostlikeid eventid exhibitorid exhibitoridfk failed_id followid formid',
  'galleryid groupid guideid idbehalf idextra idreported interactivemapid interestid itineraryid leadid',
  'leadretrievalformid likeid locationid meetingratingformid newsid notificationid parentassociatedid parentid pollid',
  'pollresultid productid qaid qrid questid relatedid replyid scheduledateid scheduletrackid sesseionratingformid',
  'sessionid sessionratingid socialfeedcommentid socialfeedid socialfeedlikeid speakerid speakeridfk sponsorid',
  'sponsoridfk tabid teamid typeid',
  // People
  'appuserid attendeeid checkinbyid commentbyid commentedby createdby deletedby likedby likedbyid newrequesterid postedby',
  'postedbyid postedbyuserid questionedby receiverid replyby scanneduserid senderid user1 user2 userid useridfk',
  // Flags
  'allow_checkin allow_edit_profile allow_multiple_print allow_registration allow_rsvp_cancellation allowdiscussion',
  'allowedit allowliveqa allowmultiplelogin allowpoll allowrating allowspeakerchat autoconfirm autoprint bothwayscan',
  'chatinvites checkedin checkedout checkin_only close_when_max_winner_reached disable_scan displayfullname',
  'enable_rear_camera enablechat enableusercomment enableuserposting featured fold_at_top isactive isadmin isadminsent',
  'isarchived isautopublish_qa isavailable isbottommenuactive isdefault isimportant isinternal isinvisible',
  'isloginmandatory ismandatory ismeetingavailable ismember isnetworking isprivate ispublished ispurchased isread',
  'isrecurring isreviewer isrsvp issuperadmin isverified manual_verification me postedbyusernetworking',
  'print_after_registration profile_pic_required public rating restrictstarttime1 restrictstarttime2 restrictstarttime3',
  'restrictstarttime4 restrictstarttime5 rsvp selected show_email show_phone show_qr show_social showalways',
  'showconvertedtimezone shownetworkingusercount showpopup showquicklinksonhome showresult speakerprofileshare success',
  'supportenabled surveytaken two_sided_badge userwaitlistmode valid waitlistmode',
  // Counts, places and sizes
  'allowed_reprint breaktime capacity checkin_count checkout_count commentcount count countSchedule displayorder duration',
  'errorcode event_count featured_order location_height location_width location_x location_y matchpercentage',
  'mutual_interests_count pinorder points postcount print_next_timeout print_timeout quicklinkorder ranking scanner_height',
  'scanner_width sessioncounter taborder total totalcomment totalcomments totalcount totallike totallikes totalmember',
  'totalpoints totalread totalusers unanswered_polls unixtimestamp unreadcount userpost_count users_count y_offset',
] as const;

/** Lists of numbers. */
const NUMBER_LISTS = [
  'eventdatearr exhibitorids my_sessions speakerids sponsorids teammembers user_interests users volunteers',
] as const;

/** Lists that their records always have. */
const LISTS = ['checkedinusers checkedoutusers eventdates rooms sessions slots ticketinfo tracks'] as const;

/** Texts such as "2027-01-31 09:00:00", or in some tables the seconds since 1970. A missing one is an empty text. */
const TIMES = [
  'addedon createdon createon endtime endtime_gmt scheduledate sendon senton starttime starttime_gmt updatedon updateon',
] as const;

/** Answers stay as people gave them. */
const FORMS = ['form_responses'] as const;

type Kind = 'number' | 'numbers' | 'list' | 'time' | 'form';

const kinds = new Map<string, Kind>();
const declare = (kind: Kind, lines: readonly string[]) =>
  lines.forEach(line => line.split(' ').forEach(column => kinds.set(column, kind)));
declare('number', NUMBERS);
declare('numbers', NUMBER_LISTS);
declare('list', LISTS);
declare('time', TIMES);
declare('form', FORMS);

/** Such as "0000-00-00 00:00:00", which is how the back end's database writes that there is none. */
const isZeroDate = (text: string) => text.startsWith('0000-');

const asNumber = (text: string) => (/^-?\d{1,15}(\.\d+)?$/.test(text) ? Number(text) : text);

function readText(column: string, text: string): unknown {
  // Nearly every text ends here, and a reply can hold a hundred thousand.
  if (!(text < ':' && text >= '-')) return text;
  if (isZeroDate(text)) return '';
  const kind = text.length < 20 ? kinds.get(column) : undefined;
  return kind === 'number' || kind === 'time' ? asNumber(text) : text;
}

function readNothing(column: string): unknown {
  const kind = kinds.get(column);
  if (kind === 'time') return '';
  return kind === 'list' || kind === 'numbers' ? [] : null;
}

function readList(list: unknown[], kind?: Kind): unknown[] {
  if (kind === 'form') return list;
  let hasGaps = false;
  let hasRows = true;
  for (let place = 0; place < list.length; place++) {
    const item = list[place];
    if (item === null) hasGaps = true;
    else if (typeof item === 'object') readColumns(item);
    else if (kind !== 'numbers') hasRows = false;
    else if (typeof item === 'string') list[place] = asNumber(item);
  }
  // An empty row would stop whoever reads the list. Among plain values it keeps their places.
  return hasGaps && hasRows ? list.filter(item => item !== null) : list;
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
    } else if (held === null) {
      const read = readNothing(column);
      if (read !== null) row[column] = read;
    } else if (Array.isArray(held)) {
      const read = readList(held, kinds.get(column));
      if (read !== held) row[column] = read;
    } else if (typeof held === 'object') readColumns(held);
  }
  return value;
}
