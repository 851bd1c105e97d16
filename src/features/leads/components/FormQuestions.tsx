import {useReducer} from 'react';

import {Common} from '@/core/common/Common';
import {useConnected} from '@/core/http/useConnected';
import {type FormFieldRecord, type FormFieldValue} from '@/core/records/formRecords';
import {DatePickerInput} from '@/ui/form/DatePickerInput';
import {DropdownInput} from '@/ui/form/DropdownInput';
import {GeneralInput} from '@/ui/form/GeneralInput';
import {pickOption} from '@/ui/form/pickOption';
import {RadioInput} from '@/ui/form/RadioInput';
import {AudioAnswers} from './AudioAnswers';

/** The input of one question about a lead, which writes the answer into the question's own record. */
export function FormQuestions({item, onChange}: {item: FormFieldRecord; onChange: () => void}) {
  const {key, filetype, options, value} = item;
  const isConnected = useConnected();
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const answer = (newValue: FormFieldValue) => {
    item.value = newValue;
    onChange();
    redraw();
  };

  switch (key) {
    case 'dropdown':
      return options?.length ? (
        <DropdownInput item={item} onFocus={() => pickOption(item, option => answer(option.value))} />
      ) : null;
    case 'textinput':
    case 'numberinput':
    case 'textarea':
      return (
        <GeneralInput
          item={item}
          onChangeText={text => {
            item.value = text;
            onChange();
          }}
        />
      );
    case 'radiobuttons':
      return <RadioInput item={item} onPress={answer} />;
    case 'checkboxes':
      return (
        <RadioInput
          item={item}
          onPress={option => answer(Common.toggleValue({...item, value: Array.isArray(value) ? value : []}, option))}
        />
      );
    case 'datepicker':
      return <DatePickerInput item={item} onConfirm={answer} />;
    case 'file':
      return filetype === 'audio' && isConnected ? (
        <AudioAnswers item={item} onChange={paths => answer(paths as string[])} />
      ) : null;
    default:
      return null;
  }
}
