/*
 * Lays out the media picked for a post as tiles, two to a row, with one more tile at the end for
 * adding. It holds no state: the entries come from the caller, and adding and removing go back to
 * it through the callbacks. A press on a tile opens that one item alone.
 */
import {StyleSheet, View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKIcon} from '@/core/ui/SKIcon';
import {MediaItem} from '@/ui/media/MediaItem';
import {openMedia} from '@/ui/media/openMedia';
import {type Entry, MOST_MEDIA} from '../useSocialComposer';

/**
 * `onRemove` gets the entry's key and not its place, so it still means the right tile after others
 * have gone.
 */
type MediaTilesProps = {entries: Entry[]; onAdd: () => void; onRemove: (key: string) => void};

/** The photos and videos of a post that is being written. */
export function MediaTiles({entries, onAdd, onRemove}: MediaTilesProps) {
  const {KAddPhotosText, kDeleteText} = LanguageText.dynamic;
  return (
    <View style={[CommonStyles.flexRow, styles.tiles]}>
      {entries.map(({key, uri, mime}) => (
        <View key={key} style={styles.tile}>
          <MediaItem
            source={uri}
            mime={mime}
            onPress={() => openMedia([uri])}
            style={[StyleSheet.absoluteFill, CommonStyles.borderRadiusStandard]}
          />
          <CustomButton
            accessibilityLabel={kDeleteText}
            hitSlop={SKMargin.m8}
            onPress={() => onRemove(key)}
            style={[styles.remove, BackgroundColor()]}
          >
            <SKIcon icon={SKIconType.crossCircleFill} size={SKFontSize.size20} color={SKColors.grey500} />
          </CustomButton>
        </View>
      ))}
      {entries.length < MOST_MEDIA && (
        <CustomButton
          accessibilityLabel={KAddPhotosText}
          onPress={onAdd}
          style={[
            CommonStyles.flexCenter,
            CommonStyles.borderRadiusStandard,
            styles.tile,
            BackgroundColor(SKColors.grey50),
          ]}
        >
          <SKIcon icon={SKIconType.imageAdd} size={SKFontSize.size32} color={SKColors.grey300} />
        </CustomButton>
      )}
    </View>
  );
}

/**
 * Two tiles of 48% fill 96% of a row and leave the rest for the gap, so a much larger gap would
 * push the second tile to the next row. A tile 168 wide is 120 high. `end` puts the remove button
 * in the corner where a line of text ends, also in languages written from right to left.
 */
const styles = StyleSheet.create({
  tiles: {flexWrap: 'wrap', gap: SKMargin.m8},
  tile: {width: '48%', aspectRatio: 1.4},
  remove: {position: 'absolute', top: SKMargin.m4, end: SKMargin.m4, borderRadius: 12},
});
