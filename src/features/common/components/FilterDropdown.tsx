/*
 * Shows a filter group as one picker field: the option records become texts, and the index that is
 * picked goes back to the owner along with the group's place.
 */
import {View} from 'react-native';

import {type FilterOptionRecord} from '@/core/records/deviceRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor} from '@/core/theme/SKColors';
import {optionText} from '@/ui/filter/filterTexts';
import {PickerField} from '@/ui/pickers/PickerField';

type FilterDropdownProps = {
  title: string;
  options: FilterOptionRecord[];
  group: number;
  onChoose: (group: number, option: number) => void;
};

/** A group of the filter of which one option always holds. */
export function FilterDropdown({title, options, group, onChoose}: FilterDropdownProps) {
  // The texts keep the order of `options`, so a picked index fits both. With no option selected,
  // findIndex hands the picker -1.
  return (
    <View style={[CommonStyles.paddingStandard, BackgroundColor()]}>
      <PickerField
        listTitle={title}
        entries={options.map(optionText)}
        selected={options.findIndex(({selected}) => selected)}
        onChoose={option => onChoose(group, option)}
      />
    </View>
  );
}
