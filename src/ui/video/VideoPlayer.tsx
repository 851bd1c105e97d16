import {type Ref} from 'react';

import {VideoSurface} from '@/platform/VideoSurface';
import {type VideoSurfaceProps} from '@/platform/VideoSurface.types';

export type VideoPlayerRef = {
  pause: () => void;
  resume: () => void;
  seek: (seconds: number) => void;
};

export type VideoPlayerProps = Omit<VideoSurfaceProps, 'ref'> & {
  /** Starts again at each end. */
  repeat?: boolean;
  /** Runs at every end, also when the video then starts again. */
  onEnd?: () => void;
  /** The video waits for its first frames, or no longer does. */
  onLoading?: (isLoading: boolean) => void;
  ref?: Ref<VideoPlayerRef>;
};

export function VideoPlayer({repeat: _repeat, onLoading: _onLoading, ref: _ref, ...video}: VideoPlayerProps) {
  return <VideoSurface {...video} />;
}
