/*
 * Lists people by id in one or two columns, depending on the screen's width, each with message and
 * bookmark actions and, where known, a distance. The caller supplies the ids, the empty state and,
 * if wanted, the refresh.
 */
import {type Ref} from 'react';
import {StyleSheet} from 'react-native';

import {clearOfButton} from '@/app/menu/clearOfButton';
import {AppRefreshControl} from '@/ui/lists/AppRefreshControl';
import {ListEmptyComponent, type ListEmptyOptions} from '@/ui/lists/ListEmptyComponent';
import {RecyclingList, type RecyclingListRef} from '@/ui/lists/RecyclingList';
import {useScreenWidth} from '@/ui/navigation/useScreenWidth';
import {AttendeeCell} from '@/ui/people/AttendeeCell';

type PeopleListProps = {
  /**
   * Each id is also the key of its row, so nobody may appear twice.
   */
  ids: number[];
  /** In metres, by id. */
  distances?: Record<string, number>;
  empty: ListEmptyOptions;
  /**
   * Left out, the list has no pull to refresh.
   */
  onRefresh?: () => void;
  ref?: Ref<RecyclingListRef<number>>;
};

/** From here on one person a line would leave most of it empty. */
const WIDE = 600;

/** People whom the user can look up, write to and bookmark. */
export function PeopleList({ids, distances, empty, onRefresh, ref}: PeopleListProps) {
  // The comparison is strict: 600 still gives one column, 601 gives two. Distances go along as
  // extraData because they can change while the ids stay the same.
  const width = useScreenWidth();
  return (
    <RecyclingList
      ref={ref}
      data={ids}
      extraData={distances}
      numColumns={width > WIDE ? 2 : 1}
      keepsPlace
      keyExtractor={String}
      renderItem={({item}) => (
        <AttendeeCell
          appuserid={item}
          showMessage
          showBookmark
          showRing
          disabled
          distance={distances?.[item]}
          style={styles.row}
        />
      )}
      ListEmptyComponent={ListEmptyComponent(empty)}
      refreshControl={onRefresh && <AppRefreshControl onRefresh={onRefresh} />}
      contentContainerStyle={ids.length ? clearOfButton.aboveBar : undefined}
    />
  );
}

const styles = StyleSheet.create({
  row: {flexGrow: 1, margin: 0.5},
});
