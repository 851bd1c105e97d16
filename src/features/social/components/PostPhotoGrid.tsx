/*
 * Lays out the media of a post in one or two columns and opens the viewer at the item that was
 * tapped. The first four urls are dealt in turn to the left and the right column, while openMedia
 * gets the full list, so the viewer knows of those not shown here. The height follows from the
 * width through the ratio found by useRatio.
 */
import {StyleSheet, View} from 'react-native';

import {CACHE_IMG_RATIO} from '@/core/constants/appConstants';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {useAnswer} from '@/core/http/useAnswer';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {MediaItem} from '@/ui/media/MediaItem';
import {openMedia} from '@/ui/media/openMedia';

/** More would be too small to see; the last one tells how many follow. */
const CELLS = 4;

/** The photos and videos of a post, up to four at a glance. */
export function PostPhotoGrid({urls}: {urls: string[]}) {
  // Called ahead of the check for an empty list, because it runs a hook.
  const ratio = useRatio(urls);
  if (!urls.length) return null;

  const shown = urls.slice(0, CELLS);
  // Four urls give indexes 0 and 2 on the left, 1 and 3 on the right. With three, the second one
  // has the right column to itself, and with one the right column is empty and left out, so the
  // photo takes the full width.
  const columns = [shown.filter((_url, index) => index % 2 === 0), shown.filter((_url, index) => index % 2 === 1)];
  return (
    <View style={[CommonStyles.flexRow, styles.grid, {aspectRatio: ratio}]}>
      {columns.map(
        (column, side) =>
          column.length > 0 && (
            <View key={side} style={styles.column}>
              {column.map((url, row) => {
                // Undoes the dealing: row 1 on the right is 1 * 2 + 1 = 3, the fourth url. The
                // label on that cell counts the covered photo as well, so seven urls give 7 - 4 +
                // 1 = +4.
                const index = row * 2 + side;
                return (
                  <View key={index} style={CommonStyles.flexOne}>
                    <MediaItem
                      source={url}
                      bigThumb={column.length === 1}
                      onPress={() => openMedia(urls, index)}
                      style={CommonStyles.flexOne}
                    />
                    {index === CELLS - 1 && urls.length > CELLS && (
                      <View style={[CommonStyles.overlay, CommonStyles.flexCenter, styles.more]}>
                        <SKTextLabel
                          text={`+${urls.length - CELLS + 1}`}
                          fontSize={SKFontSize.size32}
                          color={SKColors.whiteNoChange}
                        />
                      </View>
                    )}
                  </View>
                );
              })}
            </View>
          ),
      )}
    </View>
  );
}

/** Width to height: a single photo keeps its own, as far as it fits a screen. */
function useRatio(urls: string[]): number {
  const [first] = urls;
  const single = urls.length === 1 ? first : undefined;
  const known = CACHE_IMG_RATIO[first ?? ''];
  // Measures just a single url whose ratio is not cached; otherwise false takes the place of the
  // request.
  const {value: measured} = useAnswer(!!single && !known && NetworkAPI.getImageSizeRatio, [single]);
  // Square until a measurement has come. A ratio of 0 falls through as well, as it could not give
  // the grid a height.
  return known || measured || 1;
}

/**
 * The overlay takes no touches, so a tap on the number reaches the photo beneath it.
 */
const styles = StyleSheet.create({
  grid: {gap: 2, width: '100%'},
  column: {flex: 1, gap: 2},
  more: {pointerEvents: 'none'},
});
