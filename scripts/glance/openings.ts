/*
 * Lists, for each demo account, the screens to open and the parameters they need. An entry holds
 * either the parameters themselves, undefined where there are none, or a function that picks them
 * from the app's state. `glance.ts` reads the state right before it opens a screen and calls such
 * a function with it. When a helper throws there, the error is logged for that screen and the
 * account enters afresh for the next one. The ids written out here belong to the demo event and
 * have to follow its data.
 */
import {admit, type CommonScreens, type ScreenName, type Screens} from '@/core/navigation/routes';
import {type RootState} from '@/state/store';

/** The parameters of a screen, or how they come from what the app knows of the demo event. */
type Opening<Name extends ScreenName> = Screens[Name] | ((state: RootState) => Screens[Name]);
/**
 * Ties each name to the parameters of its own screen, so a wrong shape fails the type check. Keys
 * are optional because an account lists just some screens. An entry of undefined still counts,
 * since `glance.ts` goes by the keys; a screen is skipped by leaving its key out.
 */
type Openings = {[Name in ScreenName]?: Opening<Name>};

/** They lie in a stack of their own, which opens over all others. */
export const commonScreens: (keyof CommonScreens)[] = [
  'AddPoll',
  'AppFilter',
  'AppMediaViewer',
  'AppSettings',
  'PulsePlayer',
  'SignIn',
  'Weblink',
];

/**
 * Takes the tab now and the state later: `tab(201)` is a function that gives `navId: '201'` and
 * the name of tab 201 as the title. The title is undefined if the event has no such tab.
 */
const tab =
  (apptabid: number) =>
  ({appEvent}: RootState) => ({
    navId: `${apptabid}`,
    title: appEvent.appTabs.find(({tabid}) => tabid === apptabid)?.name,
  });

/**
 * Throws outside an event, so that `SignIn` is not opened with an event that is missing.
 */
const harbour = ({appEvent}: RootState) => {
  if (!appEvent.eventInfo) throw new Error('The app is not inside the demo event');
  return appEvent.eventInfo;
};

/**
 * Turns an empty list into an error at once, instead of handing a screen undefined as its
 * parameter. Lookups below filter first and then call this, so a filter that matches nothing ends
 * here too.
 */
const first = <Item>(items: Item[]): Item => {
  if (!items[0]) throw new Error('The demo event has none');
  return items[0];
};

/**
 * Like `tab`, it takes the id first and the state later. `EditSession` leaves the second call to
 * the caller, while `ScheduleDetails` makes both calls itself.
 */
const session =
  (id: number) =>
  ({appOther}: RootState) => {
    // The schedules are an object of day lists, and each day holds tracks that hold sessions. All
    // are flattened before the search, so the id is found on whichever day or track it lies; if
    // several match, the first is taken.
    const tracks = Object.values(appOther.schedules).flatMap(days => days.flatMap(day => day.tracks));
    return {session: first(tracks.flatMap(track => track.sessions).filter(({sessionid}) => sessionid === id))};
  };

/**
 * Becomes the `item` of `AddProduct`. It is written out rather than read from the state, so it
 * must be kept in step with the type of that screen's parameters.
 */
const productField = {
  id: 'products',
  label: 'Products',
  value: [],
  groupfields: [
    {key: 'textinput', id: 'producttitle', label: 'Title', required: true, maxlen: 80},
    {key: 'textarea', id: 'productinfo', label: 'Description', maxlen: 600},
    {key: 'dropdown', id: 'productcategory', label: 'Category', options: []},
    {key: 'file', id: 'productimage', label: 'Pictures', filetype: 'image', maxupload: 4},
  ],
};
const couponField = {
  id: 'coupons',
  label: 'Coupons',
  value: [],
  groupfields: [
    {key: 'textinput', id: 'coupontitle', label: 'Title', required: true, maxlen: 80},
    {key: 'datepicker', id: 'couponvalidtill', label: 'Valid until'},
  ],
};
/**
 * Shared by three screens: `AddPhotos` and `AddVideo` copy it with another `name`, and `AddFiles`
 * takes it as it is. The id and the label stay `documents` in all three.
 */
