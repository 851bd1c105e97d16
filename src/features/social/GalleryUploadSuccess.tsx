/*
 * Fills the page with a thumbs-up picture and lays the thanks and a button over it. The window's
 * shape decides the layout: a tall window is covered by the picture, a wide one shows it as an
 * upright column in the middle with its sides faded out. The header's back button and the button
 * at the foot both call leave, so neither returns to the upload.
 */
import {LinearGradient} from 'expo-linear-gradient';
import {StyleSheet, useWindowDimensions, View} from 'react-native';
import {SafeAreaView} from 'react-native-safe-area-context';

import {LanguageText} from '@/core/language/LanguageText';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, colorWithOpacity, SKColors} from '@/core/theme/SKColors';
import {AppImage} from '@/core/ui/AppImage';
import {SKButton} from '@/core/ui/SKButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {NavButtonType} from '@/ui/header/NavButtonType';
import {useHeader} from '@/ui/header/useHeader';

/** Back past the page on which the photo was chosen. */
const leave = () => NavigationUtil.goToFirstScreen();

/** Thanks for a photo that takes part in the contest. */
export function GalleryUploadSuccess() {
  const {width, height} = useWindowDimensions();
  // Worked out from the live window size, so turning the device switches the layout. A square
  // window counts as tall.
  const isWide = width > height;
  // One colour at different strengths, so that the fade changes in opacity and not in hue.
  const shade = (opacity: number) => colorWithOpacity(SKColors.white, opacity);
  // Replaces the usual step back, which would lead to the page for choosing a photo.
  useHeader({text: LanguageText.dynamic.kThankYou, actions: {[NavButtonType.Back]: leave}});

  const {kPhotoUploadedSuccessfully, kPhotoUploadedSuccessfullyDesc, kBackToGallery} = LanguageText.dynamic;
  // The picture comes first and so lies beneath the texts and the button. In the wide layout the
  // gradient runs from left to right: full colour at both edges, clear between 30% and 70%. On a
  // column 400 wide, the outer 120 on either side fade.
  return (
    <SafeAreaView edges={['bottom']} style={[CommonStyles.flexOne, BackgroundColor()]}>
      <View style={[StyleSheet.absoluteFill, isWide && CommonStyles.alignCenter]}>
        <View style={isWide ? styles.upright : CommonStyles.flexOne}>
          <AppImage source={images.gallery.thumbsup} isAsset resizeMode="cover" style={StyleSheet.absoluteFill} />
          {isWide && (
            // The picture's rays run out into the page.
            <LinearGradient
              colors={[shade(1), shade(0), shade(0), shade(1)]}
              locations={[0, 0.3, 0.7, 1]}
              start={{x: 0, y: 0}}
              end={{x: 1, y: 0}}
              style={StyleSheet.absoluteFill}
            />
          )}
        </View>
      </View>
      <View style={[CommonStyles.absolute, styles.texts]}>
        <SKTextLabel
          text={kPhotoUploadedSuccessfully}
          fontType="bold"
          fontSize={SKFontSize.size18}
          textAlign="center"
        />
        <SKTextLabel
          text={kPhotoUploadedSuccessfullyDesc}
          fontSize={SKFontSize.size12}
          color={SKColors.grey500}
          textAlign="center"
        />
      </View>
      <View style={[CommonStyles.narrow, styles.foot]}>
        <SKButton text={kBackToGallery} onPress={leave} />
      </View>
    </SafeAreaView>
  );
}

/**
 * The upright column is half as wide as it is high, so 800 high gives 400 wide. The foot's
 * automatic top margin takes up the free height and pushes the button to the bottom.
 */
const styles = StyleSheet.create({
  upright: {height: '100%', aspectRatio: 0.5},
  // Below the picture's hand.
  texts: {top: '50%', left: 60, right: 60, gap: SKMargin.m8},
  foot: {marginTop: 'auto', paddingHorizontal: SKMargin.m16, paddingBottom: SKMargin.m24},
});
