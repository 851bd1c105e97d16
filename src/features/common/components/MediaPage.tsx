/*
 * Shows a source as a zoomable photo or, if it is a video file, as a looping player inside a zoom
 * view. The owner holds the pause state; the page itself keeps the video's proportions and,
 * through usePlaybackRetry, its failures. A tap on a video toggles the pause, or tries again after
 * a failure.
 */
import {useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {memo} from '@/core/theme/memo';
import {SKFontSize} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {SKIcon} from '@/core/ui/SKIcon';
import {videoSource} from '@/ui/media/videoSource';
import {ZoomablePhoto} from '@/ui/media/ZoomablePhoto';
import {ZoomView} from '@/ui/media/ZoomView';
import {PlaybackFailure} from '@/ui/video/PlaybackFailure';
import {usePlaybackRetry} from '@/ui/video/usePlaybackRetry';
import {VideoPlayer} from '@/ui/video/VideoPlayer';

type MediaPageProps = {
  source: string;
  /**
   * A video plays only on the current page, even if nothing is paused, so neighbouring pages stay
   * still.
   */
  isCurrent: boolean;
  isPaused: boolean;
  onTogglePause: () => void;
  onZoomChange: (isZoomed: boolean) => void;
  onDismiss: () => void;
};

/** One photo or video of the viewer. */
export const MediaPage = memo(function MediaPage({
  source,
  onTogglePause,
  isCurrent,
  isPaused,
  ...zoom
}: MediaPageProps) {
  // Width divided by height, known once the video has loaded: 1920 by 1080 gives about 1.78. A
  // side of 0 leaves it undefined, which avoids a ratio of 0 or Infinity.
  const [ratio, setRatio] = useState<number>();
  // `attempt` is the player's key: when it changes, React mounts a new player in place of the old
  // one.
  const {attempt, hasFailed, fail, retry} = usePlaybackRetry(source);

  // Has to stay below the hooks, as React needs the same hooks to run on each render, even if
  // `source` turns from a photo into a video.
  if (!Common.isVideoFile(source)) return <ZoomablePhoto source={source} style={CommonStyles.flexOne} {...zoom} />;
  const {video, poster} = videoSource(source);
  return (
    <ZoomView
      {...zoom}
      contentRatio={ratio}
      onTap={hasFailed ? retry : onTogglePause}
      accessibilityLabel={isPaused ? LanguageText.dynamic.kPlay : LanguageText.dynamic.kVideo}
      style={CommonStyles.flexOne}
    >
      {/* The view around it takes every touch. */}
      <View style={[StyleSheet.absoluteFill, styles.untouched]}>
        <VideoPlayer
          key={attempt}
          source={video}
          poster={poster}
          paused={isPaused || !isCurrent}
          repeat
          takesAudioFocus={false}
          style={CommonStyles.flexOne}
          onLoad={({width, height}) => setRatio(width && height ? width / height : undefined)}
          onError={fail}
        />
        {hasFailed ? (
          <PlaybackFailure onRetry={retry} />
        ) : (
          isPaused && (
            <View style={[CommonStyles.overlay, CommonStyles.flexCenter]}>
              <SKIcon icon={SKIconType.play} size={SKFontSize.size40} color={SKColors.whiteNoChange} />
            </View>
          )
        )}
      </View>
    </ZoomView>
  );
});

const styles = StyleSheet.create({untouched: {pointerEvents: 'none'}});
