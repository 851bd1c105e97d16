/*
 * Opens a picker with the options of a field and hands the chosen one to the caller.
 */
import {type FormFieldOptionRecord, type FormFieldRecord} from '@/core/records/formRecords';
import {showPicker} from '@/ui/pickers/showPicker';

/** Lets the user choose one of a form field's options. */
export function pickOption(
  {label, options, value}: FormFieldRecord,
  onPick: (option: FormFieldOptionRecord, index: number) => void,
): void {
  if (!options?.length) return;
  showPicker({
    title: label,
    data: options.map(({text}, id) => ({id, title: text ?? ''})),
    selected: options.findIndex(option => option.value === value),
    // The ids given above are positions in options, so an id finds its option again.
    onSelect: id => onPick(options[id], id),
  });
}
