import {type Ref} from 'react';
import {type StyleProp, type ViewStyle} from 'react-native';

export interface VideoProgress {
  /** All in seconds. */
  currentTime: number;
  duration: number;
}

export interface VideoSurfaceHandle {
  play(): void;
  pause(): void;
  seek(seconds: number): void;
}

export interface VideoSurfaceProps {
  ref?: Ref<VideoSurfaceHandle>;
  source: {uri: string; headers?: Record<string, string>};
  paused?: boolean;
  controls?: boolean;
  muted?: boolean;
  /** From 0 to 1. */
  volume?: number;
  resizeMode?: 'contain' | 'cover' | 'stretch';
  /** Picture shown until the first frame is there. */
  poster?: string;
  /** Second at which playing starts. */
  startPosition?: number;
  /** Off: other apps go on playing beside the video. */
  takesAudioFocus?: boolean;
  keepsScreenOn?: boolean;
  style?: StyleProp<ViewStyle>;
  onLoad?(info: {duration: number; width: number; height: number}): void;
  /** Four times a second while it plays, and at every seek. */
  onProgress?(progress: VideoProgress): void;
  onEnd?(): void;
  onError?(message: string): void;
}
