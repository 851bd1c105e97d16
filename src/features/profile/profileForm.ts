import isEqual from 'fast-deep-equal';

import {Common} from '@/core/common/Common';
import {type FormFieldRecord, type FormFieldValue} from '@/core/records/formRecords';
import {fieldKey} from '@/state/forms/fieldKey';
import {mergeValue} from '@/state/forms/ownChanges';

/** One of the profiles that the user owns. */
export type ProfileFormTabRecord = {
  name: string;
  id: number;
  profiletype: 'personal' | 'sponsor' | 'exhibitor' | 'speaker';
  /** The fields with their stored answers. */
  form: FormFieldRecord[];
};

/** That of a picture has the type of the picked file as its `name`. `before` is the stored value to which it was made. */
type Answer = Pick<FormFieldRecord, 'value' | 'name'> & {before?: FormFieldValue};

/** What the user has filled in, by field. */
export type Answers = Record<string, Answer>;

export type FormStepRecord = {section: FormFieldRecord[]; name: string; dependent: boolean};

/** Their answer is a picked file, whose type lies in `name` until it is sent. */
const PICTURES: unknown[] = ['photo', 'logo', 'cover'];

/** A form that comes step by step begins with the heading of its first step. */
export const isSinglePage = (form: readonly FormFieldRecord[]) => form.at(0)?.key !== 'section';

/** A choice hides and reveals fields of its own step, and steps as a whole. */
function reveal(form: FormFieldRecord[], place: number, bySteps: boolean): FormFieldRecord[] {
  const isHeading = ({key}: FormFieldRecord) => key === 'section';
  const start = form.findLastIndex((field, index) => index <= place && isHeading(field));
  const next = form.findIndex((field, index) => index > place && isHeading(field));
  const end = next < 0 ? form.length : next;
  const isInReach = (field: FormFieldRecord, index: number) =>
    !bySteps || isHeading(field) || (index >= start && index < end);
  const chosen = Common.revealFields(form.filter(isInReach), form[place]);
  return form.map((field, index) => (isInReach(field, index) ? (chosen.shift() ?? field) : field));
}

function answerField(form: FormFieldRecord[], key: string, answer: Answer, bySteps: boolean): FormFieldRecord[] {
  const place = form.findIndex(field => fieldKey(field) === key);
  if (place < 0) return form;
  const {key: kind, options} = form[place];
  const {value, name} = answer;
  const answered = form.map((field, index) =>
    index === place ? {...field, value, ...(PICTURES.includes(kind) && {name})} : field,
  );
  return options?.some(({displayfields}) => displayfields) ? reveal(answered, place, bySteps) : answered;
}

/** The form with what the user has changed since it was saved. Fields without a change stay the same objects. */
export function withAnswers(opened: FormFieldRecord[], answers: Answers = {}, bySteps = false): FormFieldRecord[] {
  return Object.entries(answers).reduce((form, [key, answer]) => answerField(form, key, answer, bySteps), opened);
}

/** Notes what was filled into a field whose stored value is `stored`. */
export function withAnswer(answers: Answers, field: FormFieldRecord, stored?: FormFieldValue): Answers {
  const key = fieldKey(field);
  const {value, name} = field;
  return {...answers, [key]: {value, name, before: key in answers ? answers[key].before : stored}};
}

/** The user's changes, made to the form as it is stored by now: colleagues look after the same texts and lists. */
export function onNewest(answers: Answers, newest: readonly FormFieldRecord[]): Answers {
  const rebased = Object.entries(answers).map(([key, answer]): [string, Answer] => {
    const now = newest.find(field => fieldKey(field) === key);
    const value = mergeValue(answer.before, answer.value, now?.value, now?.key === 'textarea');
    return [key, {...answer, value, before: now?.value}];
  });
  return Object.fromEntries(rebased);
}

/**
 * What was filled in before the app ended. Of a value that somebody has stored since then only lists take the change:
 * a text would be replaced by an older one when its user comes for something else.
 */
export function withoutOutdated(answers: Answers, stored: readonly FormFieldRecord[]): Answers {
  const isCurrent = ([key, {value, before = ''}]: [string, Answer]) =>
    Array.isArray(value) || isEqual(before, stored.find(field => fieldKey(field) === key)?.value ?? '');
  return Object.fromEntries(Object.entries(answers).filter(isCurrent));
}

/** The event's fields between those that every profile has and the user's private files. */
export const joinFields = (
  before: FormFieldRecord[],
  form: readonly FormFieldRecord[],
  after: FormFieldRecord[] = [],
): FormFieldRecord[] => [...before, ...Common.rearrangeFormItemsByDependency(form), ...after];

/** A form on a single page is one step. */
export function stepsOf(form: FormFieldRecord[], isOnePage: boolean): FormStepRecord[] {
  if (isOnePage) return [{section: form, name: '', dependent: false}];
  const steps: FormStepRecord[] = [];
  for (const field of form) {
    if (field.key === 'section') {
      steps.push({section: [field], name: field.name ?? '', dependent: Boolean(field.dependent)});
    } else {
      steps.at(-1)?.section.push(field);
    }
  }
  return steps;
}
