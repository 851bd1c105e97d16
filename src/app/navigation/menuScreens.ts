/*
 * Lists the kinds of screen that the side menu can open, each with its component and what its
 * header does differently. MenuNavigator lays each look over the usual one, so a row without a
 * look keeps the menu button, the tab's name and the search. The keys are also the first part of
 * the drawer's screen names, so a key can't be renamed here alone. Overview has to stay first,
 * because the drawer starts on its first screen.
 */
import {type MenuParams} from '@/core/navigation/routes';
import {Itinerary} from '@/features/agenda/Itinerary';
import {Schedule} from '@/features/agenda/Schedule';
import {Speaker} from '@/features/agenda/Speaker';
import {EventGuide} from '@/features/content/EventGuide';
import {News} from '@/features/content/News';
import {WebView} from '@/features/content/WebView';
import {Gamification} from '@/features/engagement/Gamification';
import {SurveyList} from '@/features/engagement/SurveyList';
import {Exhibitor} from '@/features/exhibitors/Exhibitor';
import {Maps} from '@/features/exhibitors/Maps';
import {Sponsor} from '@/features/exhibitors/Sponsor';
import {Overview} from '@/features/home/Overview';
import {AttendeesList} from '@/features/networking/AttendeesList';
import {Messages} from '@/features/networking/Messages';
import {TableMeetings} from '@/features/networking/TableMeetings';
import {CommunityCategory} from '@/features/social/CommunityCategory';
import {Gallery} from '@/features/social/Gallery';
import {Social} from '@/features/social/Social';
import {NavButtonType} from '@/ui/header/NavButtonType';
import {type ParamsIn, screen} from './screen';

/**
 * Both replace the usual search on the right. Messages, for one, ends up with the menu button on
 * the left, its own title and QR on the right.
 */
const {None, QR} = NavButtonType;

/** They lie beside the side menu. Each tab of the menu has a screen of its own. */
export const menuScreens = {
  Overview: screen<Partial<MenuParams> | undefined>(() => Overview),
  Speaker: screen<MenuParams>(() => Speaker),
  Sponsor: screen<MenuParams>(() => Sponsor),
  Exhibitor: screen<MenuParams>(() => Exhibitor),
  Schedule: screen<MenuParams>(() => Schedule),
  Meetings: screen<MenuParams>(() => TableMeetings),
  News: screen<MenuParams>(() => News),
  EventGuide: screen<MenuParams>(() => EventGuide, {right: None}),
  Gallery: screen<MenuParams>(() => Gallery),
  Community: screen<MenuParams>(() => CommunityCategory),
  Gamification: screen<MenuParams>(() => Gamification),
  Attendees: screen<MenuParams>(() => AttendeesList),
  Survey: screen<MenuParams>(() => SurveyList, {right: None}),
  Maps: screen<MenuParams>(() => Maps, {right: None}),
  Social: screen<MenuParams>(() => Social),
  WebView: screen<MenuParams>(() => WebView),
  Messages: screen<MenuParams & {segment?: 'suggested'}>(() => Messages, {text: 'kMessagesText', right: QR}),
  Itinerary: screen<MenuParams>(() => Itinerary, {text: 'kMyItinerary', right: None}),
};

/**
 * Gives the typed navigation the names and parameters of the table above. A new row is thereby
 * known without a second list to keep in step.
 */
declare module '@/core/navigation/routes' {
  interface ScreenParams {
    menu: ParamsIn<typeof menuScreens>;
  }
}
