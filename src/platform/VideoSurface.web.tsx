/*
 * Plays a video in the browser's own video element, which fills a clipped frame. Address, poster,
 * controls and muting are given as props of the element, while volume, pausing and seeking are
 * done by hand through a ref to it. The element's events become the callbacks.
 */
import {useEffect, useImperativeHandle, useRef} from 'react';
import {StyleSheet, View} from 'react-native';

import {localSource} from './files';
import {type VideoSurfaceProps} from './VideoSurface.types';

const fits = {contain: 'contain', cover: 'cover', stretch: 'fill'} as const;

/**
 * The promise also fails when a pause or a new address interrupts the start; without the catch
 * that would be an unhandled rejection.
 */
function play(video: HTMLVideoElement | null) {
  video?.play().catch(() => {
    // Browsers play no sound before the page was touched; the controls show that the video stands still.
  });
}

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
  style,
  onLoad,
  onProgress,
  onEnd,
  onError,
}: VideoSurfaceProps) {
  const video = useRef<HTMLVideoElement>(null);
  const address = localSource(source.uri);

  useEffect(() => {
    if (video.current) video.current.volume = volume;
  }, [volume]);
  // A new address makes the element load afresh and stand still, so the address is a dependency
  // too: otherwise the next video would not start by itself.
  useEffect(() => {
    if (paused) video.current?.pause();
    else play(video.current);
  }, [paused, address]);
  useImperativeHandle(ref, () => ({
    play: () => play(video.current),
    pause: () => video.current?.pause(),
    seek(seconds) {
      if (video.current) video.current.currentTime = seconds;
    },
  }));

  return (
    <View style={[styles.frame, style]}>
      <video
        ref={video}
        src={address}
        poster={poster && localSource(poster)}
        muted={muted}
        controls={controls}
        playsInline
        style={{position: 'absolute', width: '100%', height: '100%', objectFit: fits[resizeMode]}}
        onLoadedMetadata={({currentTarget: loaded}) => {
          // At 0 the video begins there anyway, and no seek is needed.
          if (startPosition) loaded.currentTime = startPosition;
          onLoad?.({duration: loaded.duration, width: loaded.videoWidth, height: loaded.videoHeight});
        }}
        onTimeUpdate={({currentTarget: playing}) =>
          onProgress?.({currentTime: playing.currentTime, duration: playing.duration || 0})
        }
        onEnded={onEnd}
        onError={({currentTarget: {error}}) => onError?.(error?.message ?? '')}
      />
    </View>
  );
}

const styles = StyleSheet.create({frame: {overflow: 'hidden'}});
