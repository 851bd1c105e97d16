import {Common} from '@/core/common/Common';
import {type NewsRecord, type SessionRecord, type SpeakerRecord} from '@/core/records/contentRecords';
import {type MenuTabRecord} from '@/core/records/eventRecords';
import {type NoteRecord} from '@/core/records/userRecords';
import {findRows} from '@/core/storage/liveRows';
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

type Search = {text: string; matches: (...fields: (string | number | null | undefined)[]) => boolean; state: RootState};

function findSessions({text, matches, state}: Search, tabid: number): Hit[] {
  const tag = selEventTags(state).find(({interest}) => interest.toLowerCase() === text.toLowerCase());
  const hasTag = (tags: string | null | undefined) =>
    !!tag && (tags ?? '').split(',').some(id => Number(id) === tag.interestid);
  const hits: Hit[] = [];
  for (const {scheduledate, tracks} of state.appOther.schedules[tabid] ?? []) {
    for (const session of tracks.flatMap(track => track.sessions)) {
      const {title, location, description, tags} = session;
      if (matches(title, location, description) || hasTag(tags)) {
        hits.push({key: 'schedule', session, scheduleDate: scheduledate});
      }
    }
  }
  return hits;
}

function hitsOf({type, tabid}: MenuTabRecord, search: Search): Hit[] {
  const {text, matches, state} = search;
  switch (type) {
    case 'exhibitor':
      return findRows(ExhibitorModel, {
        where: {isactive: true, contains: {text, columns: ['name', 'about', 'booth']}},
        without: ['about'],
      }).map(({exhibitorid}) => ({key: type, exhibitor: exhibitorid}));
    case 'sponsor':
      return findRows(SponsorModel, {
        where: {isactive: true, contains: {text, columns: ['name', 'description']}},
        without: ['description'],
      }).map(({sponsorid}) => ({key: type, sponsor: sponsorid}));
    case 'speaker':
      return state.appOther.speakerList
        .filter(({firstname, lastname, email, company, position, phone}) =>
          matches(firstname, lastname, email, company, position, phone),
        )
        .map(speaker => ({key: type, speaker}));
    case 'notes':
      return state.appUser.notes.filter(({note}) => matches(note)).map(note => ({key: type, note}));
    case 'news':
      return (state.appOther.newsList[tabid] ?? [])
        .filter(({newstitle, newscontent}) => matches(newstitle, newscontent))
        .map(news => ({key: type, news}));
    case 'schedule':
      return findSessions(search, tabid);
    default:
      return [];
  }
}

/** Searches what the app holds of the event, tab by tab in the order of its menu. With `initiator` only tabs of this kind. */
export function searchEvent(state: RootState, text: string, initiator?: string): (MenuTabRecord & {hits: Hit[]})[] {
  const pattern = new RegExp(Common.escapeRegExp(text), 'iu');
  const matches: Search['matches'] = (...fields) => fields.some(field => field != null && pattern.test(`${field}`));
  return selMenuTabs(state)
    .filter(({type}) => !initiator || type === initiator)
    .map(tab => ({...tab, hits: hitsOf(tab, {text, matches, state})}));
}

export const sectionsOf = (found: ReturnType<typeof searchEvent>): SearchSection[] =>
  found.flatMap(({name, tabid, hits}) => (hits[0] ? {key: hits[0].key, title: name, tabid, data: hits} : []));
