import {type RootScreens} from '@/core/navigation/routes';
import {type CompletedChallengeRecord} from '@/core/records/contentRecords';

export type ProfileToOpen = {
  userid: number | string;
  /** Opens the user's own profile for editing. */
  forceEdit?: boolean;
  /** Opens the profile of others without asking for the user's consent to networking. */
  skipNetworking?: boolean;
};

/** What each event carries. Where nothing is a value of its own, the payload can be left out. */
export type EventPayloads = {
  /** The overlay that shall close; without an id the uppermost. */
  CloseCustomModal: string | undefined;
  InternetChange: boolean;
  /** The first answer after a request got lost, though the device has a network. */
  AnswersComeAgain: undefined;
  ExceptionError: unknown;
  /** Whether the session is renewed although it is young. */
  RefreshToken: boolean | undefined;
  /** Whether everything is loaded anew. */
  UserStateChanged: boolean;
  CloseSplashAd: undefined;
  OpenSignIn: undefined;
  OpenUserProfile: ProfileToOpen;
  OpenExhibitorProfile: number | string;
  /** Whether the whole directory is fetched, however fresh it is. */
  RefreshAttendees: boolean | undefined;
  AttendeesRefreshed: undefined;
  OnCheckoutFormUpdate: undefined;
  OnGoToMap: RootScreens['InteractiveMap'];
  DoFlipAnimation: undefined;
  ExitingFromEvent: undefined;
  MeetingsListFetched: undefined;
  SchedulesChanged: undefined;
  RefreshExtraCalls: undefined;
  AppIsReady: undefined;
  NotificationPushOptStatus: boolean;
  /** With `skip` the contest's rules have been read. */
  AddToGallery: {skip: true} | undefined;
  ChallengeCompleted: CompletedChallengeRecord;
};

/** The names that the app's parts call each other by on the event bus. */
export const EventNames = {
  CloseCustomModal: 'CloseCustomModal',
  InternetChange: 'InternetChange',
  AnswersComeAgain: 'AnswersComeAgain',
  ExceptionError: 'ExceptionError',
  RefreshToken: 'RefreshToken',
  UserStateChanged: 'UserStateChanged',
  CloseSplashAd: 'CloseSplashAd',
  OpenSignIn: 'OpenSignIn',
  OpenUserProfile: 'OpenUserProfile',
  OpenExhibitorProfile: 'OpenExhibitorProfile',
  RefreshAttendees: 'RefreshAttendees',
  AttendeesRefreshed: 'AttendeesRefreshed',
  OnCheckoutFormUpdate: 'OnCheckoutFormUpdate',
  OnGoToMap: 'OnGoToMap',
  DoFlipAnimation: 'DoFlipAnimation',
  ExitingFromEvent: 'ExitingFromEvent',
  MeetingsListFetched: 'MeetingsListFetched',
  SchedulesChanged: 'SchedulesChanged',
  RefreshExtraCalls: 'RefreshExtraCalls',
  AppIsReady: 'AppIsReady',
  NotificationPushOptStatus: 'NotificationPushOptStatus',
  AddToGallery: 'AddToGallery',
  ChallengeCompleted: 'ChallengeCompleted',
} as const satisfies {[Name in keyof EventPayloads]: Name};
