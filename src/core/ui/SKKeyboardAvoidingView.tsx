import {type ReactNode, useState} from 'react';
import {Animated, type StyleProp, View, type ViewStyle} from 'react-native';

import {type KeyboardFrame} from '@/platform/keyboard.types';
import {focusedField} from '@/platform/textField';
import {roomBelowKeyboard} from './roomBelowKeyboard';
import {useKeyboard} from './useKeyboard';

type SKKeyboardAvoidingViewProps = {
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
export function SKKeyboardAvoidingView({
  enabled,
  offset = 0,
  shiftKB = false,
  delay,
  onKeyboardEvent,
  style,
  children,
}: SKKeyboardAvoidingViewProps) {
  const [spacer] = useState(() => new Animated.Value(0));

  const grow = (toValue: number, duration: number) =>
    Animated.timing(spacer, {toValue: Math.max(0, toValue), duration, useNativeDriver: false}).start();

  const liftField = (frame: KeyboardFrame) => {
    const field = focusedField();
    if (!field) return;
    spacer.stopAnimation(height =>
      field.measureInWindow((_x, top, _width, fieldHeight) => {
        const needed = top + fieldHeight + offset + MARGIN + roomBelowKeyboard(frame);
        // The field stands where the present spacer has lifted it, so what is missing or too much adds to that.
        grow(height + needed - frame.screenY, RUN);
      }),
    );
  };

  useKeyboard({
    enabled,
    delay,
    onShow: frame => {
      if (shiftKB) grow(frame.height, frame.duration);
      else liftField(frame);
      onKeyboardEvent?.('show', frame);
    },
    onHide: frame => {
      grow(0, RUN);
      onKeyboardEvent?.('hide', frame);
    },
  });

  return (
    <View style={style}>
      {children}
      <Animated.View style={{height: spacer}} />
    </View>
  );
}
