/*
 * Loads a list of products and narrows it by the product filter in the store. Each loaded list is
 * turned into filter groups that are dispatched to the store; the choice read back from there
 * decides which products are returned. The groups therefore arrive after the products, and the
 * list is shown unfiltered as long as nothing is chosen.
 */
import isEqual from 'fast-deep-equal';
import {useEffect, useMemo} from 'react';

import {none} from '@/core/common/none';
import {useAnswer} from '@/core/http/useAnswer';
import {type RootScreens} from '@/core/navigation/routes';
import {type ProductRecord} from '@/core/records/formRecords';
import {duringStay} from '@/core/stay';
import {afterInteractions} from '@/core/ui/afterInteractions';
import {filterChoice} from '@/features/common/filterChoice';
import {updateFilter} from '@/state/appTemp/appTempSlice';
import {useAppDispatch, useAppSelector} from '@/state/hooks';
import {fetchProducts} from '@/state/operations/companyOperations';
import {makeFilterGroups} from './directoryFilter';

const groups = [
  {order: 1, key: 'kCategoriesText', textsOf: ({category}: ProductRecord) => (category ? [category] : [])},
  {
    order: 2,
    key: 'kSubCategoriesText',
    textsOf: ({subcategory}: ProductRecord) => (subcategory ? [subcategory] : []),
  },
] as const;

/** The products of a company, or those that the event features, and what the filter of all product lists leaves of them. */
export function useProducts(query: RootScreens['ProductsView']) {
  const dispatch = useAppDispatch();
  // The undefined defaults let every form of the query be taken apart alike; what the query does
  // hold overrides them.
  const {type, id, featured} = {id: undefined, featured: undefined, ...query};
  const {value: products = none, isLoading, hasFailed, ask: refresh} = useAnswer(fetchProducts, [{id, featured, type}]);
  // Compared by content, so a dispatch that stores equal groups causes no new render and keeps the
  // memos below.
  const filterList = useAppSelector(state => state.appTemp.filterList.product ?? none, isEqual);

  useEffect(
    () =>
      afterInteractions(
        duringStay(() => {
          const value = makeFilterGroups(products, groups);
          // Products without any category or subcategory text may yield no groups, and then the
          // store keeps the ones it has.
          if (value.length) dispatch(updateFilter({key: 'product', value}));
        }),
      ),
    [dispatch, products],
  );

  const {own, count} = useMemo(() => filterChoice(filterList), [filterList]);
  const shown = useMemo(() => {
    // A name chosen in one group also finds products that have it in the other.
    const chosen = new Set([...own.values()].flatMap(keys => [...keys]));
    const isChosen = (text: string | undefined) => Boolean(text) && chosen.has(text as string);
    // Either text is enough: with "Audio" chosen, a product of category "Music" and subcategory
    // "Audio" stays. With a count of 0 the same array is returned.
    return count ? products.filter(({category, subcategory}) => isChosen(category) || isChosen(subcategory)) : products;
  }, [products, own, count]);
  return {products: shown, isLoading, hasFailed, hasFilter: filterList.length > 0, filterCount: count, refresh};
}
