/*
 * Shows a profile's media as a grid of tiles. A press opens the viewer with the whole list at the
 * pressed tile, so the user can go on to the others.
 */
import {StyleSheet, View} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {ImageSize, SKMargin} from '@/core/theme/sizes';
import {MediaItem} from '@/ui/media/MediaItem';
import {openMedia} from '@/ui/media/openMedia';
import {SectionCard} from './SectionCard';

export type MediaEntry = {mediafile?: string | null};

type GalleryProps = {
  label?: string;
  value: readonly MediaEntry[];
  /** With both, the viewer notes what was looked at. */
  screen?: string;
  associatedid?: number;
};

/** The photos or videos of a profile, three to a line. */
export function Gallery({label, value, screen, associatedid}: GalleryProps) {
  // Entries without a file are dropped before anything is counted. From a, null, b the list
  // becomes a, b, and pressing b opens index 1 of that same list.
  const mediaList = value.flatMap(({mediafile}) => mediafile || []);
  if (!mediaList.length) return null;
  return (
    <SectionCard title={label} style={[CommonStyles.flexRow, styles.grid]}>
      {mediaList.map((path, index) => (
        <View key={index} style={styles.place}>
          <MediaItem
            source={path}
            onPress={() => openMedia(mediaList, index, {screen, associatedid})}
            style={[CommonStyles.borderRadiusSmall, styles.tile]}
          />
        </View>
      ))}
    </SectionCard>
  );
}

/**
 * Three places add up to 99.99%, just under the full width, so the third stays on the line.
 */
const styles = StyleSheet.create({
  grid: {flexWrap: 'wrap', padding: SKMargin.m12},
  place: {width: '33.33%', padding: SKMargin.m4},
  tile: {height: ImageSize(60)},
});
