/*
 * Holds the state of an interactive floor plan and connects its parts. The locations and the
 * computed plan size together give the shapes, and the same size places the spot that is revealed
 * or marked. A location comes into view by a tap, by a search or by the route's redirect; the last
 * two go through focusLocation, which moves the plan before the popover opens. Two states are kept
 * apart: closing the popover clears its place, but the marked location stays.
 */
import {useRoute} from '@react-navigation/native';
import {useCallback, useEffect, useMemo, useRef, useState} from 'react';
import {type LayoutRectangle} from 'react-native';

import {Common} from '@/core/common/Common';
import {useAnswer} from '@/core/http/useAnswer';
import {type ScreenRoute} from '@/core/navigation/routes';
import {type MapLocationLinkRecord, type MapLocationRecord} from '@/core/records/contentRecords';
import {useSpeakerDetails} from '@/features/agenda/useSpeakerDetails';
import {enterSession} from '@/ui/navigation/sessionOpener';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {type InteractivePlanRef} from './components/InteractivePlan';
import {drawLocations, spotOf} from './drawLocations';
import {type MapItem} from './getMapData';
import {indexOfLinked, type LinkKind, linksOf} from './mapLinks';
import {computePlanSize} from './planSize';
import {showMapSearch} from './showMapSearch';
import {useMapInfo} from './useMapInfo';
import {useSteadyArea} from './useSteadyArea';

/** Longer than a screen takes to come in: nothing can be pointed at while it still moves. */
const ARRIVAL_MS = 400;

type PopoverPlace = {location: MapLocationRecord; from: LayoutRectangle};

/**
 * The order decides for a link that carries several ids: one with both an exhibitor's and a
 * session's id is looked up as the exhibitor.
 */
const searched: readonly LinkKind[] = ['exhibitor', 'sponsor', 'speaker', 'session'];

/** A floor plan with what stands on it, what is shown of that, and the ways on. */
export function useInteractiveMap() {
  const {map, redirecttype, redirectid} = useRoute<ScreenRoute<'InteractiveMap'>>().params;
  const {navigate} = useRootNavigation();
  const {openSpeakerDetailsById} = useSpeakerDetails();
  const {imInfo} = useMapInfo(map.interactivemapid);
  const plan = useRef<InteractivePlanRef>(null);
  const {value: size} = useAnswer(computePlanSize, [map]);
  const [popover, setPopover] = useState<PopoverPlace>();
  const [shown, setShown] = useState<MapLocationRecord>();
  const closePopover = useCallback(() => setPopover(undefined), []);
  const {area, measure} = useSteadyArea(closePopover);

  const hasShapes = Common.isHavingContent(map.mapsize);
  // Empty until the size is computed; focusLocation does nothing until then.
  const shapes = useMemo(() => (size ? drawLocations(imInfo, size, hasShapes) : []), [imInfo, size, hasShapes]);

  const focusLocation = useCallback(
    (index: number) => {
      // An index outside the list, such as -1, gives undefined here and ends in the return below.
      const location = imInfo[index];
      const spot = size && location && spotOf(shapes, location, index, size);
      if (!spot) return;
      setShown(location);
      // The popover waits for the callback of reveal, because its rectangle is where the location
      // stands once the plan has brought it into view.
      plan.current?.reveal(spot, from => setPopover({location, from}));
    },
    [shapes, imInfo, size],
  );
  // Waits for a measured area as well as a redirect. When the locations, shapes or area change
  // within the delay, the timer starts anew with the newer values; a change after it points at the
  // location once more.
  useEffect(() => {
    if (!redirecttype || !redirectid || !area.width) return undefined;
    const index = indexOfLinked(imInfo, redirecttype, redirectid);
    const timer = setTimeout(() => focusLocation(index), ARRIVAL_MS);
    return () => clearTimeout(timer);
  }, [redirecttype, redirectid, area, imInfo, focusLocation]);

  const showPopover = useCallback(
    (index: number, from: LayoutRectangle) => {
      // Unlike focusLocation, this needs no spot: the caller already knows the rectangle that was
      // touched, and the plan stays where it is.
      const location = imInfo[index];
      // The ground of a hall and its walls have nothing to tell.
      const isTelling = [location.locationname, location.boothno, linksOf(location)].some(Common.isHavingContent);
      if (!isTelling) return;
      setShown(location);
      setPopover({location, from});
    },
    [imInfo],
  );
  const openLinkedItem = useCallback(
    (item: MapItem) => {
      if ('exhibitorid' in item) navigate('ExhibitorDetails', {id: item.exhibitorid});
      else if ('sponsorid' in item) navigate('SponsorDetails', {id: item.sponsorid});
      else if ('sessionid' in item) enterSession(item.sessionid);
      else openSpeakerDetailsById(item.speakerid);
    },
    [navigate, openSpeakerDetailsById],
  );
  const openSearch = useCallback(() => {
    const showPlace = (link: MapLocationLinkRecord) => {
      const kind = searched.find(name => link[`${name}id`] !== undefined);
      // A link with none of the four ids is ignored. An id that is null still picks its kind and
      // is looked up as 0.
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
    /** Where the last location stands about which the user was told. */
    marked: size && shown && spotOf(shapes, shown, imInfo.indexOf(shown), size),
    popover,
    hasLocations: imInfo.length > 0,
    measureArea: measure,
    showPopover,
    closePopover,
    openLinkedItem,
    openSearch,
  };
}
