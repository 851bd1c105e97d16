import {useRoute} from '@react-navigation/native';
import {useCallback, useEffect, useMemo, useRef, useState} from 'react';
import {type LayoutChangeEvent, type LayoutRectangle} from 'react-native';

import {Common} from '@/core/common/Common';
import {type ScreenRoute} from '@/core/navigation/routes';
import {type MapLocationLinkRecord} from '@/core/records/contentRecords';
import {afterInteractions} from '@/core/ui/afterInteractions';
import {useSpeakerDetails} from '@/features/agenda/useSpeakerDetails';
import {isKeyboardShown} from '@/platform/keyboard';
import {openSessionWithId} from '@/ui/navigation/sessionOpener';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {type InteractivePlanRef} from './components/InteractivePlan';
import {drawLocations, spotOf} from './drawLocations';
import {type MapItem} from './getMapData';
import {indexOfLinked, type LinkKind, linksOf} from './mapLinks';
import {type PlanSize, readPlanSize} from './planSize';
import {showMapSearch} from './showMapSearch';
import {useMapInfo} from './useMapInfo';

type PopoverPlace = {index: number; from: LayoutRectangle};

const searched: readonly LinkKind[] = ['exhibitor', 'sponsor', 'speaker', 'session'];

/** A floor plan with what stands on it, what is shown of that, and the ways on. */
export function useInteractiveMap() {
  const {map, redirecttype, redirectid} = useRoute<ScreenRoute<'InteractiveMap'>>().params;
  const {navigate} = useRootNavigation();
  const {openSpeakerDetailsById} = useSpeakerDetails();
  const {imInfo} = useMapInfo(map.interactivemapid);
  const plan = useRef<InteractivePlanRef>(null);
  const [area, setArea] = useState({width: 0, height: 0});
  const [size, setSize] = useState<PlanSize>();
  const [popover, setPopover] = useState<PopoverPlace>();

  useEffect(() => {
    let isWanted = true;
    void readPlanSize(map).then(read => {
      if (isWanted) setSize(read);
    });
    return () => {
      isWanted = false;
    };
  }, [map]);

  const measureArea = useCallback(({nativeEvent: {layout}}: LayoutChangeEvent) => {
    // A new area shows the whole plan again, which nobody wants who only types.
    if (isKeyboardShown() || !layout.width || !layout.height) return;
    setArea(last =>
      last.width === layout.width && last.height === layout.height
        ? last
        : {width: layout.width, height: layout.height},
    );
  }, []);

  const hasShapes = Common.isHavingContent(map.mapsize);
  const shapes = useMemo(() => (size ? drawLocations(imInfo, size, hasShapes) : []), [imInfo, size, hasShapes]);

  const focusLocation = useCallback(
    (index: number) => {
      const spot = size && imInfo[index] && spotOf(shapes, imInfo[index], index, size);
      if (spot) plan.current?.reveal(spot, from => setPopover({index, from}));
    },
    [shapes, imInfo, size],
  );
  const hasArea = area.width > 0;
  useEffect(() => {
    if (!redirecttype || !redirectid || !hasArea) return undefined;
    const index = indexOfLinked(imInfo, redirecttype, redirectid);
    // The screen may still be on its way in.
    return afterInteractions(() => focusLocation(index));
  }, [redirecttype, redirectid, hasArea, imInfo, focusLocation]);

  const openLinkedItem = useCallback(
    (item: MapItem) => {
      if ('exhibitorid' in item) navigate('ExhibitorDetails', {id: item.exhibitorid});
      else if ('sponsorid' in item) navigate('SponsorDetails', {id: item.sponsorid});
      else if ('sessionid' in item) openSessionWithId(item.sessionid);
      else openSpeakerDetailsById(item.speakerid);
    },
    [navigate, openSpeakerDetailsById],
  );
  const openSearch = useCallback(() => {
    const showPlace = (link: MapLocationLinkRecord) => {
      const kind = searched.find(name => link[`${name}id`] !== undefined);
      if (kind) focusLocation(indexOfLinked(imInfo, kind, link[`${kind}id`] ?? 0));
    };
    showMapSearch({arrMapObjects: imInfo.flatMap(linksOf), onNavigateTap: showPlace, onCellTap: openLinkedItem});
  }, [imInfo, focusLocation, openLinkedItem]);

  return {
    map,
    plan,
    area,
    size,
    shapes,
    popover: popover && imInfo[popover.index] && {from: popover.from, location: imInfo[popover.index]},
    hasLocations: imInfo.length > 0,
    measureArea,
    showPopover: useCallback((index: number, from: LayoutRectangle) => setPopover({index, from}), []),
    closePopover: useCallback(() => setPopover(undefined), []),
    openLinkedItem,
    openSearch,
  };
}
