/**
 * Lays down the columns of the in-memory tables as plain data and derives the row types from that
 * same data. At run time `createDatabase` makes one `Table` for each entry of `schema`, whose
 * constructor turns the groups into a map from column to kind and a set of hidden names. At
 * compile time `Row` reads the same literals, so a column added here gets its type, its empty
 * value and its casting together. Values pass through their kind on the way into a row, and hidden
 * names are taken out on the way to a caller.
 */
export type Kind = 'text' | 'number' | 'flag' | 'maybeText' | 'maybeNumber' | 'data';
/**
 * The compile-time side of `empty` and `cast` in Table.ts, which must agree with it, because
 * `insert` and `cast` assert their results as rows without a check. A new kind also has to enter
 * `RowOf` and the list `kinds`. The compiler does not notice when either is forgotten: without
 * `RowOf` the columns are absent from the row type, and without `kinds` the table does not know
 * them and drops their values.
 */
type ValueOf = {
  /**
   * Null becomes '' and a record or list becomes its JSON, so {a: 1} is stored as the text
   * {"a":1}. Settings can therefore be handed over as objects, but whoever reads such a column
   * gets a text and has to parse it.
   */
  text: string;
  /**
   * Null and '' both become 0 and '12' becomes 12, while 'x' or a list throws a ColumnError. An
   * absent number is thus indistinguishable from 0, and IS NULL does not find it. Many yes-or-no
   * columns are of this kind and leave the server as 1 or 0.
   */
  number: number;
  /**
   * True, 1 and '1' give true; everything else gives false without an error, even the text 'true'.
   * The reply carries a real boolean, so moving a column between `number` and `flag` changes what
   * the app receives. Filters are not affected, since they compare true as 1 and false as 0.
   */
  flag: boolean;
  /**
   * An absent value is null, but '' stays '' when it is given. Sorting treats both as empty and
   * puts them last, whereas IS NULL finds only the null.
   */
  maybeText: string | null;
  /**
   * Here '' means absent and becomes null, unlike in a `number` column, where it becomes 0. Other
   * texts follow the same rule as there: '7' is stored as 7 and a text that is no number throws a
   * ColumnError.
   */
  maybeNumber: number | null;
  /**
   * Stored as given, neither checked nor copied, so a caller that goes on to alter the object
   * alters the row as well, without a new `updatedon`. The type is unknown so that each reader has
   * to test or assert the form. Without a value the column is null, not an empty list.
   */
  data: unknown;
};

/**
 * The columns of a table by kind. "maybe" columns may be empty (null), "data" columns hold a record or a list. Columns
 * named in `hidden` never leave the server.
 */
export type Columns = {readonly [Group in Kind | 'hidden']?: readonly string[]};

/** The cells of one kind. */
type Cells<C extends Columns, K extends Kind> = C extends {
  /**
   * `infer` collects the literal names of the group into one union, from which Record makes a
   * property for each. A table that lacks the group falls to `unknown`, which vanishes in an
   * intersection; `never` in its place would turn the whole row type into never.
   */
  readonly [Group in K]: readonly (infer Name extends string)[];
}
  ? Record<Name, ValueOf[K]>
  : unknown;

/**
 * Joins the cells of all kinds into one record. `hidden` is left out since it gives no kind: a
 * column named only there, and not as the key, would have neither a type nor a cell. A column
 * belongs in exactly one kind; in two, its type would be the intersection of both, while at run
 * time the kind that comes later in `kinds` would win.
 */
type RowOf<C extends Columns> = Cells<C, 'text'> &
  Cells<C, 'number'> &
  Cells<C, 'flag'> &
  Cells<C, 'maybeText'> &
  Cells<C, 'maybeNumber'> &
  Cells<C, 'data'>;

/**
 * The `const` type parameters keep the names as literals: table('id', {text: ['teamname']}) has
 * the key type 'id' and the column 'teamname'. With plain parameters the lists would widen to
 * string[], and a misspelt column would compile everywhere. The key is not listed among the
 * columns, so `Table.cast` drops it and `change` cannot renumber a row.
 */
function table<const Key extends string, const C extends Columns>(key: Key, columns: C) {
  // Nothing is checked here at run time; the `satisfies` after the schema rejects a misspelt group
  // while keeping the literal types. Names under `hidden` repeat a column or the key. Requests
  // cannot write them, and filters and sorting work on the shown form, where they are absent: a
  // filter on `passcode` finds every cell empty.
  return {key, columns};
}

