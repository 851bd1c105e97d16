import {StyleSheet} from 'react-native';

import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {type SessionRecord} from '@/core/records/contentRecords';
import {SKMargin} from '@/core/theme/sizes';
import {ScheduleListSessionItem} from '@/features/agenda/components/ScheduleListSessionItem';
import {SpeakerListCell} from '@/features/agenda/components/SpeakerListCell';
import {NewsItem} from '@/features/content/components/NewsItem';
import {NoteItem} from '@/features/content/components/NoteItem';
import {ExhibitorItem} from '@/features/exhibitors/components/ExhibitorItem';
import {SponsorItem} from '@/features/exhibitors/components/SponsorItem';
import {enterSession} from '@/ui/navigation/sessionOpener';
import {type Hit} from '../searchEvent';

const openExhibitor = (id: number) => NavigationUtil.navigate('ExhibitorDetails', {id});
const openSession = ({sessionid}: SessionRecord) => enterSession(sessionid);
const openSponsor = (id: number) => NavigationUtil.navigate('SponsorDetails', {id});

/** One thing that the global search has found on a menu tab. */
export function SearchItem({hit, tabid}: {hit: Hit; tabid: number}) {
  switch (hit.key) {
    case 'exhibitor':
      return <ExhibitorItem id={hit.exhibitor} type="list" showBookmark onPress={openExhibitor} />;
    case 'sponsor':
      return <SponsorItem id={hit.sponsor} type="list" onPress={openSponsor} />;
    case 'speaker':
      return <SpeakerListCell item={hit.speaker} hideBookmark />;
    case 'notes':
      return <NoteItem item={hit.note} />;
    case 'news':
      return (
        <NewsItem item={hit.news} onPress={id => NavigationUtil.navigate('NewsDetail', {apptabid: `${tabid}`, id})} />
      );
    default:
      return (
        <ScheduleListSessionItem
          item={hit.session}
          scheduleDate={hit.scheduleDate}
          hideBookmark
          style={styles.session}
          openDetails={openSession}
        />
      );
  }
}

const styles = StyleSheet.create({session: {marginHorizontal: SKMargin.m12, marginBottom: SKMargin.m8}});
