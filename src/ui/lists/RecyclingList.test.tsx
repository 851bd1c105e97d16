/*
 * Draws a one-row list under a header that throws and looks for the row's text in the result.
 */
import {Text} from 'react-native';

import {draw} from '@/ui/testing/draw';
import {RecyclingList} from './RecyclingList';

function Broken(): never {
  throw new Error('odd data');
}

it('keeps its rows when its header can’t be drawn', () => {
  // React logs errors that a boundary catches; these mocks swallow them.
  for (const report of ['error', 'warn'] as const) jest.spyOn(console, report).mockImplementation();
  const list = draw(
    <RecyclingList data={['row']} renderItem={({item}) => <Text>{item}</Text>} ListHeaderComponent={<Broken />} />,
  );
  expect(list.textContent).toContain('row');
});
