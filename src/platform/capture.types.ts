import {type RefObject} from 'react';
import {type View} from 'react-native';

export interface CaptureOptions {
  /** Size in pixels. Without it the picture has the view's size in the screen's own pixels. */
  size?: {width: number; height: number};
  format: 'jpg' | 'png';
  /** File name without ending. */
  name: string;
}

export interface CaptureModule {
  /**
   * Draws a view into a file in the caches folder and gives its address ("file://"), or nothing. The view needs
   * `collapsable={false}`: the phone leaves out views that only hold others.
   */
  captureView(view: RefObject<View | null>, options: CaptureOptions): Promise<string | undefined>;
}
