import {useContext, useEffect, useEffectEvent, useMemo, useState} from 'react';
import {View} from 'react-native';

import {BottomBar} from '@/app/menu/BottomBar';
import {APP_CONFIGS} from '@/core/constants/appConstants';
import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {ThemeContext} from '@/core/theme/ThemeContext';
import {useAppSelector} from '@/state/hooks';
import {fetchMyItinerary} from '@/state/operations/sessionOperations';
import {AppRefreshControl} from '@/ui/lists/AppRefreshControl';
import {ListEmptyComponent} from '@/ui/lists/ListEmptyComponent';
import {RecyclingList} from '@/ui/lists/RecyclingList';
import {ItineraryDay} from './components/ItineraryDay';
import {ItineraryItem} from './components/ItineraryItem';
import {type ItineraryRow, itineraryRows} from './itineraryRows';

const keyOf = ({key}: ItineraryRow) => key;
const kindOf = ({kind}: ItineraryRow) => kind;
const refresh = () => void fetchMyItinerary();

/** The user's journey, as the organisers have planned it. */
export function Itinerary() {
  useContext(ThemeContext);
  const items = useAppSelector(state => state.appUser.itinerary);
  const rows = useMemo(() => itineraryRows(items), [items]);
  const [isLoaded, setLoaded] = useState(false);

  const load = useEffectEvent(() => void fetchMyItinerary(items.length === 0).then(() => setLoaded(true)));
  useEffect(() => {
    const timer = setTimeout(() => load(), APP_CONFIGS.screenDelay);
    return () => clearTimeout(timer);
  }, []);

  const {kNoContentGeneric, kNoContentSubtext} = LanguageText.dynamic;
  return (
    <View style={[CommonStyles.flexOne, BackgroundColor(SKColors.grey50)]}>
      <View style={CommonStyles.flexOne}>
        <RecyclingList
          data={rows}
          keyExtractor={keyOf}
          getItemType={kindOf}
          showsVerticalScrollIndicator={false}
          refreshControl={<AppRefreshControl onRefresh={refresh} />}
          ListEmptyComponent={
            isLoaded ? ListEmptyComponent({title: kNoContentGeneric, subtitle: kNoContentSubtext}) : undefined
          }
          renderItem={({item: row}) =>
            row.kind === 'day' ? (
              <ItineraryDay day={row.day} isFirst={row.isFirst} />
            ) : (
              <ItineraryItem item={row.item} isLast={row.isLast} />
            )
          }
        />
      </View>
      <BottomBar />
    </View>
  );
}
