/*
 * Defines the forum's forms, stores them in event_forms, and adds surveys that refer to some of
 * them by formid. field and options build the definitions with translated labels, and the finished
 * lists are saved as JSON text. answeredProfile fills the same profile form with somebody's
 * answers, so a change to profileFields alters both the blank form and the filled ones.
 */
import {HARBOUR, image, type Seed} from './Seed';
import {inAllLanguages} from './translateContent';

/**
 * key is the kind of field, such as 'rating', and may repeat; id tells the fields of a form apart.
 * In an option, displayfields holds the id of the field that the choice reveals. The index
 * signature lets a kind carry settings of its own, such as maxlen.
 */
export interface Field {
  id: string;
  name: string;
  key: string;
  label: string;
  value?: unknown;
  isactive?: boolean;
  options?: {text: string; value: string; displayfields?: string}[];
  [setting: string]: unknown;
}

/**
 * The id doubles as name, under which answeredProfile looks up answers. more is spread last and
 * can override the rest, but its texts are not translated here, which is why choices go through
 * options first.
 */
export function field(key: string, id: string, label: string, more: Partial<Field> = {}): Field {
  return {id, name: id, key, label: inAllLanguages(label), isactive: true, ...more};
}

/**
 * A plain string serves as both text and value: 'Tram' keeps the value 'Tram' while its text is
 * translated, so the value does not depend on the language. A tuple separates them: ['No', 'no',
 * 's4'] stores 'no' and reveals s4.
 */
export function options(...texts: (string | [text: string, value: string, displayfields?: string])[]) {
  return texts.map(entry => {
    const [text, value, displayfields = ''] = typeof entry === 'string' ? [entry, entry] : entry;
    return {text: inAllLanguages(text), value, displayfields};
  });
}

/** The attendee's profile form. A choice of role reveals a field, another one a whole section. */
const profileFields: Field[] = [
  field('section', 'about', 'About you'),
  field('textarea', 'biography', 'What brings you to the harbour?', {maxlen: 400}),
  field('textinput', 'phonenumber', 'Phone', {defaultvalue: '+351'}),
  field('interest', 'interest', 'Interests', {options: options('Materials', 'Craft')}),
  field('singlecheckbox', 'isnetworking', 'Other attendees may write to me'),
  field('section', 'work', 'Work'),
  field('textinput', 'designation', 'Job title', {required: true}),
  field('textinput', 'company', 'Company', {required: true}),
  field('dropdown', 'country', 'Country', {
    options: options('Portugal', 'Norway', 'France', 'Nigeria', 'Morocco', 'Ireland', 'Japan', 'Chile'),
  }),
  field('textinput', 'website', 'Web site', {conditions: {condition: 'contain', conditionValue: 'https://'}}),
  field('textinput', 'linkedin', 'LinkedIn'),
  field('radiobuttons', 'role', 'What do you do with boats?', {
    options: options(
      ['I build them', 'builder', 'yard'],
      ['I own one', 'owner', 'boat'],
      ['I look at them', 'visitor'],
    ),
  }),
  field('textinput', 'yard', 'Name of the yard'),
  field('file', 'portfolio', 'A piece of work', {filetype: 'document', maxupload: 2}),
  field('section', 'boat', 'Your boat'),
  field('textinput', 'boatname', 'Its name'),
  field('numberinput', 'boatlength', 'Its length in metres'),
];

/** The whole form with somebody's answers, as profiles keep it. Names in `secret` are for their owner alone. */
export function answeredProfile(answers: Record<string, unknown>, secret: string[] = []): string {
  // Interests and files hold lists, so their blank answer is [] and not an empty text.
  const empty = (key: string) => (['interest', 'file'].includes(key) ? [] : '');
  // Sections hold no answer and pass through as they are. ?? replaces just null and undefined, so
  // an answer of false or 0 is kept. A name in secret keeps its value in the string and gets
  // isactive false as its mark; an answer whose name is not in the form is dropped.
  const fields = profileFields.map(entry =>
    entry.key === 'section'
      ? entry
      : {...entry, value: answers[entry.name] ?? empty(entry.key), isactive: !secret.includes(entry.name)},
  );
  return JSON.stringify(fields);
}

/**
 * Used with remark by both the session and the meeting rating, so a change shows in both forms.
 */
const rating = field('rating', 'q1', 'How was it?', {required: true});
const remark = field('textarea', 'q2', 'Anything else?', {required: false});

/**
 * The choice 'no' in s3 names s4 as the field to reveal, so the two have to be renamed together.
 */
const everyKind: Field[] = [
  field('label', 'l1', 'Thank you for taking two minutes.'),
  field('emojirating', 's1', 'How do you feel on the quay?', {required: true}),
  field('rating', 's2', 'The programme so far', {required: true}),
  field('radiobuttons', 's3', 'Did you find your way?', {
    required: true,
    options: options(['No', 'no', 's4'], ['Yes', 'yes']),
  }),
  field('textinput', 's4', 'Where did you get lost?'),
  field('checkboxes', 's5', 'What did you try?', {
    options: options('Splicing', 'Rowing', 'Tarring', 'The harbour soup'),
  }),
  field('dropdown', 's6', 'How did you come?', {options: options('Tram', 'Ferry', 'On foot', 'Under sail')}),
  field('numberinput', 's7', 'How many forums have you been to?'),
  field('textarea', 's8', 'What should we do better?', {maxlen: 500}),
  field('datepicker', 's9', 'When did you arrive?'),
  field('datepicker', 's10', 'When would you come next year?', {pickertype: 'range'}),
  field('hyperlink', 's11', 'Read more', {link: 'Our promises: https://harbour.test/promises'}),
];

