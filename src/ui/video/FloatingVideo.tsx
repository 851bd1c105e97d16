/*
 * Plays the video of a `PipInfoRecord` in a small box that can be dragged over the app. The start
 * of a drag shows the red band at the lower edge; letting go asks `dropPlace` where the box
 * springs to and whether it closes. A tap, a drop on the band and the end of the video all close
 * it by dispatching `setPipInfo(undefined)`, since `VideoPip` renders it only while there is a
 * record.
 */
import {LinearGradient} from 'expo-linear-gradient';
import {useCallback, useMemo, useState} from 'react';
import {StyleSheet, useWindowDimensions, View} from 'react-native';
import {scheduleOnRN} from 'react-native-worklets';

import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {type RootScreens} from '@/core/navigation/routes';
import {type PipInfoRecord} from '@/core/records/deviceRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize} from '@/core/theme/sizes';
import {colorWithOpacity, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {LayoutAnimationUtil} from '@/core/ui/LayoutAnimationUtil';
import {SKIcon} from '@/core/ui/SKIcon';
import {setPipInfo} from '@/state/appTemp/appTempSlice';
import {useAppDispatch} from '@/state/hooks';
import {DragableView} from './DragableView';
import {dropPlace, PIP_SIZE} from './dropPlace';
import {VideoPlayer} from './VideoPlayer';
import {YouTubePlayer} from './YouTubePlayer';

/** Above the lower edge of the window, where the player begins and rests at the lowest. */
const BOTTOM = 200;

export function FloatingVideo({info}: {info: PipInfoRecord}) {
  const dispatch = useAppDispatch();
  const {width, height} = useWindowDimensions();
  const [isDragging, setDragging] = useState(false);
  const {type, url, position, navigationData} = info;

  // Ends or begins a drag and can close in the same step, so that one animation covers both. The
  // animation is requested before the state changes that it is meant for. `drop` depends on this
  // function, hence the stable identity.
  const change = useCallback(
    (dragging: boolean, close = false) => {
      LayoutAnimationUtil.animateEaseInOut(true);
      setDragging(dragging);
      if (close) dispatch(setPipInfo(undefined));
    },
    [dispatch],
  );
  // The player closes on a tap even without `navigationData`; then no screen is opened.
  const open = () => {
    if (navigationData) {
      NavigationUtil.navigate('SessionVideoPlayer', navigationData as RootScreens['SessionVideoPlayer']);
    }
    change(false, true);
  };
  const finish = () => {
    LayoutAnimationUtil.animateDeletingContent();
    dispatch(setPipInfo(undefined));
  };
  // Runs on the UI thread, so React state can be changed only by way of `scheduleOnRN`. It keeps
  // the window's size from when it was made, which is why both measures are dependencies. In a
  // window of 400 by 800 a drop at (350, 720) lies below 700: the box springs to (200, 800), just
  // out of sight, and closes.
  const drop = useCallback(
    (x: number, y: number) => {
      'worklet';
      const place = dropPlace(x, y, {width, height});
      scheduleOnRN(change, false, place.isClosing);
      return place;
    },
    [width, height, change],
  );
  // Both the first place and the limit when the window shrinks: (200, 600) in a window of 400 by
  // 800. `BOTTOM` must equal `LOWEST` in `dropPlace`, or the box would rest at one height after a
  // drop and at another after a resize.
  const farthest = useMemo(() => ({x: width - PIP_SIZE.width, y: height - BOTTOM}), [width, height]);

  return (
    // Web pages below would take the pointer away from a drag.
    <View style={[StyleSheet.absoluteFill, !isDragging && styles.resting]}>
      {isDragging && (
        <LinearGradient
          colors={[colorWithOpacity(SKColors.red100, 0), colorWithOpacity(SKColors.red100, 0.4)]}
          style={[CommonStyles.absoluteBottom, CommonStyles.flexCenter, styles.closingBand]}
        >
          <SKIcon icon={SKIconType.trash} size={SKFontSize.size40} color={SKColors.red300} />
        </LinearGradient>
      )}
      <DragableView
        {...farthest}
        farthest={farthest}
        accessibilityLabel={LanguageText.dynamic.kVideo}
        onTap={open}
        onDragStart={() => change(true)}
        onDragEnd={drop}
        style={styles.box}
      >
        <View style={[CommonStyles.flexOne, styles.player]}>
          {type === 'normal' ? (
            <VideoPlayer
              key={url}
              source={{uri: url}}
              startPosition={position}
              resizeMode="cover"
              takesAudioFocus={false}
              onEnd={finish}
              style={CommonStyles.flexOne}
            />
          ) : (
            <YouTubePlayer
              videoId={Common.getYoutubeIDFromURL(url)}
              isPlaying
              controls={false}
              start={position}
              height={PIP_SIZE.height}
              onEnd={finish}
            />
          )}
        </View>
      </DragableView>
    </View>
  );
}

/**
 * At rest the full-size layer lets touches through to the screen below, except on the box. The
 * player itself takes none, so taps and drags reach the box around it.
 */
const styles = StyleSheet.create({
  resting: {pointerEvents: 'box-none'},
  closingBand: {height: 150},
  box: {...PIP_SIZE, borderRadius: 8, overflow: 'hidden', backgroundColor: '#000'},
  player: {pointerEvents: 'none'},
});
