/*
 * Declares the event's own screens in one table: for each name the component, the parameters that
 * a caller must hand over and how the header begins. RootNavigator spreads the table behind Home
 * and Common, and AppStack makes one stack screen of each row. The component sits behind a
 * function that runs when the screen is needed, so building the table does not read the imported
 * component. Titles are mostly language keys; where a title depends on what was opened, a function
 * works it out from the route's parameters. The closing declaration derives the navigation types
 * from the same rows.
 */
import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {type Admitted} from '@/core/navigation/routes';
import {
  type GamificationChallengeRecord,
  type InteractiveMapRecord,
  type SessionRecord,
  type SpeakerRecord,
  type SurveyRecord,
} from '@/core/records/contentRecords';
import {type PublicMeetingsRecord, type PublicRoomRecord} from '@/core/records/deviceRecords';
import {type InterestRecord} from '@/core/records/eventRecords';
import {type FormFieldRecord, type ProductRecord} from '@/core/records/formRecords';
import {type MeetingRequestOptionsRecord} from '@/core/records/meetingRecords';
import {type AdminNotificationRecord} from '@/core/records/organiserRecords';
import {
  type CommunityPostKind,
  type CommunityPostRecord,
  type CommunityRecord,
  type SocialPostRecord,
} from '@/core/records/socialRecords';
import {
  type ActivityRecord,
  type LeadInfoRecord,
  type NoteRecord,
  type NoteSubjectRecord,
} from '@/core/records/userRecords';
import {AddActivity} from '@/features/agenda/AddActivity';
import {Agenda} from '@/features/agenda/Agenda';
import {EditSession} from '@/features/agenda/EditSession';
import {ScheduleDetails} from '@/features/agenda/ScheduleDetails';
import {SessionTags} from '@/features/agenda/SessionTags';
import {SessionVideoPlayer} from '@/features/agenda/SessionVideoPlayer';
import {SingleSpeaker} from '@/features/agenda/SingleSpeaker';
import {Bookmarks} from '@/features/content/Bookmarks';
import {NewsDetail} from '@/features/content/NewsDetail';
import {Notes} from '@/features/content/Notes';
import {NotesDetail} from '@/features/content/NotesDetail';
import {Notifications} from '@/features/content/Notifications';
import {UserSettings} from '@/features/content/UserSettings';
import {GamificationList} from '@/features/engagement/Gamification';
import {GamificationQuest} from '@/features/engagement/GamificationQuest';
import {LiveQAList} from '@/features/engagement/LiveQAList';
import {LiveQnADetails} from '@/features/engagement/LiveQnADetails';
import {PollList} from '@/features/engagement/PollList';
import {SurveyDetails} from '@/features/engagement/SurveyDetails';
import {SurveyList} from '@/features/engagement/SurveyList';
import {SwitchEvent} from '@/features/entry/SwitchEvent';
import {ExhibitorByTags} from '@/features/exhibitors/ExhibitorByTags';
import {ExhibitorDetails} from '@/features/exhibitors/ExhibitorDetails';
import {InteractiveMap} from '@/features/exhibitors/InteractiveMap';
import {LocationMap} from '@/features/exhibitors/LocationMap';
import {ProductDetails} from '@/features/exhibitors/ProductDetails';
import {ProductsView} from '@/features/exhibitors/ProductsView';
import {SponsorDetails} from '@/features/exhibitors/SponsorDetails';
import {AISearch} from '@/features/home/AISearch';
import {GlobalSearch} from '@/features/home/GlobalSearch';
import {AttendeeCheckin} from '@/features/kiosk/AttendeeCheckin';
import {CheckinAnalytics} from '@/features/kiosk/CheckinAnalytics';
import {CustomRoll} from '@/features/kiosk/CustomRoll';
import {KioskOfflineQueue} from '@/features/kiosk/KioskOfflineQueue';
import {KioskScan} from '@/features/kiosk/KioskScan';
import {KioskScanJSPdf} from '@/features/kiosk/KioskScanJSPdf';
import {KioskWebView} from '@/features/kiosk/KioskWebView';
import {PrinterSettings} from '@/features/kiosk/PrinterSettings';
import {EditExternalLead} from '@/features/leads/EditExternalLead';
import {ExternalLeadForm} from '@/features/leads/ExternalLeadForm';
import {LeadForm} from '@/features/leads/LeadForm';
import {LeadRetrival} from '@/features/leads/LeadRetrival';
import {MyLeads} from '@/features/leads/MyLeads';
import {MyScans} from '@/features/leads/MyScans';
import {NotificationDetails} from '@/features/leads/NotificationDetails';
import {NotificationManagement} from '@/features/leads/NotificationManagement';
import {QRCode} from '@/features/leads/QRCode';
import {SendPush} from '@/features/leads/SendPush';
import {SessionScanning} from '@/features/leads/SessionScanning';
import {AttendeesListByInterest} from '@/features/networking/AttendeesListByInterest';
import {Chat} from '@/features/networking/Chat';
import {MeetingDetails} from '@/features/networking/MeetingDetails';
import {MeetingSetting} from '@/features/networking/MeetingSetting';
import {PublicRoomCompany} from '@/features/networking/PublicRoomCompany';
import {PublicRooms} from '@/features/networking/PublicRooms';
import {PublicRoomUsers} from '@/features/networking/PublicRoomUsers';
import {ScheduleMeeting} from '@/features/networking/ScheduleMeeting';
import {SupportChatList} from '@/features/networking/support/SupportChatList';
import {UserProfile} from '@/features/networking/UserProfile';
import {AddCoupons} from '@/features/profile/AddCoupons';
import {AddFiles} from '@/features/profile/AddFiles';
import {AddPhotos} from '@/features/profile/AddPhotos';
import {AddProduct} from '@/features/profile/AddProduct';
import {AddVideo} from '@/features/profile/AddVideo';
import {PromoteAttendee} from '@/features/profile/components/PromoteAttendee';
import {EditProfile} from '@/features/profile/EditProfile';
import {MyProfile} from '@/features/profile/MyProfile';
import {MyTickets} from '@/features/profile/MyTickets';
import {ProfileFrame} from '@/features/profile/ProfileFrame';
import {PromoteExhibitor} from '@/features/profile/PromoteExhibitor';
import {PromoteSession} from '@/features/profile/PromoteSession';
import {AddCommunityPost} from '@/features/social/AddCommunityPost';
import {AddGallery} from '@/features/social/AddGallery';
import {AddPulsePost} from '@/features/social/AddPulsePost';
import {AddSocialPost} from '@/features/social/AddSocialPost';
import {CommunityChat} from '@/features/social/CommunityChat';
import {CommunityDetails} from '@/features/social/CommunityDetails';
import {CommunityPostDetails} from '@/features/social/CommunityPostDetails';
import {FilteredCommunityPost} from '@/features/social/FilteredCommunityPost';
import {FilteredSocialPost} from '@/features/social/FilteredSocialPost';
import {GalleryContestRules} from '@/features/social/GalleryContestRules';
import {GalleryDetail} from '@/features/social/GalleryDetail';
import {GalleryUploadSuccess} from '@/features/social/GalleryUploadSuccess';
import {SingleGallery} from '@/features/social/SingleGallery';
import {SocialPostDetails} from '@/features/social/SocialPostDetails';
import {NavButtonType} from '@/ui/header/NavButtonType';
import {commonScreens} from './commonScreens';
import {type ParamsIn, screen} from './screen';

