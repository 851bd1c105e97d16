import {type ComponentType} from 'react';

import {Common} from '@/core/common/Common';
import {type FormFieldRecord, type FormFieldValue} from '@/core/records/formRecords';
import {SKFontSize} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {SKTextDetector} from '@/core/ui/SKTextDetector';
import {DatePickerInput} from './DatePickerInput';
import {DropdownInput} from './DropdownInput';
import {type KindOf} from './formFaults';
import {GeneralInput} from './GeneralInput';
import {pickOption} from './pickOption';
import {RadioInput} from './RadioInput';

export type FieldInputProps = {
  item: FormFieldRecord;
  /** Gets the new value; the field itself stays as it is. */
  onAnswer: (value: FormFieldValue) => void;
};

type Inputs<Props, Kind extends string = string> = Record<Kind, ComponentType<Props> | null>;

const TypedInput = ({item, onAnswer}: FieldInputProps) => <GeneralInput item={item} onChangeText={onAnswer} />;

/** How a field of each kind is answered. Those without an input only tell the user something. */
const inputs: Inputs<FieldInputProps, KindOf<'common'> | 'hyperlink' | 'section' | 'label' | 'paragraph'> = {
  textinput: TypedInput,
  numberinput: TypedInput,
  textarea: TypedInput,
  radiobuttons: ({item, onAnswer}) => <RadioInput item={item} onPress={onAnswer} />,
  checkboxes: ({item, onAnswer}) => (
    <RadioInput item={item} onPress={option => onAnswer(Common.toggleValue(item, option))} />
  ),
  dropdown: ({item, onAnswer}) => (
    <DropdownInput item={item} onFocus={() => pickOption(item, ({value}) => onAnswer(value))} />
  ),
  datepicker: ({item, onAnswer}) => <DatePickerInput item={item} onConfirm={onAnswer} />,
  hyperlink: ({item}) => (
    <SKTextDetector text={item.link} dataDetectorType="all" fontSize={SKFontSize.size14} color={SKColors.grey500} />
  ),
  section: null,
  label: null,
  paragraph: null,
};

/** Makes the input for the fields of a form that has some kinds of its own. Some fields tell by their id what they are. */
export function fieldInput<Props extends FieldInputProps, OwnKind extends string = string>(
  own: Inputs<Props, OwnKind> & Partial<Inputs<Props, KindOf<'common'>>>,
) {
  const table: Inputs<Props> = {...inputs, ...own};
  return function FieldInput(props: Props) {
    const {key = '', id = ''} = props.item;
    const Input = table[key in table ? key : id];
    return Input ? <Input {...props} /> : null;
  };
}
