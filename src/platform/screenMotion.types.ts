import {type ReactElement} from 'react';

/** What a stack knows of a screen that it draws. */
export type MovingScreen = {
  children: ReactElement;
  navigation: {getState(): {index: number}};
  options: {animation?: string; animationDuration?: number; gestureEnabled?: boolean};
};

export interface ScreenMotionModule {
  /** Whether screens can be drawn unseen. The phone's own stacks open their screens at once, hidden or not. */
  drawsAhead: boolean;
  /** Laid around each screen of a stack: brings it in and out where the system doesn't. */
  moveScreen: ((screen: MovingScreen) => ReactElement) | undefined;
  /** Laid around each screen that lies beside others: keeps its place while another one shows. */
  holdScreen: ((screen: {children: ReactElement}) => ReactElement) | undefined;
}
