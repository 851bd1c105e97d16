import {type FormFieldRecord, type FormFieldValue} from '@/core/records/formRecords';
import {DatePickerInput} from '@/ui/form/DatePickerInput';
import {DropdownInput} from '@/ui/form/DropdownInput';
import {GeneralInput} from '@/ui/form/GeneralInput';
import {pickOption} from '@/ui/form/pickOption';
import {PictureTiles} from './PictureTiles';

type ExhibitorInputFieldsProps = {field: FormFieldRecord; onAnswer: (value: FormFieldValue) => void};

/** The input for one part of a product, deal or coupon. */
export function ExhibitorInputFields({field, onAnswer}: ExhibitorInputFieldsProps) {
  switch (field.key) {
    case 'file':
      return field.filetype === 'image' ? <PictureTiles field={field} onChange={onAnswer} /> : null;
    case 'textinput':
    case 'numberinput':
    case 'textarea':
      return <GeneralInput item={field} onChangeText={onAnswer} />;
    case 'dropdown':
      return <DropdownInput item={field} onFocus={() => pickOption(field, ({value}) => onAnswer(value))} />;
    case 'datepicker':
      return <DatePickerInput item={field} onConfirm={onAnswer} />;
    default:
      return null;
  }
}
