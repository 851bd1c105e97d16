/*
 * Checks that phone numbers are split into code and number and put together again for storage.
 */
import {readPhoneNumber, writePhoneNumber} from './phoneNumber';

// The island's row needs longer codes to be tried first: +1 also begins +12425550147.
it.each([
  ['as it is stored', '+351 912 345 678', undefined, '+351', '912 345 678', '+351 912 345 678'],
  ['without a blank after the code', '+351912345678', undefined, '+351', '912345678', '+351 912345678'],
  [
    'of an island that shares the first digit of its code',
    '+12425550147',
    undefined,
    '+1242',
    '5550147',
    '+1242 5550147',
  ],
  ['of the country itself', '020 7946 0958', '+44', '+44', '020 7946 0958', '+44 020 7946 0958'],
  ['not given', '', undefined, '+1', '', ''],
])('reads and writes a number %s', (_case, value, usual, code, number, stored) => {
  const read = readPhoneNumber(value, usual);
  expect(read).toEqual({code, number});
  expect(writePhoneNumber(read)).toBe(stored);
});

it('takes a pasted number with the code that it brings', () => {
  // The number's own +45 wins over the field's +1.
  expect(writePhoneNumber({code: '+1', number: '+4520123456'})).toBe('+45 20123456');
});
