import {type ReactNode, useState} from 'react';
import {type LayoutRectangle, Modal, Pressable, StyleSheet, View} from 'react-native';

import {useBackPress} from '@/core/navigation/useBackPress';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {isRTL} from '@/platform/layoutDirection';

type PopoverProps = {
  /** What it points at, in the window. */
  from: LayoutRectangle;
  isVisible: boolean;
  /** The user touched something else or went back. */
  onClose: () => void;
  color?: SKColors;
  children: ReactNode;
};

const ARROW = 8;
/** Room between the popover and the edge of the window. */
const EDGE = 12;
/** The arrow stays off the round corners. */
const CORNER = 20;

const keepBetween = (value: number, least: number, most: number) => Math.max(least, Math.min(value, most));

/** Points at a place of the screen; its owner may move it and change what it holds while it is open. */
export function Popover({from, isVisible, onClose, color = SKColors.white, children}: PopoverProps) {
  const [window, setWindow] = useState({width: 0, height: 0});
  const [size, setSize] = useState({width: 0, height: 0});
  useBackPress(() => {
    onClose();
    return true;
  }, isVisible);

  const below = window.height - from.y - from.height - ARROW - EDGE;
  const above = from.y - ARROW - EDGE;
  const isBelow = below >= size.height || below >= above;
  const middle = isRTL() ? window.width - from.x - from.width / 2 : from.x + from.width / 2;
  const start = keepBetween(middle - size.width / 2, EDGE, window.width - size.width - EDGE);
  const tip = keepBetween(middle, start + CORNER, start + size.width - CORNER) - ARROW;
  // Held at the side of its arrow, it grows away from it.
  const side = isBelow ? 'top' : 'bottom';
  const distance = ARROW + (isBelow ? from.y + from.height : window.height - from.y);

  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType="fade"
      visible={isVisible}
      onRequestClose={onClose}
    >
      <View style={CommonStyles.flexOne} onLayout={({nativeEvent}) => setWindow(nativeEvent.layout)}>
        <Pressable
          accessible={false}
          tabIndex={-1}
          onPress={onClose}
          style={[StyleSheet.absoluteFill, BackgroundColor(SKColors.blackNoChange, 0.2)]}
        />
        <View style={[styles.tip, {[side]: distance - ARROW, start: tip}, BackgroundColor(color)]} />
        <View
          onLayout={({nativeEvent}) => setSize(nativeEvent.layout)}
          style={[
            CommonStyles.absolute,
            CommonStyles.hideOverflow,
            styles.bubble,
            {[side]: distance, start, maxHeight: isBelow ? below : above, opacity: size.width ? 1 : 0},
            BackgroundColor(color),
          ]}
        >
          {children}
        </View>
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  bubble: {borderRadius: 12},
  tip: {position: 'absolute', width: 2 * ARROW, height: 2 * ARROW, borderRadius: 2, transform: [{rotate: '45deg'}]},
});
