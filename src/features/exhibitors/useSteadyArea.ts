import {useCallback, useEffect, useRef, useState} from 'react';
import {type LayoutChangeEvent} from 'react-native';

import {isKeyboardShown} from '@/platform/keyboard';

/** The keyboard takes so long to come. */
const SETTLED_AFTER = 400;

/** The size of a view that stays the same while the keyboard takes away a part of it. */
export function useSteadyArea(onChange: () => void) {
  const [area, setArea] = useState({width: 0, height: 0});
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const measure = useCallback(
    ({nativeEvent: {layout}}: LayoutChangeEvent) => {
      const {width, height} = layout;
      clearTimeout(timer.current);
      if (!width || !height || (width === area.width && height === area.height)) return;
      const change = () => {
        setArea({width, height});
        onChange();
      };
      if (width !== area.width || height > area.height) return change();
      timer.current = setTimeout(() => {
        if (!isKeyboardShown()) change();
      }, SETTLED_AFTER);
    },
    [area, onChange],
  );
  return {area, measure};
}
