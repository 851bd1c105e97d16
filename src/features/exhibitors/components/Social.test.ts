/*
 * Checks which address contactAddress makes of a row's kind and text, without rendering the row.
 * An expected undefined matters as much as a link, since Social then copies the text instead of
 * opening something.
 */
import {contactAddress, type ContactKind} from './Social';

it.each<[ContactKind, string, string | undefined]>([
  ['email', 'Write to hello@tarline.test!', 'mailto:hello@tarline.test'],
  ['phonenumber', '+1 202 555 0161', 'tel:+1 202 555 0161'],
  ['phonenumber', '+351 21 123 45 67', 'tel:+351 21 123 45 67'],
  ['phonenumber', '+44 (0)20 7946 0958', 'tel:+44 20 7946 0958'],
  ['phonenumber', 'Office: +1 202 555 0161', 'tel:+1 202 555 0161'],
  ['weblink', 'https://tarline.test/rope', 'https://tarline.test/rope'],
  ['whatsapp', '+1 (202) 555-0161', 'https://wa.me/12025550161'],
  ['facebook', 'jane.doe', undefined],
  ['address', 'Rope walk 1, 1300-001 Lisbon', undefined],
])('opens what a row of the kind %s with "%s" holds', (kind, value, expected) => {
  expect(contactAddress(kind, value)).toBe(expected);
});
