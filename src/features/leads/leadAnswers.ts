import {parseJson} from '@/core/common/parseJson';
import {LEAD_COLORS} from '@/core/constants/appConstants';
import {type FormFieldRecord} from '@/core/records/formRecords';

/** A lead form with its answers; it is kept as JSON text. */
export type LeadFormResponseRecord = FormFieldRecord[];
type Answers = Readonly<LeadFormResponseRecord>;

export const isScore = ({id}: FormFieldRecord) => id === 'leadscore';
export const scoreOf = (answers: Answers) => answers.find(isScore);

/** The answers about a lead; nothing when nobody has answered or the text can't be read. */
export function readAnswers(text: string | null | undefined): LeadFormResponseRecord | undefined {
  const fields = parseJson<LeadFormResponseRecord>(text);
  return Array.isArray(fields) && fields.length > 0 ? fields : undefined;
}

/** The colour of an option of the lead score; the last ones have none. */
export const scoreColor = (place: number): string | undefined => LEAD_COLORS[place + 1];
