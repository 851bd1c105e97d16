/*
 * Draws the first `max` entries of `data` as a row of overlapping discs and writes "+n" behind
 * them for the rest. An entry with a slash is loaded as a picture on white; another is written in
 * capitals on black. The whole row is one button, disabled and without a button's role when there
 * is no `onPress`.
 */
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';

import {NetworkAPI} from '@/core/http/NetworkAPI';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize} from '@/core/theme/sizes';
import {BackgroundColor, BorderColor, SKColors} from '@/core/theme/SKColors';
import {AppImage} from '@/core/ui/AppImage';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';

type ImageTrailsProps = {
  /** Server paths of pictures, and initials. */
  data: string[];
  /**
   * Outer width of a disc, its border of 2 on either side included: 32 leaves 28 for the picture.
   */
  size?: number;
  max?: number;
  /** How many more there are; by default those that found no place. */
  remaining?: number;
  /** Of the count. */
  color?: SKColors;
  style?: StyleProp<ViewStyle>;
  onPress?: () => void;
};

/**
 * Does not grow with `size`. Five discs of 32 take 32 + 4 × 24 = 128.
 */
const OVERLAP = 8;

/** A few people as overlapping discs, with the number of the others. */
export function ImageTrails({data, size = 32, max = 5, remaining, color, style, onPress}: ImageTrailsProps) {
  const shown = data.slice(0, max);
  // With eight entries and `max` 5 this is 3, written as "+3". A `remaining` of 0 is kept, not
  // replaced by the default, and hides the count.
  const others = remaining ?? data.length - shown.length;
  return (
    <CustomButton
      disabled={!onPress}
      onPress={onPress}
      accessibilityRole={onPress ? undefined : 'none'}
      style={[CommonStyles.row, style]}
    >
      {shown.map((item, place) => (
        <View
          key={`${place}-${item}`}
          style={[
            CommonStyles.flexCenter,
            CommonStyles.hideOverflow,
            styles.disc,
            {width: size, height: size, borderRadius: size / 2},
            place > 0 && styles.overlapping,
            BorderColor(SKColors.white),
            BackgroundColor(item.includes('/') ? SKColors.white : SKColors.black),
          ]}
        >
          {item.includes('/') ? (
            <AppImage
              source={NetworkAPI.getFilePath(item, 30)}
              resizeMode="cover"
              showPlaceholder={false}
              isStatic
              style={styles.fill}
            />
          ) : (
            <SKTextLabel
              text={item.toLocaleUpperCase()}
              fontSize={SKFontSize.size12}
              color={SKColors.white}
              numberOfLines={1}
              style={place < shown.length - 1 && styles.besideOverlap}
            />
          )}
        </View>
      ))}
      {others > 0 && <SKTextLabel text={`+${others}`} fontType="medium" fontSize={SKFontSize.size12} color={color} />}
    </CustomButton>
  );
}

const styles = StyleSheet.create({
  disc: {borderWidth: 2},
  overlapping: {marginStart: -OVERLAP},
  // In the middle of what the next disc leaves of this one.
  besideOverlap: {end: 3},
  fill: {width: '100%', height: '100%'},
});
