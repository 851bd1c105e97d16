/*
 * Passes React Native's keyboard events on under the shorter names of the shared interface, with
 * each event cut down to height, top edge and duration.
 */
import {Keyboard} from 'react-native';

import {type KeyboardModule} from './keyboard.types';

const eventNames = {
  didShow: 'keyboardDidShow',
  didChangeFrame: 'keyboardDidChangeFrame',
  didHide: 'keyboardDidHide',
} as const;

export const onKeyboard: KeyboardModule['onKeyboard'] = (event, listener) => {
  // An event without a duration is reported with 0, so that listeners can count on a number.
  const subscription = Keyboard.addListener(eventNames[event], ({endCoordinates, duration}) =>
    listener({height: endCoordinates.height, screenY: endCoordinates.screenY, duration: duration ?? 0}),
  );
  return () => subscription.remove();
};

export const hideKeyboard: KeyboardModule['hideKeyboard'] = () => Keyboard.dismiss();

export const isKeyboardShown: KeyboardModule['isKeyboardShown'] = () => Keyboard.isVisible();

export const hideOnDrag: KeyboardModule['hideOnDrag'] = {keyboardDismissMode: 'on-drag'};

export const keepOnPress: KeyboardModule['keepOnPress'] = {};
