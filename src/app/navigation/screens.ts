/*
 * Ties route names to the components that draw them, in four tables of small loader functions, and
 * tells the navigation core which names exist. A loader reads its imported component when it is
 * called, so building the tables needs none of the components yet. Once the tables stand, the end
 * of the module gathers their keys and three fixed names into one set and hands registerScreens a
 * test that looks names up in it. That happens as a side effect of the first import, so the test
 * is in place only after this module has run. The route types limit which keys a table accepts,
 * but they don't demand that each route has one.
 */
import {type ComponentType} from 'react';

import {
  type CommonScreens,
  type MenuScreens,
  type OnboardingScreens,
  registerScreens,
  type RootScreens,
} from '@/core/navigation/routes';
import {AddActivity} from '@/features/agenda/AddActivity';
import {Agenda} from '@/features/agenda/Agenda';
import {EditSession} from '@/features/agenda/EditSession';
import {Itinerary} from '@/features/agenda/Itinerary';
import {Schedule} from '@/features/agenda/Schedule';
import {ScheduleDetails} from '@/features/agenda/ScheduleDetails';
import {SessionTags} from '@/features/agenda/SessionTags';
import {SessionVideoPlayer} from '@/features/agenda/SessionVideoPlayer';
import {SingleSpeaker} from '@/features/agenda/SingleSpeaker';
import {Speaker} from '@/features/agenda/Speaker';
import {AppFilter} from '@/features/common/AppFilter';
import {AppMediaViewer} from '@/features/common/AppMediaViewer';
import {Bookmarks} from '@/features/content/Bookmarks';
import {EventGuide} from '@/features/content/EventGuide';
import {News} from '@/features/content/News';
import {NewsDetail} from '@/features/content/NewsDetail';
import {Notes} from '@/features/content/Notes';
import {NotesDetail} from '@/features/content/NotesDetail';
import {Notifications} from '@/features/content/Notifications';
import {UserSettings} from '@/features/content/UserSettings';
import {WebView} from '@/features/content/WebView';
import {AddPoll} from '@/features/engagement/AddPoll';
import {Gamification, GamificationList} from '@/features/engagement/Gamification';
import {GamificationQuest} from '@/features/engagement/GamificationQuest';
import {LiveQAList} from '@/features/engagement/LiveQAList';
import {LiveQnADetails} from '@/features/engagement/LiveQnADetails';
import {PollList} from '@/features/engagement/PollList';
import {SurveyDetails} from '@/features/engagement/SurveyDetails';
import {SurveyList} from '@/features/engagement/SurveyList';
import {OnBoarding} from '@/features/entry/OnBoarding';
import {Signin} from '@/features/entry/Signin';
import {SwitchEvent} from '@/features/entry/SwitchEvent';
import {Exhibitor} from '@/features/exhibitors/Exhibitor';
import {ExhibitorByTags} from '@/features/exhibitors/ExhibitorByTags';
import {ExhibitorDetails} from '@/features/exhibitors/ExhibitorDetails';
import {InteractiveMap} from '@/features/exhibitors/InteractiveMap';
import {LocationMap} from '@/features/exhibitors/LocationMap';
import {Maps} from '@/features/exhibitors/Maps';
import {ProductDetails} from '@/features/exhibitors/ProductDetails';
import {ProductsView} from '@/features/exhibitors/ProductsView';
import {Sponsor} from '@/features/exhibitors/Sponsor';
import {SponsorDetails} from '@/features/exhibitors/SponsorDetails';
import {AISearch} from '@/features/home/AISearch';
import {GlobalSearch} from '@/features/home/GlobalSearch';
import {Overview} from '@/features/home/Overview';
import {AppSettings} from '@/features/kiosk/AppSettings';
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
import {AttendeesList} from '@/features/networking/AttendeesList';
import {AttendeesListByInterest} from '@/features/networking/AttendeesListByInterest';
import {Chat} from '@/features/networking/Chat';
import {MeetingDetails} from '@/features/networking/MeetingDetails';
import {MeetingSetting} from '@/features/networking/MeetingSetting';
import {Messages} from '@/features/networking/Messages';
import {PublicRoomCompany} from '@/features/networking/PublicRoomCompany';
import {PublicRooms} from '@/features/networking/PublicRooms';
import {PublicRoomUsers} from '@/features/networking/PublicRoomUsers';
import {ScheduleMeeting} from '@/features/networking/ScheduleMeeting';
import {SupportChat} from '@/features/networking/support/SupportChat';
import {SupportChatList} from '@/features/networking/support/SupportChatList';
import {TableMeetings} from '@/features/networking/TableMeetings';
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
import {CommunityCategory} from '@/features/social/CommunityCategory';
import {CommunityChat} from '@/features/social/CommunityChat';
import {CommunityDetails} from '@/features/social/CommunityDetails';
import {CommunityPostDetails} from '@/features/social/CommunityPostDetails';
import {FilteredCommunityPost} from '@/features/social/FilteredCommunityPost';
import {FilteredSocialPost} from '@/features/social/FilteredSocialPost';
import {Gallery} from '@/features/social/Gallery';
import {GalleryContestRules} from '@/features/social/GalleryContestRules';
import {GalleryDetail} from '@/features/social/GalleryDetail';
import {GalleryUploadSuccess} from '@/features/social/GalleryUploadSuccess';
import {PulsePlayer} from '@/features/social/PulsePlayer';
import {SingleGallery} from '@/features/social/SingleGallery';
import {Social} from '@/features/social/Social';
import {SocialPostDetails} from '@/features/social/SocialPostDetails';

