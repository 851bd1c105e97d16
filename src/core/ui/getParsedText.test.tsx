/*
 * Checks how marked-up text is split into plain and bold runs, and that long broken markup doesn't
 * slow it down.
 */
import {isValidElement, type ReactNode} from 'react';

import {getParsedText} from './getParsedText';
import {type SKTextLabelProps} from './SKTextLabel';

/** A bold run stands in a list of its own. */
const shown = (run: ReactNode) => (isValidElement<SKTextLabelProps>(run) ? [run.props.text] : run);

// An unclosed `<b>` makes no bold run but is dropped; the other signs stay as they are.
it.each(['<', '<b>', '<b', '&', '&lt'])('is soon done with a text full of "%s"', sign => {
  const text = sign.repeat(200_000);
  expect(getParsedText(text)?.join('')).toBe(text.replaceAll('<b>', ''));
});

// A span at the very start or end still leaves an empty plain run beside it.
it.each([
  ['a bold span between plain runs', 'Doors at <b>08:30</b> sharp', ['Doors at ', ['08:30'], ' sharp']],
  ['capitals and two spans', '<B>A</B>-<b>B</b>', ['', ['A'], '-', ['B'], '']],
  ['a span over two lines, which is plain', 'x <b>a\nb</b> y', ['x a\nb y']],
  ['nothing', null, undefined],
])('reads %s', (_case, text, expected) => expect(getParsedText(text)?.map(shown)).toEqual(expected));
