/*
 * Plays a video with expo-video in a clipped frame, under a poster that goes away once the first
 * frame is rendered. The source makes the player; effects carry the other settings onto it, its
 * events become the callbacks, and the ref lets the parent play, pause and seek on that same
 * player.
 */
import {useEventListener} from 'expo';
import {Image} from 'expo-image';
import {useVideoPlayer, VideoView} from 'expo-video';
import {useEffect, useImperativeHandle, useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {localSource} from './files';
import {type VideoSurfaceProps} from './VideoSurface.types';

/**
 * The package's word for "stretch" is "fill".
 */
const fits = {contain: 'contain', cover: 'cover', stretch: 'fill'} as const;

export function VideoSurface({
  ref,
  source,
  paused = false,
  controls = false,
  muted = false,
  volume = 1,
  resizeMode = 'contain',
  poster,
  startPosition = 0,
  takesAudioFocus = true,
  keepsScreenOn = true,
  style,
  onLoad,
  onProgress,
  onEnd,
  onError,
}: VideoSurfaceProps) {
  const [isDrawn, setIsDrawn] = useState(false);
  const player = useVideoPlayer({...source, uri: localSource(source.uri)}, created => {
    // In seconds, which makes four reports of progress a second.
    created.timeUpdateEventInterval = 0.25;
    // Read only while a player is being set up: a later change of the start position alone doesn't
    // move the video.
    created.currentTime = startPosition;
  });

  useEffect(() => {
    player.muted = muted;
    player.volume = volume;
    player.audioMixingMode = takesAudioFocus ? 'auto' : 'mixWithOthers';
    player.keepScreenOnWhilePlaying = keepsScreenOn;
  }, [player, muted, volume, takesAudioFocus, keepsScreenOn]);
  // The setup above only places a new player; it is started here, and again whenever another
  // player takes its place.
  useEffect(() => {
    if (paused) player.pause();
    else player.play();
  }, [player, paused]);

  useEventListener(player, 'sourceLoad', ({duration, availableVideoTracks}) => {
    // A source without a video track, such as plain sound, is reported as 0 by 0.
    const {width = 0, height = 0} = availableVideoTracks[0]?.size ?? {};
    onLoad?.({duration, width, height});
  });
  useEventListener(player, 'timeUpdate', ({currentTime}) => onProgress?.({currentTime, duration: player.duration}));
  useEventListener(player, 'playToEnd', () => onEnd?.());
  useEventListener(player, 'statusChange', ({status, error}) => {
    if (status === 'error') onError?.(error?.message ?? '');
  });

  useImperativeHandle(ref, () => ({
    play: () => player.play(),
    pause: () => player.pause(),
    seek(seconds) {
      player.currentTime = seconds;
    },
  }));

  return (
    <View style={[styles.frame, style]}>
      <VideoView
        player={player}
        nativeControls={controls}
        contentFit={fits[resizeMode]}
        // Only this kind of surface can be clipped, moved and drawn over.
        surfaceType="textureView"
        style={StyleSheet.absoluteFill}
        onFirstFrameRender={() => setIsDrawn(true)}
      />
      {poster && !isDrawn && (
        <Image source={localSource(poster)} contentFit={fits[resizeMode]} style={StyleSheet.absoluteFill} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({frame: {overflow: 'hidden'}});
