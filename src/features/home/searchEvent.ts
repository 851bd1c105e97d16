import {Common} from '@/core/common/Common';
import {createSearch} from '@/core/common/createSearch';
import {type NewsRecord, type SessionRecord, type SpeakerRecord} from '@/core/records/contentRecords';
import {type MenuTabRecord} from '@/core/records/eventRecords';
import {type NoteRecord} from '@/core/records/userRecords';
import {createKeySearch} from '@/core/storage/createKeySearch';
import {ExhibitorModel} from '@/core/storage/schemas/ExhibitorModel';
import {SponsorModel} from '@/core/storage/schemas/SponsorModel';
import {selEventTags, selMenuTabs} from '@/state/appEvent/appEventSelectors';
import {type RootState} from '@/state/store';

/** What was found, by the kind of menu tab that holds it. A session comes with the day under which it is listed. */
export type Hit =
  | {key: 'exhibitor'; exhibitor: number}
  | {key: 'sponsor'; sponsor: number}
  | {key: 'speaker'; speaker: SpeakerRecord}
  | {key: 'notes'; note: NoteRecord}
  | {key: 'news'; news: NewsRecord}
  | {key: 'schedule'; session: SessionRecord; scheduleDate: string};

export type SearchSection = {key: Hit['key']; title: string; tabid: number; data: Hit[]};

/** Nothing that is searched for reaches from one field into the next. */
const joined = (...fields: (string | number | null | undefined)[]) => fields.filter(Boolean).join('\n');

const findExhibitors = createKeySearch(ExhibitorModel, {
  where: {isactive: true},
  columns: ['name', 'about', 'booth'],
});
const findSponsors = createKeySearch(SponsorModel, {where: {isactive: true}, columns: ['name', 'description']});
const searchSpeakers = createSearch<SpeakerRecord>(({firstname, lastname, email, company, position, phone}) =>
  joined(firstname, lastname, email, company, position, phone),
);
const searchNotes = createSearch<NoteRecord>(({note}) => joined(note));
const searchNews = createSearch<NewsRecord>(({newstitle, newscontent}) => joined(newstitle, newscontent));
const searchSessions = createSearch<SessionRecord>(({title, location, description}) =>
  joined(title, location, description),
);

/** A session is also found by the whole name of one of its tags. */
function findSessions(state: RootState, text: string, tabid: number): Hit[] {
  const tag = selEventTags(state).find(
    ({interest}) => Common.parseCurrentLanguageContent(interest)?.toLowerCase() === text.toLowerCase(),
  );
  const hasTag = ({tags}: SessionRecord) => !!tag && (tags ?? '').split(',').some(id => Number(id) === tag.interestid);
  return (state.appOther.schedules[tabid] ?? []).flatMap(({scheduledate, tracks}) => {
    const find = (sessions: SessionRecord[]) => {
      const found = searchSessions(sessions, text);
      return tag ? sessions.filter(session => found.includes(session) || hasTag(session)) : found;
    };
    // A session can stand in several tracks.
    const byId = new Map(tracks.flatMap(({sessions}) => find(sessions)).map(session => [session.sessionid, session]));
    return [...byId.values()].map((session): Hit => ({key: 'schedule', session, scheduleDate: scheduledate}));
  });
}

function hitsOf(state: RootState, {type, tabid}: MenuTabRecord, text: string): Hit[] {
  switch (type) {
    case 'exhibitor':
      return findExhibitors(text).map(exhibitor => ({key: type, exhibitor}));
    case 'sponsor':
      return findSponsors(text).map(sponsor => ({key: type, sponsor}));
    case 'speaker':
      return searchSpeakers(state.appOther.speakerList, text).map(speaker => ({key: type, speaker}));
    case 'notes':
      return searchNotes(state.appUser.notes, text).map(note => ({key: type, note}));
    case 'news':
      return searchNews(state.appOther.newsList[tabid] ?? [], text).map(news => ({key: type, news}));
    case 'schedule':
      return findSessions(state, text, tabid);
    default:
      return [];
  }
}

/** Searches what the app holds of the event, tab by tab in the order of its menu. With `initiator` only tabs of this kind. */
export const searchEvent = (state: RootState, text: string, initiator?: string): (MenuTabRecord & {hits: Hit[]})[] =>
  selMenuTabs(state)
    .filter(({type}) => !initiator || type === initiator)
    // Keyboards add a blank to each word that they complete.
    .map(tab => ({...tab, hits: hitsOf(state, tab, text.trim())}));

export const sectionsOf = (found: ReturnType<typeof searchEvent>): SearchSection[] =>
  found.flatMap(({name, tabid, hits}) => (hits[0] ? {key: hits[0].key, title: name, tabid, data: hits} : []));
