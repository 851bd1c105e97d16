import {type ComponentType, memo as memoOf, useContext} from 'react';

import {ThemeContext} from './ThemeContext';

/**
 * React's `memo` for this app: the part is also drawn anew when the event, the language or the dark mode change the
 * colours and texts, which are read while drawing.
 */
export function memo<Props extends object>(Part: ComponentType<Props>) {
  function Drawn(props: Props) {
    useContext(ThemeContext);
    return <Part {...props} />;
  }
  Drawn.displayName = Part.displayName ?? Part.name;
  return memoOf(Drawn);
}
