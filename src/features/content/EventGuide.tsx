/*
 * Shows the event guide as one flat list in which category headings and entries are both rows. The
 * guide is read from the store and a pull on the list dispatches a new fetch. The screen holds the
 * id of the unfolded entry and hands it to the entries, which call back to have it changed.
 */
import {useRoute} from '@react-navigation/native';
import {useCallback, useMemo, useRef, useState} from 'react';
import {StyleSheet} from 'react-native';

import {type ScreenRoute} from '@/core/navigation/routes';
import {type EventGuideRecord} from '@/core/records/eventRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {SKMargin} from '@/core/theme/sizes';
import {LayoutAnimationUtil} from '@/core/ui/LayoutAnimationUtil';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {MenuList} from '@/features/common/components/MenuList';
import {MenuScreen} from '@/features/common/components/MenuScreen';
import {fetchEventGuide} from '@/state/appEvent/appEventThunks';
import {useAppDispatch, useAppSelector} from '@/state/hooks';
import {type RecyclingListRef} from '@/ui/lists/RecyclingList';
import {GuideItems} from './components/GuideItems';
import {guideSections} from './guideEntries';

/** A category or one of its entries. */
type Row = string | EventGuideRecord;

/** The organiser's practical information. */
export function EventGuide() {
  const {title = ''} = useRoute<ScreenRoute<'EventGuide'>>().params;
  const dispatch = useAppDispatch();
  const guide = useAppSelector(state => state.appEvent.eventGuide);
  // A section with a key gives its heading and then its entries, one without gives its entries
  // alone: `{key: 'Travel', data: [a, b]}` and `{key: '', data: [c]}` become `['Travel', a, b,
  // c]`. Unfolding an entry doesn't build the rows anew.
  const rows = useMemo(
    () => guideSections(guide).flatMap(({key, data}): Row[] => (key ? [key, ...data] : data)),
    [guide],
  );
  // 0 means that no entry is unfolded. The list also gets this as `extraData`, because `data`
  // stays the same object when it changes.
  const [expanded, setExpanded] = useState(0);
  const list = useRef<RecyclingListRef<Row>>(null);

  // With 7 open, pressing 7 gives 0 and pressing 9 gives 9, which folds 7. The updater reads the
  // latest id, so the callback keeps its identity for the memoised entries.
  const toggle = useCallback((id: number) => {
    LayoutAnimationUtil.animateLinear();
    setExpanded(open => (open === id ? 0 : id));
  }, []);

  return (
    <MenuScreen refList={list}>
      <MenuList
        refList={list}
        title={title}
        emptyImage={images.blankContents.noNotes}
        data={rows}
        extraData={expanded}
        keyExtractor={row => (typeof row === 'string' ? `category ${row}` : `${row.id}`)}
        getItemType={row => (typeof row === 'string' ? 'category' : row.type)}
        renderItem={({item}) =>
          typeof item === 'string' ? (
            <SKTextLabel text={item} shouldParse fontType="medium" accessibilityRole="header" style={styles.category} />
          ) : (
            <GuideItems item={item} expanded={expanded} onPress={toggle} />
          )
        }
        onRefresh={() => void dispatch(fetchEventGuide())}
        style={CommonStyles.narrow}
      />
    </MenuScreen>
  );
}

const styles = StyleSheet.create({
  category: {marginHorizontal: SKMargin.m12, marginTop: SKMargin.m20, marginBottom: SKMargin.m12},
});
