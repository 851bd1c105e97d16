/*
 * Gives the manager measured heights, swaps its data and checks that the heights follow the rows'
 * keys and not their numbers.
 */
import {RecyclerViewManager} from './RecyclerViewManager';

const props = (data: string[]) => ({
  data,
  keyExtractor: (item: string) => item,
  getItemType: (item: string) => item.slice(0, 1),
  renderItem: () => null,
});

// The last column holds places in the new data: "tall" moves from 1 to 3, or to 0, and must still
// be 900 high.
it.each([
  ['come in above it', ['new', 'newer', 'a', 'tall', 'undrawn'], [2, 3]],
  ['go', ['tall'], [0]],
])('leaves each row its height when others %s', (_case, data, kept) => {
  const manager = new RecyclerViewManager(props(['a', 'tall', 'undrawn']));
  manager.updateLayoutParams({width: 300, height: 600}, 0);
  manager.modifyChildrenLayout(
    [
      {index: 0, dimensions: {width: 300, height: 100}},
      {index: 1, dimensions: {width: 300, height: 900}},
    ],
    3,
  );
  manager.updateProps(props(data));
  manager.processDataUpdate();
  const heights = {a: 100, tall: 900};
  expect(kept.map(index => manager.tryGetLayout(index)?.height)).toEqual(
    kept.map(index => heights[data[index] as keyof typeof heights]),
  );
});
