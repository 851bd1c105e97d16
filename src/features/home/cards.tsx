/*
 * Decides which dashboard cards a user gets and prepares the functions that draw them. Both tables
 * work in two steps: the outer call receives the data and returns a drawing function, and only
 * calling that function creates the element. Entries of `ownCards` look at the whole dashboard and
 * may return a falsy value, which means there is no card, while entries of `sections` receive a
 * ready title and action plus their tab and always return a drawing function. Keys are plain
 * strings, so a lookup by a name that is not in the table gives undefined at run time although the
 * type does not say so.
 */
import {type ReactElement} from 'react';

import {type EventSettingsRecord, type MenuTabRecord} from '@/core/records/eventRecords';
import {InlineAds} from './components/InlineAds';
import {NetworkingCard} from './components/NetworkingCard';
import {OverviewAbout} from './components/OverviewAbout';
import {OverviewActivities} from './components/OverviewActivities';
import {OverviewCompleteProfile} from './components/OverviewCompleteProfile';
import {OverviewEventCountdown} from './components/OverviewEventCountdown';
import {OverviewExhibitor} from './components/OverviewExhibitor';
import {OverviewFeaturedProducts} from './components/OverviewFeaturedProducts';
import {OverviewGamification} from './components/OverviewGamification';
import {OverviewMaps} from './components/OverviewMaps';
import {OverviewNewMessage} from './components/OverviewNewMessage';
import {OverviewNews} from './components/OverviewNews';
import {OverviewPromoteAttendee} from './components/OverviewPromoteAttendee';
import {OverviewPromoteExhibitor} from './components/OverviewPromoteExhibitor';
import {OverviewPromoteSpeaker} from './components/OverviewPromoteSpeaker';
import {OverviewPulse} from './components/OverviewPulse';
import {OverviewSchedules} from './components/OverviewSchedules';
import {OverviewSocial} from './components/OverviewSocial';
import {OverviewSpeakers} from './components/OverviewSpeakers';
import {OverviewSponsor} from './components/OverviewSponsor';
import {OverviewSuggested} from './components/OverviewSuggested';
import {OverviewUserInterest} from './components/OverviewUserInterest';
import {ProfileCard} from './components/ProfileCard';
import {QuickLinks} from './components/quickLinks/QuickLinks';

/**
 * What the entries of `ownCards` decide on. Settings and start date are optional, so an entry must
 * give a sensible result before they are present.
 */
export type DashboardRecord = {
  settings?: EventSettingsRecord;
  eventstartdate?: string;
  /** The side menu's tabs that are open to the user, in their order. */
  tabs: MenuTabRecord[];
  isLoggedIn: boolean;
  openTab: (tab: MenuTabRecord, params?: object) => void;
};

/** What a card gets that shows the first items of a menu tab. */
export type Section = {title: string; actionViewAll: () => void};

/** Draws a card. Its module runs when that is first done. */
export type DrawCard = () => ReactElement;

/**
 * Takes the first tab of type 'message', or undefined when the user has none open. Cards that lead
 * to messages depend on it.
 */
const messagesOf = ({tabs}: DashboardRecord) => tabs.find(({type}) => type === 'message');

/** Events with the newer way to share a profile don't need the older cards. */
const hasOlderShare = ({isLoggedIn, settings}: DashboardRecord) =>
  isLoggedIn && !settings?.custom_settings.new_profile_share;

/** The cards that a dashboard can have beside its sections, by their names in the event's layout. */
export const ownCards: Record<string, (dashboard: DashboardRecord) => DrawCard | false | undefined> = {
  // The outer function ignores the dashboard, so this card is offered to everyone, logged in or
  // not.
  profileinfo: () => () => <ProfileCard />,
  countdown({settings, eventstartdate}) {
    // The empty object lets the destructuring succeed when settings or the countdown are absent;
    // both dates are then undefined.
    const {from, till} = settings?.overview_settings.settings?.countdown ?? {};
    // `||` also replaces an empty string: with till '' and a start date of '2030-05-01' the
    // countdown gets '2030-05-01'. `from` has no such fallback.
    return () => <OverviewEventCountdown from={from} till={till || eventstartdate} />;
  },
  // Three outcomes: the networking card for a guest, the suggestions for a logged-in user with a
  // messages tab, and no card for a logged-in user without one.
  suggestedcontact(dashboard) {
    if (!dashboard.isLoggedIn) return () => <NetworkingCard />;
    const tab = messagesOf(dashboard);
    // The tab is captured here, so the action opens the very tab that was found, and hands its
    // parameters on.
    return tab && (() => <OverviewSuggested actionViewAll={params => dashboard.openTab(tab, params)} />);
  },
  completeprofile: ({isLoggedIn}) => isLoggedIn && (() => <OverviewCompleteProfile />),
  activities: ({isLoggedIn}) => isLoggedIn && (() => <OverviewActivities />),
  pulse: ({isLoggedIn}) => isLoggedIn && (() => <OverviewPulse />),
  userinterests: ({isLoggedIn}) => isLoggedIn && (() => <OverviewUserInterest />),
  featuredproducts: () => () => <OverviewFeaturedProducts />,
  // Needs both a login and a messages tab; the tab itself is used only as a condition.
  newmessage: dashboard => dashboard.isLoggedIn && messagesOf(dashboard) && (() => <OverviewNewMessage />),
  quicklinks: ({settings}) => settings?.showquicklinksonhome && (() => <QuickLinks />),
  // Without settings the test for the newer sharing yields undefined, so a logged-in user gets
  // this card until settings say otherwise.
  promoteyourself: dashboard => hasOlderShare(dashboard) && (() => <OverviewPromoteSpeaker />),
  promoteexhibitor: dashboard => hasOlderShare(dashboard) && (() => <OverviewPromoteExhibitor />),
  // Depends on the login alone, unlike the two entries before it.
  promoteattendee: ({isLoggedIn}) => isLoggedIn && (() => <OverviewPromoteAttendee />),
  about: () => () => <OverviewAbout />,
  ads: () => () => <InlineAds />,
};

/** The cards that show the first items of a menu tab, by its type. */
export const sections: Record<string, (section: Section, tab: MenuTabRecord) => DrawCard> = {
  // The template string turns the tab id into the string that the component's `id` expects. This
  // entry and the next differ only in `ismeeting`.
  schedule:
    (section, {tabid}) =>
    () => <OverviewSchedules {...section} id={`${tabid}`} ismeeting={false} />,
  meetings:
    (section, {tabid}) =>
    () => <OverviewSchedules {...section} id={`${tabid}`} ismeeting />,
  sponsor: section => () => <OverviewSponsor {...section} />,
  exhibitor: section => () => <OverviewExhibitor {...section} />,
  maps: section => () => <OverviewMaps {...section} />,
  speaker: section => () => <OverviewSpeakers {...section} />,
  news:
    (section, {tabid}) =>
    () => <OverviewNews {...section} apptabid={`${tabid}`} />,
  social: section => () => <OverviewSocial {...section} />,
  gamification: section => () => <OverviewGamification {...section} />,
};
