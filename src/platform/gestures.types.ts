import {type RefObject} from 'react';
import {type GestureResponderEvent, type View} from 'react-native';

export interface GesturesModule {
  /** Reports turns of the mouse wheel over a view: above 1 to zoom in, with the place in the window. */
  useWheelZoom(view: RefObject<View | null>, onZoom: (factor: number, x: number, y: number) => void): void;
  /** Gives gestures keys of the keyboard, as `KeyboardEvent.key` names them. */
  useGestureKey(keys: string | readonly string[], onPress: (key: string) => void): void;
  /** Whether a drag downwards moves a list under the finger, where the system doesn't give it to the list by itself. */
  isDragOfList(event: GestureResponderEvent): boolean;
}
