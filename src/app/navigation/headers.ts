/*
 * Describes how the header of each screen begins and turns such a description into options for the
 * native stack. The tables are keyed by screen name and checked against the parameter list of
 * their stack. `optionsOf` takes one look with the parameters of the route, finds the title and
 * builds the header from the rest.
 */
import {type NativeStackNavigationOptions} from '@react-navigation/native-stack';

import {Common} from '@/core/common/Common';
import {LanguageText, type TextKey} from '@/core/language/LanguageText';
import {
  type CommonScreens,
  type OnboardingScreens,
  type RootScreens,
  type SplashScreens,
} from '@/core/navigation/routes';
import {type HeaderRecord, navBarWithProps} from '@/ui/header/navBarWithProps';
import {NavButtonType} from '@/ui/header/NavButtonType';

/** How a screen begins. Most set a header of their own as soon as they have something to say in it. */
export type Look<Params> = Omit<HeaderRecord, 'text'> & {
  /**
   * A key is looked up in the current language when `optionsOf` runs. A function gets the route's
   * parameters, or an empty object if there are none, so it must cope with missing optional
   * fields.
   */
  text?: TextKey | ((params: NonNullable<Params>) => string | undefined);
  /**
   * Spread after the built header, so a `header` given here replaces it: that is how PulsePlayer
   * shows none.
   */
  options?: NativeStackNavigationOptions;
};
/**
 * A name outside the stack's list is a type error, while a name left out is fine: `optionsOf` then
 * starts from an empty look.
 */
export type Looks<List> = {[Name in keyof List]?: Look<List[Name]>};

const {Cross, None} = NavButtonType;
/**
 * One object shared by several rows, so it must not be changed in place.
 */
const noHeader = {options: {headerShown: false}};
/** Rises over the event instead of following on from the screen before. */
const rising = {animation: 'fade_from_bottom', animationDuration: 200} as const;
/**
 * A function, so that the label is read in the language of the moment and not in the one set when
 * the module loads.
 */
const tagText = ({tag}: {tag: string}) =>
  `${LanguageText.dynamic.kTagText}: ${Common.parseCurrentLanguageContent(tag)}`;

/** The screens of the two stacks that show outside an event. */
export const splashLooks: Looks<SplashScreens> = {
  Splash: noHeader,
  Common: {options: {headerShown: false, animation: 'fade'}},
};
/**
 * The common screens form a stack with headers of their own. A header here as well would put two
 * above each other.
 */
export const onboardingLooks: Looks<OnboardingScreens> = {
  Onboarding: noHeader,
  Common: {options: {headerShown: false, animation: 'slide_from_bottom'}},
};

/**
 * SignIn turns the swipe back off. When its `disableBack` is set, `optionsOf` also takes the Cross
 * away, so neither of the two leads out.
 */
export const commonLooks: Looks<CommonScreens> = {
  SignIn: {text: 'kLoginText', left: Cross, options: {gestureEnabled: false}},
  Weblink: {text: ({title}) => title, left: Cross},
  PulsePlayer: {options: {headerTransparent: true, header: () => null}},
  AppSettings: {text: 'kSettings', left: Cross},
  SupportChat: {text: 'kHelpSupportText'},
};

/**
 * The rows with `rising` come up over the event. It is spread where a row needs further options
 * and given directly where it does not.
 */
