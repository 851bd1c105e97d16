import {type ReactNode, useEffect, useRef, useState} from 'react';
import {Animated, type StyleProp, View, type ViewStyle} from 'react-native';

import {useScreenFocus} from '@/core/navigation/useScreenFocus';
import {type KeyboardFrame} from '@/platform/keyboard.types';
import {focusedField} from '@/platform/textField';
import {roomBelowKeyboard} from './roomBelowKeyboard';
import {SKKeyboardEvents} from './SKKeyboardEvents';

export type SKKeyboardAvoidingViewProps = {
  /** It reacts to the keyboard unless this is false. */
  enabled?: boolean;
  /** Extra room between the focused field and the keyboard. */
  offset?: number;
  /** Lifts the content by the whole keyboard, whatever field has the focus. */
  shiftKB?: boolean;
  /** Milliseconds to wait before the first keyboard, for content that focuses a field as it opens. */
  delay?: number;
  onKeyboardEvent?: (kind: 'show' | 'hide', frame: KeyboardFrame) => void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

const MARGIN = 20;
const RUN = 100;

/** Keeps the focused field above the keyboard by a spacer that grows under the content. */
export function SKKeyboardAvoidingView({enabled = true, style, children, ...options}: SKKeyboardAvoidingViewProps) {
  const isFocused = useScreenFocus();
  const [spacer] = useState(() => new Animated.Value(0));
  const height = useRef(0);
  const wait = useRef(options.delay ?? 0);
  const latest = useRef({...options, isFocused});
  latest.current = {...options, isFocused};

  useEffect(() => {
    if (!enabled) return undefined;
    let timer: ReturnType<typeof setTimeout> | undefined;

    const grow = (toValue: number, duration: number) => {
      height.current = Math.max(0, toValue);
      Animated.timing(spacer, {toValue: height.current, duration, useNativeDriver: false}).start();
    };

    const lift = (frame: KeyboardFrame) => {
      const {shiftKB, offset = 0, onKeyboardEvent} = latest.current;
      if (shiftKB) {
        grow(frame.height, frame.duration);
      } else {
        focusedField()?.measureInWindow((_x, top, _width, inputHeight) => {
          const needed = top + inputHeight + offset + MARGIN + roomBelowKeyboard(frame);
          // The field stands where the present spacer has lifted it, so what is missing or too much adds to that.
          grow(height.current + needed - frame.screenY, RUN);
        });
      }
      onKeyboardEvent?.('show', frame);
    };

    const show = (frame: KeyboardFrame) => {
      if (!latest.current.isFocused) return;
      clearTimeout(timer);
      timer = setTimeout(() => lift(frame), wait.current);
      wait.current = 0;
    };
    const ids = [
      SKKeyboardEvents.addListener('show', show),
      SKKeyboardEvents.addListener('change', show),
      SKKeyboardEvents.addListener('hide', frame => {
        clearTimeout(timer);
        grow(0, RUN);
        latest.current.onKeyboardEvent?.('hide', frame);
      }),
    ];
    return () => {
      clearTimeout(timer);
      ids.forEach(id => SKKeyboardEvents.removeListener(id));
    };
  }, [enabled, spacer]);

  return (
    <View style={style}>
      {children}
      <Animated.View style={{height: spacer}} />
    </View>
  );
}
