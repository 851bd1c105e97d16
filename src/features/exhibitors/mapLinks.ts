import {type MapLocationLinkRecord, type MapLocationRecord} from '@/core/records/contentRecords';

export type LinkKind = 'exhibitor' | 'session' | 'speaker' | 'sponsor';

/** In the order in which the links of a location are listed. */
const kinds: readonly LinkKind[] = ['exhibitor', 'session', 'speaker', 'sponsor'];

const linksOfKind = (location: MapLocationRecord, kind: LinkKind): MapLocationLinkRecord[] =>
  location[`interactivemaplocation_${kind}_link_by_locationid`] ?? [];

export const linksOf = (location: MapLocationRecord) => kinds.flatMap(kind => linksOfKind(location, kind));

/** Where something stands: the first place in drawing order, or -1. */
export const indexOfLinked = (locations: readonly MapLocationRecord[], kind: LinkKind, id: number): number =>
  locations.findIndex(location => linksOfKind(location, kind).some(link => link[`${kind}id`] === id));