export const rootLooks: Looks<RootScreens> = {
  Home: noHeader,
  Scanner: {text: 'kQRCodeText'},
  UserProfile: {options: {headerShown: false, animation: 'none'}},
  Common: {options: {headerShown: false, ...rising}},
  Agenda: {text: 'kMyAgenda', left: Cross, options: rising},
  SwitchEvent: {text: 'kDashboardText', textAlign: 'center', left: Cross, options: rising},
  Bookmark: {text: 'kBookmarkText', left: Cross, options: rising},
  Notes: {options: rising},
  Notifications: {options: rising},
  GlobalSearch: {options: {headerShown: false, ...rising}},
  GalleryDetail: {options: rising},
  SingleGallery: {options: rising},
  UserSettings: {text: 'kSettings', left: Cross, options: rising},
  EditExternalLead: {text: 'kLeadDetails', left: Cross, options: rising},
  GalleryContestRules: {text: 'kGalleryContestRules', left: Cross, options: rising},
  ScheduleDetails: {text: 'kDetailsText'},
  SessionVideoPlayer: {text: 'kWatchLiveText'},
  SessionTags: {text: ({interest}) => tagText({tag: interest.interest})},
  PollList: {text: 'kPollsText'},
  LiveQAList: {text: 'kLiveQnAText'},
  LeadRetrival: {text: 'KLeadRetrival'},
  SurveyDetails: {text: ({survey}) => survey.formname},
  CommunityPostDetails: {text: 'kDetailsText'},
  EditProfile: {text: 'kEditProfile', options: {gestureEnabled: false}},
  SocialPostDetails: {text: 'kDetailsText'},
  LiveQnADetails: {text: 'kDetailsText'},
  MeetingDetails: {text: 'KMeetingDetails'},
  MeetingSetting: {text: 'KMeetingSetting'},
  SupportChatThread: {text: 'kHelpSupportText'},
  SupportChatList: {text: 'kHelpSupportText'},
  LeadForm: {text: 'KScanResultText'},
  MyLeads: {text: 'KLeadsText'},
  ExhibitorByTags: {text: tagText},
  CustomRoll: {text: 'kSettings'},
  PromoteSession: {text: 'kPromoteSession'},
  PromoteAttendee: {text: 'kPromoteAttendee'},
  PromoteExhibitor: {text: 'kPromoteExhibitor'},
  ProductsView: {text: 'kProductsText'},
  ProductDetails: {text: 'kProductDetails'},
  NotificationManagement: {text: 'kPushNotifications'},
  NotificationDetails: {text: 'kNotificationDetailsText'},
  SendPush: {text: 'kSendNewPush'},
  CheckinAnalytics: {text: 'kAnalytics'},
  AddActivity: {text: 'kAddActivity'},
  AttendeesListByInterest: {
    text: ({interest}) => `${LanguageText.dynamic.kInterest}: ${Common.parseCurrentLanguageContent(interest.interest)}`,
  },
  GalleryUploadSuccess: {text: 'kThankYou'},
  MyProfile: {text: 'kMyProfile'},
  PublicRooms: {text: 'kFindMeetingsByRooms'},
  PublicRoomUsers: {text: 'kFindMeetingsByName'},
  PublicRoomCompany: {text: 'kFindMeetingsByCompany'},
  SurveyList: {text: 'kTakeSurvey'},
  GamificationList: {text: 'kTakeSurvey'},
  AISearch: {options: {headerShown: false, animation: 'slide_from_bottom'}},
  EditSession: {text: 'kEdit'},
  MyTickets: {text: 'kMyTicketsOrders'},
  FilteredSocialPost: {text: tagText},
  FilteredCommunityPost: {text: tagText},
  KioskOfflineQueue: {text: 'kOfflineCheckinQueue'},
};

/** Worked out at every drawing of a navigator, so that texts and colours are the present ones. */
export function optionsOf(look: Look<object> = {}, params: object = {}): NativeStackNavigationOptions {
  // `text` and `options` are taken out because they need work of their own. What remains, such as
  // `left` or `textAlign`, goes to the header as it is.
  const {text, options, ...header} = look;
  // Three cases: a function is called, a key such as 'kPollsText' is looked up, and a look without
  // text gives undefined.
  const title = typeof text === 'function' ? text(params) : text && LanguageText.dynamic[text];
  const isLocked = (params as {disableBack?: boolean}).disableBack;
  // Order matters twice. For SignIn with `disableBack` true, None comes after the look's Cross and
  // wins; then the look's own options come after the built header and can replace it.
  return {header: navBarWithProps({...header, text: title, ...(isLocked && {left: None})}), ...options};
}
