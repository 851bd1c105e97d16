/*
 * Draws one row of a menu, with a tinted icon and a title of at most two lines. A press hands the
 * whole row to onPress and does not call its open itself, so the caller can do something first,
 * such as closing the menu.
 */
import {StyleSheet} from 'react-native';

import {Common} from '@/core/common/Common';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {colorWithOpacity, SKColors} from '@/core/theme/SKColors';
import {AppImage} from '@/core/ui/AppImage';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';

/**
 * The icon is a bundled asset's number, not a path, and title may hold several languages, of which
 * the row shows the current one.
 */
export type BrowseRow = {title: string; icon: number; open: () => void};

/** A way to look through the directory. */
export function ExhibitorBrowseByRow({item, onPress}: {item: BrowseRow; onPress: (item: BrowseRow) => void}) {
  return (
    <CustomButton
      onPress={() => onPress(item)}
      style={[CommonStyles.row, CommonStyles.paddingHorizontal16, styles.row]}
    >
      <AppImage source={item.icon} isAsset tintColor={colorWithOpacity(SKColors.theme)} style={styles.icon} />
      <SKTextLabel
        text={Common.parseCurrentLanguageContent(item.title)}
        fontType="medium"
        fontSize={SKFontSize.size14}
        numberOfLines={2}
        style={CommonStyles.flexOne}
      />
    </CustomButton>
  );
}

const styles = StyleSheet.create({
  row: {minHeight: 52, gap: SKMargin.m12},
  icon: {width: 24, height: 24},
});
