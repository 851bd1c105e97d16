/*
 * Draws a banner in one of two states, chosen by expired. While the contest runs, it invites the
 * user to submit a photo and the whole banner is a button. Afterwards it announces the winners
 * with another picture and other texts, and cannot be pressed. Both states share the same content
 * and style, and differ in what wraps them.
 */
import {StyleSheet, View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {AppImage} from '@/core/ui/AppImage';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {isRTL} from '@/platform/layoutDirection';

type GalleryContestProps = {
  /** The winners are known. */
  expired: boolean;
  /** Leads to the rules while the contest runs. */
  onPress: () => void;
};

/** The photo contest of a gallery, for those who can take part. */
export function GalleryContest({expired, onPress}: GalleryContestProps) {
  const {kGalleryContest, kGalleryContestDesc, kGalleryContestWinnerAnnounced, kGalleryContestWinnerDesc} =
    LanguageText.dynamic;
  // The picture comes first so that the texts are drawn over it. It sits at the start edge, which
  // moves to the right in right-to-left layouts; the image itself does not turn with the layout,
  // so it is mirrored by hand.
  const content = (
    <>
      <AppImage
        source={expired ? images.gallery.rayWinner : images.gallery.ray}
        isAsset
        style={[CommonStyles.absolute, styles.picture, isRTL() && styles.mirrored]}
      />
      <View style={styles.texts}>
        <SKTextLabel
          text={expired ? kGalleryContestWinnerAnnounced : kGalleryContest}
          fontType="medium"
          fontSize={SKFontSize.size18}
          color={SKColors.grey700}
        />
        <SKTextLabel
          text={expired ? kGalleryContestWinnerDesc : kGalleryContestDesc}
          fontSize={SKFontSize.size12}
          color={SKColors.grey500}
          textAlign="right"
        />
        {!expired && (
          <View style={[CommonStyles.row, styles.call]}>
            <SKIcon icon={SKIconType.cameraFill} size={SKFontSize.size14} color={SKColors.theme} />
            <SKTextLabel
              text={LanguageText.dynamic.kSubmitYourPhoto}
              fontType="bold"
              fontSize={SKFontSize.size12}
              color={SKColors.theme}
            />
          </View>
        )}
      </View>
    </>
  );
  const style = [styles.banner, CommonStyles.hideOverflow, BackgroundColor()];
  // A plain View has no press handler and is not announced as a button, so onPress is never called
  // once the contest is over.
  if (expired) return <View style={style}>{content}</View>;
  return (
    <CustomButton onPress={onPress} style={style}>
      {content}
    </CustomButton>
  );
}

/**
 * The margins of -3 let the banner reach 3 beyond its container at the sides and the top. The
 * picture is as high as the banner, 115, and the texts gather at the opposite end from it.
 */
const styles = StyleSheet.create({
  banner: {height: 115, justifyContent: 'center', marginHorizontal: -3, marginTop: -3, marginBottom: 3},
  picture: {width: 250, height: 115, start: 0},
  mirrored: {transform: [{scaleX: -1}]},
  texts: {alignItems: 'flex-end', gap: SKMargin.m4, marginHorizontal: SKMargin.m16},
  call: {gap: SKMargin.m4},
});
