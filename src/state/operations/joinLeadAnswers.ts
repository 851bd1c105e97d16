import {parseJson} from '@/core/common/parseJson';
import {type FormFieldRecord} from '@/core/records/formRecords';

const isEmpty = (value: unknown) => String(value ?? '') === '';

function joinValues({key, value}: FormFieldRecord, earlier: FormFieldRecord['value']): FormFieldRecord['value'] {
  if (isEmpty(earlier)) return value;
  if (isEmpty(value)) return earlier;
  if (Array.isArray(value) && Array.isArray(earlier)) {
    return [...new Set<unknown>([...value, ...earlier])] as FormFieldRecord['value'];
  }
  const texts = [String(earlier), String(value)];
  return key === 'textarea' && !texts[1].includes(texts[0]) ? texts.join('\n') : value;
}

/**
 * What was said about a visitor twice, the second time without sight of the first. Where only one answer can count, it
 * is the later one.
 */
export function joinLeadAnswers(earlier: string | null | undefined, later: string): string {
  const before = parseJson<FormFieldRecord[]>(earlier);
  const after = parseJson<FormFieldRecord[]>(later);
  if (!earlier || !Array.isArray(before) || !Array.isArray(after)) return later;
  // The form opens with the first score chosen, which alone says nothing.
  const isSilent = after.every(
    ({id, value, options}) => isEmpty(value) || (id === 'leadscore' && value === options?.[0]?.value),
  );
  if (isSilent) return earlier;
  return JSON.stringify(
    after.map(field => ({...field, value: joinValues(field, before.find(({id}) => id === field.id)?.value)})),
  );
}
