import {useCallback, useEffect, useState} from 'react';

import {LayoutAnimationUtil} from '@/core/ui/LayoutAnimationUtil';
import {showStatusBar} from '@/platform/statusBar';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';

/** Lets the screen do without header and status bar, and gives both back when it closes. */
export function useFullScreen() {
  const {showHeader} = useRootNavigation();
  const [isFull, setFull] = useState(false);
  useEffect(() => {
    showHeader(!isFull);
    return isFull ? showStatusBar({isHidden: true}) : undefined;
  }, [isFull, showHeader]);
  const toggle = useCallback(() => {
    LayoutAnimationUtil.animateEaseInOut();
    setFull(held => !held);
  }, []);
  return {isFull, toggle};
}
