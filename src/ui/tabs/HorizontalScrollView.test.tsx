/*
 * Draws a pager of five keyed pages that opens on index 2, draws it again with other pages, and
 * compares what `onPageChange` reported.
 */
import {act} from 'react';
import {createRoot} from 'react-dom/client';
import {Text} from 'react-native';

import {HorizontalScrollView} from './HorizontalScrollView';

Object.assign(globalThis, {IS_REACT_ACT_ENVIRONMENT: true});

// In the first case `c` moves from index 2 to 1, so 1 is reported. In the last, `d` takes over
// index 2 and nothing is.
it.each([
  ['one before it goes', 'bcde', [1]],
  ['one comes before it', 'xabcde', [3]],
  ['it goes itself, which leaves its place to the next', 'abde', []],
])('stays on the page in view when %s', (_case, later, expected) => {
  const root = createRoot(document.createElement('div'));
  const moves: number[] = [];
  const draw = (names: string) =>
    act(() =>
      root.render(
        <HorizontalScrollView neighboursOnly pageSize={100} firstPage={2} onPageChange={page => moves.push(page)}>
          {[...names].map(name => (
            <Text key={name}>{name}</Text>
          ))}
        </HorizontalScrollView>,
      ),
    );
  draw('abcde');
  draw(later);
  expect(moves).toEqual(expected);
});
