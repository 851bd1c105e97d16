/*
 * Gathers the records that the links of a floor plan point to. Exhibitors and sponsors come from
 * storage in one query each, which is given the ids, the active flag and the search text. Speakers
 * and sessions are looked up one by one in a single snapshot of the store and filtered here by
 * name. The result is a plain array that doesn't follow later changes.
 */
import {type MapLocationLinkRecord, type SessionRecord, type SpeakerRecord} from '@/core/records/contentRecords';
import {folded} from '@/core/storage/folded';
import {findRows} from '@/core/storage/liveRows';
import {ExhibitorModel} from '@/core/storage/schemas/ExhibitorModel';
import {SponsorModel} from '@/core/storage/schemas/SponsorModel';
import {selSessionById, selSpeakerById} from '@/state/appOther/appOtherSelectors';
import {store} from '@/state/store';
import {type ExhibitorRow} from './useExhibitorList';
import {type SponsorRow} from './useSponsorList';

export type MapItem = ExhibitorRow | SponsorRow | SpeakerRecord | SessionRecord;

const leftOut = ['responses', 'others'] as const;

/** What the links lead to, each once: exhibitors, sponsors, speakers, sessions. With a text only what it names. */
export function getMapData(links: readonly MapLocationLinkRecord[], searchText = ''): MapItem[] {
  const text = searchText.trim();
  const wanted = folded(text);
  // One matching name is enough, so a speaker can be found by either first or last name.
  const isNamed = (...names: (string | null | undefined)[]) => names.some(name => folded(name ?? '').includes(wanted));
  // Links without this key add nothing, and repeats collapse in order of first appearance: 5,
  // none, 5, 8 gives [5, 8].
  const idsOf = (key: keyof MapLocationLinkRecord) => [...new Set(links.flatMap(link => link[key] ?? []))];

  const state = store.getState();
  return [
    ...findRows(ExhibitorModel, {
      where: {isactive: true, exhibitorid: {isIn: idsOf('exhibitorid')}, contains: {text, columns: ['name', 'booth']}},
      without: [...leftOut, 'about'],
    }),
    ...findRows(SponsorModel, {
      where: {isactive: true, sponsorid: {isIn: idsOf('sponsorid')}, contains: {text, columns: ['name']}},
      without: [...leftOut, 'description'],
    }),
    ...idsOf('speakerid')
      .flatMap(id => selSpeakerById(state, {id}) ?? [])
      .filter(({firstname, lastname}) => isNamed(firstname, lastname)),
    ...idsOf('sessionid')
      .flatMap(id => selSessionById(state, {id}) ?? [])
      .filter(({title}) => isNamed(title)),
  ];
}
