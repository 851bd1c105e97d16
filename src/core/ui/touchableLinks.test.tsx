/*
 * Checks which parts of a text become links, by writing the runs back as one string with the links
 * in brackets.
 */
import {isValidElement, type ReactNode} from 'react';

import {type SKTextLabelProps} from './SKTextLabel';
import {touchableLinks} from './touchableLinks';

/** A link stands in brackets. */
const shown = (run: ReactNode) => (isValidElement<SKTextLabelProps>(run) ? `[${run.props.text}]` : run);

// The full stop and the brackets around an address stay outside its link. Dates, times and
// `hall:north` stay plain.
it.each([
  ['all', 'See www.demo.test/a?b=1. Or (https://demo.test)!', 'See [www.demo.test/a?b=1]. Or ([https://demo.test])!'],
  ['all', 'Call +1 202 555 0147 or mail ana@demo.test', 'Call [+1 202 555 0147] or mail [ana@demo.test]'],
  ['all', 'On 2026-10-12 at 10:30, hall:north', 'On 2026-10-12 at 10:30, hall:north'],
  ['link', 'ana@demo.test, www.demo.test', 'ana@demo.test, [www.demo.test]'],
] as const)('finds links of the kind %s in "%s"', (kind, text, expected) =>
  expect(touchableLinks(text, kind, 0).map(shown).join('')).toBe(expected),
);
