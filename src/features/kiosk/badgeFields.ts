/*
 * Moves answers between the attendee's record, the registration form and the badge. A form is
 * first flattened into a list of questions that carry their answers; fieldsOnBadge then goes
 * through the layers of a design and picks the questions that it shows and the form leaves open.
 * Stored answers hold the texts of options while forms hold their values, so valueOf and textIn
 * translate in opposite directions. The questions passed in are copied, not altered.
 */
import {type BadgeTemplateRecord} from '@/core/records/contentRecords';
import {type FormFieldRecord, type FormFieldValue} from '@/core/records/formRecords';
import {layersOf} from './badgeDesign';

type Answers = Record<string, unknown>;

/**
 * Zero and false are answers, so they don't count as empty.
 */
const isEmpty = (value: unknown) => value === undefined || value === null || value === '';

/** The stored answer as the form has it: answers hold what people read, forms the values of the options. */
function valueOf({key, options}: FormFieldRecord, answer: unknown): FormFieldValue {
  // A text that no option has is kept as it is, which also serves questions without options.
  const valueFor = (text: unknown) => options?.find(option => option.text === text)?.value ?? (text as string);
  if (key !== 'checkboxes') return isEmpty(answer) ? '' : valueFor(answer);
  // A list is taken entry by entry, so an option's text may contain a comma. A plain text is split
  // at every comma: 'Dinghy, Canoe' gives two entries, trimmed below, and an empty one gives an
  // empty list.
  const texts = Array.isArray(answer) ? (answer as unknown[]) : String(answer ?? '').split(',');
  return texts
    .map(text => String(text).trim())
    .filter(Boolean)
    .map(valueFor);
}

/** All questions of a form in one list, each name once, with the attendee's answers. */
export function buildResponsesFromFormJson(form: FormFieldRecord[], answers: Answers): FormFieldRecord[] {
  // A map keeps the order of first insertion, and with it the order of the form.
  const found = new Map<string, FormFieldRecord>();
  const walk = (fields: FormFieldRecord[] = []) =>
    fields.forEach(field => {
      // Nested questions go first, so they precede their section in the list and win over it if
      // both have the same name. This happens before the check below, so a group without a name
      // still yields its questions.
      walk(field.groupfields);
      walk((field as {section?: FormFieldRecord[]}).section);
      const {name, key} = field;
      if (!name || !key || found.has(name)) return;
      // A stored null counts as an answer and empties the field, whereas a name that is missing
      // from the answers leaves the form's own value in place.
      found.set(name, Object.hasOwn(answers, name) ? {...field, value: valueOf(field, answers[name])} : {...field});
    });
  walk(form);
  return [...found.values()];
}

/** An option can reveal a whole section; here that means the questions in it that nothing else in it reveals. */
function withSectionsOpened(fields: FormFieldRecord[], responses: FormFieldRecord[]): FormFieldRecord[] {
  const sections = new Map<string, FormFieldRecord[]>();
  let open: FormFieldRecord[] | undefined;
  for (const field of responses) {
    // Questions belong to the last section before them in the flat list. Those ahead of the first
    // section belong to none.
    if (field.key !== 'section') open?.push(field);
    else {
      // A section without a name also ends the one before it; the questions after it are then not
      // collected.
      open = field.name ? [] : undefined;
      if (field.name && open) sections.set(field.name, open);
    }
  }
  const revealedBy = ({options}: FormFieldRecord) =>
    (options ?? []).flatMap(({displayfields}) => (displayfields ?? '').split(',').map(name => name.trim()));
  const membersOf = (name: string) => {
    const members = sections.get(name) ?? [];
    // Questions that another one in the section reveals must wait for that one, so they are left
    // out. With 'port' revealing 'berth', only 'port' is returned.
    const inner = new Set(members.flatMap(revealedBy));
    const own = members.flatMap(member => (member.name && !inner.has(member.name) ? member.name : []));
    // A name that is no section, or a section without questions, stands for itself. This keeps
    // ordinary question names as they were.
    return members.length ? own : [name];
  };
  return fields.map(field => ({
    ...field,
    options: field.options?.map(option => ({
      ...option,
      displayfields: (option.displayfields ?? '')
        .split(',')
        .flatMap(name => membersOf(name.trim()))
        .join(),
    })),
  }));
}

/**
 * Turns 'job_title' into 'Job title'; only the first letter is raised.
 */
const labelOf = (key: string) => key.charAt(0).toUpperCase() + key.slice(1).replaceAll('_', ' ');

