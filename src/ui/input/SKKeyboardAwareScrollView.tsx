import {type ReactNode, type Ref, useImperativeHandle, useRef, useState} from 'react';
import {Animated, Easing, ScrollView, type ScrollViewProps} from 'react-native';

import {roomBelowKeyboard} from '@/core/ui/roomBelowKeyboard';
import {useKeyboard} from '@/core/ui/useKeyboard';
import {focusedField} from '@/platform/textField';

/** `ref` is the scroll view itself, for parents that scroll to a field. */
export type SKKeyboardAwareScrollViewRef = {ref: ScrollView | null};

type SKKeyboardAwareScrollViewProps = Omit<ScrollViewProps, 'horizontal'> & {
  /** Room between the focused field and the keyboard. */
  offset?: number;
  enabled?: boolean;
  /** Milliseconds to wait before the first keyboard. */
  delay?: number;
  children?: ReactNode;
  ref?: Ref<SKKeyboardAwareScrollViewRef>;
};

/** The scroll view of forms: it keeps the field that has the focus above the keyboard. */
export function SKKeyboardAwareScrollView({
  offset = 30,
  enabled = true,
  delay = 0,
  children,
  onScroll,
  ref,
  ...scrollView
}: SKKeyboardAwareScrollViewProps) {
  const [spacer] = useState(() => new Animated.Value(0));
  const scroller = useRef<ScrollView>(null);
  const scrolled = useRef(0);
  const lastTarget = useRef(0);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useImperativeHandle(ref, () => ({
    get ref() {
      return scroller.current;
    },
  }));

  const run = (toValue: number, duration: number) =>
    Animated.timing(spacer, {toValue, duration, easing: Easing.linear, useNativeDriver: false}).start();

  useKeyboard({
    enabled,
    delay,
    onShow: frame =>
      focusedField()?.measureInWindow((_x, top, _width, height) => {
        spacer.setValue(0);
        run(frame.height, 100);
        const target = scrolled.current + top + height + offset + roomBelowKeyboard(frame) - frame.screenY;
        if (target < lastTarget.current) return;
        lastTarget.current = target;
        clearTimeout(timer.current);
        // The spacer has to be there before the view can scroll that far.
        timer.current = setTimeout(() => scroller.current?.scrollTo({y: target, animated: true}), 300);
      }),
    onHide: ({duration}) => {
      clearTimeout(timer.current);
      lastTarget.current = 0;
      run(0, duration);
    },
  });

  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      showsHorizontalScrollIndicator={false}
      // A touch on a button below the field presses it at once instead of only hiding the keyboard.
      keyboardShouldPersistTaps="handled"
      scrollEventThrottle={16}
      {...scrollView}
      ref={scroller}
      onScroll={event => {
        scrolled.current = event.nativeEvent.contentOffset.y;
        onScroll?.(event);
      }}
    >
      {children}
      <Animated.View style={{height: spacer}} />
    </ScrollView>
  );
}
