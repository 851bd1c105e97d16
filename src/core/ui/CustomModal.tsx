import {type ReactElement, useCallback, useEffect, useRef, useState} from 'react';
import {
  Animated,
  Dimensions,
  Easing,
  PanResponder,
  StyleSheet,
  TouchableWithoutFeedback,
  View,
  type ViewStyle,
} from 'react-native';

import {parseCurrentLanguageContent} from '@/core/common/text';
import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {useBackPress} from '@/core/navigation/useBackPress';
import {useScreenFocus} from '@/core/navigation/useScreenFocus';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {memo} from '@/core/theme/memo';
import {Redrawn} from '@/core/theme/Redrawn';
import {SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {nativeDriver} from '@/platform/animation';
import {ignoreClickOfDrag} from '@/platform/dragClick';
import {useDialogFocus} from '@/platform/focus';
import {isDragOfList} from '@/platform/gestures';
import {hideKeyboard, isKeyboardShown} from '@/platform/keyboard';
import {SKKeyboardAvoidingView} from './SKKeyboardAvoidingView';

export type ModalFrameOptions = {
  /** At the bottom it slides up as a sheet, at the top it slides down; in the middle it lies as a card. */
  justifyContent?: 'flex-end' | 'center' | 'flex-start';
  /** Fades in place instead of sliding. */
  shouldFadeIn?: boolean;
  enableTapToDismiss?: boolean;
  enableDragToDismiss?: boolean;
  /** Takes the presses of the back key, also when it does not close. */
  backHandler?: boolean;
  backOpacity?: number;
  /** Shows a grab bar above the content. */
  showBar?: boolean;
  avoidKeyboard?: boolean;
  keyboardOffset?: number;
  /** The content focuses a field as it opens. */
  autoFocus?: boolean;
  /** Comes and goes at once. */
  disableAnimation?: boolean;
  /** What a screen reader calls it. */
  label?: string | null;
};

type CustomModalProps = ModalFrameOptions & {
  modalId: string;
  hide: (modalId: string) => void;
  children: ReactElement;
};

const RUN = 200;
/** A downward drag this long closes the frame. */
const CLOSING_DRAG = 150;
const CLAIMED_DRAG = 10;

/** The frame of an overlay: dims what lies below, brings the content in and lets the user send it away. */
export const CustomModal = memo(function CustomModal({
  justifyContent = 'flex-end',
  shouldFadeIn = false,
  enableTapToDismiss = true,
  enableDragToDismiss = true,
  backHandler = true,
  backOpacity = 0.4,
  showBar = false,
  avoidKeyboard = false,
  keyboardOffset,
  autoFocus = false,
  disableAnimation = false,
  label,
  modalId,
  hide,
  children,
}: CustomModalProps) {
  const [away] = useState(() => Dimensions.get('window').height * (justifyContent === 'flex-start' ? -1 : 1));
  const [offset] = useState(() => new Animated.Value(away));
  const [drag] = useState(() => new Animated.Value(0));
  const dialog = useRef<View>(null);
  const [isTouchable, setTouchable] = useState(false);
  const isClosing = useRef(false);
  useDialogFocus(dialog, useScreenFocus() ? 'open' : 'closed');

  const run = useCallback(
    (value: Animated.Value, toValue: number, onEnd?: () => void) => {
      const duration = disableAnimation ? 0 : RUN;
      Animated.timing(value, {toValue, duration, easing: Easing.linear, useNativeDriver: nativeDriver}).start(onEnd);
    },
    [disableAnimation],
  );

  const close = useCallback(() => {
    hideKeyboard();
    if (isClosing.current) return;
    isClosing.current = true;
    setTouchable(false);
    run(offset, away, () => hide(modalId));
  }, [away, hide, modalId, offset, run]);

  /** With the keyboard up, the first tap or drag only puts that away. */
  const requestClose = () => (isKeyboardShown() ? hideKeyboard() : close());

  useEffect(() => {
    run(offset, 0, () => setTouchable(!isClosing.current));
  }, [offset, run]);

  useEffect(
    () =>
      Events.subscribe(EventNames.CloseCustomModal, modalId, id => {
        if (id === modalId) close();
      }),
    [close, modalId],
  );

  useBackPress(() => {
    if (enableTapToDismiss || enableDragToDismiss) close();
    return true;
  }, backHandler);

  const released = useRef<(travel: number) => void>(() => undefined);
  released.current = travel => {
    if (travel >= CLOSING_DRAG) requestClose();
    else hideKeyboard();
    run(drag, 0);
  };
  const [responder] = useState(() =>
    PanResponder.create({
      onMoveShouldSetPanResponder: (event, {dx, dy}) => dy > CLAIMED_DRAG && dy > Math.abs(dx) && !isDragOfList(event),
      onPanResponderGrant: ignoreClickOfDrag,
      onPanResponderMove: (_event, {dy}) => drag.setValue(Math.max(0, dy)),
      onPanResponderRelease: (_event, {dy}) => released.current(dy),
      onPanResponderTerminate: () => released.current(0),
      onShouldBlockNativeResponder: () => false,
    }),
  );

  const motion = shouldFadeIn
    ? {opacity: offset.interpolate({inputRange: [-300, 0, 300], outputRange: [0, 1, 0], extrapolate: 'clamp'})}
    : {transform: [{translateY: Animated.add(offset, drag)}]};
  const dim = offset.interpolate({
    inputRange: [-Math.abs(away), 0, Math.abs(away)],
    outputRange: [0, backOpacity, 0],
  });

  const outside = (onPress: () => void) => (
    <TouchableWithoutFeedback accessible={false} onPress={() => isTouchable && onPress()}>
      <View style={CommonStyles.flexOne} />
    </TouchableWithoutFeedback>
  );

  return (
    <SKKeyboardAvoidingView
      enabled={avoidKeyboard}
      offset={keyboardOffset}
      delay={autoFocus ? 300 : 0}
      style={[StyleSheet.absoluteFill, {justifyContent}]}
    >
      <Animated.View
        pointerEvents="none"
        style={[StyleSheet.absoluteFill, BackgroundColor(SKColors.blackNoChange), {opacity: dim}]}
      />
      {justifyContent !== 'flex-start' && outside(() => (enableTapToDismiss ? requestClose() : hideKeyboard()))}
      <Animated.View
        ref={dialog}
        // The second tap of a double tap must neither close the frame that the first one opened nor answer it unread,
        // and what the first one chose it must not choose again from a frame that is leaving.
        pointerEvents={isTouchable ? 'auto' : 'none'}
        role="dialog"
        accessibilityViewIsModal
        aria-modal
        aria-label={parseCurrentLanguageContent(label) ?? undefined}
        style={[styles.content, motion as unknown as ViewStyle]}
        {...(enableDragToDismiss ? responder.panHandlers : undefined)}
      >
        {showBar && <View style={[CommonStyles.alignSelfCenter, styles.bar, BackgroundColor()]} />}
        <Redrawn>{children}</Redrawn>
      </Animated.View>
      {justifyContent !== 'flex-end' &&
        outside(() => {
          if (enableTapToDismiss) requestClose();
        })}
    </SKKeyboardAvoidingView>
  );
});

const styles = StyleSheet.create({
  // Content taller than the window has to scroll inside it.
  content: {flexShrink: 1},
  bar: {width: 40, height: 6, borderRadius: 3, marginBottom: SKMargin.m4},
});
