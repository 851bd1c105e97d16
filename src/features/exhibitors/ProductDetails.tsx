/*
 * Shows one product with a pager of square pictures, its texts and a link to the company that
 * offers it. The product itself comes complete with the route, while its exhibitor or sponsor is
 * looked up live in local storage by the ids it carries. Where both are found, the exhibitor goes
 * first. Viewing the product is logged, and an exhibitor with a mail address adds a button for
 * enquiries at the bottom.
 */
import {useRoute} from '@react-navigation/native';
import {useEffect} from 'react';
import {ScrollView, StyleSheet, useWindowDimensions, View} from 'react-native';
import {SafeAreaView} from 'react-native-safe-area-context';

import {useAppAnalytics} from '@/core/analytics/useAppAnalytics';
import {Common} from '@/core/common/Common';
import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {LanguageText} from '@/core/language/LanguageText';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {type ScreenRoute} from '@/core/navigation/routes';
import {useLiveRow} from '@/core/storage/liveRows';
import {ExhibitorModel} from '@/core/storage/schemas/ExhibitorModel';
import {SponsorModel} from '@/core/storage/schemas/SponsorModel';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {AppImage} from '@/core/ui/AppImage';
import {SKButton} from '@/core/ui/SKButton';
import {SKTextDetector} from '@/core/ui/SKTextDetector';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {openMedia} from '@/ui/media/openMedia';
import {HorizontalScrollView} from '@/ui/tabs/HorizontalScrollView';
import {priceColor} from './priceColor';

/** Of the window's height: the name and the price stay in view. */
const HIGHEST = 0.6;

/** A product with its pictures, and the way to who offers it. */
export function ProductDetails() {
  const {product} = useRoute<ScreenRoute<'ProductDetails'>>().params;
  const {title, images, price, category, subcategory, description, exhibitorid, sponsorid} = product;
  // Both lookups run for each product, since hooks may not depend on a condition. Either may yield
  // nothing, and the rest of the page copes with that.
  const exhibitor = Common.isRealmObjHasActive(useLiveRow(ExhibitorModel, exhibitorid));
  const sponsor = Common.isRealmObjHasActive(useLiveRow(SponsorModel, sponsorid));
  const window = useWindowDimensions();
  // Width and height of each picture. A window of 400 by 800 gives the smaller of 400 and 480, so
  // the picture fills the width. Turned to 800 by 400, it gives the smaller of 800 and 240, and
  // the pager stands centred with a width of 240.
  const width = Math.min(window.width, HIGHEST * window.height);
  const {logEvent} = useAppAnalytics('exhibitors');
  // Logs again only when the product or the logger changes. An id of 0 counts as none: exhibitorid
  // 0 with sponsorid 7 logs 7, and with neither the id stays undefined. The search text then still
  // names the product, with 0 in place of a missing product id, as in '0, Chair'.
  useEffect(() => {
    logEvent({
      type: 'product_view',
      id: product.exhibitorid || product.sponsorid || undefined,
      searchtext: `${product.id || 0}, ${product.title}`,
    });
  }, [logEvent, product]);

  // An exhibitor is opened through an app event, a sponsor by navigating directly. With neither of
  // them nothing happens.
  const openOwner = () => {
    if (exhibitor) Events.trigger(EventNames.OpenExhibitorProfile, exhibitor.exhibitorid);
    else if (sponsor) NavigationUtil.pushOrNavigate('SponsorDetails', {id: sponsor.sponsorid}, 'id');
  };
  // Without an owner this is undefined, and the button with the name is left out.
  const owner = exhibitor?.name ?? sponsor?.name;
  const {kProductDetails, kSendEnquires, kPhotoText} = LanguageText.dynamic;
  // The page size, the snap interval and the pictures share one width, so each swipe comes to rest
  // on exactly one picture; changing one means changing all three. A press opens the whole set of
  // pictures at the one that was touched. The subcategory, category and price take up no room when
  // they are empty. The enquiry button stands outside the scroll view and so remains in view, and
  // it depends on the exhibitor alone: a product that only has a sponsor gets none.
  return (
    <SafeAreaView edges={['bottom']} style={[CommonStyles.flexOne, BackgroundColor()]}>
      <ScrollView style={CommonStyles.flexOne}>
        {images.length > 0 && (
          <HorizontalScrollView
            pageSize={width}
            snapToInterval={width}
            totalPages={images.length}
            neighboursOnly
            showPagination
            style={[CommonStyles.alignSelfCenter, {width}]}
          >
            {images.map((path, index) => (
              <AppImage
                key={path}
                source={NetworkAPI.getFilePath(path)}
                resizeMode="cover"
                accessibilityLabel={`${kPhotoText} ${index + 1}`}
                onPress={() => openMedia(images, index)}
                style={[{width, height: width}, BackgroundColor(SKColors.grey50)]}
              />
            ))}
          </HorizontalScrollView>
        )}
        <View style={[CommonStyles.narrow, styles.texts]}>
          {owner !== undefined && (
            <SKButton
              type="text"
              text={owner}
              fontSize={SKFontSize.size14}
              onPress={openOwner}
              txtStyle={CommonStyles.textLeft}
              style={[CommonStyles.alignSelfStart, styles.owner]}
            />
          )}
          <SKTextLabel
            text={Common.parseCurrentLanguageContent(title).trim()}
            fontType="medium"
            fontSize={SKFontSize.size24}
            accessibilityRole="header"
          />
          {Common.isHavingContent(subcategory) && (
            <SKTextLabel text={subcategory} shouldParse fontSize={SKFontSize.size12} color={SKColors.grey400} />
          )}
          {Common.isHavingContent(category) && (
            <SKTextLabel text={category} shouldParse fontSize={SKFontSize.size14} color={SKColors.grey400} />
          )}
          {Common.isHavingContent(price) && (
            <SKTextLabel text={`${price}`} fontType="medium" fontSize={SKFontSize.size20} color={priceColor()} />
          )}
          <SKTextLabel
            text={kProductDetails}
            fontType="medium"
            accessibilityRole="header"
            style={CommonStyles.marginTopStandard}
          />
          <SKTextDetector text={description} shouldParse color={SKColors.grey400} dataDetectorType="all" />
        </View>
      </ScrollView>
      {exhibitor && Common.isHavingContent(exhibitor.email) && (
        <View style={[CommonStyles.narrow, CommonStyles.paddingStandard]}>
          <SKButton text={kSendEnquires} onPress={() => void NavigationUtil.openURL(`mailto:${exhibitor.email}`)} />
        </View>
      )}
    </SafeAreaView>
  );
}

/**
 * The gap spaces the texts evenly, whichever of the optional ones are present.
 */
const styles = StyleSheet.create({
  texts: {padding: SKMargin.m16, gap: SKMargin.m4},
  owner: {height: 36},
});
