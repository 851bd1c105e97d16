/*
 * Shows the bookmarked social stories as a grid of upright tiles. The list comes from the store,
 * and each tile lays a dark foot with a play icon and a bookmark button over the story's picture.
 * A press on the picture opens the player with the story's id.
 */
import {LinearGradient} from 'expo-linear-gradient';
import {StyleSheet, View} from 'react-native';

import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {type PulsePostRecord} from '@/core/records/socialRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors, TextColor} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {SKIcon} from '@/core/ui/SKIcon';
import {device} from '@/platform/device';
import {fetchPulse} from '@/state/appNetworking/appNetworkingThunks';
import {selBookmarkedPulsesList} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {useLoaded} from '@/state/useLoaded';
import {MediaItem} from '@/ui/media/MediaItem';
import {BookmarkButton} from '@/ui/people/BookmarkButton';
import {BookmarkedList} from './BookmarkedList';

/**
 * Worked out once when the module loads, so the number of columns stays the same while the app
 * runs.
 */
const COLUMNS = device.isTablet ? 6 : 3;

/** The bookmarked stories, side by side. */
export function SocialBookmark({title}: {title: string}) {
  const stories = useAppSelector(state => selBookmarkedPulsesList(state, {type: 'social'}));
  // Nothing is taken from a result here: what the load brings reaches the tiles through the
  // selector above.
  useLoaded(fetchPulse);
  return (
    <BookmarkedList
      title={title}
      emptyImage={images.blankContents.noGallery}
      canRefresh
      numColumns={COLUMNS}
      data={stories}
      keyExtractor={({socialfeedid}) => `${socialfeedid}`}
      renderItem={({item}) => <PulseItem item={item} />}
    />
  );
}

function PulseItem({item}: {item: PulsePostRecord}) {
  const {socialfeedid: id, attachement1} = item;
  // Order matters: the foot comes after the picture and is therefore painted over it. With
  // "box-none" the gradient takes no presses itself, so they reach the picture beneath, while the
  // bookmark button still gets its own.
  return (
    <View style={[styles.tile, BackgroundColor(SKColors.grey100)]}>
      <MediaItem
        source={attachement1 ?? ''}
        bigThumb
        onPress={() => NavigationUtil.navigate('Common', {screen: 'PulsePlayer', params: {index: 0, id}})}
        style={StyleSheet.absoluteFill}
      />
      <LinearGradient
        colors={['transparent', 'rgba(0, 0, 0, 0.8)']}
        pointerEvents="box-none"
        style={[CommonStyles.row, CommonStyles.justifySpaceBetween, styles.foot]}
      >
        <SKIcon icon={SKIconType.play} size={SKFontSize.size14} color={SKColors.whiteNoChange} />
        <BookmarkButton type="social" typeid={id} iconStyle={TextColor(SKColors.whiteNoChange)} />
      </LinearGradient>
    </View>
  );
}

/**
 * The ratio is width over height, so a tile 100 wide is about 178 high. `start` and `end`, both 0,
 * stretch the foot over the whole width in either reading direction.
 */
const styles = StyleSheet.create({
  tile: {aspectRatio: 1 / 1.778, margin: 1},
  foot: {
    position: 'absolute',
    bottom: 0,
    start: 0,
    end: 0,
    paddingStart: SKMargin.m8,
  },
});
