/*
 * Turns one layer of a card design into the text to print. A layer's name is first looked up in a
 * table of functions that read the sources; a custom input layer has its placeholder filled
 * instead, and any other layer prints its name. Placeholders are answered from the interests or
 * from form answers, and the category that the design belongs to decides whose answers those are.
 * Data that is missing ends as an empty text, so no "undefined" reaches a card.
 */
import {Common} from '@/core/common/Common';
import {parseJson} from '@/core/common/parseJson';
import {type SessionRecord, type SpeakerRecord} from '@/core/records/contentRecords';
import {type DesignerElementRecord, type DesignerTemplateRecord} from '@/core/records/designRecords';
import {type EventRecord, type InterestRecord, type UserCategoryRecord} from '@/core/records/eventRecords';
import {type FormFieldRecord} from '@/core/records/formRecords';
import {type UserRecord} from '@/core/records/userRecords';
import {type RowOf} from '@/core/storage/schema';
import {type ExhibitorModel} from '@/core/storage/schemas/ExhibitorModel';
import {type SponsorModel} from '@/core/storage/schemas/SponsorModel';
import {answerText} from '@/ui/form/answerText';

/** Whose data fills the cards. */
export type CardSources = {
  user?: UserRecord;
  event?: EventRecord;
  speaker?: SpeakerRecord;
  /** One of the speaker's sessions. */
  session?: SessionRecord;
  exhibitor?: RowOf<typeof ExhibitorModel>;
  sponsor?: RowOf<typeof SponsorModel>;
  interests: InterestRecord[];
  categories: UserCategoryRecord[];
};

/**
 * Day and hours go through the same fixed arguments, so they cannot drift apart: '2027-03-08
 * 09:30:00' gives 'Mar 8, 2027' with 'll' and '09:30' with 'HH:mm'.
 */
const local = (date: string | undefined, format: string) => Common.toLocalDateTime(date, format, 0, null, true);
/**
 * Reads the user's own form whatever the design's category is, unlike answersFor.
 */
const answerNamed = ({user}: CardSources, name: string) => Common.getFilteredValue(user?.form_responses ?? [], name);

/**
 * A function may return undefined, which resolveLayerText turns into ''. An entry that returns ''
 * is still needed, since a name without an entry would be printed as it stands.
 */
const texts: Partial<Record<string, (sources: CardSources) => unknown>> = {
  '#event_name': ({event}) => event?.eventname,
  '#event_location': ({event}) => event?.country,
  '#full_name': ({user}) => user?.username,
  '#first_name': ({user}) => user?.firstname,
  '#last_name': ({user}) => user?.lastname,
  '#company_name': sources => answerNamed(sources, 'company'),
  '#designation': sources => sources.user?.jobtitle ?? answerNamed(sources, 'designation'),
  '#registration_type': () => '',
  '#primary_group': ({user, categories}) => {
    // Splitting '' gives [''], so there is a first part to trim even without categories, and it
    // matches no id.
    const [first] = (user?.usercategory ?? '').split(',');
    return categories.find(({id}) => `${id}` === first.trim())?.groupname;
  },
  '#ticket_access': ({user}) =>
    (user?.my_tickets ?? [])
      .filter(({appuserid}) => appuserid === user?.appuserid)
      .map(({ticketname}) => Common.parseCurrentLanguageContent(ticketname))
      .join(', '),
  '#sessiontitle': ({session}) => session?.title,
  '#sessiondescription': ({session}) => session?.description,
  '#sessionlocation': ({session}) => session?.location,
  // The designs in use count on these two names as they are: the "time" is the day and the "date" the hours.
  '#sessiontime': ({session}) => session && local(session.starttime, 'll'),
  '#sessiondate': ({session}) => session && `${local(session.starttime, 'HH:mm')} - ${local(session.endtime, 'HH:mm')}`,
  '#spn_name': ({sponsor}) => sponsor?.name,
  '#spn_description': ({sponsor}) => sponsor?.description,
  '#spn_sponsoremail': ({sponsor}) => sponsor?.sponsoremail,
  '#exh_name': ({exhibitor}) => exhibitor?.name,
  '#exh_booth': ({exhibitor}) => exhibitor?.booth,
  '#exh_about': ({exhibitor}) => exhibitor?.about,
  '#exh_country': ({exhibitor}) => exhibitor?.country,
  '#exh_industry': ({exhibitor}) => exhibitor?.industry,
  '#spk_firstname': ({speaker}) => speaker?.firstname,
  '#spk_lastname': ({speaker}) => speaker?.lastname,
  '#spk_position': ({speaker}) => speaker?.position,
  '#spk_company': ({speaker}) => speaker?.company,
  '#spk_email': ({speaker}) => speaker?.email,
  '#spk_phone': ({speaker}) => speaker?.phone,
  '#spk_country': ({speaker}) => speaker?.country,
  '#spk_description': ({speaker}) => speaker?.description,
};

/** A design for exhibitors or sponsors reads their answers, any other one the user's own. */
function answersFor(groupid: number, {user, exhibitor, sponsor, categories}: CardSources): FormFieldRecord[] {
  const group = categories.find(({id}) => id === groupid)?.type;
  // Left undefined when the company is not among the sources or has no responses; the user's
  // answers are then read.
  const company = group === 'exhibitor' ? exhibitor?.responses : group === 'sponsor' ? sponsor?.responses : undefined;
  // A company's answers are stored as JSON text, the user's are a list already.
  return (company ? parseJson<FormFieldRecord[]>(company) : user?.form_responses) ?? [];
}

/** Dates stand on a card as they are stored, and what only tells something has no answer. */
function cardText(answer: FormFieldRecord): string {
  const {key = '', value} = answer;
  // Such fields can carry a value, but it is not something that the user has answered.
  if (['hyperlink', 'label', 'paragraph'].includes(key)) return '';
  return key === 'datepicker' ? String(value ?? '') : answerText(answer);
}

const interestsText = ({interests}: CardSources) =>
  interests.map(({interest}) => Common.parseCurrentLanguageContent(interest)).join(' ');

function customText(text: string, sources: CardSources, groupid: number): string {
  // Without the g flag this finds the first placeholder alone, so '{{f2}} {{f2}}' becomes 'Larch
  // {{f2}}'. The s flag lets a placeholder run over a line break.
  const written = /\{\{(.*?)\}\}/s.exec(text)?.[1];
  if (written === undefined) return text;
  const name = written.trim();
  const answer = answersFor(groupid, sources).find(field => field.id === name || field.name === name);
  // The name interest is taken before any form field called the same. An unknown name gives '',
  // which removes the placeholder.
  const value = name === 'interest' ? interestsText(sources) : answer ? cardText(answer) : '';
  // The value comes from a function because replace would read signs such as $& in a plain string
  // as patterns.
  return text.replace(`{{${name}}}`, () => value);
}

/** The text of a layer of a card: the data that its name stands for, its own words, or the name itself. */
export function resolveLayerText(
  {name = '', htmlType, iscustom, textValue}: DesignerElementRecord,
  sources: CardSources,
  {groupid}: Pick<DesignerTemplateRecord, 'groupid'>,
): string {
  // Without the own-property check a layer named 'constructor' would find the function that every
  // object inherits, and print its result.
  const known = Object.hasOwn(texts, name) ? texts[name] : undefined;
  if (known) return Common.parseCurrentLanguageContent(String(known(sources) ?? ''));
  return iscustom && htmlType === 'input' && textValue ? customText(textValue, sources, groupid) : name;
}
