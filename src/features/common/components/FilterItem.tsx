/*
 * Draws one filter option as a row to press and reports a press by two places, the group's and the
 * option's. It keeps no state of its own: the tick follows `item.selected`, so a press shows only
 * once the owner passes a changed record.
 */
import {StyleSheet} from 'react-native';

import {type FilterOptionRecord} from '@/core/records/deviceRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {memo} from '@/core/theme/memo';
import {SKFontSize} from '@/core/theme/sizes';
import {BackgroundColor, BorderColor, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {optionText} from '@/ui/filter/filterTexts';

type FilterItemProps = {
  item: FilterOptionRecord;
  /** The places of the option's group and of the option in it. */
  group: number;
  option: number;
  /** Leaves the check box out. */
  hideSelection: boolean;
  /**
   * Gets the places as arguments, so one function can serve the rows of different groups.
   */
  onPress: (group: number, option: number) => void;
};

/** An option of the filter. */
export const FilterItem = memo(function FilterItem({item, group, option, hideSelection, onPress}: FilterItemProps) {
  // A record may lack `selected`. The default makes aria-checked false instead of undefined, so
  // that an empty check box still has a state to announce.
  const {selected = false} = item;
  return (
    <CustomButton
      accessibilityRole={hideSelection ? 'button' : 'checkbox'}
      aria-checked={hideSelection ? undefined : selected}
      onPress={() => onPress(group, option)}
      style={[
        CommonStyles.row,
        CommonStyles.paddingHorizontal16,
        styles.row,
        BackgroundColor(),
        BorderColor(SKColors.grey100),
      ]}
    >
      <SKTextLabel
        text={optionText(item)}
        shouldParse
        fontType="medium"
        fontSize={SKFontSize.size14}
        color={SKColors.grey500}
        style={[CommonStyles.flexOne, CommonStyles.adjacentGap]}
      />
      {!hideSelection && (
        <SKIcon
          icon={selected ? SKIconType.checkboxChecked : SKIconType.checkbox}
          size={SKFontSize.size18}
          color={selected ? SKColors.theme : SKColors.grey500}
        />
      )}
    </CustomButton>
  );
});

const styles = StyleSheet.create({row: {minHeight: 48, paddingVertical: 12, borderBottomWidth: 1}});
