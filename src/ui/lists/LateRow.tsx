import {type ListRenderItem, type ListRenderItemInfo} from '@shopify/flash-list';
import {type ReactElement, use, useLayoutEffect, useMemo, useRef} from 'react';
import {View} from 'react-native';

import {Redrawn} from '@/core/theme/Redrawn';
import {NewDataContext} from './NewData';

type LateRowProps<Item> = {
  isLate: boolean;
  /** The height that the list takes for that of a row which it has not measured. */
  estimate?: number;
  row: ListRenderItemInfo<Item>;
  renderItem?: ListRenderItem<Item> | null;
};

/** A row that is late shows what it showed before, if anything, until the rows in the window are there. */
export function LateRow<Item>({isLate, estimate, row, renderItem}: LateRowProps<Item>) {
  const content = useMemo(() => renderItem?.(row) ?? null, [renderItem, row]);
  const former = useRef<ReactElement | null>(undefined);
  const isWaiting = isLate && use(NewDataContext);
  const shown = isWaiting ? (former.current ?? <View style={{height: estimate}} />) : content;
  useLayoutEffect(() => {
    if (!isWaiting) former.current = content;
  }, [isWaiting, content]);
  return <Redrawn>{shown}</Redrawn>;
}
