import {type ReactElement} from 'react';

import {type SKColors} from '@/core/theme/SKColors';
import {HorizontalScrollView} from '@/ui/tabs/HorizontalScrollView';
import {OverviewHeader} from './OverviewHeader';
import {MOST_CARDS, strip} from './stripSizes';
import {ViewAllCard} from './ViewAllCard';

type SectionStripProps<Item> = {
  title: string;
  actionViewAll: () => void;
  /** At least one more than are shown, where there are more. */
  items: readonly Item[];
  renderItem: (item: Item) => ReactElement;
  /** The strip ends with the way to the whole tab even when it shows all there is. */
  alwaysMore?: boolean;
  /** Of the heading. */
  color?: SKColors;
};

/** The first items of a menu tab under its name. Nothing when there are none. */
export function SectionStrip<Item>({
  title,
  actionViewAll,
  items,
  renderItem,
  alwaysMore = false,
  color,
}: SectionStripProps<Item>) {
  if (!items.length) return null;
  return (
    <>
      <OverviewHeader text={title} color={color} onPress={actionViewAll} />
      <HorizontalScrollView contentContainerStyle={strip}>
        {items.slice(0, MOST_CARDS).map(renderItem)}
        {(alwaysMore || items.length > MOST_CARDS) && <ViewAllCard title={title} onPress={actionViewAll} />}
      </HorizontalScrollView>
    </>
  );
}
