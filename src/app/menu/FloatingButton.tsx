/*
 * Places a round button over a screen, which either runs the caller's `onPress` or unfolds the
 * quick options above itself. `isExpanded` decides what is mounted, while one animated value from
 * 0 to 1 drives the backdrop, the options and the turning icon. Opening mounts first and then
 * animates; closing animates first and unmounts later, by a timer. An option's action waits for
 * that timer too, so it starts once the menu has gone.
 */
import {useEffect, useRef, useState} from 'react';
import {Animated, Pressable, StyleSheet, View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {useBackPress} from '@/core/navigation/useBackPress';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize} from '@/core/theme/sizes';
import {BackgroundColor, colorOnTheme, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKIcon} from '@/core/ui/SKIcon';
import {useSimpleAnimation} from '@/core/ui/useSimpleAnimation';
import {device} from '@/platform/device';
import {BUTTON_FOOT, BUTTON_SIZE} from './clearOfButton';
import {FloatingOptionButton} from './FloatingOptionButton';
import {useFloatingOptions} from './useFloatingOptions';

type FloatingButtonProps = {
  /** The button then does this alone and offers no menu. */
  onPress?: () => void;
  /**
   * Replaces the plus sign. The icon still turns by 45 degrees when the menu opens, which makes a
   * cross of the plus.
   */
  icon?: SKIconType;
  /** What a screen reader calls it. */
  label?: string;
  /** Raises the button above what else stands at the screen's foot. */
  lift?: number;
};

/**
 * Length of the opening and closing animation in milliseconds. `AFTER_CLOSING` has to stay longer,
 * here by 50, or the options would vanish before they have faded.
 */
const RUN = 300;
/** The menu is gone by then. */
const AFTER_CLOSING = 350;

/** The round button over a screen's content: the screen's own action, or a menu of the event's quick actions. */
export function FloatingButton({onPress, icon = SKIconType.plus, label, lift = 0}: FloatingButtonProps) {
  const options = useFloatingOptions();
  const [isExpanded, setExpanded] = useState(false);
  const {animateNow, interpolate} = useSimpleAnimation(false, RUN);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Cancels a pending close on unmount, so that neither the state change nor an option's action
  // runs for a button that is gone.
  useEffect(() => () => clearTimeout(timer.current), []);

  // Each call replaces the timer of the one before, so repeated touches during the fade lead to a
  // single unmount, and only the last call's `then` runs.
  const close = (then?: () => void) => {
    animateNow(0, RUN, true);
    clearTimeout(timer.current);
    timer.current = setTimeout(() => {
      setExpanded(false);
      then?.();
    }, AFTER_CLOSING);
  };
  // The caller's action comes first, so a button with `onPress` never expands. The backdrop uses
  // this function as well, and since it exists only while expanded, a touch there closes the menu.
  const press = () => {
    if (onPress) return onPress();
    if (isExpanded) return close();
    setExpanded(true);
    return animateNow(1, RUN);
  };
  // Applies only while the menu is open; `true` reports the back press as handled, so the menu
  // closes and the screen stays.
  useBackPress(() => {
    close();
    return true;
  }, isExpanded);

  // Must stay below the hooks, which have to run at every render, even when there is nothing to
  // offer.
  if (!onPress && !options.length) return null;
  const {kQuickLinksText, kClose} = LanguageText.dynamic;
  // Options nearer the top turn opaque sooner: `place` 0 reaches full opacity at 1, `place` 1 at
  // 0.5. The closing 1.001 keeps the range rising even for `place` 0, whose middle value is
  // already 1. They also slide up from below, by 40 for `place` 0 and 30 for `place` 1. `box-none`
  // on both containers leaves touches beside the button to the screen beneath.
  return (
    <View pointerEvents="box-none" style={[StyleSheet.absoluteFill, styles.layer]}>
      {isExpanded && (
        <Animated.View style={[StyleSheet.absoluteFill, {opacity: interpolate([0, 1])}]}>
          <Pressable accessible={false} style={CommonStyles.overlay} onPress={press} />
        </Animated.View>
      )}
      <View pointerEvents="box-none" style={[styles.column, {marginBottom: lift}]}>
        {isExpanded &&
          options.map((option, place) => (
            <FloatingOptionButton
              key={option.name}
              text={option.text}
              icon={option.icon}
              onPress={() => close(option.open)}
              motion={{
                opacity: interpolate([0, 1, 1], [0, 1 / (place + 1), 1.001]),
                transform: [{translateY: interpolate([10 * (4 - place), 0])}],
              }}
            />
          ))}
        <CustomButton
          disableEffect
          hitSlop={8}
          accessibilityLabel={isExpanded ? kClose : (label ?? kQuickLinksText)}
          aria-expanded={onPress ? undefined : isExpanded}
          onPress={press}
          style={[
            CommonStyles.flexCenter,
            styles.button,
            BackgroundColor(isExpanded ? SKColors.whiteNoChange : SKColors.theme),
          ]}
        >
          <Animated.View style={{transform: [{rotate: interpolate(['0deg', '45deg'])}]}}>
            <SKIcon
              icon={icon}
              size={device.isTablet ? SKFontSize.size24 : SKFontSize.size16}
              color={isExpanded ? SKColors.grey500 : colorOnTheme()}
            />
          </Animated.View>
        </CustomButton>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  // Above the bars that a screen draws after it.
  layer: {zIndex: 1},
  column: {position: 'absolute', bottom: BUTTON_FOOT, end: device.isTablet ? 60 : 30, alignItems: 'flex-end'},
  button: {
    width: BUTTON_SIZE,
    height: BUTTON_SIZE,
    borderRadius: BUTTON_SIZE / 2,
    boxShadow: '0 2px 6px rgba(0, 0, 0, 0.5)',
  },
});