/** The comment that a new one answers. */
type ReplyTarget = {parentid: number; appuserid: number};
/**
 * Shared by the details of community posts, social posts and live questions. The first adds an
 * optional `communityid` and the last a required `sessionid`, while social posts take it as it
 * stands. Only `id` is required, so a caller that knows no more than the number can still open the
 * screen. The two numbers of a reply travel in one object, so neither can be passed without the
 * other. A further required field here would bind the callers of all three screens.
 */
type PostParams = {id: number; replyTo?: ReplyTarget; isCommenting?: boolean};
/**
 * Scanner, EditProfile and MyProfile take it, each as an optional field of optional parameters.
 * Those screens can therefore open with no parameters at all, or with parameters but no type, and
 * have to handle both. The event tools open MyProfile with 'exhibitor', 'sponsor' or 'speaker', so
 * these three must stay in the union. The kinds that an interactive map can lead to are a separate
 * union, with 'session' and without 'all' and 'attendee'.
 */
type ProfileType = 'all' | 'attendee' | 'speaker' | 'exhibitor' | 'sponsor';
/** A sub-editor of the profile form works on the form's own field. */
type ProfileFieldParams = {item: FormFieldRecord; profileType: string};

/** The tag has a direction of its own: in an Arabic title "#lunch" would otherwise end with the "#". */
const tagText = ({tag}: {tag: string}) =>
  `${LanguageText.dynamic.kTagText}: \u2068${Common.parseCurrentLanguageContent(tag)}\u2069`;

