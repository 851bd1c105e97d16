import {type RouteProp} from '@react-navigation/native';

import {
  type GamificationChallengeRecord,
  type InteractiveMapRecord,
  type SessionRecord,
  type SpeakerRecord,
  type SurveyRecord,
} from '@/core/records/contentRecords';
import {type PublicMeetingsRecord, type PublicRoomRecord} from '@/core/records/deviceRecords';
import {type EventRecord, type InterestRecord} from '@/core/records/eventRecords';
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

/** The comment that a new one answers. */
type ReplyTarget = {parentid: number; appuserid: number};

type PostParams = {id: number; replyTo?: ReplyTarget; isCommenting?: boolean};

/** The page that a web screen shows. */
type WebSource = {uri: string; headers?: Record<string, string>} | {html: string; baseUrl?: string};

type ProfileType = 'all' | 'attendee' | 'speaker' | 'exhibitor' | 'sponsor';

/** A sub-editor of the profile form works on the form's own field. */
type ProfileFieldParams = {item: FormFieldRecord; profileType: string};

/** The screens that can be opened from everywhere, outside an event too. */
export type CommonScreens = {
  SignIn: {event: EventRecord; disableBack?: boolean; credentials?: {email: string; passcode: string}};
  /** `type` names the filter: a list, or the tab id of a schedule. */
  AppFilter: {type: string; selectOnlyOne?: boolean; browseByText?: string; hiddenSections?: string[]};
  AddPoll: {sessionid: number};
  Weblink: {title?: string; source?: WebSource; hideActions?: boolean};
  AppMediaViewer: {
    tapIndex: number;
    mediaList: string[];
    type: 'image' | 'video';
    screen?: string;
    associatedid?: number;
  };
  /** Organisers open the conversation of somebody else. */
  SupportChat: {thread?: {useremail: string; appuserid?: number | null}} | undefined;
  PulsePlayer: {index: number; id?: number};
  AppSettings: {type: 'session-checkin' | 'attendee-checkin'};
};

/** What the menu router hands to the screen of a menu tab. Each tab has a screen of its own. */
export type MenuParams = {navId: string; title?: string};

/** The screens beside the side menu. */
export type MenuScreens = {
  Overview: Partial<MenuParams> | undefined;
  Speaker: MenuParams;
  Sponsor: MenuParams;
  Exhibitor: MenuParams;
  Schedule: MenuParams;
  Meetings: MenuParams;
  News: MenuParams;
  EventGuide: MenuParams;
  Gallery: MenuParams;
  Community: MenuParams;
  Gamification: MenuParams;
  Attendees: MenuParams;
  Survey: MenuParams;
  Maps: MenuParams;
  Social: MenuParams;
  WebView: MenuParams;
  Messages: MenuParams & {segment?: 'suggested'};
  Itinerary: MenuParams;
};

/** Opens a screen of a navigator that is itself a screen. */
type Nested<Screens> = {
  [Name in keyof Screens]: undefined extends Screens[Name]
    ? {screen: Name; params?: Screens[Name]}
    : {screen: Name; params: Screens[Name]};
}[keyof Screens];

