import {type FlashListProps, type FlashListRef, type ListRenderItem} from '@shopify/flash-list';
import {type Ref, useCallback, useImperativeHandle, useLayoutEffect, useRef} from 'react';

import {Boundary} from '@/core/ui/Boundary';
import {LateRow} from './LateRow';

type List<Item> = Pick<FlashListProps<Item>, 'data' | 'renderItem'> & {ref?: Ref<FlashListRef<Item>>};

/**
 * A list holds rows ready below its window. When it gets other data, as with each letter of a search, those in the window
 * come first and these follow.
 */
export function useLateRows<Item>({data, renderItem, ref}: List<Item>) {
  const list = useRef<FlashListRef<Item>>(null);
  useImperativeHandle(ref, () => list.current as FlashListRef<Item>);
  const drawn = useRef(data);
  const isNew = useRef(false);
  isNew.current = drawn.current !== data;
  useLayoutEffect(() => {
    drawn.current = data;
    isNew.current = false;
  }, [data]);

  const renderRow: ListRenderItem<Item> = useCallback(
    row => {
      const isLate = isNew.current && row.target === 'Cell' && isBelow(list.current, row.index);
      const estimate = isLate ? list.current?.getLayout(row.index)?.height : undefined;
      return (
        <Boundary name="A row" item={row.item}>
          <LateRow isLate={isLate} estimate={estimate} row={row} renderItem={renderItem} />
        </Boundary>
      );
    },
    [renderItem],
  );
  return {ref: list, renderItem: renderRow};
}

const isBelow = <Item,>(list: FlashListRef<Item> | null, index: number) =>
  !!list && index > list.computeVisibleIndices().endIndex;
