/*
 * Stacks an icon, a number and a label on a card that is one button as a whole. Without `onPress`
 * the button is disabled, so the same card also serves as a plain figure.
 */
import {StyleSheet} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {type SKIconType} from '@/core/theme/SKIconType';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextLabel} from '@/core/ui/SKTextLabel';

type CountCardProps = {icon: SKIconType; count: number; label: string; isWide?: boolean; onPress?: () => void};

/** One figure of the check-in, which opens the people behind it. */
export function CountCard({icon, count, label, isWide = false, onPress}: CountCardProps) {
  return (
    <CustomButton
      disabled={!onPress}
      onPress={onPress}
      style={[
        CommonStyles.alignCenter,
        CommonStyles.borderRadiusStandard,
        styles.card,
        isWide && styles.wide,
        BackgroundColor(),
      ]}
    >
      <SKIcon icon={icon} size={SKFontSize.size24} color={SKColors.theme} />
      <SKTextLabel text={count} fontType="bold" fontSize={SKFontSize.size24} />
      <SKTextLabel
        text={label}
        shouldParse
        fontSize={SKFontSize.size12}
        color={SKColors.grey400}
        textAlign="center"
        numberOfLines={2}
      />
    </CustomButton>
  );
}

/**
 * Two bases of 40% take 80% and leave room for the gap, while a third would need 120% and has to
 * go to the next line if the parent wraps. `flexGrow` then shares out what is left. `wide`
 * replaces only the basis, so it must come after `card` in the style list.
 */
const styles = StyleSheet.create({
  // Two in a row, whatever the gap between them.
  card: {flexGrow: 1, flexBasis: '40%', padding: SKMargin.m16, gap: SKMargin.m4},
  wide: {flexBasis: '100%'},
});
