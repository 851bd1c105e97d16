/*
 * Draws one square cell of a photo grid, with the number of reactions and the user's own reaction
 * over its lower edge. The cell gets an id and reads the photo and the reaction from the store
 * itself. A press reports the cell's index and not its id, so the parent can open the photo at its
 * place in the gallery.
 */
import {LinearGradient} from 'expo-linear-gradient';
import {StyleSheet, View} from 'react-native';

import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {memo} from '@/core/theme/memo';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {colorWithOpacity, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {selGalleryPostWithId, selOwnLike} from '@/state/appNetworking/appNetworkingSelectors';
import {useAppSelector} from '@/state/hooks';
import {PLAIN_LIKE} from '../react';
import {GalleryMediaItem} from './GalleryMediaItem';

type GalleryItemProps = {
  id: number;
  rank?: number;
  /** The photo's place among all of the gallery. */
  index: number;
  /**
   * The index is passed back as an argument, so one function can serve all cells and memo is not
   * defeated by a new closure for each.
   */
  onPress: (index: number) => void;
};

/** A photo in the grid, with the reactions that it got. */
export const GalleryItem = memo(function GalleryItem({id, rank, index, onPress}: GalleryItemProps) {
  const post = useAppSelector(state => selGalleryPostWithId(state, {id}));
  // Undefined as long as the user has not reacted to this photo.
  const icon = useAppSelector(state => selOwnLike(state, {type: 'gallery', postid: id})?.icon);
  // A photo that is no longer in the store leaves no cell content behind. Both selectors have run
  // by then, as hooks must.
  if (!post) return null;
  const shade = (opacity: number) => colorWithOpacity(SKColors.blackNoChange, opacity);
  // The reaction has three looks: a white outlined heart for none, a filled heart in the theme
  // colour for PLAIN_LIKE, and the emoji itself for another icon. An empty caption falls back to
  // the general label, and a missing list of likes counts as 0. The shade starts 40% down, so the
  // upper part of the photo stays clear.
  return (
    <CustomButton
      accessibilityLabel={post.caption || LanguageText.dynamic.kPhotoText}
      onPress={() => onPress(index)}
      style={[CommonStyles.aspectRatio1, CommonStyles.borderRadiusSmall, CommonStyles.hideOverflow, styles.cell]}
    >
      <GalleryMediaItem source={post.thumbpath ?? post.imagepath} rank={rank} />
      {EVENT_CONSTANTS.hasUserFeature && (
        <LinearGradient colors={[shade(0), shade(0.5)]} locations={[0.4, 1]} style={StyleSheet.absoluteFill}>
          <View style={[CommonStyles.row, styles.likes]}>
            <SKTextLabel
              text={post.gallerylikes_by_galleryid?.length ?? 0}
              fontType="medium"
              fontSize={SKFontSize.size12}
              color={SKColors.whiteNoChange}
            />
            {icon && icon !== PLAIN_LIKE ? (
              <SKTextLabel text={icon} fontSize={SKFontSize.size12} color={SKColors.theme} />
            ) : (
              <SKIcon
                icon={icon ? SKIconType.heartFill : SKIconType.heart}
                size={SKFontSize.size14}
                color={icon ? SKColors.theme : SKColors.whiteNoChange}
              />
            )}
          </View>
        </LinearGradient>
      )}
    </CustomButton>
  );
});

/**
 * Margins of 3 on both neighbours leave a gap of 6 between two photos.
 */
const styles = StyleSheet.create({
  cell: {flex: 1, margin: 3},
  likes: {position: 'absolute', bottom: SKMargin.m8, end: SKMargin.m8, gap: SKMargin.m4},
});
