/*
 * Shows a company's products as a card, either the first few with a button for the rest or all of
 * them. Entries of either record type are first mapped to one product form, which the picture, the
 * texts and the details screen then share. For the owner of the profile each product also gets
 * actions, which name the entry by its index.
 */
import {Fragment} from 'react';
import {StyleSheet, View} from 'react-native';

import {Common} from '@/core/common/Common';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {LanguageText} from '@/core/language/LanguageText';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {type FormFieldRecord, type ProductEntryRecord, type ProductRecord} from '@/core/records/formRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {ImageSize, SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {AppImage} from '@/core/ui/AppImage';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKButton} from '@/core/ui/SKButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {openMedia} from '@/ui/media/openMedia';
import {SKTextViewMore} from '@/ui/text/SKTextViewMore';
import {EntryActions} from './EntryActions';
import {SectionCard} from './SectionCard';

/** Lets the owner of a profile change the entries, by their place in `data`. */
export type EntryEditing = {
  /**
   * Not enough alone: the actions appear only if item is given too, as the edit screen receives
   * it.
   */
  actionsAllow?: boolean;
  /** The field of the profile's form that holds the entries. */
  item?: FormFieldRecord;
  profile?: string;
  /**
   * Receives the index within data; without this handler the delete action has no effect.
   */
  onDelete?: (index: number) => void;
};

type ProductsProps = EntryEditing & {
  label?: string;
  data: readonly (ProductEntryRecord | ProductRecord)[];
  /** All of them, not the first ones alone. */
  showAll?: boolean;
  onViewAll?: () => void;
};

/**
 * How many products stand in the section unless showAll is set.
 */
const FIRST = 3;

/** Products as a section of a company's page. */
export function Products({
  label,
  data,
  showAll = false,
  onViewAll,
  actionsAllow = false,
  item,
  profile = '',
  onDelete,
}: ProductsProps) {
  if (!data.length) return null;
  // An end of undefined makes slice take everything. The cut starts at 0 and nothing is sorted or
  // left out, so an index here is also the index in data, on which updateId and onDelete rely. The
  // mapping is asked for a clone, since the entries belong to the caller.
  const products = data
    .slice(0, showAll ? undefined : FIRST)
    .map(entry => Common.mapProductsJsonToProduct(entry, {clone: true}));
  // The button compares both lengths: of 5 entries 3 are shown and it appears, while with 3
  // entries, or with showAll, the lengths are equal and it stays away. Only a product with images
  // gets a touch on its picture, which opens them all.
  return (
    <SectionCard title={label}>
      {products.map((product, index) => (
        <Fragment key={index}>
          <View style={[CommonStyles.flexRow, styles.row]}>
            <AppImage
              source={NetworkAPI.getFilePath(product.images[0], 70)}
              resizeMode="cover"
              accessibilityLabel={LanguageText.dynamic.kPhotoText}
              onPress={product.images.length ? () => openMedia(product.images) : undefined}
              style={[CommonStyles.borderRadiusStandard, styles.picture, BackgroundColor(SKColors.grey50)]}
            />
            <CustomButton
              onPress={() => NavigationUtil.navigate('ProductDetails', {product})}
              style={[CommonStyles.flexOne, styles.texts]}
            >
              <SKTextLabel text={product.title} shouldParse fontType="medium" fontSize={SKFontSize.size20} />
              <SKTextViewMore
                text={Common.parseCurrentLanguageContent(product.description ?? '').trim()}
                fontSize={SKFontSize.size12}
                color={SKColors.grey400}
                numberOfLines={3}
                allowToggle
              />
              {actionsAllow && item && (
                <EntryActions
                  onEdit={() => NavigationUtil.navigate('AddProduct', {item, profileType: profile, updateId: index})}
                  onDelete={() => onDelete?.(index)}
                />
              )}
            </CustomButton>
          </View>
          <View style={[styles.divider, BackgroundColor(SKColors.grey100)]} />
        </Fragment>
      ))}
      {data.length > products.length && (
        <SKButton
          type="text"
          text={LanguageText.dynamic.kViewAllProducts}
          fontSize={SKFontSize.size14}
          onPress={onViewAll}
        />
      )}
    </SectionCard>
  );
}

const styles = StyleSheet.create({
  row: {gap: SKMargin.m12, paddingVertical: SKMargin.m12},
  picture: {width: ImageSize(80), height: ImageSize(80)},
  texts: {gap: SKMargin.m4},
  divider: {height: 1},
});
