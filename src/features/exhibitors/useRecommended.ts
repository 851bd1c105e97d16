import isEqual from 'fast-deep-equal';
import {useMemo} from 'react';

import {none} from '@/core/common/none';
import {APP_CONFIGS} from '@/core/constants/appConstants';
import {useAnswer} from '@/core/http/useAnswer';
import {selEventSettings} from '@/state/appEvent/appEventSelectors';
import {keepRecommended} from '@/state/appOther/appOtherSlice';
import {useAppSelector} from '@/state/hooks';
import {fetchRecommended} from '@/state/operations/directoryOperations';
import {store} from '@/state/store';

type Entry = {id: number; featured_order: number};

/** Whom the strip above a directory shows. */
export type Recommended = {
  ids: readonly number[];
  /** The host chose them. */
  isfeatured: boolean;
  /** The ids only hold the place of those that are still to come: the list must not move under the finger. */
  isAwaited: boolean;
};

/** As many cards as a phone shows beside each other. */
const PLACEHOLDERS = 3;

/** The answer is kept for the next time: a strip that came late each time would push the list down under the finger. */
async function load(type: Parameters<typeof fetchRecommended>[0]): Promise<number[] | undefined> {
  const ids = await fetchRecommended(type);
  if (ids) store.dispatch(keepRecommended({type, ids}));
  return ids;
}

function featuredIds(entries: readonly Entry[]): number[] {
  return entries
    .filter(({featured_order}) => featured_order < APP_CONFIGS.defaultValue)
    .sort((one, other) => one.featured_order - other.featured_order)
    .map(({id}) => id);
}

/**
 * The ids for the strip above a directory, as the event wants it: those that the host features, in the host's order, or
 * those that the back end recommends to the user.
 */
export function useRecommended(type: 'speaker' | 'exhibitor' | 'sponsor', entries: readonly Entry[]): Recommended {
  const kind = useAppSelector(state => selEventSettings(state)?.overview_settings[`viewtype_${type}`]) || 'none';
  const isServed = kind !== 'none' && kind !== 'featured';
  const {isLoading} = useAnswer(isServed && load, [type], entries);
  const served = useAppSelector(state => state.appOther.recommended[type], isEqual);
  const isAwaited = isLoading && !served;

  const ids = useMemo(() => {
    if (kind === 'featured') return featuredIds(entries);
    if (!isServed) return none;
    const listed = entries.map(({id}) => id);
    if (isAwaited) return listed.slice(0, PLACEHOLDERS);
    // Sponsors alone come in the order of the recommendation, the others in that of their list.
    const [order, among] = type === 'sponsor' ? [served ?? none, new Set(listed)] : [listed, new Set(served)];
    return order.filter(id => among.has(id));
  }, [type, kind, isServed, isAwaited, served, entries]);
  return {ids, isAwaited, isfeatured: kind === 'featured'};
}
