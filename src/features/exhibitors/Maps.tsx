import {useRoute} from '@react-navigation/native';
import {useCallback, useContext, useRef} from 'react';
import {StyleSheet, View} from 'react-native';

import {BottomBar} from '@/app/menu/BottomBar';
import {FloatingButton} from '@/app/menu/FloatingButton';
import {useFocusAnalytics} from '@/core/analytics/useFocusAnalytics';
import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {type ScreenRoute} from '@/core/navigation/routes';
import {type MapRecord} from '@/core/records/contentRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {ThemeContext} from '@/core/theme/ThemeContext';
import {selMaps} from '@/state/appOther/appOtherSelectors';
import {fetchMaps} from '@/state/appOther/appOtherThunks';
import {selWindowWidth} from '@/state/appSettings/appSettingsSelectors';
import {useAppDispatch, useAppSelector} from '@/state/hooks';
import {AppRefreshControl} from '@/ui/lists/AppRefreshControl';
import {ListEmptyComponent} from '@/ui/lists/ListEmptyComponent';
import {RecyclingList, type RecyclingListRef} from '@/ui/lists/RecyclingList';
import {useFetchOnFocus} from '@/ui/navigation/useFetchOnFocus';
import {MapDesign} from './components/MapDesign';

/** From here on one map a line would leave most of its card empty. */
const WIDE = 600;

/** The floor plans and the places of the event. */
export function Maps() {
  useContext(ThemeContext);
  useFocusAnalytics('maps_list');
  const {title = ''} = useRoute<ScreenRoute<'Maps'>>().params;
  const dispatch = useAppDispatch();
  const maps = useAppSelector(selMaps);
  const width = useAppSelector(selWindowWidth);
  const list = useRef<RecyclingListRef<MapRecord>>(null);

  const refresh = useCallback(() => void dispatch(fetchMaps()), [dispatch]);
  useFetchOnFocus(refresh);

  const {kEmptySetAddedPlaceholder, kCheckBackLater} = LanguageText.dynamic;
  return (
    <View style={[CommonStyles.flexOne, BackgroundColor(SKColors.grey50)]}>
      <View style={CommonStyles.flexOne}>
        <RecyclingList
          ref={list}
          data={maps}
          keyExtractor={(map, index) => ('mapfilepath' in map ? `plan ${map.interactivemapid}` : `place ${index}`)}
          numColumns={width > WIDE ? 2 : 1}
          renderItem={({item}) => <MapDesign item={item} style={[styles.card, BackgroundColor()]} />}
          ListEmptyComponent={
            <ListEmptyComponent
              image={images.blankContents.noGallery}
              {...Common.composeNotFoundText(
                Common.parseCurrentLanguageContent(title),
                kEmptySetAddedPlaceholder,
                kCheckBackLater,
              )}
            />
          }
          showsVerticalScrollIndicator={false}
          refreshControl={<AppRefreshControl onRefresh={refresh} />}
          contentContainerStyle={maps.length ? styles.content : undefined}
        />
      </View>
      <FloatingButton />
      <BottomBar refList={list} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: {marginHorizontal: SKMargin.m12, marginTop: SKMargin.m12},
  // The floating button covers nothing at the end.
  content: {paddingBottom: 80},
});
