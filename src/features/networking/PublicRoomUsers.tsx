/*
 * Lists the user ids from the route and opens the booking of a public meeting with the person
 * tapped. The room is optional: when there is one, its name becomes the title and its id travels
 * on to ScheduleMeeting, otherwise both are left out.
 */
import {useRoute} from '@react-navigation/native';
import {useCallback} from 'react';
import {SafeAreaView} from 'react-native-safe-area-context';

import {type ScreenRoute} from '@/core/navigation/routes';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {useHeader} from '@/ui/header/useHeader';
import {RecyclingList} from '@/ui/lists/RecyclingList';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {AttendeeCell} from '@/ui/people/AttendeeCell';

/** The people who can be met by everybody, in all rooms or in one. */
export function PublicRoomUsers() {
  const {users, room} = useRoute<ScreenRoute<'PublicRoomUsers'>>().params;
  const {navigate} = useRootNavigation();
  const name = room?.name;
  const roomid = room?.id;

  // Without a room name the hook gets false instead of options. It is still called, because hooks
  // must run in the same order on each render.
  useHeader(name !== undefined && {text: name});

  // Depends on the id rather than on the room object, so a new object for the same room leaves the
  // callback as it is.
  const book = useCallback(
    (userid: number) => navigate('ScheduleMeeting', {userid, other: {public: true, type: 'attendee', room: roomid}}),
    [navigate, roomid],
  );
  return (
    <SafeAreaView edges={['bottom']} style={[CommonStyles.flexOne, BackgroundColor(SKColors.grey50)]}>
      <RecyclingList
        data={users}
        keyExtractor={id => `${id}`}
        showsVerticalScrollIndicator={false}
        renderItem={({item}) => (
          <AttendeeCell appuserid={item} disabled overrideNetworking onPress={book} style={CommonStyles.narrow} />
        )}
        contentContainerStyle={CommonStyles.paddingTop12}
      />
    </SafeAreaView>
  );
}
