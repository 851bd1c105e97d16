/*
 * Ties every dashboard card name to the props its component takes and to a function that returns
 * that component. `CardInputs` drives the rest: `CardName` is the union of its keys, and the
 * mapped type of `cards` asks for one entry per key, whose component must accept the props listed
 * there. A new card therefore needs a line in both places, or the type check fails. Nothing here
 * decides whether a card is shown or draws it; a caller looks up a name, calls the entry and
 * renders the result with matching props.
 */
import {type ComponentType} from 'react';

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
 * Resolves to an object type without named keys. A card listed with it gets no data through props
 * and has to obtain what it shows in some other way.
 */
type Nothing = Record<never, never>;

/** A section shows the first items of a menu tab. */
type Section = {title: string; actionViewAll: () => void};

/** Everything that an event can put on its dashboard, with what each card is given. */
export type CardInputs = {
  ProfileCard: Nothing;
  /**
   * Either end may be missing, so the component has to cope with one date, both or none.
   */
  OverviewEventCountdown: {from?: string; till?: string};
  /** The action opens the messages, on the part of them that the parameters name. */
  OverviewSuggested: {actionViewAll: (params?: object) => void};
  NetworkingCard: Nothing;
  OverviewCompleteProfile: Nothing;
  OverviewActivities: Nothing;
  OverviewPulse: Nothing;
  OverviewUserInterest: Nothing;
  OverviewFeaturedProducts: Nothing;
  OverviewNewMessage: Nothing;
  QuickLinks: Nothing;
  OverviewPromoteSpeaker: Nothing;
  OverviewPromoteExhibitor: Nothing;
  OverviewPromoteAttendee: Nothing;
  OverviewAbout: Nothing;
  InlineAds: Nothing;
  /**
   * The intersection adds to the title and action of a section. One component serves two kinds of
   * list, and `ismeeting` tells it which one.
   */
  OverviewSchedules: Section & {id: string; ismeeting: boolean};
  OverviewSponsor: Section;
  OverviewExhibitor: Section;
  OverviewMaps: Section;
  OverviewSpeakers: Section;
  /**
   * The tab id is a string here, so a numeric id has to be converted first, for example 12 to
   * '12'.
   */
  OverviewNews: Section & {apptabid: string};
  OverviewSocial: Section;
  OverviewGamification: Section;
};

/**
 * Being derived from the keys, it follows when a card is added or removed above.
 */
export type CardName = keyof CardInputs;

/** The cards that the app has, a line for each. Its module runs when the card is first drawn. */
export const cards: {[Name in CardName]: () => ComponentType<CardInputs[Name]>} = {
  // Each entry returns the component itself, not an element. The import is read inside the arrow
  // function, so building the table touches none of the components.
  InlineAds: () => InlineAds,
  OverviewAbout: () => OverviewAbout,
  OverviewActivities: () => OverviewActivities,
  OverviewExhibitor: () => OverviewExhibitor,
  OverviewGamification: () => OverviewGamification,
  OverviewMaps: () => OverviewMaps,
  OverviewNews: () => OverviewNews,
  OverviewSchedules: () => OverviewSchedules,
  OverviewSocial: () => OverviewSocial,
  OverviewSpeakers: () => OverviewSpeakers,
  OverviewSponsor: () => OverviewSponsor,
  NetworkingCard: () => NetworkingCard,
  OverviewCompleteProfile: () => OverviewCompleteProfile,
  OverviewEventCountdown: () => OverviewEventCountdown,
  OverviewFeaturedProducts: () => OverviewFeaturedProducts,
  OverviewNewMessage: () => OverviewNewMessage,
  OverviewPromoteAttendee: () => OverviewPromoteAttendee,
  OverviewPromoteExhibitor: () => OverviewPromoteExhibitor,
  OverviewPromoteSpeaker: () => OverviewPromoteSpeaker,
  OverviewPulse: () => OverviewPulse,
  OverviewSuggested: () => OverviewSuggested,
  OverviewUserInterest: () => OverviewUserInterest,
  ProfileCard: () => ProfileCard,
  QuickLinks: () => QuickLinks,
};
