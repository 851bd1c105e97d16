/*
 * Draws the exhibitors of a dashboard section as narrow grid cards in a strip.
 */
import {ExhibitorItem} from '@/features/exhibitors/components/ExhibitorItem';
import {useExhibitorList} from '@/features/exhibitors/useExhibitorList';
import {type Section} from '../cards';
import {SectionStrip} from './SectionStrip';
import {MOST_CARDS, narrowCard} from './stripSizes';

export function OverviewExhibitor(section: Section) {
  // Asks for one more than MOST_CARDS, so that a longer list can be told from one of exactly that
  // length.
  const exhibitors = useExhibitorList(undefined, MOST_CARDS + 1);
  return (
    <SectionStrip
      {...section}
      items={exhibitors}
      renderItem={exhibitor => (
        <ExhibitorItem key={exhibitor.exhibitorid} item={exhibitor} type="grid" style={narrowCard} />
      )}
    />
  );
}
