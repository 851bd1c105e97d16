import {useRoute} from '@react-navigation/native';
import {useCallback, useContext, useMemo, useRef, useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {BottomBar} from '@/app/menu/BottomBar';
import {FloatingButton} from '@/app/menu/FloatingButton';
import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {type ScreenRoute} from '@/core/navigation/routes';
import {type EventGuideRecord} from '@/core/records/eventRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {ThemeContext} from '@/core/theme/ThemeContext';
import {LayoutAnimationUtil} from '@/core/ui/LayoutAnimationUtil';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {fetchEventGuide} from '@/state/appEvent/appEventThunks';
import {useAppDispatch, useAppSelector} from '@/state/hooks';
import {AppRefreshControl} from '@/ui/lists/AppRefreshControl';
import {ListEmptyComponent} from '@/ui/lists/ListEmptyComponent';
import {RecyclingList, type RecyclingListRef} from '@/ui/lists/RecyclingList';
import {useFetchOnFocus} from '@/ui/navigation/useFetchOnFocus';
import {GuideItems} from './components/GuideItems';
import {guideSections} from './guideEntries';

/** A category or one of its entries. */
type Row = string | EventGuideRecord;

/** The organiser's practical information. */
export function EventGuide() {
  useContext(ThemeContext);
  const {title = ''} = useRoute<ScreenRoute<'EventGuide'>>().params;
  const dispatch = useAppDispatch();
  const guide = useAppSelector(state => state.appEvent.eventGuide);
  const rows = useMemo(
    () => guideSections(guide).flatMap(({key, data}): Row[] => (key ? [key, ...data] : data)),
    [guide],
  );
  const [expanded, setExpanded] = useState(0);
  const list = useRef<RecyclingListRef<Row>>(null);

  const refresh = useCallback(() => void dispatch(fetchEventGuide()), [dispatch]);
  useFetchOnFocus(refresh);
  const toggle = useCallback((id: number) => {
    LayoutAnimationUtil.animateLinear();
    setExpanded(open => (open === id ? 0 : id));
  }, []);

  const {kEmptySetAddedPlaceholder, kCheckBackLater} = LanguageText.dynamic;
  return (
    <View style={[CommonStyles.flexOne, BackgroundColor(SKColors.grey50)]}>
      <View style={[CommonStyles.flexOne, CommonStyles.narrow]}>
        <RecyclingList
          ref={list}
          data={rows}
          extraData={expanded}
          keyExtractor={row => (typeof row === 'string' ? `category ${row}` : `${row.id}`)}
          getItemType={row => (typeof row === 'string' ? 'category' : row.type)}
          renderItem={({item}) =>
            typeof item === 'string' ? (
              <SKTextLabel
                text={item}
                shouldParse
                fontType="medium"
                accessibilityRole="header"
                style={styles.category}
              />
            ) : (
              <GuideItems item={item} expanded={expanded} onPress={toggle} />
            )
          }
          ListEmptyComponent={
            <ListEmptyComponent
              image={images.blankContents.noNotes}
              {...Common.composeNotFoundText(
                Common.parseCurrentLanguageContent(title),
                kEmptySetAddedPlaceholder,
                kCheckBackLater,
              )}
            />
          }
          showsVerticalScrollIndicator={false}
          refreshControl={<AppRefreshControl onRefresh={refresh} />}
          contentContainerStyle={rows.length ? styles.content : undefined}
        />
      </View>
      <FloatingButton />
      <BottomBar refList={list} />
    </View>
  );
}

const styles = StyleSheet.create({
  category: {marginHorizontal: SKMargin.m12, marginTop: SKMargin.m20, marginBottom: SKMargin.m12},
  /** The floating button covers nothing at the end. */
  content: {paddingBottom: 80},
});
