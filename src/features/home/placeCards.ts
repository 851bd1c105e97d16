import {type EventSettingsRecord, type MenuTabRecord} from '@/core/records/eventRecords';
import {type CardInputs, type CardName} from './cards';

/** A card with its inputs. */
type CardPlace = {[Name in CardName]: {card: Name; inputs: CardInputs[Name]}}[CardName];

export type DashboardRecord = {
  settings?: EventSettingsRecord;
  eventstartdate?: string;
  /** The side menu's tabs that are open to the user, in their order. */
  tabs: MenuTabRecord[];
  isLoggedIn: boolean;
  openTab: (tab: MenuTabRecord, params?: object) => void;
};

type Rule = (dashboard: DashboardRecord) => CardPlace | false | undefined;

const place = <Name extends CardName>(card: Name, inputs: CardInputs[Name]) => ({card, inputs}) as CardPlace;
const always =
  (card: CardName): Rule =>
  () =>
    place(card, {});
const signedIn =
  (card: CardName): Rule =>
  ({isLoggedIn}) =>
    isLoggedIn && place(card, {});
/** Events with the newer way to share a profile don't need these. */
const olderShare =
  (card: CardName): Rule =>
  ({isLoggedIn, settings}) =>
    isLoggedIn && !settings?.custom_settings.new_profile_share && place(card, {});

const messagesOf = ({tabs}: DashboardRecord) => tabs.find(({type}) => type === 'message');

const ownCards: Record<string, Rule> = {
  profileinfo: always('ProfileCard'),
  countdown({settings, eventstartdate}) {
    const {from, till} = settings?.overview_settings.settings?.countdown ?? {};
    return place('OverviewEventCountdown', {from, till: till || eventstartdate});
  },
  suggestedcontact(dashboard) {
    if (!dashboard.isLoggedIn) return place('NetworkingCard', {});
    const tab = messagesOf(dashboard);
    return tab && place('OverviewSuggested', {actionViewAll: params => dashboard.openTab(tab, params)});
  },
  completeprofile: signedIn('OverviewCompleteProfile'),
  activities: signedIn('OverviewActivities'),
  pulse: signedIn('OverviewPulse'),
  userinterests: signedIn('OverviewUserInterest'),
  featuredproducts: always('OverviewFeaturedProducts'),
  newmessage: dashboard => dashboard.isLoggedIn && messagesOf(dashboard) && place('OverviewNewMessage', {}),
  quicklinks: ({settings}) => settings?.showquicklinksonhome && place('QuickLinks', {}),
  promoteyourself: olderShare('OverviewPromoteSpeaker'),
  promoteexhibitor: olderShare('OverviewPromoteExhibitor'),
  promoteattendee: signedIn('OverviewPromoteAttendee'),
  about: always('OverviewAbout'),
  ads: always('InlineAds'),
};

/** By the type of their menu tab. */
const sections: Record<string, (tab: MenuTabRecord, section: CardInputs['OverviewSponsor']) => CardPlace> = {
  schedule: ({tabid}, section) => place('OverviewSchedules', {...section, id: `${tabid}`, ismeeting: false}),
  meetings: ({tabid}, section) => place('OverviewSchedules', {...section, id: `${tabid}`, ismeeting: true}),
  sponsor: (_tab, section) => place('OverviewSponsor', section),
  exhibitor: (_tab, section) => place('OverviewExhibitor', section),
  maps: (_tab, section) => place('OverviewMaps', section),
  speaker: (_tab, section) => place('OverviewSpeakers', section),
  news: ({tabid}, section) => place('OverviewNews', {...section, apptabid: `${tabid}`}),
  social: (_tab, section) => place('OverviewSocial', section),
  gamification: (_tab, section) => place('OverviewGamification', section),
};

/** The cards that the event's layout puts on the dashboard of this user. A layout may name a card twice. */
export function placeCards(dashboard: DashboardRecord): (CardPlace & {key: string})[] {
  const {settings, tabs, openTab} = dashboard;
  const placeOne = (key: string) => {
    if (Object.hasOwn(ownCards, key)) return ownCards[key](dashboard);
    const tab = Object.hasOwn(sections, key) && tabs.find(({type}) => type === key);
    return tab && sections[key](tab, {title: tab.name, actionViewAll: () => openTab(tab)});
  };
  return (settings?.overview_settings.layout ?? []).flatMap((key, position) => {
    const placed = placeOne(key);
    return placed ? {...placed, key: `${key} ${position}`} : [];
  });
}
