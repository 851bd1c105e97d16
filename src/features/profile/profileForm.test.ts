/*
 * Checks how profile forms are built, filled in and brought up to date, with small forms made by
 * `field` and `section`. The first part follows choices through the steps of a form. The next ones
 * cover answers laid over stored fields, both after colleagues have edited them and after the app
 * has ended. The rest deals with the fixed fields of each profile, the offered picture frames and
 * the product categories.
 */
import {type FormFieldRecord} from '@/core/records/formRecords';
import {getAdditionaFields, getExhibitorAdditionalFields, getSpeakerFields, getUserPrivateFiles} from './profileFields';
import {type Answers, joinFields, onNewest, stepsOf, withAnswers, withoutOutdated} from './profileForm';
import {offeredFrames} from './profileFrames';
import {withCategories} from './useEntryEditor';

const field = (id: string, more: FormFieldRecord = {}): FormFieldRecord => ({id, name: id, key: 'textinput', ...more});
const section = (id: string) => field(id, {key: 'section'});
/**
 * Choosing 'a' names a field of the same step, the heading of the next step and a field within
 * that step, so one choice tests all three cases.
 */
const options = [
  {text: 'A', value: 'a', displayfields: 'near,later,far'},
  {text: 'B', value: 'b', displayfields: 'other'},
];
const FORM = [
  section('first'),
  field('choice', {key: 'dropdown', options}),
  field('near'),
  field('other'),
  section('later'),
  field('far', {value: 'kept'}),
];

// Choice 'a' reveals 'near' and the step 'later', but not 'far': with steps on, a choice reaches
// only headings and the fields of its own step. 'far' therefore stays dependent, and the second
// step is open yet empty.
describe('a form in steps', () => {
  const opened = joinFields([], FORM);
  // Headings and fields that are still hidden are left out, so each step is reduced to its own
  // flag and the ids a user would see.
  const shown = (answers: Answers) =>
    stepsOf(withAnswers(opened, answers, true), false).map(({section: fields, dependent}) => [
      dependent,
      fields.filter(each => each.key !== 'section' && !each.dependent).map(({id}) => id),
    ]);

  // In the last case 'far' has no options, so its new value reveals nothing, and the answer for
  // 'gone' matches no field and is passed over.
  it.each<[string, Answers, ReturnType<typeof shown>]>([
    [
      'as it opens',
      {},
      [
        [false, ['choice']],
        [true, []],
      ],
    ],
    // A choice reaches the fields of its own step, and other steps as a whole.
    [
      'with one choice',
      {choice: {value: 'a'}},
      [
        [false, ['choice', 'near']],
        [false, []],
      ],
    ],
    [
      'with the other choice',
      {choice: {value: 'b'}},
      [
        [false, ['choice', 'other']],
        [true, []],
      ],
    ],
    [
      'with a text',
      {far: {value: 'new'}, gone: {value: 1}},
      [
        [false, ['choice']],
        [true, []],
      ],
    ],
  ])('shows the right fields %s', (_case, answers, expected) => expect(shown(answers)).toEqual(expected));
});

it('tells the event’s fields from those of every profile, and redraws only what was answered', () => {
  const own = getAdditionaFields({firstname: 'Ana', email: 'a@b.test'}, false);
  // The event asks for a 'firstname' too, so two fields now share an id and only their keys can
  // separate them.
  const opened = joinFields(own, [field('firstname', {value: 'Nickname'}), field('b')]);
  // The name 'other' must be ignored, as a text field keeps its own name; only a picture takes
  // over the file's type.
  const answered = withAnswers(opened, {
    'own/firstname': {value: 'Anna', name: 'other'},
    'own/photo': {value: 'p', name: 'image/png'},
  });
  const named = answered.filter(({id}) => id === 'firstname');
  expect(named.map(({value, name}) => [value, name])).toEqual([
    ['Anna', 'firstname'],
    ['Nickname', 'firstname'],
  ]);
  expect(answered.find(({key}) => key === 'photo')).toMatchObject({value: 'p', name: 'image/png'});
  // Compares identity rather than content: an unanswered field has to remain the same object.
  expect(answered.at(-1)).toBe(opened.at(-1));
});

it('leaves in the lists of a form what a colleague has changed meanwhile', () => {
  const list = (...titles: string[]) => titles.map(producttitle => ({producttitle}));
  const stored = (...titles: string[]) => [field('products', {value: list(...titles)})];
  // Seen from `before`, the user has added 'mat' and removed 'net'. 'b' has no stored field and
  // must come through with its value.
  const typed = {products: {value: list('mat', 'rope'), before: list('rope', 'net')}, b: {value: 'new'}};
  const opened = onNewest(typed, stored('rope', 'net'));
  // Nothing has been stored meanwhile, so the typed list stands as it is.
  expect([opened.products.value, opened.b]).toEqual([typed.products.value, typed.b]);
  // The first call has moved `before` to the stored list, so the second starts from there: 'net'
  // goes, the colleague's 'bag' stays and 'mat' is added at the end.
  expect(onNewest(opened, stored('net', 'rope', 'bag')).products.value).toEqual(list('rope', 'bag', 'mat'));
});

