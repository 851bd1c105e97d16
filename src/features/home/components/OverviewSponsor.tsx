/*
 * Shows sponsors as a strip of narrow grid cards.
 */
import {SponsorItem} from '@/features/exhibitors/components/SponsorItem';
import {useSponsorList} from '@/features/exhibitors/useSponsorList';
import {type Section} from '../cards';
import {SectionStrip} from './SectionStrip';
import {MOST_CARDS, narrowCard} from './stripSizes';

export function OverviewSponsor(section: Section) {
  // Asks for one above MOST_CARDS, so that a list that goes on can be told from one that just
  // fills the strip.
  const sponsors = useSponsorList(undefined, MOST_CARDS + 1);
  return (
    <SectionStrip
      {...section}
      items={sponsors}
      renderItem={sponsor => <SponsorItem key={sponsor.sponsorid} item={sponsor} type="grid" style={narrowCard} />}
    />
  );
}
