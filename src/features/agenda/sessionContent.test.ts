/*
 * Checks which changes remain to be stored when the user and others have edited the same session.
 */
import {sessionChanges} from './sessionContent';

const session = {title: 'Ropes', description: 'Old', file1: 'a.pdf'};

it.each([
  ['nothing', {}, {title: 'New'}, {}],
  ['the description, while the title changes', {description: 'New'}, {title: 'New'}, {description: 'New'}],
  ['a file taken away', {file1: undefined}, {file2: 'b.pdf'}, {file1: undefined}],
  [
    'a file for a place that is taken by now',
    {file2: 'c.pdf', file3: 'd.pdf'},
    {file2: 'b.pdf'},
    {file4: 'c.pdf', file3: 'd.pdf'},
  ],
  ['another file for a full place', {file1: 'c.pdf'}, {file1: 'b.pdf'}, {file1: 'c.pdf'}],
])('sends %s', (_case, own, others, expected) => {
  // Each case lists only what differs from the opened session. In the fourth, file2 is taken and
  // file3 is among the user's own changes, so c.pdf moves to file4.
  expect(sessionChanges(session, {...session, ...own}, {...session, ...others})).toEqual(expected);
});
