import {
  type FormFieldOptionRecord,
  type FormFieldRecord,
  type FormFieldValue,
  type FormResponseRecord,
} from '@/core/records/formRecords';
import {parseJson} from './parseJson';
import {isHavingContent} from './text';

// The fields of a form that depend on others: an option of a choice names those that it reveals.

type Form = readonly FormFieldRecord[];
type ChoiceValue = string | number;

const namesOn = (options: readonly FormFieldOptionRecord[] | null | undefined): string[] =>
  options?.flatMap(({displayfields}) => displayfields?.split(',') ?? []).filter(Boolean) ?? [];

/** The chosen options' values. Ticked boxes may come as a text with commas; the empty text is no choice. */
export function chosenValues({key, value}: FormFieldRecord): ChoiceValue[] {
  if (Array.isArray(value)) return value as ChoiceValue[];
  if (!isHavingContent(value)) return [];
  return key === 'checkboxes' ? String(value).split(',') : [value as ChoiceValue];
}

/** What is chosen after one more option was ticked or unticked. */
export function toggleValue(field: FormFieldRecord, option: ChoiceValue): ChoiceValue[] {
  const chosen = chosenValues(field);
  return chosen.includes(option) ? chosen.filter(value => value !== option) : [...chosen, option];
}

/** The names of the fields that the chosen options reveal. */
function namesChosen(field: FormFieldRecord): string[] {
  const chosen = chosenValues(field);
  return namesOn(field.options?.filter(({value}) => chosen.includes(value)));
}

/** A field counts only when its first option reveals something. */
export function retrieveDependencyItemNames(fields: Form): string[] {
  const choices = fields.filter(field => field.options?.[0]?.displayfields);
  return [...new Set(choices.flatMap(({options}) => namesOn(options)))];
}

/** All that a field can reveal, with what those fields reveal in turn as long as they come later in the form. */
export function retrieveDependencyItemsRecursively(field: FormFieldRecord, fields: Form): string[] {
  const names = namesOn(field.options);
  for (const {name = '', options} of fields) if (names.includes(name)) names.push(...namesOn(options));
  return names;
}

/** The form as it opens: a copy in which those fields are hidden that only an option not chosen would reveal. */
export function rearrangeFormItemsByDependency(fields: Form): FormFieldRecord[] {
  const named = new Set(retrieveDependencyItemNames(fields));
  const revealed = new Set(fields.flatMap(namesChosen));
  return fields.map(field => {
    const {name = ''} = field;
    return {...field, dependent: named.has(name) && !revealed.has(name)};
  });
}

/**
 * The form after one of its fields was answered. What the field's options name is hidden, with the reach "whole" also
 * what those fields reveal in turn. What the chosen options name is shown again, with what its answers reveal.
 */
export function revealFields(fields: Form, field: FormFieldRecord, reach: 'own' | 'whole' = 'own'): FormFieldRecord[] {
  const hidden = new Set(
    reach === 'whole' ? retrieveDependencyItemsRecursively(field, fields) : namesOn(field.options),
  );
  const shown = new Set(namesChosen(field));
  for (const each of fields) if (shown.has(each.name ?? '')) namesChosen(each).forEach(name => shown.add(name));
  return fields.map(each => {
    const {name = ''} = each;
    return hidden.has(name) ? {...each, dependent: !shown.has(name)} : each;
  });
}

/** A copy of the form in which one field has another answer. */
export const setAnswer = (fields: Form, {id, name}: FormFieldRecord, value: FormFieldValue): FormFieldRecord[] =>
  fields.map(field => (field.id === id && field.name === name ? {...field, value} : field));

/** The same, with what the answer reveals in a survey. */
export const answerQuestion = (fields: Form, question: FormFieldRecord, value: FormFieldValue): FormFieldRecord[] =>
  revealFields(setAnswer(fields, question, value), {...question, value}, 'whole');

/** The fields on show. In a form by steps, a hidden section takes its whole step away. */
export function visibleFields(fields: Form, bySections = false): FormFieldRecord[] {
  let isStepHidden = false;
  return fields.filter(field => {
    if (bySections && field.key === 'section') isStepHidden = Boolean(field.dependent);
    return !isStepHidden && !field.dependent;
  });
}

export function retrieveSectionBasedFormItems(fields: Form | null | undefined): {section: string; items: string[]}[] {
  const groups: {section: string; items: string[]}[] = [];
  for (const {key, name = ''} of fields ?? []) {
    if (key === 'section') groups.push({section: name, items: []});
    else groups.at(-1)?.items.push(name);
  }
  return groups;
}

/** The questions of a form that arrived as JSON text, as it opens; none when it can't be read. */
export function questionsOf(formjson: string | undefined): FormFieldRecord[] {
  const fields = parseJson<FormFieldRecord[]>(formjson);
  return Array.isArray(fields) ? rearrangeFormItemsByDependency(fields) : [];
}

/** A question that the user saw has an answer, if an empty one. The stored answers tell it from those that never came up. */
export const withAnswer = (field: FormFieldRecord): FormFieldRecord => ({
  ...field,
  value: field.value ?? (field.key === 'checkboxes' ? [] : ''),
});

/** The answered form as it is sent: whole, but without the answers of hidden fields. */
export const answersText = (fields: Form): FormResponseRecord =>
  JSON.stringify(fields.map(field => (field.dependent ? {...field, value: undefined} : withAnswer(field))));
