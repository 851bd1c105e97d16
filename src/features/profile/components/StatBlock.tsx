/*
 * Renders a tile with an icon, an optional figure beside it and a title beneath. The whole tile is
 * the button, and it holds no state.
 */
import {StyleSheet, View} from 'react-native';

import {Common} from '@/core/common/Common';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {CustomIconImage} from '@/ui/icons/CustomIconImage';

type StatBlockProps = {
  /** An icon of the set that events choose theirs from. */
  fontname: string;
  title: string;
  /**
   * Left out of the line when Common.isHavingContent finds nothing in it; a number is turned into
   * text before it is shown.
   */
  value?: number | string;
  /**
   * Without it the tile stays visible but is disabled.
   */
  onPress?: () => void;
};

/** A way on from the own profile, with how much there is. */
export function StatBlock({fontname, title, value, onPress}: StatBlockProps) {
  return (
    <CustomButton
      disabled={!onPress}
      onPress={onPress}
      style={[
        CommonStyles.flexOne,
        CommonStyles.paddingAverage,
        CommonStyles.borderRadiusStandard,
        styles.tile,
        BackgroundColor(),
      ]}
    >
      <View style={[CommonStyles.row, styles.line]}>
        <CustomIconImage source={JSON.stringify({title: fontname})} size={SKFontSize.size18} color={SKColors.theme} />
        {Common.isHavingContent(value) && (
          <SKTextLabel text={`${value}`} fontType="bold" fontSize={SKFontSize.size16} />
        )}
      </View>
      <SKTextLabel text={title} fontSize={SKFontSize.size12} color={SKColors.grey500} />
    </CustomButton>
  );
}

/**
 * The minimum height keeps the upper line at 24 or more when there is no figure, so titles of
 * neighbouring tiles don't move up.
 */
const styles = StyleSheet.create({tile: {gap: SKMargin.m4}, line: {gap: SKMargin.m8, minHeight: 24}});
