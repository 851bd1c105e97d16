/*
 * Runs the one comparison that the address names and leaves its promise on the window for whoever
 * drives the page. The platform is prepared first, then the chosen entry fills in its data and
 * returns the two functions to time. growEvent returns nothing, so its promise only tells that the
 * work is done.
 */
import {registerRootComponent} from 'expo';

import {preparePlatform} from '@/platform/prepare';
import {type Comparison} from './Comparison';
import {openConversation} from './conversation';
import {growEvent} from './growEvent';
import {kioskBadge, kioskPeople} from './kiosk';
import {scrollPeople, scrollPlan, scrollPosts} from './longLists';
import {openExhibitors} from './opening';
import {reloadEvent} from './reloading';
import {saveExhibitors, savePeople, saveSmallChange} from './saving';
import {scheduleDay} from './schedule';
import {searchEvent, searchExhibitors, searchPeople, searchSchedule} from './searching';
import {Stage} from './stage';

/** What each row of the measurement compares, filled with its data when it is called. */
const pages: Record<string, () => Comparison | Promise<Comparison> | void> = {
  growEvent: () => growEvent(),
  kioskBadge: () => kioskBadge(),
  kioskPeople: () => kioskPeople(),
  openConversation: () => openConversation(),
  openExhibitors: () => openExhibitors(),
  reloadEvent: () => reloadEvent(),
  saveExhibitors: () => saveExhibitors(),
  savePeople: () => savePeople(),
  saveSmallChange: () => saveSmallChange(),
  scheduleDay: () => scheduleDay(),
  scrollPeople: () => scrollPeople(),
  scrollPlan: () => scrollPlan(),
  scrollPosts: () => scrollPosts(),
  searchEvent: () => searchEvent(),
  searchExhibitors: () => searchExhibitors(),
  searchPeople: () => searchPeople(),
  searchSchedule: () => searchSchedule(),
};

// The slice drops the question mark: "?kioskBadge" picks kioskBadge. The entry is looked up at
// once but called only after the platform is ready.
Object.assign(window, {comparison: preparePlatform().then(pages[location.search.slice(1)])});

// Registered without waiting for the promise above.
registerRootComponent(Stage);
