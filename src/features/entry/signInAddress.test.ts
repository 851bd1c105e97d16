/*
 * Feeds typed texts to signInAddress and compares the whole string that comes back.
 */
import {signInAddress} from './signInAddress';

// Each row holds a name, the typed text, allow_phone and the result. Where no valid number comes
// out, the trimmed text returns with its inner blanks, as "12 34" does.
it.each([
  ['an address with a blank behind it', 'ana@x.org ', true, 'ana@x.org'],
  ['a number grouped as the sign-in knows it', ' +1 555 123 4567', true, '+1 555 123 4567'],
  ['a French number', '+33 6 12 34 56 78', true, '+33612345678'],
  ['a number with invisible signs around it', '\u202a+351 912-345-678\u202c', true, '+351912345678'],
  ['a number in Arabic digits', '+٩٦٦ ٥٠ ١٢٣ ٤٥٦٧', true, '+966501234567'],
  ['too short a number', '12 34', true, '12 34'],
  ['a number where there are only addresses', '+33 6 12 34 56 78', false, '+33 6 12 34 56 78'],
])('reads %s', (_case, text, allow_phone, expected) => expect(signInAddress(text, allow_phone)).toBe(expected));
