import {useEffect, useMemo} from 'react';

import {none} from '@/core/common/none';
import {parseJson} from '@/core/common/parseJson';
import {useAnswer} from '@/core/http/useAnswer';
import {useScreenFocus} from '@/core/navigation/useScreenFocus';
import {type MapLocationRecord} from '@/core/records/contentRecords';
import {createRealmObjects} from '@/core/storage/database';
import {useLiveRow} from '@/core/storage/liveRows';
import {FilterModel} from '@/core/storage/schemas/FilterModel';
import {fetchMapLocations} from '@/state/operations/mapOperations';
import {showNoAnswer} from '@/state/operations/showError';

const keyOf = (interactivemapid: number) => `plan ${interactivemapid}`;

async function load(interactivemapid: number) {
  const locations = await fetchMapLocations(interactivemapid);
  const row = {type: keyOf(interactivemapid), data: JSON.stringify(locations)};
  if (locations) createRealmObjects(FilterModel, [row], 'type');
  return locations;
}

/**
 * What stands on a floor plan: at once what stood there at the last visit, for halls without a network, and soon what
 * stands there now. The list stays the same object for as long as nothing in it changes.
 */
export function useMapInfo(interactivemapid: number): {imInfo: MapLocationRecord[]} {
  const kept = useLiveRow(FilterModel, keyOf(interactivemapid))?.data;
  const {hasFailed} = useAnswer(load, [interactivemapid]);
  const isMissing = hasFailed && kept === undefined;
  const hasFocus = useScreenFocus();
  useEffect(() => {
    if (isMissing && hasFocus) showNoAnswer();
  }, [isMissing, hasFocus]);
  return {imInfo: useMemo(() => parseJson<MapLocationRecord[]>(kept) ?? none, [kept])};
}
