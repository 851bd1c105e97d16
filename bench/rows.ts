/*
 * Holds the table of benchmarks as data: each row has the texts to print, the builds that must
 * exist first, and a function that takes the bench and gives the measured value as text. The
 * runner chooses rows by name, makes the builds in `needs`, and only then calls `measure` with the
 * browser and the server's address. Rows made by `ofPage` hand their name to `comparePage`; the
 * others call a comparison of their own, or read from disk what a build or an earlier run has
 * left.
 */
import {existsSync, readdirSync, readFileSync, statSync} from 'node:fs';
import {join} from 'node:path';

import {compareSplash, compareStart, watchStatusCheck} from './appStart';
import {type Bench, comparePage} from './compare';
import {compareHall} from './fullHall';

/**
 * The runner's `builds` is a Record over these names, so a name added here does not compile until
 * it has a builder there.
 */
export type Build = 'pages' | 'emptyPage' | 'app' | 'android';

interface Row {
  name: string;
  what: string;
  /**
   * Like `goal` a text for the table, not a number to compare with; the runner prints "-" where
   * either is missing.
   */
  floor?: string;
  goal?: string;
  /** What has to be built for it. */
  needs: Build[];
  measure: (bench: Bench) => string | Promise<string>;
}

/** What the row's own page in `pages` compares. */
function ofPage(name: string, row: Pick<Row, 'what' | 'floor' | 'goal'>, options?: {isLong: boolean}): Row {
  // The name does two jobs: it selects the row on the command line and the page for `comparePage`.
  // The row's own texts are spread last, but its type lets in none of the fields set before them.
  return {name, needs: ['pages'], measure: bench => comparePage(bench, name, options), ...row};
}

function sizeOf(folder: string, ending: RegExp): string {
  // The names are relative to the folder and reach into its subfolders, hence the join below. A
  // folder that is not there throws, so the build must have run.
  const bytes = readdirSync(folder, {recursive: true, encoding: 'utf8'})
    .filter(name => ending.test(name))
    .reduce((sum, name) => sum + statSync(join(folder, name)).size, 0);
  // Counts a million bytes to the megabyte: 3,456,789 bytes give "3.5 MB".
  return `${(bytes / 1e6).toFixed(1)} MB`;
}

const ofStart: Build[] = ['app', 'emptyPage', 'pages'];
const texts = 'plain texts';
const isLong = true;

/**
 * The order counts: the runner filters this list without sorting it, so rows are measured and
 * printed as they stand here.
 */
export const rows: Row[] = [
  ofPage('scheduleDay', {what: 'changing the day of 1,500 sessions on 12 tracks', floor: texts, goal: '1.5'}),
  ofPage('searchSchedule', {what: 'a letter typed in the search of 1,500 sessions', floor: texts, goal: '1.5'}),
  ofPage('searchExhibitors', {what: 'a letter typed in a directory of 5,000 exhibitors', floor: texts, goal: '1.5'}),
  ofPage('searchPeople', {what: 'a letter typed in a directory of 10,000 people', floor: texts, goal: '1.5'}),
  ofPage('searchEvent', {what: 'a letter typed in the search over a large event', floor: texts, goal: '2'}),
  ofPage('scrollPeople', {what: 'a frame while 10,000 people scroll', floor: texts, goal: '1.5'}),
  ofPage('scrollPosts', {what: 'a frame while 500 posts with pictures scroll', floor: texts, goal: '1.3'}),
  ofPage('scrollPlan', {what: 'a frame while a plan of 1,000 booths moves', floor: 'its picture alone', goal: '1.3'}),
  ofPage('openExhibitors', {
    what: 'opening a directory of 5,000 exhibitors until the first show',
    floor: 'one of 50',
    goal: '1.5',
  }),
  ofPage('openConversation', {what: 'opening a conversation of 10,000 messages', floor: 'one of 50', goal: '1.2'}),
  {
    name: 'fullHall',
    what: 'a frame of the live questions while 300 people ask, vote and like',
    floor: 'nobody does',
    goal: '1.1',
    needs: ['app'],
    measure: compareHall,
  },
  {
    name: 'startPaint',
    what: 'a cold start until something shows',
    floor: 'an empty page',
    goal: '1.5',
    needs: ofStart,
    measure: bench => compareStart(bench, 'first-contentful-paint'),
  },
  {
    name: 'startScreen',
    what: 'a cold start to the app’s own first screen, large event',
    floor: 'an empty page',
    goal: '3',
    needs: ofStart,
    measure: bench => compareStart(bench, 'own frame'),
  },
  {
    name: 'startDashboard',
    what: 'the event’s splash until the dashboard can be touched, large event',
    floor: 'the time that the splash has',
    goal: '1.1',
    needs: ofStart,
    measure: compareSplash,
  },
  {
    name: 'statusCheck',
    what: 'a quiet status check on the dashboard',
    goal: '0',
    needs: ofStart,
    measure: watchStatusCheck,
  },
  ofPage(
    'reloadEvent',
    {what: 'the longest block while a large event is loaded again unchanged', floor: '100 ms', goal: '1'},
    {isLong},
  ),
  ofPage('savePeople', {what: '10,000 attendees into store and disk', floor: 'fetch and parse', goal: '2'}, {isLong}),
  ofPage(
    'saveExhibitors',
    {what: '5,000 exhibitors into the database', floor: 'one prepared statement', goal: '1.5'},
    {isLong},
  ),
  ofPage(
    'saveSmallChange',
    {what: '1,000 small changes with 10,000 attendees', floor: 'with none', goal: '1.2'},
    {isLong},
  ),
  ofPage('kioskPeople', {what: 'a kiosk takes in 50,000 attendees', floor: 'fetch and parse', goal: '2'}, {isLong}),
  ofPage('kioskBadge', {what: 'from a code to its badge, 50,000 attendees', floor: '100', goal: '1.2'}, {isLong}),
  {
    name: 'browserBundle',
    what: 'the script for browsers',
    needs: ['app'],
    measure: () => sizeOf('build/web/_expo', /\.js$/),
  },
  {
    name: 'androidBundle',
    what: 'the script for Android',
    needs: ['android'],
    // The folder lies in the one that the runner names as `--output-dir` of the Android export;
    // the two must change together.
    measure: () => sizeOf('build/bench/android/_expo', /\.hbc$/),
  },
  {
    name: 'tests',
    what: 'the last whole run of npm test',
    goal: '900 s',
    needs: [],
    // Measures nothing itself, so it needs no build: a file that holds 812 gives "812 s".
    measure: () => (existsSync('build/testSeconds') ? `${readFileSync('build/testSeconds', 'utf8')} s` : 'not run yet'),
  },
];
