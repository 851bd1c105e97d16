import {useEffect, useState} from 'react';

import {type MapLocationRecord} from '@/core/records/contentRecords';
import {fetchMapLocations} from '@/state/operations/mapOperations';

const NOTHING: MapLocationRecord[] = [];

/** What stands on a floor plan; an empty list until it has come. */
export function useMapInfo(interactivemapid: number): {imInfo: MapLocationRecord[]} {
  const [loaded, setLoaded] = useState({interactivemapid, locations: NOTHING});
  useEffect(() => {
    let isWanted = true;
    void fetchMapLocations(interactivemapid).then(locations => {
      if (isWanted && locations) setLoaded({interactivemapid, locations});
    });
    return () => {
      isWanted = false;
    };
  }, [interactivemapid]);
  return {imInfo: loaded.interactivemapid === interactivemapid ? loaded.locations : NOTHING};
}
