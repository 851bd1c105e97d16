import {type ReactElement, type RefObject, useRef} from 'react';
import {type StyleProp, type ViewStyle} from 'react-native';

import {device} from '@/platform/device';
import {AppRefreshControl} from '@/ui/lists/AppRefreshControl';
import {ListEmptyComponent, type ListEmptyOptions} from '@/ui/lists/ListEmptyComponent';
import {RecyclingList, type RecyclingListRef} from '@/ui/lists/RecyclingList';
import {useFreshStart} from '@/ui/lists/useFreshStart';
import {type CardForm} from './CompanyCard';

export type DirectoryListProps<Row> = {
  empty: ListEmptyOptions;
  rows: Row[];
  keyOf: (row: Row) => string;
  /** Headings have a line for themselves. */
  isHeading?: (row: Row) => boolean;
  renderCard: (row: Row, form: CardForm) => ReactElement;
  /** One to a line, in place of a grid. */
  isList: boolean;
  header: ReactElement | null;
  /** What the user has asked for: another wish is shown from its start. */
  wish: string;
  onRefresh: () => void;
  /** How long the spinner shows. */
  refreshTime?: number;
  refList?: RefObject<unknown>;
  /** Of header and rows together. */
  style?: StyleProp<ViewStyle>;
};

const GRID_COLUMNS = device.isTablet ? 4 : 2;

/** The rows of a directory. What is being read stays in place while the event's content changes. */
export function DirectoryList<Row>({
  empty,
  rows,
  keyOf,
  isHeading,
  renderCard,
  isList,
  header,
  wish,
  onRefresh,
  refreshTime,
  refList,
  style,
}: DirectoryListProps<Row>) {
  const list = useRef<RecyclingListRef<Row>>(null);
  useFreshStart(list, wish);

  const form = isList ? 'list' : 'grid';
  return (
    <RecyclingList
      // Rows and cells have nothing of their layout in common.
      key={form}
      ref={instance => {
        list.current = instance;
        if (refList) refList.current = instance;
      }}
      data={rows}
      numColumns={isList ? 1 : GRID_COLUMNS}
      keyExtractor={keyOf}
      getItemType={row => (isHeading?.(row) ? 'heading' : 'card')}
      isHeading={isHeading}
      keepsPlace
      renderItem={({item}) => renderCard(item, form)}
      ListHeaderComponent={header}
      ListEmptyComponent={ListEmptyComponent(empty)}
      refreshControl={<AppRefreshControl timeout={refreshTime} onRefresh={onRefresh} />}
      contentContainerStyle={style}
    />
  );
}
