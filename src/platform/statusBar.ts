import {requireNativeModule} from 'expo';
import {StatusBar} from 'react-native';

import {type StatusBarLook, type StatusBarModule} from './statusBar.types';

// The package's own function keeps silent towards a window that the system has made anew.
const navigationBar = requireNativeModule<{setStyle(buttons: 'light' | 'dark'): Promise<void>}>('ExpoNavigationBar');

const looks: StatusBarLook[] = [];

/** By itself the system keeps the colours of its own appearance, not of the app's. */
function colorButtons(): void {
  const {buttons} = looks.findLast(look => look.buttons) ?? {};
  if (buttons) navigationBar.setStyle(buttons).catch(error => console.warn('The buttons keep their colour', error));
}

export const showStatusBar: StatusBarModule['showStatusBar'] = look => {
  const {content, isHidden} = look;
  const entry = StatusBar.pushStackEntry({
    barStyle: content && `${content}-content`,
    hidden: isHidden,
    animated: true,
  });
  looks.push(look);
  colorButtons();
  return () => {
    StatusBar.popStackEntry(entry);
    looks.splice(looks.indexOf(look), 1);
    colorButtons();
  };
};
