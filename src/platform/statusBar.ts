import {StatusBar} from 'react-native';

import {type StatusBarModule} from './statusBar.types';

export const showStatusBar: StatusBarModule['showStatusBar'] = ({content, isHidden}) => {
  const entry = StatusBar.pushStackEntry({
    barStyle: content && `${content}-content`,
    hidden: isHidden,
    animated: true,
  });
  return () => StatusBar.popStackEntry(entry);
};