/** A screen's module runs when the screen first opens, since an import is read where it is used: here, inside. */
type Loaders<List> = {[Name in Exclude<keyof List, 'Home' | 'Common'>]?: () => ComponentType};

/**
 * The key has to be a name from OnboardingScreens, and the spelling of the component is free to
 * differ, as it does here. Every entry in Loaders is optional: a misspelt key fails to compile,
 * while a forgotten one compiles and shows up only at run time. Code that looks up a loader by
 * name must therefore expect undefined. The arrow matters as well: writing the component itself as
 * the value would read the import while the table is being built.
 */
export const onboardingScreens: Loaders<OnboardingScreens> = {Onboarding: () => OnBoarding};

/** They open from everywhere, outside an event too. */
export const commonScreens: Loaders<CommonScreens> = {
  // The route is SignIn and the component Signin. Names are compared exactly, so the test given to
  // registerScreens accepts "SignIn" and turns down "Signin".
  SignIn: () => Signin,
  AddPoll: () => AddPoll,
  AppFilter: () => AppFilter,
  // Draws the same component as the WebView entry in menuScreens. A change to that component shows
  // under both route names, so check it with the parameters of each.
  Weblink: () => WebView,
  // This name stands in rootScreens too, with the same component. The two entries are independent
  // lines: pointing one at another component leaves the other as it was, and the name would then
  // open different screens depending on which table is read.
  SupportChat: () => SupportChat,
  AppMediaViewer: () => AppMediaViewer,
  AppSettings: () => AppSettings,
  PulsePlayer: () => PulsePlayer,
};

/** They lie beside the side menu. */
export const menuScreens: Loaders<MenuScreens> = {
  // These keys double as the kinds in tab names. A name such as "Overview/12" is cut at the slash
  // and accepted because "Overview" is a key here, so renaming a key also turns down the tab names
  // built on the old one.
  Overview: () => Overview,
  Schedule: () => Schedule,
  Speaker: () => Speaker,
  Exhibitor: () => Exhibitor,
  Sponsor: () => Sponsor,
  Itinerary: () => Itinerary,
  Maps: () => Maps,
  News: () => News,
  // Comes from the same module as GamificationList in rootScreens. Whichever of the two opens
  // first runs that module for both, so its top-level code must not count on one particular screen
  // being the one that opened.
  Gamification: () => Gamification,
  EventGuide: () => EventGuide,
  WebView: () => WebView,
  Social: () => Social,
  Gallery: () => Gallery,
  // Here and in Meetings, Attendees and Survey below, the key is shorter than the component's
  // name. Renaming the component touches only its import and this value, while renaming the key
  // changes the route that callers navigate to.
  Community: () => CommunityCategory,
  Messages: () => Messages,
  Meetings: () => TableMeetings,
  Attendees: () => AttendeesList,
  // The same component is also reachable as SurveyList in rootScreens. The two names stay separate
  // entries in the set of known names, so removing one does not take away the other.
  Survey: () => SurveyList,
};

/**
 * Loaders return a component that needs no props, and the frame made by screenOf draws it without
 * any. A screen added here has to take its input from elsewhere, such as the parameters of its
 * route. Return the imported component itself and not one created inside the loader: screenOf
 * keeps its frames by component identity, so a new function at each call would get a new frame
 * each time, and React would mount the screen afresh.
 */
