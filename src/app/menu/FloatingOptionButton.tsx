/*
 * Draws one labelled option of the floating menu as a secondary button inside an animated wrapper.
 * It holds no state: `FloatingButton` supplies the movement and the action.
 */
import {Animated, StyleSheet} from 'react-native';

import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {SKColors, TextColor} from '@/core/theme/SKColors';
import {type SKIconType} from '@/core/theme/SKIconType';
import {SKButton} from '@/core/ui/SKButton';
import {device} from '@/platform/device';

type FloatingOptionButtonProps = {
  text: string;
  icon: SKIconType;
  /**
   * Animated style values, here opacity and a vertical shift. They go on the wrapper, because
   * `Animated.View` can take them.
   */
  motion: Animated.WithAnimatedObject<object>;
  onPress: () => void;
};

/** One quick action above the round button. */
export function FloatingOptionButton({text, icon, motion, onPress}: FloatingOptionButtonProps) {
  return (
    <Animated.View style={[styles.place, motion]}>
      <SKButton
        type="secondary"
        text={text}
        icon={icon}
        iconPosition="suffix"
        fontSize={SKFontSize.size14}
        iconStyle={TextColor(SKColors.theme)}
        onPress={onPress}
        style={styles.button}
      />
    </Animated.View>
  );
}

/**
 * The fixed width gives all options the same size whatever their text.
 */
const styles = StyleSheet.create({
  place: {marginBottom: SKMargin.m8},
  button: {
    width: device.isTablet ? 200 : 150,
    borderRadius: 26,
    paddingHorizontal: SKMargin.m16,
    alignItems: 'flex-end',
  },
});
