/*
 * Shows a product as a row of a list or a cell of a grid, and opens its details at a touch.
 * ProductItem settles which product is meant, fetching it by id if none was handed over, and
 * ProductCard draws it. Until a product is known nothing is rendered.
 */
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';

import {Common} from '@/core/common/Common';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {useAnswer} from '@/core/http/useAnswer';
import {LanguageText} from '@/core/language/LanguageText';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {type ProductRecord} from '@/core/records/formRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {memo} from '@/core/theme/memo';
import {ImageSize, SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {AppImage} from '@/core/ui/AppImage';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {fetchProducts} from '@/state/operations/companyOperations';
import {openMedia} from '@/ui/media/openMedia';
import {priceColor} from '../priceColor';

type CardProps = {
  /** A row of a list; anything else is a cell of a grid. */
  type?: string;
  /** Of a cell. */
  style?: StyleProp<ViewStyle>;
};

/** Hand the product over where there is one: an id alone costs a request. */
type ProductItemProps = CardProps & {product?: ProductRecord; id?: number};

/** A product in a list. */
export const ProductItem = memo(function ProductItem({product, id, ...card}: ProductItemProps) {
  // A product that is handed over wins over an id, and an id of 0 counts as none.
  const isMissing = !product && !!id;
  // The hook runs at each render, but gets false in place of the operation when there is nothing
  // to fetch. The answer is a list, of which the first entry is taken.
  const {value: fetched} = useAnswer(isMissing && fetchProducts, [{type: 'product', id}]);
  const shown = product ?? fetched?.[0];
  return shown ? <ProductCard product={shown} {...card} /> : null;
});

function ProductCard({product, type, style}: CardProps & {product: ProductRecord}) {
  const {title, price, category, image} = product;
  // Any type but 'list', also a missing one, gives a cell. The style of the caller is applied to
  // cells only.
  const isRow = type === 'list';
  const open = () => NavigationUtil.navigate('ProductDetails', {product});
  // In a row the picture has a touch of its own, which opens it large; in a cell, or without an
  // image, it gets no handler of its own. The darker grey marks a product without an image.
  return (
    <CustomButton
      onPress={open}
      style={[
        CommonStyles.hideOverflow,
        CommonStyles.borderRadiusStandard,
        BackgroundColor(),
        isRow ? [CommonStyles.flexRow, styles.row] : [styles.cell, style],
      ]}
    >
      <AppImage
        source={NetworkAPI.getFilePath(image, isRow ? 30 : 70)}
        resizeMode="cover"
        isStatic={!isRow}
        accessibilityLabel={LanguageText.dynamic.kPhotoText}
        onPress={isRow && image ? () => openMedia([image]) : undefined}
        style={[
          isRow ? styles.rowPicture : styles.cellPicture,
          BackgroundColor(image ? SKColors.grey50 : SKColors.grey100),
        ]}
      />
      <View style={[isRow && CommonStyles.flexOne, styles.texts]}>
        <SKTextLabel text={title} shouldParse fontType="medium" numberOfLines={isRow ? 2 : 1} />
        {Common.isHavingContent(price) && (
          <SKTextLabel text={`${price}`} fontSize={SKFontSize.size14} color={priceColor()} numberOfLines={1} />
        )}
        <SKTextLabel
          text={category}
          shouldParse
          fontSize={SKFontSize.size12}
          color={SKColors.grey400}
          numberOfLines={1}
          style={[styles.category, isRow && CommonStyles.marginTopAuto]}
        />
      </View>
    </CustomButton>
  );
}

const {m8, m12} = SKMargin;

/**
 * The row's picture has a least height, not a fixed one, which lets it grow beside a taller text.
 */
const styles = StyleSheet.create({
  row: {marginHorizontal: m12, marginBottom: m12},
  rowPicture: {width: ImageSize(100), minHeight: ImageSize(100)},
  cell: {marginHorizontal: m8, marginBottom: m12},
  cellPicture: {width: '100%', aspectRatio: 1},
  texts: {padding: m12, paddingTop: m8, gap: 2},
  // Cells without a category keep their neighbours' rhythm.
  category: {minHeight: 17},
});