it('leaves a text that was stored since the app ended, and goes on with all else', () => {
  // An undefined `before` counts as an empty text and so matches the stored '' of 'name'. 'list'
  // is kept because its value is an array, whatever is stored.
  const typed = {
    about: {value: 'We mend', before: 'Nets'},
    name: {value: 'Loft', before: undefined},
    list: {value: ['a']},
  };
  const stored = (about: string) => [field('about', {value: about}), field('name', {value: ''}), field('list')];
  expect(withoutOutdated(typed, stored('Nets'))).toEqual(typed);
  // 'about' was typed over 'Nets', which is no longer what is stored, so that answer alone is
  // dropped.
  expect(Object.keys(withoutOutdated(typed, stored('Nets and ropes')))).toEqual(['name', 'list']);
});

const idsOf = (fields: FormFieldRecord[]) => fields.map(({id}) => id).join(' ');
const picture = (profileimage_visibility: string) => ({formsettings: {profileimage_visibility}});

it('gives every profile its own fields', () => {
  const ids = 'cover photo email firstname lastname';
  const inSteps = {formsettings: {formlayout: 'sectionwise'}};
  // Allowing sections isn't enough: without the 'sectionwise' layout no heading is added.
  expect(idsOf(getAdditionaFields({}, true))).toBe(ids);
  expect(idsOf(getAdditionaFields(inSteps, false))).toBe(ids);
  // The leading 'id' is the id of the heading itself.
  expect(idsOf(getAdditionaFields(inSteps, true))).toBe(`id ${ids}`);
  expect(idsOf(getAdditionaFields(picture('hide'), true))).toBe('cover email firstname lastname');
  // The logo stands at index 1, right after the cover.
  expect(getExhibitorAdditionalFields(picture('mandatory'), true)[1]).toMatchObject({id: 'logo', required: true});
  // Nobody can add an address here.
  const wants = (email?: string) => getAdditionaFields({email}, true).find(({id}) => id === 'email')?.required;
  expect([wants('a@b.test'), wants(undefined)]).toEqual([true, false]);

  const speaker = {speakerid: 1, firstname: 'Sam', lastname: '', file3: 'morvella/a.pdf', enablechat: 1};
  const fields = getSpeakerFields(speaker, true);
  // The path stays in the third place; the other four fields hold empty lists.
  expect(fields.filter(({key}) => key === 'file').map(({value}) => value)).toEqual([[], [], [speaker.file3], [], []]);
  expect(fields.at(-1)).toMatchObject({id: 'enablechat', value: 1});
  expect(getSpeakerFields(speaker, false).at(-1)?.id).toBe('file5');
  expect(getUserPrivateFiles({userattachments: ''})).toEqual([]);
  // The empty part between the two commas is kept.
  expect(getUserPrivateFiles({userattachments: 'a,,b'})[1]).toMatchObject({taborder: -2, value: ['a', '', 'b']});
});

// A frame without a group, or with 'All' among its groups, is for everybody, whereas an empty or
// null group is for nobody. '5, 7' doesn't match '7', because the part after the comma starts with
// a space.
it.each<[string, unknown, string[], string]>([
  ['everybody’s', [{image: 'a'}, {image: 'b', group: 'All'}, {image: 'c', group: '12,All'}], ['12'], 'abc'],
  [
    'those of a category',
    [
      {image: 'a', group: '5,7'},
      {image: 'b', group: '5, 7'},
    ],
    ['7'],
    'a',
  ],
  [
    'nobody’s',
    [
      {image: 'a', group: ''},
      {image: 'b', group: null},
    ],
    ['7'],
    '',
  ],
  ['none where the setting is no list', {image: 'a'}, [], ''],
])('offers frames: %s', (_case, setting, categories, expected) => {
  // The setting is handed over as JSON text, and a single object in place of a list offers
  // nothing.
  const frames = offeredFrames(JSON.stringify(setting), categories);
  expect(frames.map(({image}) => image).join('')).toBe(expected);
});

it('sorts products into the event’s categories and what these divide into', () => {
  const own = [{text: 'Own', value: 'Own'}];
  // 'Own' is also among the field's options, which shows that the merged list holds it once.
  const categories = [{name: 'Rope', master_subcategory_by_categoryid: [{name: 'Line'}]}, {name: 'Own'}];
  const choices = (value: string) =>
    withCategories(
      [field('productcategory', {value, options: own}), field('productsubcategory', {options: own})],
      categories as never,
    ).map(each => each.options?.map(option => option.value).join());
  // Without a category the subcategories keep their own option. 'Rope' replaces it with 'Line',
  // and 'Own', which divides into nothing, leaves an empty list.
  expect(choices('')).toEqual(['Own,Rope', 'Own']);
  expect(choices('Rope')).toEqual(['Own,Rope', 'Line']);
  expect(choices('Own')).toEqual(['Own,Rope', '']);
});
