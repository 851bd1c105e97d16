/*
 * Fills the event and eventsettings tables with four events: one that runs now, one some weeks
 * ahead, one that is not open yet and one that is over. Each event gets its own row and a settings
 * row with the same eventid, built from commonSettings and then adjusted by the fields written
 * after it. Dates are day offsets handed to the seed, so the events keep their distance from each
 * other.
 */
import {HARBOUR, image, PARTNERS, type Seed, WINTER_CAMP} from './Seed';

const frames = [
  {image: image('frames/rope'), displayname: 'Rope', group: 'All'},
  {image: image('frames/waves'), displayname: 'Waves', group: 'All'},
  {image: image('frames/crew'), displayname: 'Crew', group: '303'},
];

/**
 * Defaults for custom_settings. commonSettings lays an event's own values over them one level
 * deep, so an override of sso or user_feature replaces that whole object and has to repeat the
 * members it wants to keep.
 */
const customSettings = {
  user_feature: {notes: true, bookmarks: true, notifications: true},
  sso: {enabled: false},
  enable_phone_based_login: false,
  open_profile_after_login: 'none',
  gamification_challenge_visibility: 'all',
  gamification_grouped_leaderboard: true,
  gamification_sound_enabled: true,
  session_linked_speaker: 'all',
  session_quizzes: false,
  new_profile_share: true,
  group_sponsors: true,
  show_nearby_attendee: true,
  disable_drop_vcard: false,
  mybadges_visibility: true,
  chat_delete_interval: 60,
  daywiseaccess: false,
  enable_wallet: true,
  enable_kiosk_jspdf: false,
  qr_zoom_level: 0,
  disable_modal_anim: {ios: false, android: false},
};

/** What is next and what is new come first, then the ways to everything else. */
const cards =
  'countdown pulse schedule newmessage activities quicklinks profileinfo ads suggestedcontact meetings completeprofile ' +
  'userinterests speaker exhibitor featuredproducts news social gamification sponsor maps promoteattendee ' +
  'promoteyourself promoteexhibitor about';

/**
 * The layout comes from splitting cards at single spaces, so the joined pieces of that string need
 * their trailing space; without it 'completeprofile' and 'userinterests' would become one name.
 * The result is JSON text, ready for overview_settings.
 */
function overview(from: string, till: string): string {
  return JSON.stringify({
    appearance: 'auto',
    layout: cards.split(' '),
    settings: {countdown: {from, till}},
    quicklink: {grid_size: 4, border: true, background_image: false, hide_label: false, hide_icon: false},
    viewtype_exhibitor: 'featured',
    viewtype_speaker: 'recommended',
    viewtype_sponsor: 'none',
  });
}

/** What the settings of all events have in common. */
function commonSettings(cachedon: string, custom: object) {
  // Callers spread this result first and write their own columns after it: the forum's all_frames
  // replaces '[]' that way. A column put before the spread would be lost if it is named here too.
  return {
    cachedon,
    allowmultiplelogin: 1,
    attendeesort: 'az',
    speakersort: 'order',
    exhibitorsort: 'order',
    sponsorsort: 'az',
    showquicklinksonhome: 1,
    isbottommenuactive: 1,
    bothwayscan: 1,
    allowspeakerchat: 1,
    allowsessionrating: 'begin',
    scheduleview: 'grid',
    speakerlistview: 'list',
    speakerprofileshare: 1,
    all_frames: '[]',
    meetingsettings: JSON.stringify({
      allow_user_preference: true,
      max_meeting_duration: 60,
      default_duration: 15,
      default_breaktime: 5,
      autoconfirm: false,
    }),
    advertisment_settings: JSON.stringify({
      adrotation: 'fixed_order',
      sidemenu_interval: 5,
      overviewinline_interval: 6,
    }),
    session_settings: '{}',
    matchmaking_criteria: JSON.stringify({show_suggestions: true}),
    profileshare: JSON.stringify({
      attendee: {preview2: image('promo2')},
      speaker: {},
      exhibitor: {},
    }),
    custom_settings: JSON.stringify({...customSettings, ...custom}),
  };
}

/**
 * One splash picture fills the four splash columns, so an event needs three images: icon, cover
 * and splash.
 */
function pictures(eventid: number) {
  const splash = image('splash', eventid);
  return {
    eventicon: image('icon', eventid),
    eventcover: image('cover', eventid),
    androidsplashscreen1: splash,
    androidsplashscreen2: splash,
    androidsplashscreen3: splash,
    androidsplashscreen4: splash,
  };
}

const place = {eventtimezone: 'Europe/Lisbon', country: 'Lisbon, Portugal'};
const blue = {themecolor: '#0B6E8A', darkthemecolor: '#3FB6D3'};

