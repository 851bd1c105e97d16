/*
 * Holds the table of screens that CommonNavigator hands to AppStack: for each name the component,
 * the parameters it takes and how its header begins. The components sit behind functions, so an
 * import is read when its screen is needed and not while this table is being built. The same table
 * supplies the parameter types for navigation.
 */
import {type EventRecord} from '@/core/records/eventRecords';
import {AppFilter} from '@/features/common/AppFilter';
import {AppMediaViewer} from '@/features/common/AppMediaViewer';
import {WebView} from '@/features/content/WebView';
import {AddPoll} from '@/features/engagement/AddPoll';
import {Signin} from '@/features/entry/Signin';
import {AppSettings} from '@/features/kiosk/AppSettings';
import {SupportChat} from '@/features/networking/support/SupportChat';
import {PulsePlayer} from '@/features/social/PulsePlayer';
import {NavButtonType} from '@/ui/header/NavButtonType';
import {type ParamsIn, screen} from './screen';

/** The page that a web screen shows. */
type WebSource = {uri: string; headers?: Record<string, string>} | {html: string; baseUrl?: string};

const {Cross} = NavButtonType;

/** They open from everywhere, outside an event too. */
export const commonScreens = {
  SignIn: screen<{event: EventRecord; disableBack?: boolean; credentials?: {email: string; passcode: string}}>(
    () => Signin,
    {text: 'kLoginText', left: Cross, options: {gestureEnabled: false}},
  ),
  /** `type` names the filter: a list, or the tab id of a schedule. */
  AppFilter: screen<{type: string; selectOnlyOne?: boolean; browseByText?: string; hiddenSections?: string[]}>(
    () => AppFilter,
  ),
  AddPoll: screen<{sessionid: number}>(() => AddPoll),
  Weblink: screen<{title?: string; source?: WebSource; hideActions?: boolean}>(() => WebView, {
    // The caller names the page. The title is optional, so this can give undefined.
    text: ({title}) => title,
    left: Cross,
  }),
  AppMediaViewer: screen<{
    tapIndex: number;
    mediaList: string[];
    screen?: string;
    associatedid?: number;
  }>(() => AppMediaViewer),
  /** Organisers open the conversation of somebody else. */
  SupportChat: screen<{thread?: {useremail: string; appuserid?: number | null}} | undefined>(() => SupportChat, {
    text: 'kHelpSupportText',
  }),
  PulsePlayer: screen<{index: number; id?: number}>(() => PulsePlayer, {
    options: {headerTransparent: true, header: () => null},
  }),
  AppSettings: screen<{type: 'session-checkin' | 'attendee-checkin'}>(() => AppSettings, {
    text: 'kSettings',
    left: Cross,
  }),
};

/**
 * Interfaces of the same name merge, so this adds one property to those that other tables put into
 * ScreenParams. It exists for the type checker and leaves nothing at run time.
 */
declare module '@/core/navigation/routes' {
  interface ScreenParams {
    common: ParamsIn<typeof commonScreens>;
  }
}
