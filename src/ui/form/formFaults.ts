import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {type FormFieldRecord, type FormFieldValue} from '@/core/records/formRecords';
import {type FieldKinds, kindOf} from './fieldKind';

type Form = readonly FormFieldRecord[];
/** Those of the form to which the fields belong. */
type Kinds = FieldKinds<never>;

/** Nobody can answer for what is hidden or fixed, or what only tells something. */
function canBeFilled(field: FormFieldRecord, kinds: Kinds): boolean {
  const {Input, canBeAnswered} = kindOf(kinds, field);
  if (field.id === 'termsconditions' || field.hidden || field.isreadonly) return false;
  return Boolean(Input) && (canBeAnswered?.(field) ?? true);
}

/** Whether no input may change the value. A locked field keeps the answer that it had when the form opened. */
export function isFixed({isreadonly, locked, value}: FormFieldRecord): boolean {
  return Boolean(isreadonly || (locked && Common.isHavingContent(value)));
}

/** Whether a survey can't be sent without this question. Here a text of blanks is no answer. */
export function needsAnswer(question: FormFieldRecord, kinds: Kinds): boolean {
  const {required, dependent, value} = question;
  return Boolean(required) && !dependent && canBeFilled(question, kinds) && !Common.isHavingContent(value);
}

/** A text of blanks is an answer, as is the number 0. */
const isFilled = (value: FormFieldValue | undefined) =>
  typeof value === 'string' ? value !== '' : Common.isHavingContent(value);

function meetsCondition({value, conditions}: FormFieldRecord): boolean {
  const wanted = conditions?.conditionValue;
  if (!wanted || !Common.isHavingContent(value)) return true;
  const holds = Array.isArray(value) ? (value as unknown[]).includes(wanted) : String(value).includes(wanted);
  return conditions.condition === 'donotcontain' ? !holds : holds;
}

/** The first field on show whose answer is required and missing. */
export function findMissing(visible: Form, kinds: Kinds): FormFieldRecord | undefined {
  return visible.find(field => {
    const {isAnswered = isFilled} = kindOf(kinds, field);
    return field.required && canBeFilled(field, kinds) && !isAnswered(field.value);
  });
}

/** The first field that the user must still see to, with what to say about it. Missing answers come first. */
export function findFault(visible: Form, kinds: Kinds): {field: FormFieldRecord; message: string} | undefined {
  const {kFieldRequired, kShouldContain, kShouldNotContain} = LanguageText.dynamic;
  const labelOf = ({label}: FormFieldRecord) => `(${Common.parseCurrentLanguageContent(label ?? '')})`;

  const missing = findMissing(visible, kinds);
  if (missing) return {field: missing, message: `${labelOf(missing)} ${kFieldRequired}`};
  const wrong = visible.find(field => canBeFilled(field, kinds) && !meetsCondition(field));
  if (!wrong) return undefined;
  const rule = wrong.conditions?.condition === 'donotcontain' ? kShouldNotContain : kShouldContain;
  return {field: wrong, message: `${labelOf(wrong)} ${rule} '${wrong.conditions?.conditionValue}'`};
}
