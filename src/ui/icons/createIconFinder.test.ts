/*
 * Checks the finder that loads sets one after another: main names, other names and the question
 * mark for unknown ones.
 */
import {fab} from '@fortawesome/free-brands-svg-icons';
import {far} from '@fortawesome/free-regular-svg-icons';
import {fas} from '@fortawesome/free-solid-svg-icons';

import {createIconFinder} from './createIconFinder';

it('knows the icons of all sets by each of their names', async () => {
  const find = createIconFinder([async () => fas, async () => far, async () => fab]);
  const unknown = await find('no-such-icon');
  // Compared by content, since each call builds a new object.
  expect(unknown).toEqual(await find('question'));
  for (const name of ['ticket', 'question-circle', 'linkedin']) expect(await find(name)).not.toEqual(unknown);
  expect(await find('question-circle')).toEqual(await find('circle-question'));
});
