/*
 * Draws a pressable button that holds an image, an icon, a label and children in one row, or a
 * spinner instead of them while it loads. The type picks the fill or outline and also one colour
 * that label, icon and spinner share. `CustomButton` reports when it becomes active, which drives
 * a slight shrinking of the whole button, and it receives the props that are not used here.
 */
import {type ReactNode} from 'react';
import {Animated, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle} from 'react-native';

import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {memo} from '@/core/theme/memo';
import {ImageSize, SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, BorderColor, colorOnTheme, SKColors} from '@/core/theme/SKColors';
import {type SKIconType} from '@/core/theme/SKIconType';
import {AppImage, type AppImageSource} from './AppImage';
import {CustomButton, type CustomButtonProps} from './CustomButton';
import {SKIcon} from './SKIcon';
import {type FontType, SKTextLabel} from './SKTextLabel';
import {Spinner} from './Spinner';
import {useSimpleAnimation} from './useSimpleAnimation';

export type SKButtonProps = Omit<CustomButtonProps, 'onActiveStateChange' | 'disabled' | 'onPress'> & {
  /** Filled with the brand colour, text alone, or outlined. */
  type?: 'primary' | 'text' | 'secondary';
  /**
   * An empty string counts as no text: no label is drawn, and image and icon get no gap beside it.
   */
  text?: string;
  icon?: SKIconType;
  /**
   * A prefix icon stands between image and label, a suffix icon between label and children.
   */
  iconPosition?: 'prefix' | 'suffix';
  /**
   * Falls back to `fontSize`, so the icon grows with the label.
   */
  iconSize?: number;
  iconStyle?: StyleProp<TextStyle>;
  /** Drawn before the label. */
  image?: AppImageSource;
  /** Shows a spinner in place of the content and ignores presses. */
  showLoader?: boolean;
  disabled?: boolean;
  onPress?: () => void;
  /**
   * False turns off the shrinking under a press; without `onPress` there is none either.
   */
  animate?: boolean;
  fontFamily?: string;
  fontType?: FontType;
  fontSize?: number;
  txtStyle?: StyleProp<TextStyle>;
  children?: ReactNode;
};

/**
 * The wrapper is what lets `style` carry the animated scale.
 */
const AnimatedButton = Animated.createAnimatedComponent(CustomButton);

export const SKButton = memo(function SKButton({
  type = 'primary',
  text,
  icon,
  iconPosition = 'prefix',
  iconSize,
  iconStyle,
  image,
  showLoader = false,
  disabled = false,
  animate = true,
  fontFamily,
  fontType = 'medium',
  fontSize = SKFontSize.size16,
  txtStyle,
  style,
  onPress,
  onLongPress,
  children,
  ...rest
}: SKButtonProps) {
  const {animateNow, interpolate} = useSimpleAnimation(false, 50);

  const color = contentColor(type);
  const hasText = Boolean(text);
  const isPrefix = iconPosition === 'prefix';
  const iconLabel = icon !== undefined && (
    <SKIcon
      icon={icon}
      size={iconSize ?? fontSize}
      color={color}
      style={[hasText && (isPrefix ? styles.gapAfter : styles.gapBefore), iconStyle]}
    />
  );

  // The remaining props are spread after `aria-busy` and `delayLongPress`, so a caller can replace
  // these two, but none of the props set below the spread.
  return (
    <AnimatedButton
      aria-busy={showLoader}
      delayLongPress={200}
      {...rest}
      disabled={disabled}
      onPress={() => {
        // Loading alone does not disable the button, which thus keeps its full opacity; the press
        // has to be dropped here.
        if (!showLoader) onPress?.();
      }}
      onLongPress={showLoader ? undefined : onLongPress}
      onActiveStateChange={isPressed => {
        if (animate && onPress && !showLoader) animateNow(isPressed ? 1 : 0, 50, true);
      }}
      style={[
        CommonStyles.justifyCenter,
        styles.button,
        buttonLook(type),
        disabled && styles.disabled,
        {transform: [{scale: interpolate([1, 0.98])}]},
        style,
      ]}
    >
      {/* A screen can leave in the moment in which its button changes: the system then must not drop this view. */}
      <View collapsable={false} style={[CommonStyles.flexRow, CommonStyles.flexCenter]}>
        {showLoader ? (
          <Spinner size={20} tintColor={color} />
        ) : (
          <>
            {image !== undefined && (
              <AppImage
                source={image}
                isAsset={typeof image === 'number'}
                style={[styles.image, hasText && styles.gapAfter]}
              />
            )}
            {isPrefix && iconLabel}
            {hasText && (
              <SKTextLabel
                text={text}
                shouldParse
                fontFamily={fontFamily}
                fontType={fontType}
                fontSize={fontSize}
                color={color}
                textAlign="center"
                numberOfLines={2}
                style={[styles.label, txtStyle]}
              />
            )}
            {!isPrefix && iconLabel}
            {children}
          </>
        )}
      </View>
    </AnimatedButton>
  );
});

/**
 * A primary button's content lies on the theme colour and needs one that goes with it; a text
 * button has no fill and takes the theme colour itself.
 */
function contentColor(type: SKButtonProps['type']): SKColors {
  if (type === 'text') return SKColors.theme;
  return type === 'primary' ? colorOnTheme() : SKColors.grey500;
}

function buttonLook(type: SKButtonProps['type']): StyleProp<ViewStyle> {
  if (type === 'primary') return BackgroundColor(SKColors.theme);
  // This comes after the base style in the button's list, so its zero padding wins over the
  // horizontal padding there.
  if (type === 'text') return styles.text;
  // Only the secondary type gets this far: a grey fill without a border in dark mode, an outline
  // otherwise.
  if (EVENT_CONSTANTS.isDarkMode) return BackgroundColor(SKColors.grey100);
  return [CommonStyles.borderWidth1, BackgroundColor(), BorderColor()];
}

const styles = StyleSheet.create({
  button: {height: 48, paddingHorizontal: SKMargin.m24, borderRadius: 8},
  text: {paddingHorizontal: 0},
  disabled: {opacity: 0.5},
  label: {flexShrink: 1},
  image: {width: ImageSize(20), height: ImageSize(20)},
  gapAfter: {marginEnd: SKMargin.m8},
  gapBefore: {marginStart: SKMargin.m8},
});
