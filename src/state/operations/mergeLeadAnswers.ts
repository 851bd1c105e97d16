import {parseJson} from '@/core/common/parseJson';
import {type FormFieldRecord} from '@/core/records/formRecords';
import {mergeAnswers} from '@/state/forms/ownChanges';

type AnswersText = string | null | undefined;

function readForm(text: AnswersText): FormFieldRecord[] | undefined {
  const fields = parseJson<FormFieldRecord[]>(text);
  return Array.isArray(fields) ? fields : undefined;
}

/** A lead form that nobody has answered opens with the first score chosen. */
export const withoutAnswers = (form: readonly FormFieldRecord[]): FormFieldRecord[] =>
  form.map(field => ({...field, value: field.id === 'leadscore' ? (field.options?.[0]?.value ?? '') : ''}));

/**
 * What a colleague has said about a visitor meanwhile, with what was said in a form that opened with other answers. Of a
 * visitor scanned without a network nobody knows what it should have opened with: all that it says counts.
 */
export function mergeLeadAnswers(opened: AnswersText, edited: string, newest: AnswersText): string {
  const [own, stored] = [edited, newest].map(readForm);
  if (!own || !stored?.length) return edited;
  return JSON.stringify(mergeAnswers(readForm(opened) ?? own.map(field => ({...field, value: ''})), own, stored));
}
