/*
 * Gives a screen a header with centred white text on black, a light status bar and a cross at the
 * left; a more button joins it only if the caller passes `onMore`.
 */
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {NavButtonType} from '@/ui/header/NavButtonType';
import {useHeader} from '@/ui/header/useHeader';
import {useLightStatusBar} from '@/ui/navigation/useLightStatusBar';

const {Cross, More, None} = NavButtonType;

/** The black header over photos on the whole screen. */
export function useViewerHeader(text: string, onMore?: () => void): void {
  useLightStatusBar(true);
  useHeader({
    text,
    textAlign: 'center',
    left: Cross,
    right: onMore ? More : None,
    color: SKColors.whiteNoChange,
    hideShimmer: true,
    actions: {[More]: onMore},
    style: BackgroundColor(SKColors.blackNoChange),
  });
}
