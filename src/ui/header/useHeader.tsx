/*
 * Hands the navigator one header function and afterwards feeds it through a shared mutable object.
 * Each render of the screen puts its newest header into that object and asks the mounted header to
 * draw again, so setOptions is called only for the first one.
 */
import {useNavigation} from '@react-navigation/native';
import {useLayoutEffect, useReducer, useRef} from 'react';

import {useBackPress} from '@/core/navigation/useBackPress';
import {type ScreenNavigation} from '@/ui/navigation/closeScreen';
import {type HeaderRecord, navBarWithProps} from './navBarWithProps';
import {NavButtonType} from './NavButtonType';

type Held = {header: HeaderRecord; redraw?: () => void};

function ScreenHeader({held, given}: {held: Held; given: object}) {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  useLayoutEffect(() => {
    held.redraw = redraw;
    return () => {
      held.redraw = undefined;
    };
  }, [held]);
  return navBarWithProps(held.header)(given);
}

/**
 * The screen's own header, drawn anew with the screen. Without one, that of the screen's table stays. The phone's back key
 * does what the header's "back" does.
 */
export function useHeader(header: HeaderRecord | false): void {
  const navigation = useNavigation<ScreenNavigation>();
  const shown = useRef<Held>(undefined);
  const {left = NavButtonType.Back, actions} = header || {};
  // Stays undefined when the left button is another kind, even if a Back action is given; the back
  // key is then not taken over.
  const goBack = left === NavButtonType.Back ? actions?.[left] : undefined;
  useBackPress(() => {
    goBack?.();
    return true;
  }, Boolean(goBack));
  // No dependency list: the header may hold new closures after any render.
  useLayoutEffect(() => {
    if (!header) return;
    if (shown.current) {
      shown.current.header = header;
      shown.current.redraw?.();
      return;
    }
    const held: Held = {header};
    shown.current = held;
    navigation.setOptions({header: (given: object) => <ScreenHeader held={held} given={given} />});
  });
}
