import {Common} from '@/core/common/Common';
import {parseJson} from '@/core/common/parseJson';
import {LanguageText} from '@/core/language/LanguageText';
import {
  type FormFieldOptionRecord,
  type FormFieldRecord,
  type FormFieldValue,
  type FormResponseRecord,
} from '@/core/records/formRecords';

type Form = readonly FormFieldRecord[];
type ChoiceValue = string | number;

/** The chosen options' values. Ticked boxes may come as a text with commas; the empty text is no choice. */
export function chosenValues({key, value}: FormFieldRecord): ChoiceValue[] {
  if (Array.isArray(value)) return value as ChoiceValue[];
  if (!Common.isHavingContent(value)) return [];
  return key === 'checkboxes' ? String(value).split(',') : [value as ChoiceValue];
}

/** The form as it opens: a copy in which those fields are hidden that only an option not chosen would reveal. */
export function openForm(fields: Form): FormFieldRecord[] {
  const withLists = fields.map(field => (field.key === 'checkboxes' ? {...field, value: chosenValues(field)} : field));
  const opened = Common.rearrangeFormItemsByDependency(withLists);
  return opened.map((field, place) => ({...field, value: fields[place].value}));
}

/** The value of check boxes after one more was ticked or unticked, in the form that it had. */
export function toggleValue(field: FormFieldRecord, option: ChoiceValue): FormFieldValue {
  const chosen = chosenValues(field);
  const next = chosen.includes(option) ? chosen.filter(value => value !== option) : [...chosen, option];
  return typeof field.value === 'string' ? next.join() : next;
}

const namesOf = (options: FormFieldOptionRecord[]) =>
  options.flatMap(({displayfields}) => displayfields?.split(',') ?? []).filter(Boolean);

/** The names of the fields that the chosen options reveal. */
function namesChosen(field: FormFieldRecord): string[] {
  const chosen = chosenValues(field);
  return namesOf((field.options ?? []).filter(option => chosen.includes(option.value)));
}

type Reach = 'own' | 'whole';

/**
 * A copy of the form in which a choice has another value. What its options name is hidden, with the reach "whole" also
 * what those fields reveal in turn. What the chosen options name is shown again, with what its answers reveal.
 */
export function choose(fields: Form, id: string, value: FormFieldValue, reach: Reach = 'own'): FormFieldRecord[] {
  const former = fields.find(field => field.id === id);
  if (!former) return [...fields];
  const field = {...former, value};
  const hidden = new Set(
    reach === 'whole' ? Common.retrieveDependencyItemsRecursively(field, fields) : namesOf(field.options ?? []),
  );
  const shown = new Set(namesChosen(field));
  for (const each of fields) if (shown.has(each.name ?? '')) namesChosen(each).forEach(name => shown.add(name));
  return fields.map(each => {
    const {name = ''} = each;
    const copy = each === former ? field : each;
    return hidden.has(name) ? {...copy, dependent: !shown.has(name)} : copy;
  });
}

/** The fields on show. In a form by steps, a hidden section takes its whole step away. */
export function visibleFields(fields: Form, bySections = false): FormFieldRecord[] {
  let isStepHidden = false;
  return fields.filter(field => {
    if (bySections && field.key === 'section') isStepHidden = Boolean(field.dependent);
    return !isStepHidden && !field.dependent;
  });
}

/** The questions of a form that arrived as JSON text, as it opens; none when it can't be read. */
export function questionsOf(formjson: string | undefined): FormFieldRecord[] {
  const fields = parseJson<FormFieldRecord[]>(formjson);
  return Array.isArray(fields) ? openForm(fields) : [];
}

const CHOICE_KINDS: unknown[] = ['radiobuttons', 'checkboxes', 'dropdown'];
const COMMON_KINDS: unknown[] = [...CHOICE_KINDS, 'textinput', 'numberinput', 'textarea', 'datepicker'];
/** What surveys and ratings have an input for. Any other question only tells the user something. */
const QUESTION_KINDS = [...COMMON_KINDS, 'rating', 'emojirating'];
/** The same for profiles, which know some more fields by their ids. */
const PROFILE_KINDS = [...COMMON_KINDS, 'singlecheckbox', 'photo', 'logo', 'cover', 'file'];
const ENTRY_FIELDS: unknown[] = ['products', 'deals', 'coupons'];
const hasProfileInput = ({key, id}: FormFieldRecord) =>
  PROFILE_KINDS.includes(key) || ENTRY_FIELDS.includes(id) || id === 'interest';

/** Nobody can answer for what is hidden or fixed, offers no choice, or takes no files or entries. */
function canBeFilled(field: FormFieldRecord): boolean {
  const {id, key} = field;
  if (id === 'termsconditions' || field.hidden || field.isreadonly) return false;
  if (CHOICE_KINDS.includes(key)) return Boolean(field.options?.length);
  if (ENTRY_FIELDS.includes(id)) return Number(field.maxentries) > 0;
  return key !== 'file' || Number(field.maxupload) > 0;
}

/** Whether no input may change the value. A locked field keeps the answer that it had when the form opened. */
export function isFixed({isreadonly, locked, value}: FormFieldRecord): boolean {
  return Boolean(isreadonly || (locked && Common.isHavingContent(value)));
}

/** Whether a survey or a rating can't be sent without this question. Here a text of blanks is no answer. */
export function needsAnswer(question: FormFieldRecord): boolean {
  const {key, required, dependent, value} = question;
  if (!required || dependent || !QUESTION_KINDS.includes(key)) return false;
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
  return visible.find(field => field.required && hasProfileInput(field) && canBeFilled(field) && !isAnswered(field));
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

/** The answered form as it is sent: whole, but without the answers of hidden fields. */
export function answersText(fields: Form): FormResponseRecord {
  return JSON.stringify(fields.map(field => (field.dependent ? {...field, value: undefined} : field)));
}
