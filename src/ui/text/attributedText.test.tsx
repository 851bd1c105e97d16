/*
 * Checks how a user's text is split into runs and what a touch of each run does. The first table
 * compares the runs as one string with the touchable ones in brackets, and the last test presses
 * them in order and collects what they open.
 */
import {isValidElement, type ReactNode} from 'react';

import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {attributedText} from './attributedText';

type Run = {text?: string; appuserid?: number; onPress?: () => void};

const isRun = (node: ReactNode) => isValidElement<Run>(node);
/**
 * Between two mentions that touch each other lies an empty slice, which is dropped here. `flat`
 * opens the nested list that a plain piece may be.
 */
const runsOf = (text: string, onPress?: () => void) =>
  (attributedText(text, {onPress}) as ReactNode[]).flat().filter(run => run !== '');

/** What can be touched stands in brackets. */
const shown = (run: ReactNode) => (isRun(run) ? `[${run.props.text ?? `user ${run.props.appuserid}`}]` : run);

it.each([
  ['Call 555-123-4567 or ana@demo.test', 'Call [555-123-4567] or [ana@demo.test]'],
  ['#boats and no#boats, #rope_9!', '[#boats] and no#boats, [#rope_9]!'],
  ['Thanks <&#;12;#&><&#;7;#&>!', 'Thanks [user 12][user 7]!'],
  ['see www.demo.test/a, twice: www.demo.test/a', 'see [www.demo.test/a], twice: [www.demo.test/a]'],
  ['<i>Ana</i> &amp; Bo', 'Ana  Bo'],
])('finds what can be touched in "%s"', (text, expected) => expect(runsOf(text).map(shown).join('')).toBe(expected));

// Links and hashtags land in one list, so their order counts too. An address inside a link must
// not turn the link into a mail.
it('opens each kind in its own way', () => {
  const opened: unknown[] = [];
  jest.spyOn(NavigationUtil, 'openURL').mockImplementation(async address => void opened.push(address));
  const text = 'ana@demo.test 555-123-4567 mailto:bo@demo.test https://demo.test/to/cy@demo.test #boats';
  runsOf(text, (tag?: unknown) => void opened.push(tag)).forEach(run => isRun(run) && run.props.onPress?.());
  expect(opened).toEqual([
    'mailto:ana@demo.test',
    'tel:555-123-4567',
    'mailto:bo@demo.test',
    'https://demo.test/to/cy@demo.test',
    {type: 'h', value: '#boats'},
  ]);
});
