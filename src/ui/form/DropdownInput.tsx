/*
 * Shows a form field's current option in a text input of the dropdown type. It changes nothing
 * itself: focusing it calls `onFocus`, and the new choice comes back through `item`.
 */
import {type StyleProp, type ViewStyle} from 'react-native';

import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {type FormFieldRecord} from '@/core/records/formRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKTextInput} from '@/ui/input/SKTextInput';

type DropdownInputProps = {
  item: FormFieldRecord;
  /** Opens the list of options: see `pickOption`. */
  onFocus: () => void;
  /** Stands there until something is chosen. */
  placeholder?: string;
  style?: StyleProp<ViewStyle>;
};

/** The chosen one of a form field's options. */
export function DropdownInput({
  item,
  onFocus,
  placeholder = LanguageText.dynamic.kSelectOneOption,
  style = CommonStyles.marginBottom8,
}: DropdownInputProps) {
  // Values are compared strictly, as text. When no option matches, or its text is empty, the
  // placeholder stands in the input.
  const chosen = item.options?.find(({value}) => value === item.value);
  return (
    <SKTextInput
      type="dropdown"
      value={Common.parseCurrentLanguageContent(chosen?.text) || placeholder}
      accessibilityLabel={Common.parseCurrentLanguageContent(item.label)}
      onFocus={onFocus}
      disabled={item.isreadonly}
      editable={!item.isreadonly}
      style={style}
    />
  );
}