const fileField = {key: 'file', id: 'documents', name: 'documents', label: 'Documents', maxupload: 3, value: []};

/**
 * How screens open in the demo event, by the demo account that may see them. The tests for the phone draw all of these, and
 * a new screen also before it stands here: without parameters.
 */
export const openings: Record<string, Openings> = {
  ana: {
    Overview: undefined,
    Schedule: tab(201),
    Speaker: tab(203),
    Exhibitor: tab(204),
    Sponsor: tab(205),
    Attendees: tab(206),
    Social: tab(207),
    Community: tab(208),
    Gallery: tab(209),
    Messages: tab(210),
    Meetings: tab(211),
    Maps: tab(212),
    News: tab(213),
    Survey: tab(214),
    Gamification: tab(215),
    EventGuide: tab(216),
    WebView: tab(218),
    Itinerary: tab(219),

    AISearch: undefined,
    Agenda: undefined,
    AddActivity: undefined,
    AttendeesListByInterest: {interest: {interestid: 351, interest: 'Rope'}},
    Bookmark: undefined,
    Chat: {receiverid: 9152},
    // Takes the first community of type `meetup` in the state's order; without one this throws.
    AddCommunityPost: ({appNetworking}) => ({
      community: first(appNetworking.communities.filter(({type}) => type === 'meetup')),
    }),
    AddSocialPost: undefined,
    SocialPostDetails: {id: 4001},
    FilteredSocialPost: {tag: '#rope'},
    FilteredCommunityPost: {tag: '#rope', catid: 401},
    CommunityChat: {id: 405},
    CommunityDetails: {id: 401},
    CommunityPostDetails: {id: 4412},
    EditProfile: undefined,
    GalleryDetail: {tapIndex: 1, apptabid: 209},
    SingleGallery: {id: 4901, apptabid: 209},
    AddGallery: {apptabid: 209},
    GalleryUploadSuccess: undefined,
    // A contest without a rule gives an empty text, but having no contest at all for tab 209
    // throws. This is the tab of the `Gallery` screen above.
    GalleryContestRules: ({appOther}) => ({
      rule: first(appOther.gamification.filter(({apptabid}) => apptabid === 209)).challenge_rule ?? '',
    }),
    ExhibitorByTags: {tag: 'Rope', type: 'category'},
    ExhibitorDetails: {id: 1301},
    GlobalSearch: undefined,
    LocationMap: {
      title: 'The old dock',
      latitude: 38.6965,
      longitude: -9.1989,
      address: 'Dock road 4, Lisbon, 1300-001',
    },
    // The fallback to an empty list makes a missing list fail with the message of `first`.
    InteractiveMap: ({appOther}) => ({map: first(appOther.maps.interactive ?? [])}),
    MeetingDetails: {id: 2041},
    MeetingSetting: undefined,
    MyProfile: undefined,
    MyScans: undefined,
    MyTickets: undefined,
    // News is kept by tab, so the key 213 and the `apptabid` must name the same tab, which is also
    // the one that `News` opens.
    NewsDetail: ({appOther}) => ({apptabid: '213', id: first(appOther.newsList[213] ?? []).newsid}),
    Notes: undefined,
    NotesDetail: undefined,
    Notifications: undefined,
    ProductDetails: {
      product: {
        id: 3101,
        title: 'Hemp line 12 mm',
        description: 'Ten metres of three-strand hemp, tarred in our own kettle. Smells of summer.',
        category: 'Rope',
        subcategory: 'Mooring line',
        images: ['morvella/2417/productimages/p3101_1.png', 'morvella/2417/productimages/p3101_2.png'],
        price: 'EUR 24',
        exhibitorid: 1301,
      },
    },
    ProfileFrame: undefined,
    PromoteAttendee: undefined,
    ProductsView: {id: 1301, type: 'exhibitor'},
    PublicRoomCompany: {users: [{id: 1301, type: 'exhibitor'}]},
    PublicRooms: undefined,
    PublicRoomUsers: {users: [9152, 9211]},
    Scanner: undefined,
    // `admit` is given finished parameters, as for `UserProfile`, so the session has to be looked
    // up before the call.
    ScheduleDetails: state => admit(session(2001)(state)),
    ScheduleMeeting: {userid: 9153},
    // Adds a video to the parameters that `ScheduleDetails` is built from; the address is fixed
    // here and not taken from the session.
    SessionVideoPlayer: state => ({
      ...session(2001)(state),
      videourl: '/store/morvella/2417/sessions/clip_iframe.mp4',
    }),
    SessionTags: {interest: {interestid: 351, interest: 'Rope'}},
    SingleSpeaker: ({appOther}) => ({speakerDetails: first(appOther.speakerList)}),
    SponsorDetails: {id: 1401},
    SupportChat: undefined,
    SurveyDetails: ({appOther}) => ({survey: first(appOther.surveys), type: 'survey'}),
    // This screen gets its ids as one text, so forms 11 and 12 would give `11,12`, whereas
    // `GamificationList` below gets a list.
    SurveyList: ({appOther}) => ({surveyids: appOther.surveys.map(({formid}) => formid).join(',')}),
    GamificationList: ({appOther}) => ({challengeids: appOther.gamification.map(({id}) => id)}),
    // Needs a challenge of type `quest`, since others in the same list would not fit; the first
    // one is taken.
    GamificationQuest: ({appOther}) => ({
      quest: first(appOther.gamification.filter(({challengetype}) => challengetype === 'quest')),
    }),
    SwitchEvent: undefined,
    UserProfile: admit({appuserid: 9152}),
    UserSettings: undefined,

    AppFilter: {type: '201'},
    AppMediaViewer: {tapIndex: 0, mediaList: ['morvella/2417/social/mast.png']},
    PulsePlayer: {index: 1},
    SignIn: state => ({event: harbour(state)}),
    // Unlike the lookups through `first`, a missing website 217 does not throw: the screen then
    // opens with an empty address.
    Weblink: ({appOther}) => ({title: 'The venue', source: {uri: appOther.websiteList[217]?.websiteurl ?? ''}}),
  },
  sam: {
    AddPoll: {sessionid: 2001},
    LiveQAList: {sessionid: 2001, title: 'Opening keynote'},
    // The list has loaded it.
    LiveQnADetails: {id: 3501, sessionid: 2001},
    PollList: {sessionid: 2001, title: 'Opening keynote'},
    EditSession: session(2001),
    PromoteSession: undefined,
  },
  erin: {
    AddPulsePost: {media: {mediaPath: 'morvella/2417/social/mast.png', mimeType: 'image/png'}},
    LeadRetrival: undefined,
    AddProduct: {item: productField, profileType: 'exhibitor'},
    AddCoupons: {item: couponField, profileType: 'exhibitor', type: 'coupons'},
    AddPhotos: {item: {...fileField, name: 'galleryimages'}, profileType: 'exhibitor'},
    AddVideo: {item: {...fileField, name: 'galleryvideos'}, profileType: 'exhibitor'},
    AddFiles: {item: fileField, profileType: 'exhibitor'},
    MyLeads: undefined,
    LeadForm: {appuserid: 9151, id: 5701, leadAddMsg: false},
    ExternalLeadForm: {leadid: 5801},
    EditExternalLead: {leadid: 5801, leadinfo: {firstName: 'Mia', lastName: 'Stone', email: 'mia@example.test'}},
    PromoteExhibitor: undefined,
  },
  adam: {
    CheckinAnalytics: undefined,
    NotificationManagement: undefined,
    NotificationDetails: {
      details: {
        batchno: '1',
        title: 'The ferry leaves at six',
        notificationtext: 'Meet us at the old dock. Bring your badge.',
        notification_details: '{"successful": 90, "failed": 5, "errored": 3, "remaining": 2}',
      },
    },
    SendPush: undefined,
    SupportChatList: undefined,
    SupportChatThread: undefined,
  },
  omar: {
    AppSettings: {type: 'session-checkin'},
    AttendeeCheckin: undefined,
    CustomRoll: undefined,
    KioskOfflineQueue: undefined,
    KioskScan: undefined,
    KioskScanJSPdf: undefined,
    KioskWebView: {link: '/pages/register/harbour', title: 'Register now'},
    PrinterSettings: undefined,
    SessionScanning: undefined,
  },
};
