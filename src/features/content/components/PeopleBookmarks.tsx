/*
 * Two bookmark tabs, one for speakers and one for attendees, hand their rows to the same
 * BookmarkedList and differ in where those rows come from. Speakers arrive ready to draw from
 * useSpeakerInfo, while an attendee bookmark is followed by its typeid to a person in the store.
 */
import {StyleSheet} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {SKMargin} from '@/core/theme/sizes';
import {SpeakerListCell} from '@/features/agenda/components/SpeakerListCell';
import {useSpeakerInfo} from '@/features/agenda/useSpeakerInfo';
import {selAttendeeById} from '@/state/appAttendees/appAttendeesSelectors';
import {getBookmarkInfoByType} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {AttendeeCell} from '@/ui/people/AttendeeCell';
import {BookmarkedList} from './BookmarkedList';

export function SpeakerBookmark({appTabName}: {appTabName: string}) {
  const {speakerList} = useSpeakerInfo(true);
  return (
    <BookmarkedList
      title={appTabName}
      emptyImage={images.blankContents.noSchedule}
      data={speakerList}
      keyExtractor={({speakerid}) => `${speakerid}`}
      renderItem={({item}) => <SpeakerListCell item={item} />}
    />
  );
}

export function AttendeeBookmark({appTabName}: {appTabName: string}) {
  // Two ids are in play: bookmarkid names the row for the list, typeid names the attendee that the
  // row draws.
  const bookmarks = useAppSelector(state => getBookmarkInfoByType(state, {type: 'user'}));
  return (
    <BookmarkedList
      title={appTabName}
      emptyImage={images.blankContents.noUsers}
      data={bookmarks}
      keyExtractor={({bookmarkid}) => `${bookmarkid}`}
      renderItem={({item}) => <BookmarkedPerson appuserid={item.typeid} />}
    />
  );
}

/** Nobody is shown who has left the directory. */
function BookmarkedPerson({appuserid}: {appuserid: number}) {
  // The selector yields a boolean and not the record, so its result changes only when the attendee
  // comes or goes, not with every edit of the profile.
  const isKnown = useAppSelector(state => !!selAttendeeById(appuserid)(state));
  if (!isKnown) return null;
  return <AttendeeCell appuserid={appuserid} showBookmark style={[CommonStyles.borderRadiusStandard, styles.person]} />;
}

const styles = StyleSheet.create({person: {marginHorizontal: SKMargin.m12, marginBottom: SKMargin.m8}});