/**
 * Each row below that asks for the Cross also uses `rising`: such a screen lies over the event, so
 * it is closed and not stepped back from. Keep the two together in a new row of that sort. The
 * reverse does not hold: Notes, Notifications, GlobalSearch, GalleryDetail and SingleGallery rise
 * without naming a left button, which leaves that button to the header code or to the screen
 * itself.
 */
const {Cross} = NavButtonType;
/** Rises over the event instead of following on from the screen before. */
export const rising = {animation: 'fade_from_bottom', animationDuration: 200} as const;

/** The event's own screens. */
export const rootScreens = {
  Scanner: screen<{openScan?: boolean; onlyScan?: boolean; type?: ProfileType} | undefined>(() => QRCode, {
    text: 'kQRCodeText',
  }),
  UserProfile: screen<Admitted<{appuserid: number}>>(() => UserProfile, {
    options: {headerShown: false, animation: 'none'},
  }),
  Agenda: screen(() => Agenda, {text: 'kMyAgenda', left: Cross, options: rising}),
  SwitchEvent: screen(() => SwitchEvent, {text: 'kDashboardText', textAlign: 'center', left: Cross, options: rising}),
  Bookmark: screen(() => Bookmarks, {text: 'kBookmarkText', left: Cross, options: rising}),
  Notes: screen(() => Notes, {options: rising}),
  Notifications: screen(() => Notifications, {options: rising}),
  GlobalSearch: screen<{initiator?: 'schedule'} | undefined>(() => GlobalSearch, {
    options: {headerShown: false, ...rising},
  }),
  GalleryDetail: screen<{tapIndex: number; apptabid: number}>(() => GalleryDetail, {options: rising}),
  SingleGallery: screen<{id: number; apptabid: number}>(() => SingleGallery, {options: rising}),
  UserSettings: screen(() => UserSettings, {text: 'kSettings', left: Cross, options: rising}),
  /** `token` names the queued lead that the details belong to. */
  EditExternalLead: screen<{leadinfo: LeadInfoRecord; leadid: number; token?: string}>(() => EditExternalLead, {
    text: 'kLeadDetails',
    left: Cross,
    options: rising,
  }),
  GalleryContestRules: screen<{rule: string; hidebutton?: boolean}>(() => GalleryContestRules, {
    text: 'kGalleryContestRules',
    left: Cross,
    options: rising,
  }),
  NewsDetail: screen<{apptabid: string; id: number; fromBookmark?: boolean}>(() => NewsDetail),
  NotesDetail: screen<{note?: NoteRecord; associate?: NoteSubjectRecord} | undefined>(() => NotesDetail),
  AddGallery: screen<{apptabid: number}>(() => AddGallery),
  ScheduleDetails: screen<Admitted<{session: SessionRecord}>>(() => ScheduleDetails, {text: 'kDetailsText'}),
  ExhibitorDetails: screen<{id: number}>(() => ExhibitorDetails),
  SponsorDetails: screen<{id: number}>(() => SponsorDetails),
  CommunityDetails: screen<{id: number}>(() => CommunityDetails),
  SessionTags: screen<{interest: InterestRecord}>(() => SessionTags, {
    // This screen gets the whole interest, while `tagText` wants an object with a `tag`, so the
    // name is wrapped first. An interest named "Lunch" becomes {tag: "Lunch"} and gives the tag
    // label, a colon and the name between the two direction marks. Going through `tagText` keeps
    // this title the same in form as those of the other tag screens, which receive a `tag` and can
    // use the function directly.
    text: ({interest}) => tagText({tag: interest.interest}),
  }),
  MyScans: screen(() => MyScans),
  PollList: screen<{sessionid: number; title: string; pollid?: number}>(() => PollList, {text: 'kPollsText'}),
  LiveQAList: screen<{sessionid: number; title: string}>(() => LiveQAList, {text: 'kLiveQnAText'}),
  LocationMap: screen<{title: string; latitude?: number | string; longitude?: number | string; address: string}>(
    () => LocationMap,
  ),
  InteractiveMap: screen<{
    /**
     * The record itself travels with the route, not just an id as with ExhibitorDetails or
     * SponsorDetails. The screen can draw from it at once without looking anything up, but the
     * parameter stays as it was when the screen was opened: a newer record in the store does not
     * replace it. The same holds for the other rows that take a whole record, such as the survey,
     * the product and the quest.
     */
    map: InteractiveMapRecord;
    /**
     * A closed set, so a new kind of target must be added here before a caller can pass it. Left
     * out, the map opens with no target named.
     */
    redirecttype?: 'session' | 'exhibitor' | 'sponsor' | 'speaker';
    /**
     * Optional separately from `redirecttype`, so the types accept one without the other, and the
     * screen can't conclude from the kind that an id is there. Where two fields must come
     * together, a union says so: ProductsView takes either `featured` with the type 'all', or an
     * `id` with 'exhibitor' or 'sponsor'.
     */
    redirectid?: number;
  }>(() => InteractiveMap),
  LeadRetrival: screen<{external?: 0 | 1; id?: number} | undefined>(() => LeadRetrival, {text: 'KLeadRetrival'}),
  SurveyDetails: screen<{survey: SurveyRecord; type: 'survey' | 'trivia'; ignoreAccess?: boolean}>(
    () => SurveyDetails,
    {text: ({survey}) => survey.formname},
  ),
  CommunityPostDetails: screen<PostParams & {communityid?: number}>(() => CommunityPostDetails, {text: 'kDetailsText'}),
  EditProfile: screen<{type?: ProfileType; disableBack?: boolean} | undefined>(() => EditProfile, {
    text: 'kEditProfile',
    options: {gestureEnabled: false},
  }),
  SingleSpeaker: screen<{speakerDetails: SpeakerRecord}>(() => SingleSpeaker),
  AddCommunityPost: screen<{community: CommunityRecord; editPost?: CommunityPostRecord}>(() => AddCommunityPost),
  AddProduct: screen<ProfileFieldParams & {updateId?: number | string}>(() => AddProduct),
  AddPhotos: screen<ProfileFieldParams>(() => AddPhotos),
  AddVideo: screen<ProfileFieldParams>(() => AddVideo),
  AddFiles: screen<ProfileFieldParams>(() => AddFiles),
  AddCoupons: screen<ProfileFieldParams & {type: string; updateId?: number | string}>(() => AddCoupons),
  SocialPostDetails: screen<PostParams>(() => SocialPostDetails, {text: 'kDetailsText'}),
  LiveQnADetails: screen<PostParams & {sessionid: number}>(() => LiveQnADetails, {text: 'kDetailsText'}),
  AddSocialPost: screen<{editPost?: SocialPostRecord} | undefined>(() => AddSocialPost),
  ScheduleMeeting: screen<{userid: number; id?: number; other?: MeetingRequestOptionsRecord}>(() => ScheduleMeeting),
  MeetingDetails: screen<{id: number}>(() => MeetingDetails, {text: 'KMeetingDetails'}),
  MeetingSetting: screen(() => MeetingSetting, {text: 'KMeetingSetting'}),
  Chat: screen<{receiverid: number}>(() => Chat),
  SessionScanning: screen(() => SessionScanning),
  SupportChatThread: screen(() => SupportChatList, {text: 'kHelpSupportText'}),
  SupportChatList: screen(() => SupportChatList, {text: 'kHelpSupportText'}),
  SupportChat: commonScreens.SupportChat,
  CommunityChat: screen<{id: number}>(() => CommunityChat),
  SessionVideoPlayer: screen<{session: SessionRecord; videourl: string}>(() => SessionVideoPlayer, {
    text: 'kWatchLiveText',
  }),
  ProfileFrame: screen(() => ProfileFrame),
  AttendeesListByInterest: screen<{interest: InterestRecord}>(() => AttendeesListByInterest, {
    // A function and not a key, because the title names the interest that was opened. With the
    // label "Interest" and an interest called "Design" it reads "Interest: Design". The label is
    // kInterest here, which is why `tagText` with its own label does not serve. Both parts are
    // read when the function is called, so they follow the language in use at that time.
    text: ({interest}) => `${LanguageText.dynamic.kInterest}: ${Common.parseCurrentLanguageContent(interest.interest)}`,
  }),
  /** `token` names a lead that waits on the device, `id` one of several scans, `code` what was just scanned. */
  LeadForm: screen<{appuserid: number; leadAddMsg?: boolean; token?: string; id?: number; code?: string}>(
    () => LeadForm,
    {text: 'KScanResultText'},
  ),
  MyLeads: screen<{volunteerid?: number} | undefined>(() => MyLeads, {text: 'KLeadsText'}),
  ExhibitorByTags: screen<{tag: string; type: 'category' | 'industry'}>(() => ExhibitorByTags, {text: tagText}),
  KioskScan: screen<{userid?: number} | undefined>(() => KioskScan),
  PrinterSettings: screen(() => PrinterSettings),
  CustomRoll: screen(() => CustomRoll, {text: 'kSettings'}),
  AttendeeCheckin: screen(() => AttendeeCheckin),
  PromoteSession: screen(() => PromoteSession, {text: 'kPromoteSession'}),
  PromoteAttendee: screen(() => PromoteAttendee, {text: 'kPromoteAttendee'}),
  PromoteExhibitor: screen(() => PromoteExhibitor, {text: 'kPromoteExhibitor'}),
  ProductsView: screen<{featured: true; type: 'all'} | {id: number; type: 'exhibitor' | 'sponsor'}>(
    () => ProductsView,
    {text: 'kProductsText'},
  ),
  ProductDetails: screen<{product: ProductRecord}>(() => ProductDetails, {text: 'kProductDetails'}),
  ExternalLeadForm: screen<{leadid: number; token?: string}>(() => ExternalLeadForm),
  NotificationManagement: screen(() => NotificationManagement, {text: 'kPushNotifications'}),
  NotificationDetails: screen<{details: AdminNotificationRecord}>(() => NotificationDetails, {
    text: 'kNotificationDetailsText',
  }),
  SendPush: screen(() => SendPush, {text: 'kSendNewPush'}),
  CheckinAnalytics: screen(() => CheckinAnalytics, {text: 'kAnalytics'}),
  AddActivity: screen<{activity?: ActivityRecord} | undefined>(() => AddActivity, {text: 'kAddActivity'}),
  GalleryUploadSuccess: screen(() => GalleryUploadSuccess, {text: 'kThankYou'}),
  MyProfile: screen<{type?: ProfileType} | undefined>(() => MyProfile, {text: 'kMyProfile'}),
  AddPulsePost: screen<{media: {mediaPath: string; mimeType?: string}} | {editPost: SocialPostRecord}>(
    () => AddPulsePost,
  ),
  PublicRooms: screen(() => PublicRooms, {text: 'kFindMeetingsByRooms'}),
  PublicRoomUsers: screen<{users: number[]; room?: PublicRoomRecord}>(() => PublicRoomUsers, {
    text: 'kFindMeetingsByName',
  }),
  PublicRoomCompany: screen<{users: PublicMeetingsRecord['company']}>(() => PublicRoomCompany, {
    text: 'kFindMeetingsByCompany',
  }),
  GamificationQuest: screen<{quest: GamificationChallengeRecord}>(() => GamificationQuest),
  /** Comma-separated form ids. */
  SurveyList: screen<{surveyids: string}>(() => SurveyList, {text: 'kTakeSurvey'}),
  AISearch: screen(() => AISearch, {options: {headerShown: false, animation: 'slide_from_bottom'}}),
  GamificationList: screen<{challengeids: number[]}>(() => GamificationList, {text: 'kTakeSurvey'}),
  EditSession: screen<{session: SessionRecord}>(() => EditSession, {text: 'kEdit'}),
  KioskWebView: screen<{link: string; title: string}>(() => KioskWebView),
  MyTickets: screen(() => MyTickets, {text: 'kMyTicketsOrders'}),
  KioskScanJSPdf: screen<{userid?: number} | undefined>(() => KioskScanJSPdf),
  FilteredSocialPost: screen<{tag: string}>(() => FilteredSocialPost, {text: tagText}),
  FilteredCommunityPost: screen<{tag: string; catid: number; type?: CommunityPostKind}>(() => FilteredCommunityPost, {
    text: tagText,
  }),
  KioskOfflineQueue: screen(() => KioskOfflineQueue, {text: 'kOfflineCheckinQueue'}),
};

/**
 * Extends the routes module from here, so that module needs no list of the event's screens. The
 * path has to resolve to the module that declares ScreenParams, or the property would not reach
 * it. All of this is for the type checker: it is gone at run time and has no effect on which
 * screens the stack holds.
 */
declare module '@/core/navigation/routes' {
  // It has to be an interface, since interfaces of one name merge and type aliases do not. The
  // tables of the common and the menu screens add their own properties in the same way, so each
  // table needs a property name that no other one uses.
  interface ScreenParams {
    /**
     * Taken from the table itself, so a changed row changes what callers must pass: Chat, for
     * instance, is declared with a numeric `receiverid`. This relies on the inferred type of
     * `rootScreens`. Annotating the constant with a wider type would lose the single names and
     * their parameters. SupportChat is the very row of the common table, so its parameters are the
     * same in both stacks.
     */
    root: ParamsIn<typeof rootScreens>;
  }
}
