import {useEffectEvent, useLayoutEffect} from 'react';

import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {navBarWithProps} from '@/ui/header/navBarWithProps';
import {NavButtonType} from '@/ui/header/NavButtonType';
import {useLightStatusBar} from '@/ui/navigation/useLightStatusBar';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';

const {Cross, More, None} = NavButtonType;

/** The black header over photos on the whole screen. */
export function useViewerHeader(text: string, onMore?: () => void): void {
  const {setHeader} = useRootNavigation();
  const hasMore = !!onMore;
  const showMore = useEffectEvent(() => onMore?.());
  useLightStatusBar(true);

  // Before the first frame, which would show the usual header.
  useLayoutEffect(() => {
    setHeader(
      navBarWithProps({
        text,
        textAlign: 'center',
        left: Cross,
        right: hasMore ? More : None,
        color: SKColors.whiteNoChange,
        hideShimmer: true,
        onPress: type => {
          if (type === More) showMore();
          return type === More;
        },
        style: BackgroundColor(SKColors.blackNoChange),
      }),
    );
  }, [setHeader, text, hasMore]);
}
