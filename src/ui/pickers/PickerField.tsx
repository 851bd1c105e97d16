import {Common} from '@/core/common/Common';
import {SKTextInput, type SKTextInputProps} from '@/ui/input/SKTextInput';
import {showPicker} from './showPicker';

type PickerFieldProps = Omit<SKTextInputProps, 'type' | 'onFocus'> & {
  entries: readonly (string | undefined)[];
  /** Places in `entries`: that of the current one, and of the one that the user chooses. */
  selected: number;
  onChoose: (place: number) => void;
  /** Stands above the list in place of the field's title. */
  listTitle?: string;
};

/** A field that shows one of several entries, and offers them all in a list. */
export function PickerField({entries, selected, onChoose, listTitle, ...field}: PickerFieldProps) {
  const open = () =>
    showPicker({
      title: listTitle ?? field.title,
      data: entries.map((title = '', id) => ({id, title})),
      selected,
      onSelect: onChoose,
    });
  return (
    <SKTextInput
      value={Common.parseCurrentLanguageContent(entries[selected]) ?? ''}
      {...field}
      type="dropdown"
      onFocus={open}
    />
  );
}
