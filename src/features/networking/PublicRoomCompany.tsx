/*
 * Lists the companies that the route hands over and opens the booking of a public meeting for the
 * one that is tapped. Nothing is loaded here: an entry consists of a type and an id, and the item
 * component for that type gets the id alone. The type also decides which callback is used, and so
 * the type that ScheduleMeeting receives.
 */
import {useRoute} from '@react-navigation/native';
import {useCallback} from 'react';
import {View} from 'react-native';
import {SafeAreaView} from 'react-native-safe-area-context';

import {type ScreenRoute} from '@/core/navigation/routes';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {ExhibitorItem} from '@/features/exhibitors/components/ExhibitorItem';
import {SponsorItem} from '@/features/exhibitors/components/SponsorItem';
import {RecyclingList} from '@/ui/lists/RecyclingList';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';

/** The exhibitors and sponsors that can be met by everybody. */
export function PublicRoomCompany() {
  // Exhibitors and sponsors share this list, and their ids may coincide. Keys therefore carry the
  // type: exhibitor-7 and sponsor-7 stay two rows.
  const {users} = useRoute<ScreenRoute<'PublicRoomCompany'>>().params;
  const {navigate} = useRootNavigation();
  // Kept stable between renders so that the rows do not get a new onPress each time the list
  // renders.
  const meetExhibitor = useCallback(
    (userid: number) => navigate('ScheduleMeeting', {userid, other: {public: true, type: 'exhibitor'}}),
    [navigate],
  );
  const meetSponsor = useCallback(
    (userid: number) => navigate('ScheduleMeeting', {userid, other: {public: true, type: 'sponsor'}}),
    [navigate],
  );
  return (
    <SafeAreaView edges={['bottom']} style={[CommonStyles.flexOne, BackgroundColor(SKColors.grey50)]}>
      <View style={[CommonStyles.flexOne, CommonStyles.narrow]}>
        <RecyclingList
          data={users}
          keyExtractor={({type, id}) => `${type}-${id}`}
          getItemType={({type}) => type}
          showsVerticalScrollIndicator={false}
          renderItem={({item: {type, id}}) => {
            // The type given to getItemType matches this choice, so a recycled row is reused for
            // the same kind of item. An entry of another type draws nothing.
            if (type === 'exhibitor') return <ExhibitorItem id={id} type="list" onPress={meetExhibitor} />;
            return type === 'sponsor' ? <SponsorItem id={id} type="list" onPress={meetSponsor} /> : null;
          }}
          contentContainerStyle={CommonStyles.paddingTop12}
        />
      </View>
    </SafeAreaView>
  );
}
