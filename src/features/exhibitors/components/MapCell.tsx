import {type ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BorderColor, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextLabel} from '@/core/ui/SKTextLabel';

/** What the four kinds of cells are given besides their own record. */
export type MapCellProps = {
  /** The short form: its kind in place of the details, and no way to the plan, which lies behind it. */
  isPopup: boolean;
  onCellTap: () => void;
  onNavigateTap?: () => void;
};

type CellContent = {picture: ReactNode; name: string; kind: string; details: ReactNode};

/** A line of what stands on a floor plan. */
export function MapCell({isPopup, onCellTap, onNavigateTap, picture, name, kind, details}: MapCellProps & CellContent) {
  return (
    <CustomButton onPress={onCellTap} style={[CommonStyles.row, styles.cell, BorderColor(SKColors.grey100)]}>
      {picture}
      <View style={[CommonStyles.flexOne, styles.texts]}>
        <SKTextLabel text={name} shouldParse fontType="medium" numberOfLines={1} />
        {isPopup ? <SKTextLabel text={kind} fontSize={SKFontSize.size12} color={SKColors.grey400} /> : details}
      </View>
      {!isPopup && (
        <CustomButton
          accessibilityLabel={LanguageText.dynamic.kGoToMap}
          onPress={onNavigateTap}
          style={[CommonStyles.flexCenter, styles.way]}
        >
          <SKIcon icon={SKIconType.location} size={SKFontSize.size16} color={SKColors.grey400} />
        </CustomButton>
      )}
    </CustomButton>
  );
}

const styles = StyleSheet.create({
  cell: {
    paddingStart: SKMargin.m16,
    paddingVertical: SKMargin.m8,
    gap: SKMargin.m12,
    borderBottomWidth: StyleSheet.hairlineWidth,
  },
  texts: {gap: 4, paddingEnd: SKMargin.m8},
  way: {width: 48, height: 48},
});
