/*
 * Draws a story as a picture or a video and moves the bar through the ref. A playing video reports
 * its position, while a picture has no clock, so its bar runs by itself once loading has ended. A
 * video that fails sets the same isStill state, shows its poster and from then on is timed like a
 * picture.
 */
import {type RefObject, useEffect, useState} from 'react';
import {StyleSheet} from 'react-native';

import {Common} from '@/core/common/Common';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {AppImage} from '@/core/ui/AppImage';
import {useAppSelector} from '@/state/hooks';
import {videoSource} from '@/ui/media/videoSource';
import {VideoPlayer} from '@/ui/video/VideoPlayer';
import {type PulseProgressRef} from './PulseProgress';

type PulseMediaProps = {path: string; isPlaying: boolean; bar: RefObject<PulseProgressRef | null>};

/** The photo or video of a story, which drives the story's bar. */
export function PulseMedia({path, isPlaying, bar}: PulseMediaProps) {
  const isMuted = useAppSelector(state => state.appSettings.muteAudio);
  // What can't be loaded also gives way to the next story after a while.
  const [isStill, setStill] = useState(false);

  useEffect(() => {
    // Time spent loading doesn't count, as the bar waits for isStill.
    if (!isStill) return;
    if (isPlaying) bar.current?.autoProgress();
    else bar.current?.hold();
  }, [bar, isPlaying, isStill]);

  const {video, poster} = videoSource(path);
  if (!Common.isVideoFile(path) || isStill) {
    return (
      <AppImage
        source={Common.isVideoFile(path) ? {uri: poster} : NetworkAPI.getImagePath(path, 100)}
        resizeMode="cover"
        isStatic
        style={StyleSheet.absoluteFill}
        onLoadEnd={() => setStill(true)}
      />
    );
  }
  return (
    <VideoPlayer
      source={video}
      poster={poster}
      resizeMode="cover"
      paused={!isPlaying}
      muted={isMuted}
      takesAudioFocus={!isMuted}
      style={StyleSheet.absoluteFill}
      onProgress={({currentTime, duration}) => {
        // 5 of 20 seconds gives 0.25. A report at the full length is left out, because a part of 1
        // completes the story and onEnd already sends that.
        if (currentTime < duration) bar.current?.setProgress(currentTime / duration);
      }}
      onEnd={() => bar.current?.setProgress(1)}
      onError={() => setStill(true)}
    />
  );
}
