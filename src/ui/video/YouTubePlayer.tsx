import {type Ref} from 'react';
import {type StyleProp, type ViewStyle} from 'react-native';

export type YouTubePlayerRef = {
  /** Seconds from the start; 0 as long as nothing has played. */
  currentTime: () => number;
};

export type YouTubePlayerProps = {
  videoId: string;
  isPlaying: boolean;
  height: number;
  /** Second at which playing starts. */
  start?: number;
  /** On unless switched off. */
  controls?: boolean;
  /** Of the progress bar. */
  color?: string;
  style?: StyleProp<ViewStyle>;
  onEnd?: () => void;
  ref?: Ref<YouTubePlayerRef>;
};

export function YouTubePlayer(_props: YouTubePlayerProps) {
  return null;
}
