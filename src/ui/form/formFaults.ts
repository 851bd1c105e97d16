import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {type FormFieldRecord} from '@/core/records/formRecords';

type Form = readonly FormFieldRecord[];

const CHOICES = ['radiobuttons', 'checkboxes', 'dropdown'] as const;
const ENTRIES = ['products', 'deals', 'coupons'] as const;
/** The kinds of fields that can be answered: in every form, and in some forms only. */
const KINDS = {
  common: [...CHOICES, 'textinput', 'numberinput', 'textarea', 'datepicker'],
  question: ['rating', 'emojirating'],
  profile: ['singlecheckbox', 'photo', 'logo', 'cover', 'file', 'interest', ...ENTRIES],
} as const;
export type KindOf<Form extends keyof typeof KINDS> = (typeof KINDS)[Form][number];

const isIn = (kinds: readonly string[], kind = '') => kinds.includes(kind);
/** Any other field only tells the user something. Some tell by their id what they are. */
const isAskedIn = (form: keyof typeof KINDS, {key, id}: FormFieldRecord) =>
  isIn(KINDS.common, key) || isIn(KINDS[form], key) || isIn(KINDS[form], id);

/** Nobody can answer for what is hidden or fixed, offers no choice, or takes no files or entries. */
function canBeFilled(field: FormFieldRecord): boolean {
  const {id, key} = field;
  if (id === 'termsconditions' || field.hidden || field.isreadonly) return false;
  if (isIn(CHOICES, key)) return Boolean(field.options?.length);
  if (isIn(ENTRIES, id)) return Number(field.maxentries) > 0;
  return key !== 'file' || Number(field.maxupload) > 0;
}

/** Whether no input may change the value. A locked field keeps the answer that it had when the form opened. */
export function isFixed({isreadonly, locked, value}: FormFieldRecord): boolean {
  return Boolean(isreadonly || (locked && Common.isHavingContent(value)));
}

/** Whether a survey or a rating can't be sent without this question. Here a text of blanks is no answer. */
export function needsAnswer(question: FormFieldRecord): boolean {
  const {required, dependent, value} = question;
  if (!required || dependent || !isAskedIn('question', question)) return false;
  return canBeFilled(question) && !Common.isHavingContent(value);
}

/** A text of blanks is an answer, as is the number 0; a box that stands alone must be ticked. */
function isAnswered({key, value}: FormFieldRecord): boolean {
  if (key === 'singlecheckbox') return Boolean(Number(value));
  return typeof value === 'string' ? value !== '' : Common.isHavingContent(value);
}

function meetsCondition({value, conditions}: FormFieldRecord): boolean {
  const wanted = conditions?.conditionValue;
  if (!wanted || !Common.isHavingContent(value)) return true;
  const holds = Array.isArray(value) ? (value as unknown[]).includes(wanted) : String(value).includes(wanted);
  return conditions.condition === 'donotcontain' ? !holds : holds;
}

/** The first field of a profile form on show whose answer is required and missing. */
export function findMissing(visible: Form): FormFieldRecord | undefined {
  return visible.find(
    field => field.required && isAskedIn('profile', field) && canBeFilled(field) && !isAnswered(field),
  );
}

/** The first field that the user must still see to, with what to say about it. Missing answers come first. */
export function findFault(visible: Form): {field: FormFieldRecord; message: string} | undefined {
  const {kFieldRequired, kShouldContain, kShouldNotContain} = LanguageText.dynamic;
  const labelOf = ({label}: FormFieldRecord) => `(${Common.parseCurrentLanguageContent(label ?? '')})`;

  const missing = findMissing(visible);
  if (missing) return {field: missing, message: `${labelOf(missing)} ${kFieldRequired}`};
  const wrong = visible.find(field => canBeFilled(field) && !meetsCondition(field));
  if (!wrong) return undefined;
  const rule = wrong.conditions?.condition === 'donotcontain' ? kShouldNotContain : kShouldContain;
  return {field: wrong, message: `${labelOf(wrong)} ${rule} '${wrong.conditions?.conditionValue}'`};
}
