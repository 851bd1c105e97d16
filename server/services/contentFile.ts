/*
 * Builds the content of an event that all its guests share: companies, speakers, news, maps,
 * guide, challenges and schedules in one object. Rows are picked by event and opened by their
 * table, and some lists are then trimmed, grouped by tab or given counts. Several of the lists are
 * exported because the directory serves them singly as well, so a change to their shape shows in
 * both places.
 */
import {eventRow} from '../domain/eventRows';
import {questTasks} from '../domain/quests';
import {translations} from '../seed/translations';
import {type Row} from '../tables/schema';
import {type AnyRow, type Database, type Table} from '../tables/Table';
import {allSchedules} from './schedules';

/**
 * A language without an entry here is listed under its key, so 'de' would have the title 'de'.
 */
const languageNames: Record<string, string> = {en: 'English', fr: 'Français', ar: 'العربية'};

function ofEvent<R extends {eventid: number}>(table: Table<R>, eventid: number): AnyRow[] {
  return table.filter(row => row.eventid === eventid).map(row => table.open(row));
}

/**
 * Takes the form's answers out of a company's row, so the lists of companies do not carry them.
 * The company's own page gets them as its checkout.
 */
function withoutAnswers({responses: _responses, ...row}: AnyRow): AnyRow {
  return row;
}

/** The rows of each tab under its id. */
function byTab(rows: AnyRow[], tabs: Row<'apptabs'>[], type: string): AnyRow {
  const wished = tabs.filter(tab => tab.tabslected === type);
  // Each tab of the type gets an entry, with an empty list if it has no rows. Rows whose tab is of
  // another type are dropped.
  return Object.fromEntries(wished.map(({apptabid}) => [apptabid, rows.filter(row => row.apptabid === apptabid)]));
}

export function mapsOf(db: Database, eventid: number): AnyRow {
  return {location: ofEvent(db.places, eventid), interactive: ofEvent(db.maps, eventid)};
}

export function exhibitorsOf(db: Database, eventid: number): AnyRow[] {
  return ofEvent(db.exhibitors, eventid).map(withoutAnswers);
}

export function sponsorsOf(db: Database, eventid: number): AnyRow[] {
  return ofEvent(db.sponsor, eventid).map(withoutAnswers);
}

export function speakersOf(db: Database, eventid: number): AnyRow[] {
  return ofEvent(db.speaker, eventid);
}

function challengesOf(db: Database, eventid: number): AnyRow[] {
  // A challenge with a parent is not listed by itself. For a quest the tasks are fetched and
  // nested in its row.
  return ofEvent(db.gamification_challenge, eventid)
    .filter(row => row.challengeidfk === null && row.isactive === 1)
    .map(row =>
      row.challengetype === 'quest'
        ? {...row, gamification_challenge_by_challengeidfk: questTasks({db}, Number(row.id))}
        : row,
    );
}

export function categoriesOf(db: Database, eventid: number): AnyRow[] {
  // The categories of a person are ids joined by commas. Splitting them matters: a person with
  // '12,7' counts for 12 and for 7, but not for 1 or 2.
  const people = db.appuser.filter(person => person.eventid === eventid);
  return ofEvent(db.usercategories, eventid).map(row => ({
    ...row,
    count: people.filter(person => person.usercategory.split(',').includes(String(row.id))).length,
  }));
}

/** The language of a content file: the one asked for, or the event's own. */
export function languageFor(event: Row<'event'>, language: string | undefined): string | undefined {
  // With 'en,fr' as the event's languages, 'fr' is accepted and 'de' gives undefined. Whoever
  // calls this has to deal with undefined before building a file.
  if (!language) return event.ownlanguage;
  return event.languages.split(',').includes(language) ? language : undefined;
}

/** Everything about an event that is the same for all its guests, made anew from the rows. */
export function contentFile(db: Database, event: Row<'event'>, language: string): AnyRow {
  const {eventid} = event;
  const tabs = db.apptabs.filter(tab => tab.eventid === eventid);
  const texts = translations[language];
  // The cast gives the sort below numbers to subtract. Sorting in place touches no stored order,
  // since `ofEvent` returns a new array.
  const guide = ofEvent(db.doc_faqs, eventid) as Row<'doc_faqs'>[];
  // Members that may be absent are spread in only when there is something to send: the
  // translations of a language that has texts, and the category name of an interest when it is not
  // null. The guide is ordered by category first, so an entry with orders 1 and 5 precedes one
  // with 2 and 1. A tab has one web page; of several rows for the same tab the last remains.
  return {
    'tr-lang': language,
    ...(texts && {translations: JSON.stringify(texts)}),
    languages: event.languages.split(',').map(key => ({key, title: languageNames[key] ?? key})),
    eventinfo: eventRow(db, event),
    tabs: tabs.map(tab => db.apptabs.open(tab)),
    usercategories: categoriesOf(db, eventid),
    interests: ofEvent(db.interests, eventid).map(({category_name: category, ...row}) => ({
      ...row,
      ...(category !== null && {category_name: category}),
    })),
    ads: ofEvent(db.ads, eventid),
    eventguide: guide.sort(
      (left, right) => left.displaycategoryorder - right.displaycategoryorder || left.displayorder - right.displayorder,
    ),
    exhibitors: exhibitorsOf(db, eventid),
    sponsors: sponsorsOf(db, eventid),
    speakers: speakersOf(db, eventid),
    news: byTab(ofEvent(db.news, eventid), tabs, 'news'),
    webview: Object.fromEntries(
      ofEvent(db.webpages, eventid).map(({apptabid, websiteurl, htmlcontent}) => [apptabid, {websiteurl, htmlcontent}]),
    ),
    maps: mapsOf(db, eventid),
    gamification: challengesOf(db, eventid),
    schedules: allSchedules(db, eventid, 0),
  };
}
