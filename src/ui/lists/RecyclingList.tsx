import {FlashList, type FlashListProps, type FlashListRef} from '@shopify/flash-list';
import {type ReactElement, type Ref, useMemo, useState} from 'react';

import {Boundary} from '@/core/ui/Boundary';
import {hideOnDrag} from '@/platform/keyboard';
import {listCell} from '@/platform/listCell';
import {listEmptyContainerStyle} from './ListEmptyComponent';
import {NewData} from './NewData';
import {useLateRows} from './useLateRows';
import {useScrolledByUser} from './useScrolledByUser';

export type RecyclingListRef<Item> = FlashListRef<Item>;

export type RecyclingListProps<Item> = Omit<FlashListProps<Item>, 'ListHeaderComponent'> & {
  ListHeaderComponent?: ReactElement | null;
  /** Rows that span every column. */
  isHeading?: (item: Item) => boolean;
  /** Headings stay at the top until the next one comes. */
  stickyHeadings?: boolean;
  /** What the user reads stays in place while rows come and go; who is at the top sees new ones come in. */
  keepsPlace?: boolean;
  /** Holds `onEndReached` back until the user has scrolled. */
  endOnlyAfterScroll?: boolean;
  ref?: Ref<RecyclingListRef<Item>>;
};

/**
 * The list for everything long. A row is used again for another item, so it keeps no state about its own; rows of
 * unlike build name their kind in `getItemType`. It fills its parent and never lies in a scroll view.
 */
export function RecyclingList<Item>({
  isHeading,
  stickyHeadings = false,
  keepsPlace = false,
  endOnlyAfterScroll = false,
  onEndReached,
  onScroll,
  stickyHeaderIndices,
  contentContainerStyle,
  ListHeaderComponent: header,
  ...list
}: RecyclingListProps<Item>) {
  const {data} = list;
  const rows = useLateRows(list);
  const [isAway, setAway] = useState(false);
  const {endNear, scrollProps} = useScrolledByUser(onEndReached, {isAsked: endOnlyAfterScroll});
  const sticky = useMemo(
    () => (stickyHeadings && isHeading ? data?.flatMap((item, index) => (isHeading(item) ? [index] : [])) : undefined),
    [data, isHeading, stickyHeadings],
  );
  return (
    <NewData data={data}>
      <FlashList<Item>
        {...hideOnDrag}
        keyboardShouldPersistTaps="handled"
        // New rows at the top show at once to a user who is there.
        maintainVisibleContentPosition={keepsPlace && isAway ? undefined : KEEP_NOTHING}
        onScroll={event => {
          if (keepsPlace) setAway(event.nativeEvent.contentOffset.y > 0);
          onScroll?.(event);
        }}
        overrideItemLayout={
          isHeading &&
          ((layout, item, _index, columns) => {
            if (isHeading(item)) layout.span = columns;
          })
        }
        CellRendererComponent={list.numColumns && list.numColumns > 1 ? listCell : undefined}
        {...scrollProps}
        {...list}
        {...rows}
        onEndReached={onEndReached && endNear}
        stickyHeaderIndices={stickyHeaderIndices ?? sticky}
        ListHeaderComponent={
          header && (
            <Boundary name="A list’s header" item={data}>
              {header}
            </Boundary>
          )
        }
        contentContainerStyle={[listEmptyContainerStyle(data), contentContainerStyle]}
        overrideProps={WINDOW_AT_ONCE}
      />
    </NewData>
  );
}

const KEEP_NOTHING = {disabled: true};

/** Rows of the first drawing: all in the window, where two at a time would be laid out again for each two. */
const WINDOW_AT_ONCE = {initialDrawBatchSize: 8};
