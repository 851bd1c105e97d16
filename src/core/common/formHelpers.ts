import {type FormFieldOptionRecord, type FormFieldRecord} from '@/core/records/formRecords';
import {deepCopy} from './deepCopy';

/** The names of the fields that some options reveal. */
function namesRevealedBy(options: readonly FormFieldOptionRecord[] | null | undefined): string[] {
  return options?.flatMap(option => option.displayfields?.split(',') ?? []).filter(name => name !== '') ?? [];
}

/** A field counts only when its first option reveals something. */
export function retrieveDependencyItemNames(fields: readonly FormFieldRecord[]): string[] {
  const choices = fields.filter(field => field.options?.[0]?.displayfields);
  return [...new Set(choices.flatMap(field => namesRevealedBy(field.options)))];
}

export function retrieveSectionBasedFormItems(
  fields: readonly FormFieldRecord[] | null | undefined,
): {section: string; items: string[]}[] {
  const groups: {section: string; items: string[]}[] = [];
  for (const {key, name = ''} of fields ?? []) {
    if (key === 'section') groups.push({section: name, items: []});
    else groups.at(-1)?.items.push(name);
  }
  return groups;
}

function chosenOptions({key, value, options}: FormFieldRecord): FormFieldOptionRecord[] {
  const isChoice = key === 'radiobuttons' || key === 'dropdown';
  const values = key === 'checkboxes' && Array.isArray(value) ? value : isChoice && value ? [value] : [];
  return values.flatMap(chosen => options?.find(option => option.value === chosen) ?? []);
}

/** A copy of the fields in which those are hidden that an option names and no chosen option reveals. */
export function rearrangeFormItemsByDependency(fields: readonly FormFieldRecord[]): FormFieldRecord[] {
  const named = new Set(retrieveDependencyItemNames(fields));
  const revealed = new Set(fields.flatMap(field => namesRevealedBy(chosenOptions(field))));
  return fields.map(field => {
    const {name = ''} = field;
    return {...deepCopy(field), dependent: named.has(name) && !revealed.has(name)};
  });
}

/** All that a field can reveal, with what those fields reveal in turn as long as they come later in the form. */
export function retrieveDependencyItemsRecursively(
  field: FormFieldRecord,
  fields: readonly FormFieldRecord[],
): string[] {
  const names = namesRevealedBy(field.options);
  for (const {name = '', options} of fields) {
    if (names.includes(name)) names.push(...namesRevealedBy(options));
  }
  return names;
}
