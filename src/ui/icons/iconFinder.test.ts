/*
 * Checks the finder built from whole sets in memory, including its other names and its fallback.
 */
import {fab} from '@fortawesome/free-brands-svg-icons';
import {far} from '@fortawesome/free-regular-svg-icons';
import {fas} from '@fortawesome/free-solid-svg-icons';

import {createIconFinder} from './iconFinder';

it('knows the icons of all sets by each of their names', () => {
  const find = createIconFinder([fas, far, fab]);
  const unknown = find('no-such-icon');
  // Identity holds because all names of an icon share one stored object.
  expect(unknown).toBe(find('question'));
  for (const name of ['ticket', 'question-circle', 'linkedin']) expect(find(name)).not.toBe(unknown);
  expect(find('question-circle')).toBe(find('circle-question'));
});
