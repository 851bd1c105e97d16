/*
 * Checks what a language switch changes across the app: the text table, the request header, the
 * parser for server texts, the date locale and the layout direction. All of these are shared
 * state, so the tests set a language first and then read the result through the ordinary
 * functions. The last test compares the translation files with the English table.
 */
import {toLocalDateTime} from '@/core/common/dates';
import {parseCurrentLanguageContent} from '@/core/common/text';
import {NETWORK_EXTRA_HEADERS} from '@/core/constants/appConstants';
import * as layoutDirection from '@/platform/layoutDirection';
import {english as englishTexts} from './english';
import {languageFiles} from './languageFiles';
import {fillText, getAppLanguage, LanguageText, phrase, setLanguageContent} from './LanguageText';

const restart = jest.spyOn(layoutDirection, 'restartApp').mockImplementation(() => undefined);

// This resets the language and its texts, but not the build language's table, which the module
// keeps once it is loaded.
beforeEach(() => {
  window.__BUILD__ = {};
  setLanguageContent();
  restart.mockClear();
});

// A group `dynamic` marks a whole table, so its gaps read empty, even outside that group. A flat
// map fills only `dynamic` and leaves English in the gaps.
it.each([
  ['a flat map', {kCancel: 'Annuler'}, 'Annuler', 'Edit', 'Enter event name'],
  ['a flat map as JSON text', '{"kCancel":"Annuler"}', 'Annuler', 'Edit', 'Enter event name'],
  ['a whole table, where a missing text is empty', {dynamic: {kCancel: 'Annuler'}}, 'Annuler', '', ''],
  ['texts that are none', {kCancel: null}, 'Cancel', 'Edit', 'Enter event name'],
  ['an empty list', '[]', 'Cancel', 'Edit', 'Enter event name'],
  ['broken JSON', '{"kCancel":', 'Cancel', 'Edit', 'Enter event name'],
  ['nothing', undefined, 'Cancel', 'Edit', 'Enter event name'],
])('switches to a language with %s', (_case, content, cancel, edit, label) => {
  setLanguageContent('fr', content);
  // A switch replaces the `dynamic` object, so it must be read after the switch.
  const {dynamic, onboardingLabel} = LanguageText;
  expect([dynamic.kCancel, dynamic.kEdit, onboardingLabel]).toEqual([cancel, edit, label]);
  expect([getAppLanguage(), NETWORK_EXTRA_HEADERS['X-LANG']]).toEqual(['fr', 'fr']);
});

// In a whole table the missing phrase is empty, so the English pattern is used and filled with the
// table's own single words before NAME is put in.
it.each([
  ['English', undefined, 'All Boats A to Z'],
  ['its own words', {kAll: 'Alle', kAToZ: 'von A bis Z'}, 'Alle Boats von A bis Z'],
  ['its own words in a whole table', {dynamic: {kAll: 'Alle', kAToZ: 'von A bis Z'}}, 'Alle Boats von A bis Z'],
  ['an order of its own', {kAllFromAToZ: '{NAME} von A bis Z'}, 'Boats von A bis Z'],
])('words a phrase in %s', (_case, content, expected) => {
  setLanguageContent('de', content);
  expect(phrase('kAllFromAToZ', {NAME: 'Boats'})).toBe(expected);
});

// The first expectation holds only as long as no earlier test has loaded texts for the build
// language.
it('returns to the texts of the language that the app was built for', () => {
  window.__BUILD__ = {DEFAULT_LANGUAGE: 'fr'};
  setLanguageContent('fr');
  expect([getAppLanguage(), LanguageText.dynamic.kCancel]).toEqual(['en', 'Cancel']);
  setLanguageContent('fr', {kCancel: 'Annuler'});
  // Texts for another language must leave the kept French table alone, which the next switch to
  // 'fr' brings back.
  setLanguageContent('de', {kCancel: 'Abbrechen'});
  setLanguageContent('fr');
  expect([getAppLanguage(), LanguageText.dynamic.kCancel]).toEqual(['fr', 'Annuler']);
});

const english = '<en>Hall</en>';
const french = '<FR class="x">Salle\n</FR>';
// The code 'f.' must not match the fr tag, as it would if its dot were not escaped.
it.each([
  ['en', english + french, 'Hall'],
  ['fr', english + french, 'Salle\n'],
  ['de', english + french, 'Hall'],
  ['en', french + english, french + english],
  ['de', french + english, french + english],
  ['fr', '<fr></fr>', ''],
  ['fr', '<fr>Salle', '<fr>Salle'],
  ['f.', '<fr>Salle</fr>', '<fr>Salle</fr>'],
  ['fr', 'Hall 3', 'Hall 3'],
])('shows the part for %s of %j', (code, text, expected) => {
  setLanguageContent(code);
  expect([1, 2].map(() => parseCurrentLanguageContent(text))).toEqual([expected, expected]);
});

// 'pt-br' is looked up as 'pt', and 'he' ends up with English month names.
it.each([
  ['pt-br', 'março'],
  ['fr', 'mars'],
  ['he', 'March'],
])('writes dates for %s', (code, month) => {
  setLanguageContent(code);
  expect(toLocalDateTime('2030-03-20 12:00:00', 'MMMM')).toBe(month);
});

it('restarts only when asked to and when the direction changes', () => {
  setLanguageContent('ar');
  // Going back to 'fr' needs no restart, although the call before has already forced
  // right-to-left.
  setLanguageContent('fr', undefined, true);
  expect(restart).not.toHaveBeenCalled();
  setLanguageContent('ar', undefined, true);
  expect(restart).toHaveBeenCalledTimes(1);
});

// Filling is a single pass, so a value that looks like a place or holds $& is inserted literally.
it.each([
  ['{NAME} posted in {PLACE}.', {NAME: '{PLACE} $&', PLACE: 'Hall'}, '{PLACE} $& posted in Hall.'],
  ['Step ###CURRENT### of ###TOTAL###', {CURRENT: 1}, 'Step 1 of ###TOTAL###'],
  [undefined, {NAME: 'Ana'}, ''],
])('fills %j', (text, values, expected) => expect(fillText(text, values)).toBe(expected));

it.each(Object.entries(languageFiles))('has translations for %s that keep every place to fill', (_code, load) => {
  // The words of a phrase can be others in each language.
  const places = (text: unknown) =>
    String(text)
      .match(/\{[A-Z_]+\}|###\w+###/g)
      ?.sort() ?? [];
  const original: Record<string, string> = englishTexts.dynamic;
  const texts = Object.entries(load?.() ?? {});
  expect(texts.length).toBeGreaterThan(0);
  // Sorting lets a translation reorder its places, and the key in both arrays names the text that
  // fails.
  for (const [key, text] of texts) expect([key, places(text)]).toEqual([key, places(original[key])]);
  // An unknown key without places passes the loop above, so it is caught here.
  expect(texts.filter(([key]) => original[key] === undefined)).toEqual([]);
});
