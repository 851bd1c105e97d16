import {act} from 'react';
import {AppRegistry} from 'react-native';

import {preparePlatform} from '@/platform/prepare';
import {createRealmObjects, openRealmInstance, safeRealmTransaction} from './database';
import {deleteRows, pauseLiveRows, resumeLiveRows, useLiveRow, useLiveRows} from './liveRows';
import {type RowOf} from './schema';
import {ExhibitorModel} from './schemas/ExhibitorModel';

type Rows = RowOf<typeof ExhibitorModel>[];

const booth = (exhibitorid: number, name: string) => ({exhibitorid, name, displayorder: 1, featured: false});
const store = (...rows: object[]) => createRealmObjects(ExhibitorModel, rows, 'exhibitorid', false, true);

/** What each drawing of a list of names from "b" on, and of exhibitor 3, got. */
const drawn: {rows: Rows; third?: Rows[number]}[] = [];
function List() {
  const rows = useLiveRows(ExhibitorModel, {where: {name: {atLeast: 'b'}}, order: ['_normName desc']});
  drawn.push({rows, third: useLiveRow(ExhibitorModel, 3)});
  return null;
}
const latest = () => drawn.at(-1)!;
const names = () => latest().rows.map(row => row.name);

beforeAll(async () => {
  Object.assign(globalThis, {IS_REACT_ACT_ENVIRONMENT: true});
  await preparePlatform();
});

it('follows the stored rows, once per transaction and only when the result changed', () => {
  const rootTag = document.body.appendChild(document.createElement('div'));
  AppRegistry.registerComponent('List', () => List);
  store(booth(1, 'a'), booth(2, 'b'), booth(3, 'c'));
  act(() => AppRegistry.runApplication('List', {rootTag}));
  expect(names()).toEqual(['c', 'b']);
  const [third, second] = latest().rows;
  drawn.length = 0;

  // The same rows again, a change outside the result, and rows that go and come within a transaction.
  act(() => store(booth(1, 'a'), booth(2, 'b'), booth(3, 'c')));
  act(() => store(booth(1, 'A'), booth(2, 'b'), booth(3, 'c')));
  act(() =>
    safeRealmTransaction(() => {
      deleteRows(ExhibitorModel);
      store(booth(1, 'a'), booth(2, 'b'), booth(3, 'c'));
    }),
  );
  expect(drawn).toHaveLength(0);

  act(() => store(booth(2, 'b'), booth(3, 'cc'), booth(4, 'd')));
  expect(drawn).toHaveLength(1);
  expect(names()).toEqual(['d', 'cc', 'b']);
  expect(latest().rows[2]).toBe(second);
  expect(latest().third?.name).toBe('cc');
  expect(third?.name).toBe('c');

  // An event is left: what is open keeps its content until its screens are gone.
  act(() => {
    pauseLiveRows();
    openRealmInstance().deleteAll();
  });
  expect(names()).toEqual(['d', 'cc', 'b']);
  act(resumeLiveRows);
  expect(latest()).toEqual({rows: [], third: undefined});
});
