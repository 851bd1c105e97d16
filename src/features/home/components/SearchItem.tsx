/*
 * Turns one search hit into the list row for its kind. `hit.key` tells the variants of `Hit`
 * apart, and each branch hands the matching field to a row component of another feature:
 * exhibitors and sponsors as `id`, the others as `item`.
 */
import {StyleSheet} from 'react-native';

import {SKMargin} from '@/core/theme/sizes';
import {ScheduleListSessionItem} from '@/features/agenda/components/ScheduleListSessionItem';
import {SpeakerListCell} from '@/features/agenda/components/SpeakerListCell';
import {NewsItem} from '@/features/content/components/NewsItem';
import {NoteItem} from '@/features/content/components/NoteItem';
import {ExhibitorItem} from '@/features/exhibitors/components/ExhibitorItem';
import {SponsorItem} from '@/features/exhibitors/components/SponsorItem';
import {type Hit} from '../searchEvent';

/** One thing that the global search has found. */
export function SearchItem({hit}: {hit: Hit}) {
  switch (hit.key) {
    case 'exhibitor':
      return <ExhibitorItem id={hit.exhibitor} type="list" showBookmark />;
    case 'sponsor':
      return <SponsorItem id={hit.sponsor} type="list" />;
    case 'speaker':
      return <SpeakerListCell item={hit.speaker} hideBookmark />;
    case 'notes':
      return <NoteItem item={hit.note} />;
    case 'news':
      return <NewsItem item={hit.news} />;
    // Whatever isn't named above is drawn as a session. A new kind of hit needs its own case
    // before this one.
    default:
      return (
        <ScheduleListSessionItem
          item={hit.session}
          scheduleDate={hit.scheduleDate}
          hideBookmark
          style={styles.session}
        />
      );
  }
}

const styles = StyleSheet.create({session: {marginHorizontal: SKMargin.m12, marginBottom: SKMargin.m8}});
