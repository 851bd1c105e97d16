/*
 * Takes the maps from the store and hands them to a SectionStrip, which gets the section's own
 * props along with them and a renderer that makes a card of each.
 */
import {BackgroundColor} from '@/core/theme/SKColors';
import {MapDesign} from '@/features/exhibitors/components/MapDesign';
import {selMaps} from '@/state/appOther/appOtherSelectors';
import {useAppSelector} from '@/state/hooks';
import {type Section} from '../cards';
import {SectionStrip} from './SectionStrip';
import {wideCard} from './stripSizes';

export function OverviewMaps(section: Section) {
  const maps = useAppSelector(selMaps);
  // The list mixes two shapes, told apart by whether interactivemapid is present. The prefixes
  // keep their keys apart, and places, which have no such id, are keyed by display order and name
  // together.
  return (
    <SectionStrip
      {...section}
      items={maps}
      renderItem={map => (
        <MapDesign
          key={'interactivemapid' in map ? `plan ${map.interactivemapid}` : `place ${map.displayorder} ${map.name}`}
          item={map}
          style={[wideCard, BackgroundColor()]}
        />
      )}
    />
  );
}