const nameField = (name: 'firstname' | 'lastname', value: unknown): FormFieldRecord => ({
  id: name,
  name,
  key: 'textinput',
  label: name === 'firstname' ? 'First Name' : 'Last Name',
  value: String(value ?? ''),
  required: true,
});

type Names = {firstname?: string | null; lastname?: string | null};

/** With which columns of the attendee a name on the badge is written. */
const nameLayers: Partial<Record<string, ('firstname' | 'lastname')[]>> = {
  '#full_name': ['firstname', 'lastname'],
  '#first_name': ['firstname'],
  '#last_name': ['lastname'],
};
const answerLayers: Partial<Record<string, string>> = {'#company_name': 'company', '#designation': 'designation'};

/**
 * Gives both names whatever the badge shows, unlike fieldsOnBadge, which offers those that a layer
 * writes.
 */
export const nameFields = ({firstname, lastname}: Names) => [
  nameField('firstname', firstname),
  nameField('lastname', lastname),
];

/** What the attendee's badge shows and their form lets change, in the badge's order. Ids are the names of answers. */
export function fieldsOnBadge(
  {template}: Pick<BadgeTemplateRecord, 'template'>,
  responses: FormFieldRecord[],
  names: Names,
): FormFieldRecord[] {
  // Undefined is stored too, for names that the form doesn't let change. So each name is settled
  // once, at the place of its first visible layer.
  const found = new Map<string, FormFieldRecord | undefined>();
  // Only active questions that are neither hidden nor read-only can be found here; for all others
  // the lookup gives nothing, and no field is offered.
  const open = new Map(
    responses.flatMap(field =>
      field.name && field.isactive && !field.hidden && !field.isreadonly ? [[field.name, field]] : [],
    ),
  );
  const add = (key: string, make: () => FormFieldRecord | undefined) => {
    if (!found.has(key)) found.set(key, make());
  };
  for (const {name = '', htmlType, hidden, iscustom, textValue} of layersOf(template)) {
    // Skipped before anything is added, so a hidden layer doesn't claim a place in the order.
    if (hidden || (htmlType !== 'input' && htmlType !== 'div')) continue;
    nameLayers[name]?.forEach(key => add(key, () => nameField(key, names[key])));
    const answer = answerLayers[name];
    if (answer) {
      add(answer, () => {
        const field = open.get(answer);
        // Whatever kind of question the form has, these two are edited as one line of text, so a
        // list is joined with commas.
        const value = [field?.value ?? ''].flat().join(', ');
        return (
          field && {id: answer, name: answer, key: 'textinput', label: labelOf(answer), value, required: field.required}
        );
      });
    }
    // Only the first placeholder of a text counts, and blanks inside the braces don't matter:
    // 'Sails {{ boats }}' gives 'boats'.
    const written = iscustom && htmlType === 'input' ? /\{\{(.*?)\}\}/s.exec(textValue ?? '')?.[1].trim() : undefined;
    // The word 'interest' is filled from the attendee's interests and not from an answer, so there
    // is no question to offer for it.
    if (written && written !== 'interest') {
      add(written, () => {
        const field = open.get(written);
        // Here the question keeps its kind and options, so checkboxes stay checkboxes. Its id is
        // set to the name, and a missing label is made from that name.
        return field && {...field, id: written, label: field.label || labelOf(written), value: field.value ?? ''};
      });
    }
  }
  // The sections are looked up in all responses, not just in the chosen fields, since an option
  // may reveal questions that the badge doesn't show.
  return withSectionsOpened(
    [...found.values()].filter(field => field !== undefined),
    responses,
  );
}

/**
 * A value that no option has is shown as itself, and null or undefined as an empty text.
 */
const textIn =
  ({options}: FormFieldRecord) =>
  (chosen: unknown): string =>
    options?.find(option => option.value === chosen)?.text ?? String(chosen ?? '');

/** The answer as people read it. */
export const answerTextOf = (field: FormFieldRecord): string =>
  [field.value ?? ''].flat().map(textIn(field)).join(', ');

/** An answer as the same question of another form has it, whose options can have other values. */
export function answerAsIn(question: FormFieldRecord, field: FormFieldRecord): FormFieldValue {
  // A list is kept only if both sides can hold one; otherwise the texts are joined first.
  const isList = question.key === 'checkboxes' && Array.isArray(field.value);
  // The text is the link between the forms: if 'd' means 'Dinghy' in one and the other stores
  // 'Dinghy' as '2', the result is '2'. Handing over a list of texts spares them the split at
  // commas.
  return valueOf(question, isList ? (field.value as unknown[]).map(textIn(field)) : answerTextOf(field));
}