/** The event's own screens. */
export type RootScreens = {
  Home: Nested<MenuScreens> | undefined;
  Scanner: {openScan?: boolean; onlyScan?: boolean; type?: ProfileType} | undefined;
  UserProfile: {appuserid: number};
  Common: Nested<CommonScreens>;
  Agenda: undefined;
  SwitchEvent: undefined;
  Bookmark: undefined;
  Notes: undefined;
  Notifications: undefined;
  GlobalSearch: {initiator?: 'schedule'} | undefined;
  GalleryDetail: {tapIndex: number; apptabid: number};
  SingleGallery: {id: number; apptabid: number};
  UserSettings: undefined;
  /** `token` names the queued lead that the details belong to. */
  EditExternalLead: {leadinfo: LeadInfoRecord; leadid: number; token?: string};
  GalleryContestRules: {rule: string; hidebutton?: boolean};
  NewsDetail: {apptabid: string; id: number; fromBookmark?: boolean};
  NotesDetail: {note?: NoteRecord; associate?: NoteSubjectRecord} | undefined;
  AddGallery: {apptabid: number};
  ScheduleDetails: {session: SessionRecord};
  ExhibitorDetails: {id: number};
  SponsorDetails: {id: number};
  CommunityDetails: {id: number};
  SessionTags: {interest: InterestRecord};
  MyScans: undefined;
  PollList: {sessionid: number; title: string; pollid?: number};
  LiveQAList: {sessionid: number; title: string};
  LocationMap: {title: string; latitude?: number | string; longitude?: number | string; address: string};
  InteractiveMap: {
    map: InteractiveMapRecord;
    redirecttype?: 'session' | 'exhibitor' | 'sponsor' | 'speaker';
    redirectid?: number;
  };
  LeadRetrival: {external?: 0 | 1; id?: number} | undefined;
  SurveyDetails: {survey: SurveyRecord; type: 'survey' | 'trivia'; ignoreAccess?: boolean};
  CommunityPostDetails: PostParams & {communityid?: number};
  EditProfile: {type?: ProfileType; disableBack?: boolean} | undefined;
  SingleSpeaker: {speakerDetails: SpeakerRecord};
  AddCommunityPost: {community: CommunityRecord; editPost?: CommunityPostRecord};
  AddProduct: ProfileFieldParams & {updateId?: number | string};
  AddPhotos: ProfileFieldParams;
  AddVideo: ProfileFieldParams;
  AddFiles: ProfileFieldParams;
  AddCoupons: ProfileFieldParams & {type: string; updateId?: number | string};
  SocialPostDetails: PostParams;
  LiveQnADetails: PostParams & {sessionid: number};
  AddSocialPost: {editPost?: SocialPostRecord} | undefined;
  ScheduleMeeting: {userid: number; id?: number; other?: MeetingRequestOptionsRecord};
  MeetingDetails: {id: number};
  MeetingSetting: undefined;
  Chat: {receiverid: number};
  SessionScanning: undefined;
  SupportChatThread: undefined;
  SupportChatList: undefined;
  SupportChat: CommonScreens['SupportChat'];
  CommunityChat: {id: number};
  SessionVideoPlayer: {session: SessionRecord; videourl: string};
  ProfileFrame: undefined;
  AttendeesListByInterest: {interest: InterestRecord};
  /** `token` names a lead that waits on the device, `id` one of several scans, `code` what was just scanned. */
  LeadForm: {appuserid: number; leadAddMsg?: boolean; token?: string; id?: number; code?: string};
  MyLeads: {volunteerid?: number} | undefined;
  ExhibitorByTags: {tag: string; type: 'category' | 'industry'};
  KioskScan: {userid?: number} | undefined;
  PrinterSettings: undefined;
  CustomRoll: undefined;
  AttendeeCheckin: undefined;
  PromoteSession: undefined;
  PromoteAttendee: undefined;
  PromoteExhibitor: undefined;
  ProductsView: {featured: true; type: 'all'} | {id: number; type: 'exhibitor' | 'sponsor'};
  ProductDetails: {product: ProductRecord};
  ExternalLeadForm: {leadid: number; token?: string};
  NotificationManagement: undefined;
  NotificationDetails: {details: AdminNotificationRecord};
  SendPush: undefined;
  CheckinAnalytics: undefined;
  AddActivity: {activity?: ActivityRecord} | undefined;
  GalleryUploadSuccess: undefined;
  MyProfile: {type?: ProfileType} | undefined;
  AddPulsePost: {media: {mediaPath: string; mimeType?: string}} | {editPost: SocialPostRecord};
  PublicRooms: undefined;
  PublicRoomUsers: {users: number[]; room?: PublicRoomRecord};
  PublicRoomCompany: {users: PublicMeetingsRecord['company']};
  GamificationQuest: {quest: GamificationChallengeRecord};
  /** Comma-separated form ids. */
  SurveyList: {surveyids: string};
  AISearch: undefined;
  GamificationList: {challengeids: number[]};
  EditSession: {session: SessionRecord};
  KioskWebView: {link: string; title: string};
  MyTickets: undefined;
  KioskScanJSPdf: {userid?: number} | undefined;
  FilteredSocialPost: {tag: string};
  FilteredCommunityPost: {tag: string; catid: number; type?: CommunityPostKind};
  KioskOfflineQueue: undefined;
};

export type SplashScreens = {Splash: undefined; Common: RootScreens['Common']};
export type OnboardingScreens = {Onboarding: undefined; Common: RootScreens['Common']};

/** Every screen with the parameters that it is opened with. */
export type Screens = SplashScreens & OnboardingScreens & RootScreens & CommonScreens & MenuScreens;
export type ScreenName = keyof Screens;

/** The parameters can be left out where the screen needs none. */
export type ParamsOf<Name extends ScreenName> = undefined extends Screens[Name]
  ? [params?: Screens[Name]]
  : [params: Screens[Name]];

/** The route of a screen, for `useRoute<ScreenRoute<'NewsDetail'>>()`. */
export type ScreenRoute<Name extends ScreenName> = RouteProp<Screens, Name>;
