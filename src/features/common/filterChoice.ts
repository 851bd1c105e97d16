import {type FilterGroupRecord} from '@/core/records/deviceRecords';

export type FilterChoice = {
  /** Keys of the chosen options, by the order of the app's own groups. */
  own: ReadonlyMap<number, ReadonlySet<string>>;
  /** Those of the back end's groups, which alone knows whom they fit. */
  served: string[];
  count: number;
};

/** What is chosen in the filter of a directory. */
export function filterChoice(groups: readonly FilterGroupRecord[]): FilterChoice {
  const own = new Map<number, Set<string>>();
  const served: string[] = [];
  for (const {order, data} of groups) {
    const keys = data.filter(({selected}) => selected).map(({key}) => key);
    if (order < 0) served.push(...keys);
    else if (keys.length && !own.has(order)) own.set(order, new Set(keys));
  }
  const count = [...own.values()].reduce((sum, keys) => sum + keys.size, served.length);
  return {own, served, count};
}
