/*
 * Checks which cards `placeCards` returns for a layout, in what order and with what props.
 * `dashboard` turns a string of layout names into the input, sending the settings through
 * `eventDictionary` as a raw row with JSON text. The tests then call `draw()` and look at the type
 * or props of the element it returns, so nothing has to be rendered.
 */
import {type ComponentType} from 'react';

import {type MenuTabRecord} from '@/core/records/eventRecords';
import {eventDictionary} from '@/state/dictionaries/eventDictionary';
import {type DashboardRecord} from './cards';
import {placeCards} from './placeCards';

const tab = (tabid: number, type: string): MenuTabRecord => ({tabid, type, name: `${type} ${tabid}`, taborder: tabid});
/**
 * `tabid` is the place plus one: `news` has the tabs 2 and 3, and `tabs[1]` is the first of them.
 */
const tabs = ['schedule', 'news', 'news', 'gallery', 'meetings', 'message'].map((type, place) => tab(place + 1, type));

function dashboard(layout: string, more: Partial<DashboardRecord> = {}, settings: object = {}): DashboardRecord {
  // `settings` is spread last, so a test that brings its own `overview_settings` replaces the
  // layout given here. The countdown test does that and passes '' as its layout.
  const row = {overview_settings: JSON.stringify({layout: layout.split(' ')}), ...settings};
  const event = eventDictionary({eventid: 1, eventsettings_by_eventid: [row]});
  return {settings: event.settings, tabs, isLoggedIn: true, openTab: () => undefined, ...more};
}

const guest = {isLoggedIn: false};
/**
 * Cuts off the last tab, `message`.
 */
const withoutMessages = {tabs: tabs.slice(0, 5)};
const newShare = {custom_settings: JSON.stringify({new_profile_share: true})};
const promotions = 'promoteyourself promoteattendee promoteexhibitor';

it.each<[string, DashboardRecord, string]>([
  [
    'the order of the layout',
    dashboard('about ads schedule profileinfo'),
    'OverviewAbout InlineAds OverviewSchedules ProfileCard',
  ],
  ['nothing for texts and tabs that have no card', dashboard('gallery constructor speaker about'), 'OverviewAbout'],
  ['the contacts of a user', dashboard('suggestedcontact newmessage'), 'OverviewSuggested OverviewNewMessage'],
  ['no contacts without the messages', dashboard('suggestedcontact newmessage', withoutMessages), ''],
  [
    'the way in for a guest',
    dashboard('suggestedcontact newmessage', {...guest, ...withoutMessages}),
    'NetworkingCard',
  ],
  [
    'what a guest may see',
    dashboard('completeprofile activities pulse userinterests countdown', guest),
    'OverviewEventCountdown',
  ],
  ['all promotions', dashboard(promotions), 'OverviewPromoteSpeaker OverviewPromoteAttendee OverviewPromoteExhibitor'],
  ['the one promotion beside the newer share', dashboard(promotions, {}, newShare), 'OverviewPromoteAttendee'],
  ['no quick links unless the event wants them', dashboard('quicklinks'), ''],
  ['quick links', dashboard('quicklinks', {}, {showquicklinksonhome: 1}), 'QuickLinks'],
])('places %s', (_case, given, expected) => {
  // The element's `type` is the component function, whose `name` is compared. The names are joined
  // in the order of the cards, and '' means that there are none.
  expect(
    placeCards(given)
      .map(({draw}) => (draw().type as ComponentType).name)
      .join(' '),
  ).toBe(expected);
});

it('gives a section the first tab of its type, and opens that', () => {
  const opened: unknown[] = [];
  const places = placeCards(dashboard('news meetings suggestedcontact', {openTab: (...call) => opened.push(call)}));
  // The empty object accepts whatever props the third card has; only its action is checked,
  // further down.
  expect(places.map(({draw}) => draw().props)).toMatchObject([
    {title: 'news 2', apptabid: '2'},
    {title: 'meetings 5', id: '5', ismeeting: true},
    {},
  ]);
  // Each action is called with the same params, to show which cards pass them on.
  for (const {draw} of places) {
    (draw().props as {actionViewAll: (params?: object) => void}).actionViewAll({segment: 'suggested'});
  }
  // The first two open their tab without the params. The contacts hand them on together with the
  // `message` tab, `tabs[5]`.
  expect(opened).toEqual([[tabs[1]], [tabs[4]], [tabs[5], {segment: 'suggested'}]]);
});

it('counts down to the event unless its settings say otherwise', () => {
  const settings = (countdown: object) => ({
    overview_settings: JSON.stringify({layout: ['countdown'], settings: {countdown}}),
  });
  // `[0]` fails the test if no card was placed, as there would be no `draw` to call.
  const inputs = (countdown: object) =>
    placeCards(dashboard('', {eventstartdate: '2030-06-03 09:00:00'}, settings(countdown)))[0].draw().props;
  // Without a `till` of its own the countdown ends at `eventstartdate`, and `from` is passed on as
  // it is. In the next case the `till` of the settings wins.
  expect(inputs({from: '2030-05-01'})).toEqual({from: '2030-05-01', till: '2030-06-03 09:00:00'});
  expect(inputs({till: '2030-06-04'})).toMatchObject({till: '2030-06-04'});
});
