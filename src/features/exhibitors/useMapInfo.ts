import {useEffect, useMemo} from 'react';

import {parseJson} from '@/core/common/parseJson';
import {useConnected} from '@/core/http/useConnected';
import {type MapLocationRecord} from '@/core/records/contentRecords';
import {createRealmObjects} from '@/core/storage/database';
import {useLiveRow} from '@/core/storage/liveRows';
import {FilterModel} from '@/core/storage/schemas/FilterModel';
import {fetchMapLocations} from '@/state/operations/mapOperations';

const NOTHING: MapLocationRecord[] = [];

/**
 * What stands on a floor plan: at once what stood there at the last visit, for halls without a network, and soon what
 * stands there now. The list stays the same object for as long as nothing in it changes.
 */
export function useMapInfo(interactivemapid: number): {imInfo: MapLocationRecord[]} {
  const type = `plan ${interactivemapid}`;
  const isConnected = useConnected();
  const kept = useLiveRow(FilterModel, type)?.data;
  const imInfo = useMemo(() => parseJson<MapLocationRecord[]>(kept) ?? NOTHING, [kept]);

  useEffect(() => {
    async function refresh() {
      const locations = await fetchMapLocations(interactivemapid);
      if (!locations) return;
      createRealmObjects(FilterModel, [{type, data: JSON.stringify(locations)}], 'type');
    }
    if (isConnected) void refresh();
  }, [interactivemapid, type, isConnected]);
  return {imInfo};
}
