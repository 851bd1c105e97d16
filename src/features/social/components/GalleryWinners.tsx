/*
 * Lays out winning photos with the first in a wide column and the rest stacked beside it. A press
 * reports the photo's position in the given array, so the caller must pass the posts in the order
 * in which it looks them up.
 */
import {StyleSheet, View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {type GalleryPostRecord} from '@/core/records/socialRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {CustomButton} from '@/core/ui/CustomButton';
import {GalleryMediaItem} from './GalleryMediaItem';

/**
 * The array needs at least one post, as the first is drawn without a check.
 */
type GalleryWinnersProps = {posts: GalleryPostRecord[]; onPress: (index: number) => void};

/** The three best photos of a decided contest: the first one large, the others beside it. */
export function GalleryWinners({posts: [first, ...others], onPress}: GalleryWinnersProps) {
  // The first post was split off, so others[0] is posts[1] and its press reports 1.
  return (
    <View style={[CommonStyles.flexRow, styles.row]}>
      <View style={styles.first}>
        <Winner post={first} isLarge onPress={() => onPress(0)} />
      </View>
      <View style={CommonStyles.flexOne}>
        {others.map((post, index) => (
          <Winner key={post.id} post={post} onPress={() => onPress(index + 1)} />
        ))}
      </View>
    </View>
  );
}

type WinnerProps = {post: GalleryPostRecord; isLarge?: boolean; onPress: () => void};

/**
 * The badge shows the rank stored in the post, not its position here.
 */
function Winner({post: {caption, thumbpath, imagepath, rank}, isLarge, onPress}: WinnerProps) {
  return (
    <CustomButton
      accessibilityLabel={caption || LanguageText.dynamic.kPhotoText}
      onPress={onPress}
      style={[CommonStyles.borderRadiusSmall, CommonStyles.hideOverflow, styles.photo]}
    >
      <GalleryMediaItem source={thumbpath ?? imagepath} rank={rank} isLarge={isLarge} />
    </CustomButton>
  );
}

/**
 * A row 300 wide is 200 high: the first photo gets 200 by 200, and two others get 100 by 100 each,
 * margins included.
 */
const styles = StyleSheet.create({
  // Two squares high and three wide.
  row: {aspectRatio: 1.5},
  first: {flex: 2},
  photo: {flex: 1, margin: 3},
});
