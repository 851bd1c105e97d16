import {type Ref, useImperativeHandle, useRef, useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKColors} from '@/core/theme/SKColors';
import {Spinner} from '@/core/ui/Spinner';
import {VideoSurface} from '@/platform/VideoSurface';
import {type VideoSurfaceHandle, type VideoSurfaceProps} from '@/platform/VideoSurface.types';
import {PlaybackFailure} from './PlaybackFailure';
import {usePlaybackRetry} from './usePlaybackRetry';

export type VideoPlayerRef = {
  pause: () => void;
  resume: () => void;
  seek: (seconds: number) => void;
};

type VideoPlayerProps = Omit<VideoSurfaceProps, 'ref'> & {
  /** Starts again at each end. */
  repeat?: boolean;
  /** Shows a spinner until a playing video has loaded. */
  showPlaceholder?: boolean;
  /** Runs at every end, also when the video then starts again. */
  onEnd?: () => void;
  /** Takes the place of the player's own way to say that it can't play. */
  onError?: (message: string) => void;
  ref?: Ref<VideoPlayerRef>;
};

/** Plays a file or a stream, wherever the app shows a video. */
export function VideoPlayer({
  repeat = false,
  showPlaceholder = true,
  onEnd,
  onLoad,
  onError,
  style,
  ref,
  ...video
}: VideoPlayerProps) {
  const surface = useRef<VideoSurfaceHandle>(null);
  const {uri} = video.source;
  const {attempt, hasFailed, fail, retry} = usePlaybackRetry(uri);
  const [loaded, setLoaded] = useState('');

  useImperativeHandle(
    ref,
    () => ({
      pause: () => surface.current?.pause(),
      resume: () => surface.current?.play(),
      seek: seconds => surface.current?.seek(seconds),
    }),
    [],
  );

  const finish = () => {
    if (repeat) {
      surface.current?.seek(0);
      surface.current?.play();
    }
    onEnd?.();
  };
  const isWaiting = showPlaceholder && !video.paused && !video.controls && loaded !== uri && !hasFailed;

  return (
    <View style={[CommonStyles.hideOverflow, style]}>
      <VideoSurface
        key={attempt}
        {...video}
        ref={surface}
        style={StyleSheet.absoluteFill}
        onLoad={info => {
          setLoaded(uri);
          onLoad?.(info);
        }}
        onEnd={finish}
        onError={message => {
          fail();
          onError?.(message);
        }}
      />
      {isWaiting && (
        <View style={[StyleSheet.absoluteFill, CommonStyles.flexCenter, styles.waiting]}>
          <Spinner size={20} tintColor={SKColors.whiteNoChange} />
        </View>
      )}
      {hasFailed && !onError && <PlaybackFailure onRetry={retry} />}
    </View>
  );
}

const styles = StyleSheet.create({waiting: {pointerEvents: 'none'}});
