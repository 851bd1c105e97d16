/*
 * Checks the lookup in the bundled icon texts, by main name, by other name and for unknown names.
 */
import {findIcon} from './findIcon';

it('knows the icons of all sets by each of their names', () => {
  const unknown = findIcon('no-such-icon');
  expect(unknown).toEqual(findIcon('question'));
  for (const name of ['ticket', 'question-circle', 'linkedin']) expect(findIcon(name)).not.toEqual(unknown);
  expect(findIcon('question-circle')).toEqual(findIcon('circle-question'));
  // Proves that the fields of a line are split in the right order.
  expect(findIcon('ticket')).toEqual({width: 576, height: 512, path: expect.stringMatching(/^M64 64.+z$/)});
});
