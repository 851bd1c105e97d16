import {Common} from '@/core/common/Common';
import {type FormFieldRecord} from '@/core/records/formRecords';

const writeDate = (date: string) => Common.toLocalDateTime(date, 'll', 0, null, true);

/** An answer as people read it. Of an option they read its text, and nothing when it is gone. */
export function answerText(field: FormFieldRecord): string {
  const {key, value, options} = field;
  // A period is written with two dates.
  if (key === 'datepicker' && value) return String(value).split(' - ').map(writeDate).join(' - ');
  const textOf = (answer: unknown) => {
    if (!options?.length) return String(answer);
    // Some answers hold the text of the option in place of its value.
    const option = options.find(each => each.value === String(answer)) ?? options.find(({text}) => text === answer);
    return option?.text ?? '';
  };
  const texts = Common.chosenValues(field).map(answer => Common.parseCurrentLanguageContent(textOf(answer)));
  return texts.filter(Boolean).join(', ');
}
