import {type FormFieldValue} from '@/core/records/formRecords';
import {fieldInput, type FieldInputProps} from '@/ui/form/fieldInput';
import {type KindOf} from '@/ui/form/formFaults';
import {AppCheckbox} from '@/ui/text/AppCheckbox';
import {EntriesField} from './EntriesField';
import {FileInput} from './FileInput';
import {InterestField} from './InterestField';
import {PhotoField} from './PhotoField';
import {PictureField} from './PictureField';

export type FormInputProps = FieldInputProps & {
  /** Of the profile. */
  type: string;
  /** The type of a picked file comes with its path. */
  onAnswer: (value: FormFieldValue, mime?: string) => void;
  onUploading: (isRunning: boolean) => void;
};

/** The input that a field of a profile's form asks for by its kind. */
export const FormInput = fieldInput<FormInputProps, KindOf<'profile'>>({
  photo: PhotoField,
  logo: PictureField,
  cover: PictureField,
  file: FileInput,
  singlecheckbox: ({item: {label = '', value, isreadonly}, onAnswer}) => {
    const isTicked = Boolean(Number(value));
    return (
      <AppCheckbox
        text={label}
        selected={isTicked}
        onPress={isreadonly ? undefined : () => onAnswer(isTicked ? 0 : 1)}
      />
    );
  },
  interest: InterestField,
  products: EntriesField,
  deals: EntriesField,
  coupons: EntriesField,
});
