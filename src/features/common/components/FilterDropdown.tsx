import {View} from 'react-native';

import {type FilterOptionRecord} from '@/core/records/deviceRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor} from '@/core/theme/SKColors';
import {optionText} from '@/ui/filter/filterTexts';
import {SKTextInput} from '@/ui/input/SKTextInput';
import {showPicker} from '@/ui/pickers/showPicker';

type FilterDropdownProps = {
  title: string;
  options: FilterOptionRecord[];
  group: number;
  onChoose: (group: number, option: number) => void;
};

/** A group of the filter of which one option always holds. */
export function FilterDropdown({title, options, group, onChoose}: FilterDropdownProps) {
  const chosen = options.findIndex(({selected}) => selected);
  const choose = () =>
    showPicker({
      title,
      data: options.map((option, id) => ({id, title: optionText(option)})),
      selected: chosen,
      onSelect: option => onChoose(group, option),
    });
  return (
    <View style={[CommonStyles.paddingStandard, BackgroundColor()]}>
      <SKTextInput type="dropdown" value={options[chosen] ? optionText(options[chosen]) : ''} onFocus={choose} />
    </View>
  );
}
