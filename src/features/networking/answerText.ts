import {Common} from '@/core/common/Common';
import {type FormFieldRecord} from '@/core/records/formRecords';

const writeDate = (date: string) => Common.toLocalDateTime(date, 'll', 0, null, true);

/** An answer of a profile form as others read it. Of an option they read its text, and nothing when it is gone. */
export function answerText(field: FormFieldRecord): string {
  const {key, options} = field;
  // Ticked boxes can have come as one text.
  const value = key === 'checkboxes' ? Common.chosenValues(field) : field.value;
  const textOf = (answer: unknown) => {
    const text = options?.length ? options.find(option => option.value === String(answer))?.text : String(answer);
    return Common.parseCurrentLanguageContent(text ?? '');
  };
  if (Array.isArray(value)) return value.map(textOf).join(', ');
  if (!Common.isHavingContent(value)) return '';
  if (key !== 'datepicker' || options?.length) return textOf(value);
  // A period is written with two dates.
  return String(value).split(' - ').map(writeDate).join(' - ');
}
