/*
 * Checks the country table for distinct codes, name order and well-formed entries, and both flag
 * lookups, which answer an unknown name or code with an empty text.
 */
import {countryList, getFlagFromCode, getFlagFromCountryName} from './countryList';

it('lists every country once, in the order of the names', () => {
  const names = countryList.map(({name}) => name);
  // The set drops repeats, so a country with a new code raises this number.
  expect(new Set(countryList.map(({code}) => code)).size).toBe(242);
  expect(names).toEqual([...names].sort());
  expect(countryList.filter(({dial_code, code}) => !/^\+\d+$/.test(dial_code) || !/^[A-Z]{2}$/.test(code))).toEqual([]);
});

it.each([
  [' united states ', '🇺🇸'],
  ['Netherlands Antilles', '🇧🇶'],
  ['United States of America', ''],
  [undefined, ''],
])('gives the flag of "%s"', (name, flag) => expect(getFlagFromCountryName(name)).toBe(flag));

it('takes codes in capital letters', () => {
  expect(['PT', 'AN', 'pt'].map(getFlagFromCode)).toEqual(['🇵🇹', '🇧🇶', '']);
});
