import {type ReactNode} from 'react';

import {type FormFieldRecord, type FormFieldValue} from '@/core/records/formRecords';

export type FieldInputProps = {
  item: FormFieldRecord;
  /** Gets the new value; the field itself stays as it is. */
  onAnswer: (value: FormFieldValue) => void;
};

/** All that the forms know about a kind of field. */
export type FieldKind<Props> = {
  /** What stands below the label. A kind without it only tells the user something. */
  Input?: (props: Props) => ReactNode;
  /** The input says itself what it asks for. */
  hasOwnLabel?: boolean;
  /** Whether the input takes an answer to this field: always, unless it says otherwise. */
  canBeAnswered?: (field: FormFieldRecord) => boolean;
  /** What counts as an answer, where that is not any text or list with something in it. */
  isAnswered?: (value: FormFieldValue | undefined) => boolean;
  /** One tap gives the whole answer, so that a survey can go on to its next question. */
  isOneTap?: boolean;
};

/** Each form has its own table of them: what isn't in it draws nothing and asks nothing. */
export type FieldKinds<Props> = Partial<Record<string, FieldKind<Props>>>;

/** Some fields tell by their id what they are. */
export const kindOf = <Props>(kinds: FieldKinds<Props>, {key = '', id = ''}: FormFieldRecord): FieldKind<Props> =>
  kinds[key] ?? kinds[id] ?? {};
