/*
 * Draws the heading row of a filter group and hands the group's place back when it is pressed.
 * Whether the group is open is for the owner to keep; the row only shows what `collapsed` says.
 */
import {StyleSheet} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {memo} from '@/core/theme/memo';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {CountBadge} from '@/ui/filter/CountBadge';

type FilterItemHeaderProps = {
  title: string;
  /** Options chosen in the group. */
  count: number;
  /**
   * Turned round for aria-expanded: true gives "not expanded" and the chevron to the right, false
   * gives "expanded" and the one pointing down.
   */
  collapsed: boolean;
  group: number;
  /**
   * Told the place but not the new state, so the owner must work out whether to open or close.
   */
  onPress: (group: number) => void;
};

/** Opens and closes a group of the filter. */
export const FilterItemHeader = memo(function FilterItemHeader({
  title,
  count,
  collapsed,
  group,
  onPress,
}: FilterItemHeaderProps) {
  return (
    <CustomButton
      aria-expanded={!collapsed}
      onPress={() => onPress(group)}
      style={[CommonStyles.row, CommonStyles.listCell, styles.row, BackgroundColor()]}
    >
      <SKTextLabel text={title} fontType="medium" style={CommonStyles.flexOne} />
      <CountBadge count={count} fontSize={SKFontSize.size10} />
      <SKIcon
        icon={collapsed ? SKIconType.chevronRight : SKIconType.chevronDown}
        size={SKFontSize.size14}
        color={SKColors.grey300}
      />
    </CustomButton>
  );
});

const styles = StyleSheet.create({row: {gap: SKMargin.m12}});
