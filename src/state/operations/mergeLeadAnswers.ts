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
 * Lays what somebody has answered in a form since it was `opened` over what colleagues have noted meanwhile. Without
 * `opened`, as after a scan without a network, every answer in the form counts.
 */
export function mergeLeadAnswers(opened: AnswersText, edited: string, newest: AnswersText): string {
  const [own, stored] = [edited, newest].map(readForm);
  if (!own || !stored?.length) return edited;
  return JSON.stringify(mergeAnswers(readForm(opened) ?? own.map(field => ({...field, value: ''})), own, stored));
}
