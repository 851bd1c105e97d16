import {Common} from '@/core/common/Common';
import {type FormEntryRecord, type FormFieldRecord, type FormFieldValue} from '@/core/records/formRecords';
import {SKFontSize} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {SKTextDetector} from '@/core/ui/SKTextDetector';
import {DatePickerInput} from '@/ui/form/DatePickerInput';
import {DropdownInput} from '@/ui/form/DropdownInput';
import {GeneralInput} from '@/ui/form/GeneralInput';
import {pickOption} from '@/ui/form/pickOption';
import {RadioInput} from '@/ui/form/RadioInput';
import {AppCheckbox} from '@/ui/text/AppCheckbox';
import {EntriesField} from './EntriesField';
import {FileInput} from './FileInput';
import {InterestField} from './InterestField';
import {PhotoField} from './PhotoField';
import {PictureField} from './PictureField';

type FormInputProps = {
  item: FormFieldRecord;
  /** Of the profile. */
  type: string;
  /** The type of a picked file comes with its path. */
  onAnswer: (value: FormFieldValue, mime?: string) => void;
  onUploading: (isRunning: boolean) => void;
};

/** The input that a field of a profile's form asks for by its kind. */
export function FormInput({item, type, onAnswer, onUploading}: FormInputProps) {
  const {key, id, value, isreadonly} = item;
  switch (key) {
    case 'photo':
      return <PhotoField item={item} onPicture={onAnswer} onUploading={onUploading} />;
    case 'logo':
    case 'cover':
      return <PictureField item={item} onPicture={onAnswer} />;
    case 'textinput':
    case 'numberinput':
    case 'textarea':
      return <GeneralInput item={item} onChangeText={onAnswer} />;
    case 'radiobuttons':
      return <RadioInput item={item} onPress={onAnswer} />;
    case 'checkboxes':
      return (
        <RadioInput
          item={item}
          onPress={option => onAnswer(Common.toggleValue({...item, value: Common.chosenValues(item)}, option))}
        />
      );
    case 'dropdown':
      return <DropdownInput item={item} onFocus={() => pickOption(item, option => onAnswer(option.value))} />;
    case 'datepicker':
      return <DatePickerInput item={item} onConfirm={onAnswer} />;
    case 'hyperlink':
      return (
        <SKTextDetector text={item.link} dataDetectorType="all" fontSize={SKFontSize.size14} color={SKColors.grey500} />
      );
    case 'file':
      return <FileInput item={item} type={type} hidedelete={id === 'privatefile'} onChange={onAnswer} />;
    case 'singlecheckbox': {
      const isTicked = Boolean(Number(value));
      return (
        <AppCheckbox
          text={item.label ?? ''}
          selected={isTicked}
          onPress={isreadonly ? undefined : () => onAnswer(isTicked ? 0 : 1)}
        />
      );
    }
    case 'paragraph':
    case 'label':
    case 'section':
      return null;
  }
  switch (id) {
    case 'interest':
      return (
        <InterestField
          chosen={Array.isArray(value) ? (value as number[]) : []}
          onChange={isreadonly ? undefined : onAnswer}
        />
      );
    case 'products':
    case 'deals':
    case 'coupons':
      return <EntriesField item={item} type={type} onChange={(entries: FormEntryRecord[]) => onAnswer(entries)} />;
    default:
      return null;
  }
}