// prettier-ignore
export const schema = {
  // People
  appuser: table('appuserid', {
    text: ['username', 'firstname', 'lastname', 'usercategory', 'userqrstring', 'language'],
    number: [
      'issuperadmin', 'isreviewer', 'isactive', 'isapproved', 'userwaitlistmode', 'isnetworking', 'isinvisible',
      'ismeetingavailable', 'show_qr', 'show_email', 'show_phone', 'show_social', 'displayfullname',
    ],
    flag: ['isadmin'],
    maybeText: [
      'email', 'jobtitle', 'institution', 'phone', 'profileurl', 'coverimage', 'frameurl', 'audiourl', 'videourl',
      'logindeviceid', 'location', 'userattachments', 'gamification_teams', 'externalqr', 'oldqr', 'comesfrom',
      'responses', 'form_values', 'passcode',
    ],
    maybeNumber: ['exhibitoridfk', 'sponsoridfk', 'speakeridfk', 'formid'],
    data: ['formsettings', 'access', 'my_sessions', 'accesschangedon'],
    hidden: ['passcode', 'access', 'accesschangedon'],
  }),
  userinterests: table('id', {number: ['appuserid', 'interestid']}),
  tickets: table('id', {
    text: ['ticketname', 'tickecode', 'ticketdesc', 'sessionids'],
    maybeNumber: ['price', 'rsvplimit'],
    hidden: ['sessionids', 'price', 'rsvplimit'],
  }),
  ticketholders: table('id', {number: ['ticketid', 'appuserid'], maybeNumber: ['orderid']}),

  // Event and content
  event: table('eventid', {
    text: [
      'eventname', 'eventdescription', 'eventstartdate', 'eventenddate', 'eventtimezone', 'country', 'eventicon',
      'eventcover', 'androidsplashscreen1', 'androidsplashscreen2', 'androidsplashscreen3', 'androidsplashscreen4',
      'seocode', 'eventcode', 'themecolor', 'darkthemecolor', 'announcement', 'ownlanguage', 'languages', 'groups',
    ],
    number: [
      'chatinvites', 'isautopublish_qa', 'showconvertedtimezone', 'shownetworkingusercount', 'supportenabled',
      'isover', 'notopen',
    ],
    maybeText: ['covervideo', 'splashvideo'],
    hidden: ['isover', 'notopen', 'ownlanguage', 'languages', 'groups'],
  }),
  eventsettings: table('settingsid', {
    text: [
      'cachedon', 'termsandconditions', 'attendeesort', 'speakersort', 'exhibitorsort', 'sponsorsort',
      'allowsessionrating', 'scheduleview', 'speakerlistview', 'gamification_title', 'gamification_desc',
      'all_frames', 'meetingsettings', 'advertisment_settings', 'overview_settings', 'session_settings',
      'matchmaking_criteria', 'profileshare', 'custom_settings',
    ],
    number: [
      'isloginmandatory', 'allowmultiplelogin', 'bothwayscan', 'showquicklinksonhome', 'isbottommenuactive',
      'allowspeakerchat', 'speakerprofileshare',
    ],
    maybeNumber: ['meetingratingformid', 'leadretrievalformid', 'sesseionratingformid'],
    hidden: ['settingsid'],
  }),
  apptabs: table('apptabid', {
    text: [
      'displaytabname', 'tabslected', 'iconimagepath', 'dark_iconimagepath', 'quicklinkicon', 'dark_quicklinkicon',
      'backgroundimages',
    ],
    number: ['taborder', 'quicklinkorder'],
  }),
  webpages: table('apptabid', {text: ['websiteurl', 'htmlcontent']}),
  news: table('newsid', {
    text: ['newstitle', 'newscontent'],
    number: ['apptabid', 'featured'],
    maybeText: ['newsimage'],
  }),
  doc_faqs: table('id', {
    text: ['type', 'title', 'content', 'category', 'image'],
    number: ['displaycategoryorder', 'displayorder'],
    maybeText: ['file1', 'file2', 'file3', 'file4', 'file5', 'file6', 'file7', 'file8', 'file9', 'file10'],
  }),
  event_forms: table('formid', {
    text: ['formtype', 'formname', 'formjson'],
    number: ['formnumber', 'ispublished'],
    data: ['answers'],
    hidden: ['answers'],
  }),
  surveys: table('formid', {
    text: ['description'],
    number: ['ismandatory', 'allowedit'],
    maybeText: ['formlogo'],
    maybeNumber: ['sessionid'],
    data: ['settingsjson'],
  }),
  speaker: table('speakerid', {
    text: [
      'firstname', 'lastname', 'position', 'company', 'country', 'categorytitle', 'description', 'facebook',
      'linkedin', 'twitter', 'instagram', 'googleplus',
    ],
    number: ['featured', 'enablechat'],
    maybeText: ['email', 'phone', 'profileimage', 'profilethumbimage', 'file1', 'file2', 'file3', 'file4', 'file5'],
    data: ['formsettings', 'interests'],
    hidden: ['interests'],
  }),
  exhibitors: table('exhibitorid', {
    text: ['name', 'booth', 'about', 'industry', 'country', 'responses'],
    number: ['displayorder', 'featured_order'],
    flag: ['featured', 'isactive'],
    maybeText: ['profileimage', 'profilethumbimage', 'bannerimage', 'promovideo', 'email'],
    maybeNumber: ['leadretrievalformid'],
    data: ['categories', 'subcategories', 'interests'],
    hidden: ['interests'],
  }),
  sponsor: table('sponsorid', {
    text: ['name', 'description', 'responses'],
    number: ['categoryid', 'displayorder', 'featured_order'],
    flag: ['featured', 'isactive'],
    maybeText: [
      'logoimgpath', 'logothumbimgpath', 'bannerimage', 'promovideo', 'videourl', 'sponsor_spoc', 'sponsoremail',
    ],
    maybeNumber: ['leadretrievalformid'],
    data: ['category_details', 'interests'],
    hidden: ['interests'],
  }),
  maps: table('interactivemapid', {
    text: ['mapname', 'mapfilepath', 'mappreview', 'thumbfilepath', 'mapsize', 'measurement'],
    number: ['displayorder'],
  }),
  places: table('id', {
    text: ['name', 'location', 'state', 'zipcode', 'thumbimagepath'],
    number: ['latitude', 'longitude', 'displayorder'],
    hidden: ['id'],
  }),
  interactivemap_locations: table('locationid', {
    text: ['shape', 'color', 'description', 'locationname', 'boothno', 'size', 'properties'],
    number: ['interactivemapid', 'location_x', 'location_y', 'location_width', 'location_height'],
    data: [
      'interactivemaplocation_exhibitor_link_by_locationid', 'interactivemaplocation_session_link_by_locationid',
      'interactivemaplocation_speaker_link_by_locationid', 'interactivemaplocation_sponsor_link_by_locationid',
    ],
  }),
  interests: table('interestid', {text: ['interest'], maybeText: ['category_name']}),
  usercategories: table('id', {text: ['groupname', 'type'], number: ['isinternal']}),
  ads: table('advtid', {
    text: ['bannerimg', 'screen', 'assigned_groups', 'externallink', 'internalscreen'],
    number: ['showalways'],
    maybeNumber: ['relatedid'],
  }),
  productcategories: table('id', {text: ['name'], data: ['subcategories']}),
  gamification_challenge: table('id', {
    text: ['challengetype', 'challengename', 'challengedesc', 'rewardtype', 'trigger_rule'],
    number: ['points', 'isrecurring', 'showpopup', 'isactive', 'displayorder'],
    maybeText: ['award', 'challenge_rule', 'result', 'answer'],
    maybeNumber: ['apptabid', 'relatedid', 'sessionid', 'challengeidfk'],
    data: ['settings_json'],
    hidden: ['answer'],
  }),

  teams: table('id', {text: ['teamname']}),

  // The programme
  scheduledates: table('scheduledateid', {text: ['scheduledate'], number: ['apptabid']}),
  tracks: table('scheduletrackid', {text: ['trackname'], number: ['scheduledateid', 'displayorder', 'singlersvp']}),
  sessions: table('sessionid', {
    text: [
      'title', 'description', 'sessiontype', 'starttime_gmt', 'endtime_gmt', 'location', 'tags', 'ticketassociated',
      'checkintype',
    ],
    number: [
      'apptabid', 'scheduletrackid', 'rsvp', 'capacity', 'restrictstarttime1', 'restrictstarttime2',
      'restrictstarttime3', 'restrictstarttime4', 'restrictstarttime5', 'allowliveqa', 'allowpoll', 'allowrating',
      'allowdiscussion', 'isprivate', 'waitlist',
    ],
    maybeText: [
      'videolink', 'additionalvideo1', 'additionalvideo2', 'additionalvideo3', 'additionalvideo4', 'file1', 'file2',
      'file3', 'file4', 'file5', 'coverimage', 'backgroundcolor', 'primarytextcolor', 'secondarytextcolor',
      'rsvpopens', 'rsvpcloses',
    ],
    maybeNumber: ['sessionratingid', 'mapid', 'holder'],
    data: ['speakerids', 'exhibitorids', 'sponsorids', 'settings'],
    hidden: ['isprivate', 'waitlist', 'rsvpopens', 'rsvpcloses', 'mapid', 'holder', 'scheduletrackid'],
  }),
  purchases: table('id', {number: ['sessionid', 'appuserid']}),
  tablerequests: table('id', {number: ['sessionid', 'appuserid'], text: ['status', 'notes']}),
  rooms: table('id', {text: ['name'], data: ['users']}),
  itinerary: table('itineraryid', {
    text: ['itemtype', 'itemtitle', 'activitydesc', 'activitydate_gmt'],
    number: ['appuserid'],
    maybeText: ['filepath'],
    data: ['itinerary_vouchers_by_itinerary_items_id'],
  }),

  // A user's own data
  bookmarks: table('bookmarkid', {text: ['type'], number: ['appuserid', 'typeid'], maybeText: ['remindon']}),
  appuser_notes: table('id', {
    text: ['note', 'additional_attachments'],
    number: ['appuserid'],
    maybeText: ['image'],
    maybeNumber: ['speakerid', 'sponsorid', 'exhibitorid', 'attendeeid'],
  }),
  notifications: table('notificationid', {
    text: ['type', 'notificationtext'],
    number: ['sentto', 'issent', 'isread'],
    maybeText: [
      'typekey', 'title', 'relatedtext', 'image', 'batchno', 'postedbyusername', 'redirectto', 'redirectvalue',
      'notification_details',
    ],
    maybeNumber: [
      'createdby', 'postedbyuserid', 'postedbyusernetworking', 'associatedid', 'parentassociatedid', 'apptabid',
      'communitycategoryid', 'communitypostid', 'socialfeedid',
    ],
    data: ['extrainfo'],
  }),
  appuser_activity: table('activityid', {
    text: ['title', 'description', 'startdate', 'enddate', 'location'],
    number: ['appuserid', 'isdeleted'],
  }),
  session_rsvp: table('id', {number: ['sessionid', 'appuserid'], flag: ['isrsvp']}),
  session_checkin: table('id', {number: ['sessionid', 'checkinbyid'], maybeText: ['checkouton']}),
  meeting_new: table('id', {
    text: ['title', 'description', 'location', 'status'],
    number: ['starttime', 'endtime', 'user1', 'user2', 'createdby'],
    maybeNumber: ['linked_track', 'updatedby', 'companyid'],
    maybeText: ['companytype'],
    hidden: ['companyid', 'companytype'],
  }),
  meeting_settings: table('id', {
    text: ['schedule', 'timezone'],
    number: ['appuserid', 'duration', 'breaktime', 'autoconfirm'],
  }),
  meetingrating: table('id', {
    text: ['response'],
    number: ['appuserid'],
    maybeNumber: ['meetingid', 'sessionid', 'meetingratingformid'],
  }),
  sessionratings: table('id', {text: ['response'], number: ['appuserid', 'sessionid'], maybeNumber: ['sessionratingformid']}),
  survey_response: table('id', {text: ['type', 'responses'], number: ['appuserid', 'formid', 'formnumber']}),
  userscans: table('id', {
    text: ['email'],
    number: ['scanneduserid'],
    maybeText: ['response_lead', 'note', 'businesscard'],
    maybeNumber: ['userid', 'exhibitorid', 'sponsorid'],
  }),
  external_leads: table('leadid', {text: ['leadinfo'], number: ['userid'], maybeText: ['response_lead', 'businesscard']}),
  gamification_user_points_log: table('id', {
    number: ['userid', 'challengeid', 'points', 'sessioncounter', 'completed'],
    maybeText: ['award'],
    hidden: ['completed'],
  }),
  gamification_quest_response: table('id', {
    text: ['response', 'addedon'],
    number: ['userid', 'questid', 'challengeid', 'isverified'],
  }),
  ai_chatlogs: table('id', {text: ['prompt', 'response'], number: ['appuserid']}),
  reported_contents: table('idreported', {text: ['type'], number: ['reported_by', 'typeid']}),

  // Social content
  socialfeed: table('socialfeedid', {
    text: ['type', 'description', 'onbehalf', 'feeddate', 'source', 'option1', 'option2', 'option3', 'option4'],
    number: ['postedbyid', 'pinorder'],
    maybeText: [
      'title', 'linkurl', 'validtill', 'attachement1', 'attachement2', 'attachement3', 'attachement4', 'attachement5',
      'attachement6', 'attachement7', 'attachement8', 'attachement9', 'attachement10',
    ],
    maybeNumber: ['idbehalf'],
  }),
  socialfeedlikes: table('socialfeedlikeid', {text: ['icon'], number: ['socialfeedid', 'likedbyid']}),
  socialfeedcomments: table('socialfeedcommentid', {
    text: ['comments'],
    number: ['socialfeedid', 'commentbyid'],
    maybeText: ['mediapath'],
    maybeNumber: ['parentid'],
  }),
  socialfeedpollresult: table('pollresultid', {text: ['choice'], number: ['socialfeedidfk', 'appuserid']}),
  communitycategory: table('communitycategoryid', {
    text: ['categoryname', 'description', 'type', 'visibility'],
    number: ['postcount', 'commentcount', 'totalmember', 'enableuserposting', 'enableusercomment', 'isprivate'],
    maybeText: ['categoryicon', 'questionaire'],
  }),
  communitymember: table('id', {text: ['status'], number: ['communitycategoryidfk', 'useridfk']}),
  communityfollower: table('followid', {
    text: ['type'],
    number: ['useridfk'],
    maybeNumber: ['communitycategoryid', 'communitypostid'],
  }),
  communitypost: table('communitypostid', {
    text: ['title', 'description', 'linkurl'],
    number: ['communitycategoryidfk', 'postedby', 'pinorder', 'totallike', 'totalcomment'],
    maybeText: ['image', 'editedon'],
  }),
  communitypost_extra: table('idextra', {
    text: ['category', 'etype', 'text1', 'text2'],
    number: ['communitypostidfk'],
    maybeNumber: ['exhibitoridfk', 'sponsorid'],
    hidden: ['communitypostidfk'],
  }),
  communitypostlike: table('communitypostlikeid', {text: ['icon'], number: ['communitypostidfk', 'likedby']}),
  communitypostcomment: table('communitypostcommentid', {
    text: ['comments', 'mediatype'],
    number: ['commentedby', 'unixtimestamp'],
    maybeText: ['media'],
    maybeNumber: ['communitycategoryidfk', 'communitypostidfk', 'parentid', 'deletedby'],
  }),
  gallery: table('id', {
    text: ['imagepath', 'thumbpath', 'caption', 'createon'],
    number: ['apptabid', 'appuserid', 'displayorder'],
  }),
  gallerylikes: table('likeid', {text: ['icon'], number: ['galleryid', 'likedby']}),
  live_qa: table('qaid', {
    text: ['question'],
    number: ['sessionid', 'totallikes', 'totalcomments', 'displayorder'],
    flag: ['isimportant', 'ispublished'],
    maybeText: ['nickname'],
    maybeNumber: ['questionedby'],
  }),
  live_qa_likes: table('likeid', {text: ['icon'], number: ['qaid', 'likedby']}),
  live_qa_reply: table('replyid', {
    text: ['reply'],
    number: ['qaid'],
    maybeText: ['nickname', 'mediapath'],
    maybeNumber: ['replyby', 'parentid'],
  }),
  comments: table('commentid', {
    text: ['comment'],
    number: ['commentbyid'],
    maybeText: ['mediapath'],
    maybeNumber: ['sessionid', 'galleryid', 'parentid'],
  }),
  commentlikes: table('commentlikesid', {
    text: ['icon'],
    number: ['likedbyid'],
    maybeNumber: ['common_commentid', 'socialfeed_commentid', 'communitypost_commentid', 'liveqa_replyid'],
  }),
  chatthread: table('chatthreadid', {
    text: ['newrequesterstatus', 'blockstatus', 'updateon'],
    number: ['senderid', 'receiverid', 'newrequesterid'],
    maybeText: ['senderclearts', 'receiverclearts'],
    maybeNumber: ['blockby', 'blockby2'],
  }),
  chat: table('chatid', {
    text: ['chattype', 'message', 'mediacaption', 'sendon'],
    number: ['chatthreadid', 'senderid', 'receiverid', 'isread'],
    maybeNumber: ['localchatid', 'parentid', 'deletedby'],
  }),
  supportchat: table('id', {
    text: ['useremail', 'chattype', 'message', 'mediacaption', 'senton', 'device'],
    number: ['unixtimestamp', 'isread', 'isadminsent'],
    maybeNumber: ['localchatid', 'adminuserid'],
    hidden: ['device'],
  }),
  poll_questions: table('pollid', {
    text: [
      'question', 'polltype', 'option1', 'option2', 'option3', 'option4', 'option5', 'option6', 'option7', 'option8',
      'option9', 'option10',
    ],
    number: ['sessionid'],
    flag: ['showresult', 'isarchived'],
    maybeText: ['image1', 'image2', 'image3', 'image4', 'image5', 'image6', 'image7', 'image8', 'image9', 'image10'],
  }),
  poll_results: table('pollresultid', {text: ['choice'], number: ['pollid', 'appuserid']}),

  // Organisers and kiosk
  notification_scheduled: table('id', {
    text: ['batchno', 'title', 'notificationtext', 'schedule_time', 'status', 'targetgroup', 'specificusers'],
    number: ['count', 'totalread'],
    maybeText: ['image', 'redirectto', 'redirectvalue'],
    hidden: ['targetgroup', 'specificusers'],
  }),
  checkins: table('id', {
    text: ['checkindatetime'],
    number: ['appuserid', 'scheduledateid'],
    maybeText: ['checkoutdatetime'],
  }),
  badge_template: table('id', {
    text: ['type', 'usercategory', 'badge_size', 'measurement', 'template'],
    number: ['isdefault'],
  }),
  badge_kiosksettings: table('id', {
    text: [
      'passcode', 'registration_link', 'search_by_tagname', 'bgcolor', 'image_landscape', 'image_portrait',
      'scan_position', 'scan_button_color', 'scan_text_color', 'registration_position', 'registration_button_color',
      'registration_text_color',
    ],
    number: [
      'checkin_only', 'allow_checkin', 'allow_multiple_print', 'allowed_reprint', 'allow_edit_profile',
      'profile_pic_required', 'autoprint', 'disable_scan', 'enable_rear_camera', 'two_sided_badge', 'fold_at_top',
      'y_offset', 'print_timeout', 'print_next_timeout', 'allow_registration', 'print_after_registration',
      'scanner_width', 'scanner_height',
    ],
  }),
  badgeprinthistory: table('id', {text: ['kioskinfo'], number: ['appuserid']}),
  social_boosts: table('id', {
    text: ['canvas_size', 'measurement', 'description', 'thumbnail', 'layoutjson'],
    number: ['groupid', 'isactive', 'isbadge'],
    hidden: ['isbadge'],
  }),
  analytics: table('id', {
    text: ['screen', 'type', 'device'],
    number: ['appuserid'],
    maybeText: ['searchtext', 'timestamp'],
    maybeNumber: ['associatedid'],
  }),
} satisfies Record<string, {key: string; columns: Columns}>;

