/*
 * Draws the featured products as a grid under a header that leads to the full list. The hook
 * useFeaturedProducts fetches them and asks again at a configured interval, so the grid changes
 * while the dashboard stays open.
 */
import {useEffect} from 'react';
import {StyleSheet, View} from 'react-native';

import {APP_CONFIGS, IS_DEV} from '@/core/constants/appConstants';
import {useAnswer} from '@/core/http/useAnswer';
import {phrase} from '@/core/language/LanguageText';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {type ProductRecord} from '@/core/records/formRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKMargin} from '@/core/theme/sizes';
import {ProductItem} from '@/features/exhibitors/components/ProductItem';
import {device} from '@/platform/device';
import {fetchProducts} from '@/state/operations/companyOperations';
import {OverviewHeader} from './OverviewHeader';

function useFeaturedProducts(): ProductRecord[] | undefined {
  const {value: products, ask} = useAnswer(fetchProducts, [{type: 'all', featured: true, screen: 'overview'}]);
  // The timer lasts as long as ask stays the same function; another one clears it and starts the
  // interval anew. In development it ticks without asking.
  useEffect(() => {
    const timer = setInterval(() => {
      if (!IS_DEV) void ask();
    }, APP_CONFIGS.featuredProductsInterval);
    return () => clearInterval(timer);
  }, [ask]);
  return products;
}

/** The products that the event puts forward, as they stand now. */
export function OverviewFeaturedProducts() {
  const products = useFeaturedProducts();
  // Covers both the time before the first answer and an empty list.
  if (!products?.length) return null;
  return (
    <>
      <OverviewHeader
        text={phrase('kFeaturedProducts')}
        onPress={() => NavigationUtil.navigate('ProductsView', {featured: true, type: 'all'})}
      />
      <View style={[CommonStyles.flexRow, styles.grid]}>
        {products.map(product => (
          <View key={product.id} style={styles.cell}>
            <ProductItem product={product} style={[CommonStyles.noMargin, CommonStyles.shadow, CommonStyles.flexOne]} />
          </View>
        ))}
      </View>
    </>
  );
}

/**
 * Grid and cell each pad by half, so with a margin of 12 the outer edge gets 6 + 6, the same as
 * the space between two cells.
 */
const half = SKMargin.m12 / 2;

/**
 * The widths make four cells to a row on a tablet and two elsewhere. The space lies inside the
 * cells as padding, since a gap between them would push the last one onto the next row.
 */
const styles = StyleSheet.create({
  grid: {flexWrap: 'wrap', paddingHorizontal: half},
  cell: {width: device.isTablet ? '25%' : '50%', paddingHorizontal: half, paddingBottom: SKMargin.m12},
});
