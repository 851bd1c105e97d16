/*
 * Draws a small portrait from the speaker's image, or a placeholder when the record names none,
 * and lays the category over it as a tag. The tag is a child of the image, so it is placed
 * relative to the photo's box.
 */
import {StyleSheet} from 'react-native';

import {NetworkAPI} from '@/core/http/NetworkAPI';
import {type SpeakerRecord} from '@/core/records/contentRecords';
import {images} from '@/core/theme/images';
import {ImageWidthHeight, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {AppImage} from '@/core/ui/AppImage';
import {TagItem} from '@/ui/pickers/TagItem';

/**
 * Exported so that other layouts can reserve the same space; the photo style below spreads it.
 */
export const PHOTO_SIZE = ImageWidthHeight(38, 57);

/** A speaker's portrait with the kind of speaker on its lower edge. */
export function SpeakerPhoto({speaker: {speakerid, profileimage, categorytitle}}: {speaker: SpeakerRecord}) {
  return (
    <AppImage
      source={NetworkAPI.getFilePath(profileimage, 100)}
      standIn={profileimage ? undefined : images.placeholder}
      resizeMode="cover"
      showPlaceholder={false}
      isStatic
      imgStyle={StyleSheet.absoluteFill}
      style={[styles.photo, BackgroundColor(SKColors.grey100)]}
    >
      {categorytitle ? (
        <TagItem
          item={{interestid: speakerid, interest: categorytitle}}
          type="fill"
          fontSize={6}
          numberOfLines={1}
          style={styles.category}
        />
      ) : null}
    </AppImage>
  );
}

/**
 * Start and end at 0 stretch the tag over the full width, and the zeroed margins and radius keep
 * it flush with the edge.
 */
const styles = StyleSheet.create({
  photo: {...PHOTO_SIZE, borderRadius: 5},
  category: {
    position: 'absolute',
    bottom: 0,
    start: 0,
    end: 0,
    borderRadius: 0,
    marginVertical: 0,
    marginEnd: 0,
    paddingHorizontal: SKMargin.m4,
    paddingVertical: 0,
  },
});
