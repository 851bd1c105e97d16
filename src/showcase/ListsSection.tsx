/*
 * Drives a RecyclingList with generated rows to try paging, columns, sticky headings, jumps,
 * refreshing and the empty state. The number of rows is the single source: the buttons, the end of
 * the list and the refresh change count, and the rows are rebuilt from it. Rows split into
 * headings and sessions, a split that the item type, the heading test and the rendering all read
 * from isHeading.
 */
import {useCallback, useMemo, useRef, useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {memo} from '@/core/theme/memo';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKButton} from '@/core/ui/SKButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {AppRefreshControl} from '@/ui/lists/AppRefreshControl';
import {ListEmptyComponent} from '@/ui/lists/ListEmptyComponent';
import {RecyclingList, type RecyclingListRef} from '@/ui/lists/RecyclingList';
import {SwipeRow} from '@/ui/lists/SwipeRow';

type Row = {key: string; title: string; isHeading: boolean};

/**
 * The size of the first fill and of each further step. With a heading at every fifteenth place, 60
 * rows hold four headings, Day 1 to Day 4.
 */
const PAGE = 60;

/**
 * Builds rows from their place alone, so the same place gives the same key and title at any count,
 * and growing the list leaves the earlier keys unchanged. Place 0 becomes "Day 1", place 14
 * "Session 14" and place 30 "Day 3", since 30 / 15 + 1 is 3. A count of 0 gives an empty array.
 */
function makeRows(count: number): Row[] {
  return Array.from({length: count}, (_row, place) =>
    place % 15 === 0
      ? {key: `${place}`, title: `Day ${place / 15 + 1}`, isHeading: true}
      : {key: `${place}`, title: `Session ${place}`, isHeading: false},
  );
}

export function ListsSection() {
  // Paging at the end of the list adds 60 while count is between 1 and 599, so it goes 60, 120 and
  // so on up to 600 and stops. A count of 0 stays 0 there, which keeps an emptied list empty until
  // a button or a refresh fills it.
  const [count, setCount] = useState(PAGE);
  // The button doubles the number and returns to 1 after 4, so it runs 1, 2, 4, 1.
  const [columns, setColumns] = useState(1);
  // Used for the jumps. "Day 3" scrolls to index 30 because makeRows puts that heading there; a
  // change to the spacing of 15 has to change that index as well.
  const list = useRef<RecyclingListRef<Row>>(null);
  const rows = useMemo(() => makeRows(count), [count]);
  // Keeps one identity across renders, so that the memoised Line does not get a new onPress
  // whenever count or columns change.
  const press = useCallback((key: string) => SKToastMsg.showToast({title: `Session ${key}`, type: 'success'}), []);

  return (
    <View style={CommonStyles.flexOne}>
      <View style={[CommonStyles.flexRow, styles.tools]}>
        <SKButton type="text" text={`${columns} columns`} onPress={() => setColumns(columns === 4 ? 1 : columns * 2)} />
        <SKButton type="text" text={count ? 'Empty' : 'Fill'} onPress={() => setCount(count ? 0 : PAGE)} />
        <SKButton type="text" text="Day 3" onPress={() => void list.current?.scrollToIndex({index: 30})} />
        <SKButton type="text" text="Top" onPress={() => list.current?.scrollToTop({animated: true})} />
      </View>
      <RecyclingList
        ref={list}
        data={rows}
        numColumns={columns}
        keyExtractor={({key}) => key}
        getItemType={({isHeading}) => (isHeading ? 'heading' : 'session')}
        isHeading={isHeadingRow}
        stickyHeadings
        endOnlyAfterScroll
        onEndReached={() => setCount(held => (held && held < 600 ? held + PAGE : held))}
        refreshControl={<AppRefreshControl onRefresh={() => setCount(PAGE)} />}
        ListHeaderComponent={<SKTextLabel text={`${count} rows`} style={CommonStyles.paddingStandard} />}
        ListEmptyComponent={ListEmptyComponent({
          image: images.blankContents.noSchedule,
          title: 'No sessions found',
          subtitle: 'Sessions will show here once they are published.',
          button: 'Fill',
          // Takes the same way as the Fill button above: count goes from 0 to 60 and the rows
          // follow.
          onPress: () => setCount(PAGE),
        })}
        renderItem={({item}) =>
          item.isHeading ? <Heading title={item.title} /> : <Line id={item.key} title={item.title} onPress={press} />
        }
      />
    </View>
  );
}

/**
 * Stands outside the component so that the list receives the same function on each render.
 */
const isHeadingRow = ({isHeading}: Row) => isHeading;

const Heading = memo(function Heading({title}: {title: string}) {
  return (
    <View style={[CommonStyles.paddingHorizontal16, CommonStyles.paddingVertical8, BackgroundColor(SKColors.grey100)]}>
      <SKTextLabel text={title} fontType="bold" fontSize={SKFontSize.size14} />
    </View>
  );
});

/**
 * The id serves as the swipe row's identity and as the argument of onPress. Both the cell and the
 * Archive button report through that one callback, so archiving shows the toast and leaves the row
 * in place.
 */
const Line = memo(function Line({id, title, onPress}: {id: string; title: string; onPress: (id: string) => void}) {
  return (
    <SwipeRow
      rowId={id}
      style={CommonStyles.marginTopBorder}
      action={<SKButton text="Archive" onPress={() => onPress(id)} style={styles.action} />}
    >
      <CustomButton style={[CommonStyles.listCell, BackgroundColor()]} onPress={() => onPress(id)}>
        <SKTextLabel text={title} fontType="medium" />
      </CustomButton>
    </SwipeRow>
  );
});

const styles = StyleSheet.create({
  tools: {gap: SKMargin.m16, paddingHorizontal: SKMargin.m16},
  action: {height: '100%', borderRadius: 0},
});
