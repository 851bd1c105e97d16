/*
 * Draws a touchable card with an icon, two lines of text and a chevron. It keeps no state and does
 * not navigate by itself; where a touch leads is up to the onPress it is given.
 */
import {StyleSheet, View} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextLabel} from '@/core/ui/SKTextLabel';

type EachOptionProps = {title: string; subtitle: string; icon: SKIconType; onPress: () => void};

/** A card that leads on. */
export function EachOption({title, subtitle, icon, onPress}: EachOptionProps) {
  // The texts take the room between the two icons, which keeps the chevron at the far edge however
  // short the title is.
  return (
    <CustomButton
      onPress={onPress}
      style={[CommonStyles.row, CommonStyles.borderRadiusStandard, CommonStyles.shadow, styles.card, BackgroundColor()]}
    >
      <SKIcon icon={icon} size={SKFontSize.size20} color={SKColors.theme} />
      <View style={CommonStyles.flexOne}>
        <SKTextLabel text={title} fontType="bold" />
        <SKTextLabel text={subtitle} fontSize={SKFontSize.size12} />
      </View>
      <SKIcon icon={SKIconType.chevronRight} size={SKFontSize.size12} color={SKColors.grey200} />
    </CustomButton>
  );
}

/**
 * The one gap sets the distance on both sides of the texts.
 */
const styles = StyleSheet.create({card: {padding: SKMargin.m16, gap: SKMargin.m16}});