/**
 * The ids t1 to t3 are the keys of the answers given with form 3008, and each answer equals an
 * option's value. Rewording a right option means changing its answer too.
 */
const quiz: Field[] = [
  field('radiobuttons', 't1', 'Which knot makes a loop that does not slip?', {
    required: true,
    options: options('Bowline', 'Sheet bend', 'Clove hitch'),
  }),
  field('radiobuttons', 't2', 'Which side of a ship is port?', {
    required: true,
    options: options('Left', 'Right', 'The one with the bar'),
  }),
  field('radiobuttons', 't3', 'How many high tides are there on most days?', {
    required: true,
    options: options('One', 'Two', 'Four'),
  }),
];

export function seedForms(seed: Seed): void {
  const {db} = seed;
  // The fields are saved as JSON text, whereas answers go in as an object. The quiz passes them;
  // the other forms leave them undefined.
  const add = (formid: number, formtype: string, formname: string, fields: Field[], answers?: object) =>
    db.event_forms.insert({
      formid,
      eventid: HARBOUR,
      formtype,
      formname,
      formnumber: 1,
      ispublished: 1,
      formjson: JSON.stringify(fields),
      answers,
    });
  add(3001, 'profile', 'Profile', profileFields);
  add(3002, 'survey', 'Tell us more', everyKind);
  add(3003, 'survey', 'Your lunch', [
    field('radiobuttons', 's1', 'What will you eat tomorrow?', {
      required: true,
      options: options('Fish soup', 'Grilled vegetables', 'Both'),
    }),
  ]);
  add(3004, 'survey', 'Before you set sail', [
    field('textinput', 's1', 'What do you hope to learn?', {required: true}),
  ]);
  add(3010, 'survey', 'Workshop benches', [
    field('rating', 's1', 'Was there a bench and a vice for you?', {required: true}),
  ]);
  add(3011, 'survey', 'The keynote in one word', [field('textinput', 's1', 'Your word', {required: true, maxlen: 40})]);
  // seedEvents names 3005, 3006 and 3007 in the forum's settings, so these ids cannot change here
  // alone.
  add(3005, 'sessionrating', 'Rate this session', [rating, remark]);
  add(3006, 'meetingrating', 'Rate this meeting', [rating, remark]);
  add(3007, 'lead', 'Lead', [
    field('radiobuttons', 'leadscore', 'How warm is this lead?', {
      required: true,
      options: options(['Hot', 'hot'], ['Warm', 'warm'], ['Cold', 'cold']),
    }),
    field('checkboxes', 'wants', 'Interested in', {
      options: options(['A quote', 'quote'], ['Samples', 'samples'], ['A visit', 'visit']),
    }),
    field('dropdown', 'when', 'Wants to buy', {
      options: options(['Now', 'now'], ['This year', 'year'], ['Later', 'later']),
    }),
    field('datepicker', 'call', 'Call back on'),
    field('textarea', 'remark', 'What was said'),
    field('file', 'memo', 'Voice note', {filetype: 'audio', maxupload: 1}),
  ]);
  add(3008, 'trivia', 'Knots and tides', quiz, {t1: 'Bowline', t2: 'Left', t3: 'Two'});
  add(3009, 'checkout', 'Check-out', [
    field('textinput', 'firstname', 'First name', {required: true}),
    field('textinput', 'lastname', 'Last name', {required: true}),
    field('textinput', 'company', 'Company'),
    field('textinput', 'designation', 'Job title'),
  ]);

  // From the start of day -1 to the start of day 2, which covers the three forum days in full.
  const open = {startdate: seed.at(-1, '00:00'), enddate: seed.at(2, '00:00')};
  // more is spread last, so a settingsjson in it replaces open as a whole. A survey that keeps the
  // dates and adds a rule has to spread open again, as 3010 does.
  const survey = (formid: number, description: string, more: object) =>
    db.surveys.insert({formid, eventid: HARBOUR, description, settingsjson: open, ...more});
  survey(
    3002,
    'Two minutes that make next year better. Six people plan this forum, and they read every word you write.',
    {formlogo: image('surveys/forum')},
  );
  survey(3003, 'So that the cooks buy enough fish.', {allowedit: 1, formlogo: image('surveys/lunch')});
  // Ends at 09:00 on day -1, so on day 0 this survey is already over.
  survey(3004, 'Closed since the first morning.', {
    settingsjson: {startdate: seed.at(-10, '00:00'), enddate: seed.at(-1, '09:00')},
  });
  survey(3010, 'For those who are in a workshop.', {
    settingsjson: {...open, assignto: {group: ['302']}},
    formlogo: image('surveys/benches'),
  });
  survey(3011, 'One word is enough.', {sessionid: 2001});
}
