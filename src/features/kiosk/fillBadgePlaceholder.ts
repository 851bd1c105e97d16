/*
 * Turns one layer of a badge design into the text printed for it. A name in the table takes its
 * value from the attendee's record or form answers; any other layer gives text only if it is a
 * custom input with words of its own.
 */
import {Common} from '@/core/common/Common';
import {type KioskBadgeUserRecord} from '@/core/records/badgeRecords';
import {type DesignerElementRecord} from '@/core/records/designRecords';

const registrations: Partial<Record<string, string>> = {
  admin_panel: 'Admin',
  ticket: 'Ticket',
  api: 'Api',
  open_registration: 'Open Registration',
  proposal: 'Abstract',
};

type Answers = Record<string, unknown>;

const answerText = (answer: unknown) =>
  Common.parseCurrentLanguageContent(Array.isArray(answer) ? answer.join(', ') : String(answer ?? ''));

const texts: Partial<Record<string, (user: KioskBadgeUserRecord, answers: Answers) => unknown>> = {
  '#event_name': user => user.eventname,
  '#event_location': user => user.country,
  '#full_name': user => user.username,
  '#first_name': user => user.firstname,
  '#last_name': user => user.lastname,
  '#company_name': (_user, {company}) => company,
  '#designation': (_user, {designation}) => designation,
  '#registration_type': ({comesfrom}) =>
    (Object.hasOwn(registrations, comesfrom) ? registrations[comesfrom] : undefined) ?? 'N/A',
  '#primary_group': user => user.usercategory.split(',')[0],
  '#ticket_access': user => user.ticketaccess,
};

/** The text of a layer of a badge: the data that its name stands for, or the organisers' own words with an answer. */
export function fillBadgePlaceholder(
  {name = '', htmlType, iscustom, textValue}: DesignerElementRecord,
  userData: KioskBadgeUserRecord,
  answers: Answers,
): string {
  // A known name settles the matter even if its value is empty; the layer's own words are then not
  // used.
  if (Object.hasOwn(texts, name)) return answerText(texts[name]?.(userData, answers));
  if (!iscustom || htmlType !== 'input' || !textValue) return '';
  // Only the first token is filled: 'At {{ company }}' becomes 'At Tidewell'. Since a function
  // supplies the answer, a '$&' in it stays as written.
  return textValue.replace(/\{\{(.*?)\}\}/s, (_token, written: string) => {
    const wanted = written.trim();
    return wanted === 'interest' ? userData.interests : answerText(answers[wanted]);
  });
}
