import {parseRecord} from '@/core/common/parseJson';
import {allOf, is} from '@/core/http/filter';
import {ApiResourcesT} from '@/core/http/resources';
import {type MapLocationRecord} from '@/core/records/contentRecords';
import {ofEvent, readTable} from '@/state/requests';

const kinds = ['exhibitor', 'session', 'speaker', 'sponsor'] as const;
const relations = kinds.map(kind => [`interactivemaplocation_${kind}_link_by_locationid`, `${kind}id`] as const);

type LocationRow = Omit<MapLocationRecord, 'properties'> & {properties?: unknown};

/** What stands on a floor plan, in the order in which it is drawn; nothing when the back end refused. */
export async function fetchMapLocations(interactivemapid: number): Promise<MapLocationRecord[] | undefined> {
  const rows = await readTable<LocationRow>(ApiResourcesT.interactivemap_locations, {
    filter: allOf(ofEvent(), is('interactivemapid', interactivemapid)),
    related: relations.map(([relation]) => relation).join(', '),
    ...Object.fromEntries(relations.map(([relation, id]) => [`${relation}.fields`, id])),
  });
  // A text that can't be read costs its own shape its look, and no other shape anything.
  const locations = rows?.map((row): MapLocationRecord => ({...row, properties: parseRecord(row.properties)}));
  const heightOf = ({properties}: MapLocationRecord) => Number(properties.zindex) || 0;
  return locations?.sort((a, b) => heightOf(a) - heightOf(b));
}
