/*
 * Stretches a photo over its parent and, when a rank is given, lays a frame and a badge with the
 * place over it. The parent must have a size of its own, because everything here is positioned
 * absolutely and gives it none.
 */
import {StyleSheet, View} from 'react-native';

import {Common} from '@/core/common/Common';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {SKFontSize} from '@/core/theme/sizes';
import {BorderColor, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {AppImage} from '@/core/ui/AppImage';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {MediaItem} from '@/ui/media/MediaItem';

type GalleryMediaItemProps = {
  source: string;
  /** The place in the photo contest. */
  rank?: number;
  /**
   * Asks MediaItem for the big thumbnail, for a photo shown larger than a usual cell.
   */
  isLarge?: boolean;
};

/** A photo that fills its cell of the gallery; a winner of the contest wears its place. */
export function GalleryMediaItem({source, rank, isLarge = false}: GalleryMediaItemProps) {
  // The rank is compared with undefined, so leaving it out is what removes the frame and the
  // badge. They come after the photo in order to be drawn on top of it.
  return (
    <View style={StyleSheet.absoluteFill}>
      <MediaItem source={source} bigThumb={isLarge} style={StyleSheet.absoluteFill} />
      {rank !== undefined && (
        <>
          <View style={[StyleSheet.absoluteFill, styles.frame, BorderColor(SKColors.orange300)]} />
          <View style={[CommonStyles.alignCenter, styles.badge]}>
            <AppImage source={images.gallery.rankBg} isAsset style={StyleSheet.absoluteFill} />
            <SKIcon icon={SKIconType.trophy} size={SKFontSize.size20} color={SKColors.whiteNoChange} />
            <SKTextLabel
              text={Common.ordinal_suffix_of(rank)}
              fontType="medium"
              fontSize={SKFontSize.size14}
              color={SKColors.whiteNoChange}
            />
          </View>
        </>
      )}
    </View>
  );
}

/**
 * The badge hangs from the top edge, 12 in from the start side, so it changes sides in
 * right-to-left layouts.
 */
const styles = StyleSheet.create({
  frame: {borderWidth: 3, borderRadius: 4},
  badge: {position: 'absolute', top: 0, start: 12, width: 36, height: 60, paddingTop: 6},
});
