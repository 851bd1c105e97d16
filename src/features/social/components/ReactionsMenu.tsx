/*
 * Shows six quick reactions and a last choice in a bar placed from the like button's position in
 * the window. A choice hides the overlay and then hands the emoji to onPress, while "+" passes
 * onPress on to the emoji picker. The full-size Pressable behind the bar closes it without
 * choosing, as does the back press. All of these go through hide with the same modalId.
 */
import {useRef} from 'react';
import {Animated, Pressable, StyleSheet, useWindowDimensions, type View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {useBackPress} from '@/core/navigation/useBackPress';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {CustomButton} from '@/core/ui/CustomButton';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {useDialogFocus} from '@/platform/focus';
import {isRTL} from '@/platform/layoutDirection';
import {useSpringAnimation} from '@/ui/tabs/useSpringAnimation';
import {PLAIN_LIKE} from '../react';
import {showEmojiPicker} from './EmojiPicker';

const QUICK_REACTIONS = ['👍', '❤️', '😄', '🔥', '👏', '🎉'];

const SIDE_MARGIN = 20;
const WIDEST = 400;
/** In a wide window the bar begins shortly before the button. */
const BEFORE_BUTTON = 40;
/** A button nearer to the top has the bar below it. */
const TOP = 200;

type ReactionsMenuProps = {
  /** The middle and the top of the like button in the window. */
  x: number;
  y: number;
  /** The user's reaction. */
  icon?: string;
  onPress: (icon: string) => void;
  modalId?: string;
};

/** The bar of quick reactions beside a like button. It lies on the overlay stack without a frame. */
export function ReactionsMenu({x, y, icon, onPress, modalId}: ReactionsMenuProps) {
  const window = useWindowDimensions();
  const {animSpring} = useSpringAnimation(true, 0);
  const dialog = useRef<View>(null);
  useDialogFocus(dialog);
  const hide = () => ScreenOverlayManager.hide(modalId);
  useBackPress(() => {
    hide();
    return true;
  });
  // The bar is told to go before the owner hears of the choice.
  const choose = (chosen: string) => {
    hide();
    onPress(chosen);
  };

  const width = Math.min(window.width - 2 * SIDE_MARGIN, WIDEST);
  // x is measured from the left, but the style's start counts from the right in a right-to-left
  // layout. With a window of 1000, an x of 300 becomes 700 there.
  const start = isRTL() ? window.width - x : x;
  // Keeps the bar within both side margins. In a window of 1000 the bar is 400 wide, so a start of
  // 700 gives 660, which is cut to 580. In one of 390 it is 350 wide and lands at 20 wherever the
  // button is.
  const place = Math.min(Math.max(start - BEFORE_BUTTON, SIDE_MARGIN), window.width - width - SIDE_MARGIN);
  // A reaction from outside the quick row takes the last place instead of "+", so that the user
  // sees it marked and can touch it again.
  const isQuick = !icon || icon === PLAIN_LIKE || QUICK_REACTIONS.includes(icon);
  const {kReaction, KMoreText} = LanguageText.dynamic;

  // With y at 300 the bar, 60 high, reaches from 220 to 280 and ends 20 above the button. With y
  // at 100 it begins at 150.
  return (
    <Pressable accessible={false} onPress={hide} style={StyleSheet.absoluteFill}>
      <Animated.View
        ref={dialog}
        role="dialog"
        accessibilityViewIsModal
        aria-modal
        aria-label={kReaction}
        style={[
          CommonStyles.row,
          CommonStyles.justifySpaceBetween,
          CommonStyles.shadow,
          styles.bar,
          BackgroundColor(),
          {width, start: place, top: y < TOP ? y + 50 : y - 80, transform: [{scale: animSpring}]},
        ]}
      >
        {QUICK_REACTIONS.map(emoji => (
          <Choice key={emoji} text={emoji} isMarked={emoji === icon} onPress={() => choose(emoji)} />
        ))}
        {isQuick ? (
          <Choice
            text="+"
            label={KMoreText}
            isMarked
            onPress={() => {
              hide();
              // The picker gets onPress itself rather than choose, which would call hide a second
              // time.
              showEmojiPicker(onPress);
            }}
          />
        ) : (
          <Choice text={icon} isMarked onPress={() => choose(icon)} />
        )}
      </Animated.View>
    </Pressable>
  );
}

/**
 * The label is what a screen reader says where the text alone, such as "+", tells too little.
 */
type ChoiceProps = {text: string; label?: string; isMarked: boolean; onPress: () => void};

function Choice({text, label, isMarked, onPress}: ChoiceProps) {
  return (
    <CustomButton
      accessibilityLabel={label ?? text}
      onPress={onPress}
      style={[CommonStyles.flexCenter, styles.choice, isMarked && BackgroundColor(SKColors.black, 0.05)]}
    >
      <SKTextLabel text={text} fontSize={26} style={styles.emoji} />
    </CustomButton>
  );
}

/**
 * Seven choices of 44 need 308 besides the padding; flexShrink lets them give way in a narrow
 * window.
 */
const styles = StyleSheet.create({
  bar: {position: 'absolute', height: 60, borderRadius: 30, paddingHorizontal: SKMargin.m12},
  choice: {width: 44, height: 44, borderRadius: 22, flexShrink: 1},
  emoji: {lineHeight: 34},
});
