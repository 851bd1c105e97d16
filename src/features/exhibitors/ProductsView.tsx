/*
 * Draws the products that useProducts finds for the route's params as cards in a DirectoryList.
 * The filter state from that hook goes on to useDirectoryButtons, which gives back both the
 * header's buttons and the choice of layout, so header and list stay in step. A failed load and a
 * plain lack of products share the empty prop: after a failure it carries a retry that calls the
 * same refresh as pulling the list down.
 */
import {useRoute} from '@react-navigation/native';
import {SafeAreaView} from 'react-native-safe-area-context';

import {LanguageText} from '@/core/language/LanguageText';
import {type ScreenRoute} from '@/core/navigation/routes';
import {type ProductRecord} from '@/core/records/formRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {noAnswerOptions} from '@/ui/lists/NoAnswer';
import {type CardForm} from './components/CompanyCard';
import {DirectoryList} from './components/DirectoryList';
import {ExhibitorListHeader} from './components/ExhibitorListHeader';
import {ProductItem} from './components/ProductItem';
import {useDirectoryButtons} from './useDirectoryButtons';
import {useProducts} from './useProducts';

/**
 * The id as a string, so that product 12 has the key "12"; two rows with one id would clash.
 */
const keyOf = ({id}: ProductRecord) => `${id}`;
/**
 * Kept outside the component so that its identity stays the same from render to render.
 */
const renderCard = (product: ProductRecord, form: CardForm) => <ProductItem product={product} type={form} />;

/** The products of a company, or those that the event features. */
export function ProductsView() {
  const {params} = useRoute<ScreenRoute<'ProductsView'>>();
  const {products, isLoading, hasFailed, hasFilter, filterCount, refresh} = useProducts(params);
  const {isList, buttons} = useDirectoryButtons('product', hasFilter, filterCount);
  // Read while rendering, not at import, so that a render takes the texts that hold at that
  // moment.
  const {kNoProducts, kProductsText, kAppearSoonMsg} = LanguageText.dynamic;

  return (
    <SafeAreaView edges={['bottom']} style={[CommonStyles.flexOne, BackgroundColor(SKColors.grey50)]}>
      <DirectoryList
        rows={products}
        keyOf={keyOf}
        renderCard={renderCard}
        isList={isList}
        header={<ExhibitorListHeader {...buttons} />}
        wish={`${filterCount}`}
        onRefresh={() => void refresh()}
        refreshTime={1000}
        empty={{
          loading: isLoading,
          image: images.blankContents.noGallery,
          ...(hasFailed
            ? noAnswerOptions(() => void refresh())
            : {title: kNoProducts, subtitle: `${kProductsText} ${kAppearSoonMsg}`}),
        }}
      />
    </SafeAreaView>
  );
}