export const rootScreens: Loaders<RootScreens> = {
  PromoteAttendee: () => PromoteAttendee,
  EditProfile: () => EditProfile,
  AddProduct: () => AddProduct,
  AddCoupons: () => AddCoupons,
  AddPhotos: () => AddPhotos,
  AddVideo: () => AddVideo,
  AddFiles: () => AddFiles,
  ProfileFrame: () => ProfileFrame,
  MyProfile: () => MyProfile,
  MyTickets: () => MyTickets,
  PromoteSession: () => PromoteSession,
  PromoteExhibitor: () => PromoteExhibitor,
  Agenda: () => Agenda,
  AddActivity: () => AddActivity,
  ScheduleDetails: () => ScheduleDetails,
  EditSession: () => EditSession,
  SessionTags: () => SessionTags,
  SessionVideoPlayer: () => SessionVideoPlayer,
  SurveyList: () => SurveyList,
  SurveyDetails: () => SurveyDetails,
  PollList: () => PollList,
  LiveQAList: () => LiveQAList,
  LiveQnADetails: () => LiveQnADetails,
  SingleSpeaker: () => SingleSpeaker,
  SwitchEvent: () => SwitchEvent,
  UserSettings: () => UserSettings,
  NewsDetail: () => NewsDetail,
  GamificationList: () => GamificationList,
  GamificationQuest: () => GamificationQuest,
  // The route name is singular and the component plural; a caller that navigates to "Bookmarks"
  // would not match this entry.
  Bookmark: () => Bookmarks,
  SupportChat: () => SupportChat,
  SupportChatList: () => SupportChatList,
  SupportChatThread: () => SupportChatList,
  AISearch: () => AISearch,
  GlobalSearch: () => GlobalSearch,
  NotificationManagement: () => NotificationManagement,
  NotificationDetails: () => NotificationDetails,
  SendPush: () => SendPush,
  SessionScanning: () => SessionScanning,
  Notes: () => Notes,
  NotesDetail: () => NotesDetail,
  Notifications: () => Notifications,
  ExhibitorDetails: () => ExhibitorDetails,
  SponsorDetails: () => SponsorDetails,
  ExhibitorByTags: () => ExhibitorByTags,
  ProductsView: () => ProductsView,
  ProductDetails: () => ProductDetails,
  LocationMap: () => LocationMap,
  InteractiveMap: () => InteractiveMap,
  SocialPostDetails: () => SocialPostDetails,
  FilteredSocialPost: () => FilteredSocialPost,
  AddPulsePost: () => AddPulsePost,
  GalleryDetail: () => GalleryDetail,
  SingleGallery: () => SingleGallery,
  AddGallery: () => AddGallery,
  GalleryContestRules: () => GalleryContestRules,
  GalleryUploadSuccess: () => GalleryUploadSuccess,
  AddSocialPost: () => AddSocialPost,
  CommunityDetails: () => CommunityDetails,
  CommunityPostDetails: () => CommunityPostDetails,
  FilteredCommunityPost: () => FilteredCommunityPost,
  AddCommunityPost: () => AddCommunityPost,
  CommunityChat: () => CommunityChat,
  Chat: () => Chat,
  // The route name shares nothing with the component's, so a search for QRCode finds the screen
  // but not the calls that open it; search for "Scanner" as well.
  Scanner: () => QRCode,
  MyScans: () => MyScans,
  LeadForm: () => LeadForm,
  MyLeads: () => MyLeads,
  LeadRetrival: () => LeadRetrival,
  ExternalLeadForm: () => ExternalLeadForm,
  EditExternalLead: () => EditExternalLead,
  AttendeeCheckin: () => AttendeeCheckin,
  CheckinAnalytics: () => CheckinAnalytics,
  KioskScan: () => KioskScan,
  KioskScanJSPdf: () => KioskScanJSPdf,
  KioskWebView: () => KioskWebView,
  KioskOfflineQueue: () => KioskOfflineQueue,
  PrinterSettings: () => PrinterSettings,
  CustomRoll: () => CustomRoll,
  UserProfile: () => UserProfile,
  AttendeesListByInterest: () => AttendeesListByInterest,
  ScheduleMeeting: () => ScheduleMeeting,
  MeetingDetails: () => MeetingDetails,
  MeetingSetting: () => MeetingSetting,
  PublicRooms: () => PublicRooms,
  PublicRoomUsers: () => PublicRoomUsers,
  PublicRoomCompany: () => PublicRoomCompany,
};

/**
 * These three are in none of the tables: the Loaders type excludes Home and Common, and Splash has
 * no loader here. Without this starting list the test would answer false for them.
 */
const names = new Set(['Splash', 'Home', 'Common']);
// A further table has to be added to this list too, or its screens would have loaders and still
// count as unknown names. The order of the tables makes no difference, since only membership is
// asked for.
for (const list of [onboardingScreens, commonScreens, menuScreens, rootScreens]) {
  // Only the keys are read and no loader is called, so no component is fetched at this point. A
  // name found in two tables, such as SupportChat, is kept once. Keys must not contain a slash:
  // the test looks up just the part before the first one, so a key "News/Old" would be searched
  // for as "News" and its own entry never found.
  Object.keys(list).forEach(name => names.add(name));
}
// A tab's own screen is named after its kind and its id.
registerScreens(name => names.has(name.split('/')[0]));
