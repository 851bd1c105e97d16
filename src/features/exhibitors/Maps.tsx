/*
 * Lists floor plans and places together in one list from the store. Pulling the list down
 * dispatches a new fetch, and the fresh maps come back through the selector. The list's ref is
 * shared with the surrounding menu screen.
 */
import {useRoute} from '@react-navigation/native';
import {useRef} from 'react';
import {StyleSheet} from 'react-native';

import {useFocusAnalytics} from '@/core/analytics/useFocusAnalytics';
import {type ScreenRoute} from '@/core/navigation/routes';
import {type MapRecord} from '@/core/records/contentRecords';
import {images} from '@/core/theme/images';
import {SKMargin} from '@/core/theme/sizes';
import {BackgroundColor} from '@/core/theme/SKColors';
import {MenuList} from '@/features/common/components/MenuList';
import {MenuScreen} from '@/features/common/components/MenuScreen';
import {selMaps} from '@/state/appOther/appOtherSelectors';
import {fetchMaps} from '@/state/appOther/appOtherThunks';
import {selWindowWidth} from '@/state/appSettings/appSettingsSelectors';
import {useAppDispatch, useAppSelector} from '@/state/hooks';
import {type RecyclingListRef} from '@/ui/lists/RecyclingList';
import {MapDesign} from './components/MapDesign';

/** From here on one map a line would leave most of its card empty. */
const WIDE = 600;

/** The floor plans and the places of the event. */
export function Maps() {
  useFocusAnalytics('maps_list');
  const {title = ''} = useRoute<ScreenRoute<'Maps'>>().params;
  const dispatch = useAppDispatch();
  const maps = useAppSelector(selMaps);
  // Read from the store so that a change of the window's width renders the list again with the
  // right number of columns: 600 still gives one, 601 gives two.
  const width = useAppSelector(selWindowWidth);
  const list = useRef<RecyclingListRef<MapRecord>>(null);

  // Only plans have a mapfilepath, and that is how the two kinds are told apart. A plan is keyed
  // by its id and a place by its position in the list. The prefixes keep them from clashing, as
  // with 'plan 3' and 'place 3'.
  return (
    <MenuScreen refList={list}>
      <MenuList
        refList={list}
        title={title}
        emptyImage={images.blankContents.noGallery}
        data={maps}
        keyExtractor={(map, index) => ('mapfilepath' in map ? `plan ${map.interactivemapid}` : `place ${index}`)}
        numColumns={width > WIDE ? 2 : 1}
        renderItem={({item}) => <MapDesign item={item} style={[styles.card, BackgroundColor()]} />}
        onRefresh={() => void dispatch(fetchMaps())}
      />
    </MenuScreen>
  );
}

/**
 * Each card brings its own side margins, so two cards side by side have twice that margin between
 * them.
 */
const styles = StyleSheet.create({card: {marginHorizontal: SKMargin.m12, marginTop: SKMargin.m12}});
