/*
 * Maps the key of a form field to the component that edits it and to the rules for whether it can
 * be, or has been, answered. Both tables start from commonKinds and then add their own keys, so an
 * entry given here wins over a common one. Profile forms pass extra props for picked files and
 * running uploads, while the forms of single entries get by with the plain ones.
 */
import {type FormFieldRecord, type FormFieldValue} from '@/core/records/formRecords';
import {type FieldInputProps, type FieldKind, type FieldKinds} from '@/ui/form/fieldKind';
import {commonKinds} from '@/ui/form/fieldKinds';
import {AppCheckbox} from '@/ui/text/AppCheckbox';
import {EntriesField} from './components/EntriesField';
import {FileInput} from './components/FileInput';
import {InterestField} from './components/InterestField';
import {PhotoField} from './components/PhotoField';
import {PictureField} from './components/PictureField';
import {PictureTiles} from './components/PictureTiles';

export type FormInputProps = FieldInputProps & {
  /** Of the profile. */
  type: string;
  /** The type of a picked file comes with its path. */
  onAnswer: (value: FormFieldValue, mime?: string) => void;
  onUploading: (isRunning: boolean) => void;
};

/**
 * A missing maxupload becomes NaN, which is not above 0, so such a field cannot be answered; '3'
 * can.
 */
const takesFiles = ({maxupload}: FormFieldRecord) => Number(maxupload) > 0;
/**
 * Shared by products, deals and coupons, so a change here reaches all three.
 */
const entries: FieldKind<FormInputProps> = {
  Input: EntriesField,
  canBeAnswered: ({maxentries}) => Number(maxentries) > 0,
};

/** The kinds that a profile's form can have. */
export const profileKinds: FieldKinds<FormInputProps> = {
  ...commonKinds,
  photo: {Input: PhotoField},
  logo: {Input: PictureField},
  cover: {Input: PictureField, hasOwnLabel: true},
  file: {Input: FileInput, canBeAnswered: takesFiles},
  singlecheckbox: {
    Input: ({item: {label = '', value, isreadonly}, onAnswer}) => {
      const isTicked = Boolean(Number(value));
      return (
        <AppCheckbox
          text={label}
          selected={isTicked}
          onPress={isreadonly ? undefined : () => onAnswer(isTicked ? 0 : 1)}
        />
      );
    },
    hasOwnLabel: true,
    // A stored 0 or '0' is an unticked box and thus no answer, although 0 in a text field counts
    // as one.
    isAnswered: value => Boolean(Number(value)),
  },
  interest: {Input: InterestField},
  products: entries,
  deals: entries,
  coupons: entries,
};

/** Those of one product, deal or coupon. */
export const entryKinds: FieldKinds<FieldInputProps> = {
  ...commonKinds,
  file: {Input: PictureTiles, canBeAnswered: takesFiles},
};
