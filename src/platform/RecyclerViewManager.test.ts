import {RecyclerViewManager} from './RecyclerViewManager';

it('leaves each row its height when others come in above it', () => {
  const props = (data: string[]) => ({data, keyExtractor: (item: string) => item, renderItem: () => null});
  const manager = new RecyclerViewManager(props(['a', 'tall']));
  manager.updateLayoutParams({width: 300, height: 600}, 0);
  manager.modifyChildrenLayout(
    [
      {index: 0, dimensions: {width: 300, height: 100}},
      {index: 1, dimensions: {width: 300, height: 900}},
    ],
    2,
  );
  manager.updateProps(props(['new', 'newer', 'a', 'tall']));
  manager.processDataUpdate();
  expect([2, 3].map(index => manager.tryGetLayout(index)?.height)).toEqual([100, 900]);
});