/**
 * The names of the tables, taken from the entries above, so a new entry extends `Database` and
 * `AllRules` as well. It gets its `Table` at once, but table calls answer "not found" until
 * `allRules` has rules for it. Until then just the server's own code reaches it, through `db`.
 */
export type TableName = keyof typeof schema;
/**
 * Taken from the value and not written by hand, so that `Row` can look up the key and the columns
 * of a table by its name.
 */
type Schema = typeof schema;

/**
 * Row<'userinterests'>, for example, has the numbers id, appuserid and interestid besides the
 * three members below. The key is a number in each table. Unless `insert` is given one, it takes
 * the highest so far plus one: after a row with the id 50 comes 51, and deleting a row does not
 * free its number. Each table counts for itself, so rows of two tables that are to share a key
 * must be given it.
 */
export type Row<T extends TableName = TableName> = {[Key in Schema[T]['key']]: number} & RowOf<Schema[T]['columns']> & {
    /**
     * Required by `insert` in every table, because `mayRead` hides rows whose event is not that of
     * the call. In the table `event` it is the key itself, so an event always brings its own id.
     * It is not among the columns, hence a change that names it compiles but leaves the row where
     * it is.
     */
    eventid: number;
    /**
     * Taken from the values given to `insert`, or else the time of the insertion. Like `eventid`
     * it is no listed column, so later changes do not touch it.
     */
    createdon: string;
    /**
     * Starts as the given time or as `createdon`, and each change sets it to the current time
     * unless it is made with `quiet`. A value passed to `change` is dropped, so a time of one's
     * own can be set only on insertion.
     */
    updatedon: string;
  };