export function seedEvents(seed: Seed): void {
  const {db} = seed;
  // Days -1 to 1 put day 0 in the middle of the three, so the forum has a day behind it and a day
  // ahead.
  db.event.insert({
    eventid: HARBOUR,
    eventname: 'Harbour Makers Forum',
    eventdescription:
      'Three days about water, wind and wood. Boat builders, rope makers, harbour engineers and people who simply love the sea meet on the old dock of Lisbon: to learn from each other, to try things out, and to share a long table in the evening.',
    eventstartdate: seed.day(-1),
    eventenddate: seed.day(1),
    ...place,
    ...blue,
    ...pictures(HARBOUR),
    seocode: 'harbour',
    eventcode: '2417',
    announcement: 'Lunch is served on the quay from 12:30. Bring your badge.',
    chatinvites: 1,
    isautopublish_qa: 0,
    showconvertedtimezone: 1,
    shownetworkingusercount: 1,
    supportenabled: 1,
    ownlanguage: 'en',
    languages: 'en,fr,ar',
    groups: '11',
  });
  // The three form ids must match forms added by seedForms: 3005 rates a session, 3006 a meeting,
  // and 3007 records a lead. The countdown runs from 07:00 on day -10 to 09:00 on day -1, the
  // forum's first day.
  db.eventsettings.insert({
    eventid: HARBOUR,
    ...commonSettings(seed.ago(0), {}),
    termsandconditions:
      '<p>Be kind. Ask before you take a picture of somebody. Wear flat shoes on the quay, and label your boat.</p><p>Tools stay in the boat shed. What you learn, you may take home.</p>',
    meetingratingformid: 3006,
    leadretrievalformid: 3007,
    sesseionratingformid: 3005,
    gamification_title: 'Collect points',
    gamification_desc: 'Open the app, meet people, visit the booths. The first three win a day on the tall ship.',
    all_frames: JSON.stringify(frames),
    overview_settings: overview(seed.at(-10, '07:00'), seed.at(-1, '09:00')),
  });

  db.event.insert({
    eventid: PARTNERS,
    eventname: 'Harbour Partner Day',
    eventdescription:
      'One day for the partners of the forum: plans for next year, an early look at the new slipway, and lunch on board.',
    eventstartdate: seed.day(20),
    eventenddate: seed.day(20),
    ...place,
    themecolor: '#7A3E9D',
    darkthemecolor: '#B98AD3',
    ...pictures(PARTNERS),
    seocode: 'partnerday',
    eventcode: '2418',
    announcement: '',
    chatinvites: 1,
    showconvertedtimezone: 1,
    shownetworkingusercount: 1,
    supportenabled: 1,
    ownlanguage: 'fr',
    languages: 'fr,en',
    groups: '11,12',
  });
  // allowmultiplelogin stands after the spread, so its 0 replaces the common 1. The values passed
  // to commonSettings end up inside custom_settings, whereas isloginmandatory is a column of its
  // own.
  db.eventsettings.insert({
    eventid: PARTNERS,
    ...commonSettings(seed.ago(0), {
      sso: {enabled: true},
      enable_phone_based_login: true,
      open_profile_after_login: 'required',
      new_profile_share: false,
      session_quizzes: true,
      enable_kiosk_jspdf: true,
    }),
    isloginmandatory: 1,
    allowmultiplelogin: 0,
    termsandconditions: '<p>Ce que vous voyez sur la cale reste entre nous jusqu’au lancement.</p>',
    gamification_title: 'Points',
    gamification_desc: 'Répondez au quiz et gagnez des points.',
    overview_settings: overview(seed.at(20, '09:00'), seed.at(20, '17:00')),
  });

  db.event.insert({
    eventid: WINTER_CAMP,
    eventname: 'Winter Boat Camp',
    eventdescription: 'Ten days, one wooden dinghy, and a stove. Sign-in opens in autumn.',
    eventstartdate: seed.day(200),
    eventenddate: seed.day(210),
    ...place,
    themecolor: '#2F5D8C',
    darkthemecolor: '#7FB0DE',
    ...pictures(WINTER_CAMP),
    seocode: 'wintercamp',
    eventcode: String(WINTER_CAMP),
    notopen: 1,
    ownlanguage: 'en',
    languages: 'en',
  });
  // No frames are set here, so all_frames keeps the common '[]'.
  db.eventsettings.insert({
    eventid: WINTER_CAMP,
    ...commonSettings(seed.ago(0), {}),
    overview_settings: overview(seed.at(200, '09:00'), seed.at(210, '17:00')),
  });

  // Days -366 to -364 are the forum's -1 to 1 moved back by 365. The id 2421 is written out here,
  // in the call of pictures and in the settings row below, and these have to stay equal.
  db.event.insert({
    eventid: 2421,
    eventname: 'Harbour Makers Forum, last year',
    eventdescription: 'The first forum on the old dock, with two hundred people and one very wet opening.',
    eventstartdate: seed.day(-366),
    eventenddate: seed.day(-364),
    ...place,
    ...blue,
    ...pictures(2421),
    seocode: 'harbourpast',
    eventcode: '2421',
    isover: 1,
    ownlanguage: 'en',
    languages: 'en',
  });
  // The countdown's bounds are the event's own first morning and last afternoon, unlike those of
  // the main forum, which count down to its opening.
  db.eventsettings.insert({
    eventid: 2421,
    ...commonSettings(seed.ago(0), {}),
    overview_settings: overview(seed.at(-366, '09:00'), seed.at(-364, '17:00')),
  });
}
