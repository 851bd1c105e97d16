/*
 * Checks how an editor's answers are merged with what others stored in the meantime. A table row
 * holds a question's value as opened, as edited, as newest stored and as expected; the first three
 * become forms of one question for `mergeAnswers`. The last two tests take questions that one side
 * lacks, and `changesOf` on a plain record.
 */
import {type FormFieldRecord, type FormFieldValue} from '@/core/records/formRecords';
import {changesOf, mergeAnswers} from './ownChanges';

/**
 * Without a `taborder`, `fieldKey` gives the bare id. The `key` decides the merge too: a
 * 'textarea' is a note that joins what two people added, while in a 'textinput' the user's text
 * wins.
 */
const answered = (key: FormFieldRecord['key'], values: Record<string, FormFieldValue | undefined>): FormFieldRecord[] =>
  Object.entries(values).map(([id, value]) => ({id, key, value}));

/**
 * All deals end on the same day, so two unrelated ones share 1 of 3 texts, less than the half that
 * `likeness` asks for. With one text changed they share 2 of 3 and count as the same deal.
 */
const deal = (dealtitle: string, dealabout: string) => ({dealtitle, dealabout, dealvalidtill: '2027-01-31'});

it.each<[string, FormFieldRecord['key'], ...FormFieldValue[]]>([
  ['what only a colleague changed', 'textinput', 'a', 'a', 'b', 'b'],
  ['what only the user changed', 'textinput', 'a', 'c', 'a', 'c'],
  ['the later of two changes', 'textinput', 'a', 'c', 'b', 'c'],
  ['what the user emptied', 'textarea', 'a', '', 'a', ''],
  ['both notes', 'textarea', '', 'Call her', 'Wants a quote', 'Wants a quote\nCall her'],
  ['all that was added to a note', 'textarea', 'Met.', 'Met. Call her', 'Met. Keen', 'Met. Keen\nCall her'],
  ['a note once that was sent before', 'textarea', '', 'Call her now', 'Call her', 'Call her now'],
  ['a note once with which a colleague went on', 'textarea', '', 'Call her', 'Call her now', 'Call her now'],
  [
    'each language',
    'textarea',
    '<en>Rope</en><fr>Corde</fr>',
    '<en>Ropes</en><fr>Corde</fr>',
    '<en>Rope</en><fr></fr><ar>حبل</ar>',
    '<en>Ropes</en><fr></fr><ar>حبل</ar>',
  ],
  ['a rewritten note', 'textarea', 'Met.', 'Seen.', 'Met. Keen', 'Seen.'],
  [
    'the boxes that two people ticked and cleared',
    'checkboxes',
    ['a', 'b'],
    ['b', 'c'],
    ['a', 'b', 'd'],
    ['b', 'd', 'c'],
  ],
  [
    'both changes of the same product',
    'products',
    [{productid: 1, producttitle: 'Rope', price: '5'}, {productid: 2}],
    [{productid: 1, producttitle: 'Hemp rope', price: '5'}, {productid: 2}],
    [{productid: 1, producttitle: 'Rope', price: '7'}, {productid: 3}],
    [{productid: 1, producttitle: 'Hemp rope', price: '7'}, {productid: 3}],
  ],
  [
    'both changes of the same deal, and no change of another',
    'deals',
    [deal('Rope', '1 m'), deal('Sail', '2 m'), deal('Tar', '3 l')],
    [deal('Hemp rope', '1 m'), deal('Tar', '4 l')],
    [deal('Rope', '10 m'), deal('Sail', '20 m'), deal('Wax', '5 g')],
    [deal('Hemp rope', '10 m'), deal('Sail', '20 m'), deal('Wax', '5 g'), deal('Tar', '4 l')],
  ],
])('keeps %s', (_case, key, opened, edited, newest, expected) => {
  const forms = [opened, edited, newest].map(value => answered(key, {it: value}));
  expect(mergeAnswers(forms[0], forms[1], forms[2])[0].value).toEqual(expected);
});

// `badge` was answered but is not stored, so it is added at the end; `unseen` is not stored
// either, but is unchanged and left out.
it('leaves questions alone that only one side has, but for those just answered', () => {
  const opened = answered('textinput', {company: 'Tidewell', badge: '', unseen: ''});
  const edited = answered('textinput', {company: 'Tidewell', badge: 'Guest', unseen: ''});
  const stored = answered('textinput', {biography: 'Measures tides.', company: 'Tidewell'});
  expect(mergeAnswers(opened, edited, stored)).toEqual([...stored, edited[1]]);
});

// `b` is another array with equal content, thus no change; the emptied `c` is one.
it('finds what was changed in a record', () => {
  expect(changesOf({a: 1, b: ['x'], c: 'y'}, {a: 1, b: ['x'], c: ''})).toEqual({c: ''});
});
