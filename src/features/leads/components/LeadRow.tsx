/*
 * Lays out a row of the lead lists: picture, texts, an optional tick and a chevron, all inside one
 * button. The cells for scanned and external leads fill it with their own content, so both kinds
 * look alike.
 */
import {type ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKIcon} from '@/core/ui/SKIcon';

type LeadRowProps = {
  picture: ReactNode;
  /** Name and details. */
  children: ReactNode;
  /**
   * Decided by the caller, since the row itself knows nothing of the answers.
   */
  isAnswered: boolean;
  onPress: () => void;
};

/** A lead in the list, with a tick once it is qualified. */
export function LeadRow({picture, children, isAnswered, onPress}: LeadRowProps) {
  // The texts take the space left over, which keeps tick and chevron at the end of the row however
  // short the name is.
  return (
    <CustomButton onPress={onPress} style={[CommonStyles.row, styles.row, BackgroundColor()]}>
      {picture}
      <View style={[CommonStyles.flexOne, styles.texts]}>{children}</View>
      {isAnswered && <SKIcon icon={SKIconType.tickCircle} size={SKFontSize.size18} color={SKColors.green300} />}
      <SKIcon icon={SKIconType.chevronRight} size={SKFontSize.size14} color={SKColors.grey300} />
    </CustomButton>
  );
}

/**
 * A least height, not a fixed one, so larger text can make the row grow.
 */
const styles = StyleSheet.create({
  row: {minHeight: 72, padding: SKMargin.m12, marginBottom: SKMargin.m8, borderRadius: 8, gap: SKMargin.m12},
  texts: {gap: 2},
});
