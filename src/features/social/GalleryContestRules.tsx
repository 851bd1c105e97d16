/*
 * Shows the contest picture, the rules in the current language and, unless the route hides it, a
 * button for taking part. Rules with markup go to a web page with scripts turned off, plain ones
 * to a scrolling label. The button does not open the upload itself: it leaves this screen and then
 * triggers the event for adding a photo.
 */
import {useRoute} from '@react-navigation/native';
import {ScrollView, StyleSheet, View} from 'react-native';
import {SafeAreaView} from 'react-native-safe-area-context';

import {Common} from '@/core/common/Common';
import {hasMarkup} from '@/core/common/hasMarkup';
import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {LanguageText} from '@/core/language/LanguageText';
import {type ScreenRoute} from '@/core/navigation/routes';
import {later} from '@/core/stay';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {AppImage} from '@/core/ui/AppImage';
import {SKButton} from '@/core/ui/SKButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {TextPage} from '@/ui/web/TextPage';

/** The gallery shows again by then. */
const RETURN = 500;

/** The rules of a contest, and the way to take part. */
export function GalleryContestRules() {
  // Without hidebutton in the route the button shows.
  const {rule: written, hidebutton = false} = useRoute<ScreenRoute<'GalleryContestRules'>>().params;
  // The language is picked out first, so that the test for markup below judges the same text that
  // is shown.
  const rule = Common.parseCurrentLanguageContent(written);
  const {goBack} = useRootNavigation();
  // The order matters: the screen is left first, and the event follows RETURN milliseconds later,
  // so that the upload does not start while this page is still closing. The event carries skip:
  // true, which the gallery's own button does not send.
  const takePart = () => {
    goBack();
    later(RETURN, () => Events.trigger(EventNames.AddToGallery, {skip: true}));
  };

  return (
    <SafeAreaView edges={['bottom']} style={[CommonStyles.flexOne, BackgroundColor(SKColors.grey10)]}>
      <View style={[CommonStyles.flexOne, CommonStyles.narrow]}>
        <AppImage
          source={images.gallery.contestRules}
          isAsset
          resizeMode="cover"
          style={[CommonStyles.borderRadiusStandard, styles.picture]}
        />
        {hasMarkup(rule) ? (
          // They come from outside, so nothing in them runs.
          <TextPage source={{html: rule}} allowsScripts={false} isFlush style={styles.page} />
        ) : (
          <ScrollView style={CommonStyles.flexOne} contentContainerStyle={CommonStyles.paddingHorizontal16}>
            <SKTextLabel text={rule} fontType="medium" />
          </ScrollView>
        )}
        {!hidebutton && (
          <SKButton
            text={LanguageText.dynamic.kSubmitYourPhoto}
            icon={SKIconType.cameraFill}
            onPress={takePart}
            style={styles.button}
          />
        )}
      </View>
    </SafeAreaView>
  );
}

/**
 * The picture's height follows from its width: 350 wide gives 350 / 2.5 = 140 high.
 */
const styles = StyleSheet.create({
  picture: {aspectRatio: 2.5, margin: SKMargin.m12},
  page: {flex: 1, marginHorizontal: SKMargin.m16},
  button: {marginHorizontal: SKMargin.m12, marginVertical: SKMargin.m24},
});
