/*
 * Lists the active exhibitors that carry one tag. The route's type decides which column the tag is
 * compared with, and the rows come from local storage as a live query.
 */
import {useRoute} from '@react-navigation/native';
import {View} from 'react-native';
import {SafeAreaView} from 'react-native-safe-area-context';

import {type ScreenRoute} from '@/core/navigation/routes';
import {useLiveRows} from '@/core/storage/liveRows';
import {ExhibitorModel} from '@/core/storage/schemas/ExhibitorModel';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {RecyclingList} from '@/ui/lists/RecyclingList';
import {ExhibitorItem} from './components/ExhibitorItem';

/** The exhibitors of a product category or of an industry. */
export function ExhibitorByTags() {
  const {tag, type} = useRoute<ScreenRoute<'ExhibitorByTags'>>().params;
  // For type 'category' the tag has to be among the row's categories; with another type it has to
  // equal the industry. A tag 'Food' thus becomes either categories holding 'Food' or industry
  // 'Food'. The columns under without are not needed for a card, so they are left out of the rows.
  const exhibitors = useLiveRows(ExhibitorModel, {
    where: {isactive: true, ...(type === 'category' ? {categories: {holdsOneOf: [tag]}} : {industry: tag})},
    without: ['about', 'responses', 'others'],
  });
  return (
    <SafeAreaView edges={['bottom']} style={[CommonStyles.flexOne, BackgroundColor(SKColors.grey50)]}>
      <View style={[CommonStyles.flexOne, CommonStyles.narrow]}>
        <RecyclingList
          data={exhibitors}
          keyExtractor={({exhibitorid}) => `${exhibitorid}`}
          keepsPlace
          renderItem={({item}) => <ExhibitorItem item={item} type="list" showBookmark />}
          contentContainerStyle={CommonStyles.paddingTop12}
        />
      </View>
    </SafeAreaView>
  );
}
