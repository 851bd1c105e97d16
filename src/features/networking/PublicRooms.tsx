/*
 * Shows the rooms of the public meetings held in the store and leads on to the people of a room.
 * The rooms are read and not fetched here, so the screen leaves by itself when they are missing.
 */
import {useEffect} from 'react';
import {SafeAreaView} from 'react-native-safe-area-context';

import {useScreenFocus} from '@/core/navigation/useScreenFocus';
import {type PublicRoomRecord} from '@/core/records/deviceRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {useAppSelector} from '@/state/hooks';
import {RecyclingList} from '@/ui/lists/RecyclingList';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {PublicRoom} from './components/PublicRoom';

/** The rooms in which public meetings take place. */
export function PublicRooms() {
  const {goBack, navigate} = useRootNavigation();
  const hasFocus = useScreenFocus();
  const rooms = useAppSelector(state => state.appTemp.publicMeetings?.rooms);

  // Waits for the focus: going back while another screen lies on top could close that one instead.
  // An empty list of rooms is not missing and keeps the screen open.
  const isGone = hasFocus && !rooms;
  useEffect(() => {
    if (isGone) goBack();
  }, [isGone, goBack]);

  const open = (room: PublicRoomRecord) => {
    // A room without users does not react to a tap, as the next screen would be empty.
    if (room.users.length > 0) navigate('PublicRoomUsers', {room, users: room.users});
  };
  return (
    <SafeAreaView edges={['bottom']} style={[CommonStyles.flexOne, BackgroundColor(SKColors.grey50)]}>
      <RecyclingList
        data={rooms ?? []}
        keyExtractor={({id}) => `${id}`}
        showsVerticalScrollIndicator={false}
        renderItem={({item}) => <PublicRoom room={item} onPress={open} />}
        contentContainerStyle={CommonStyles.paddingTop12}
      />
    </SafeAreaView>
  );
}
