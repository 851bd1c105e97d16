import {type Call} from '../http/Call';
import {type AnyRow, type Table} from '../tables/Table';
import {type TableRules} from '../tables/TableRules';

interface LikeTable<R extends object> {
  owner: keyof R & string;
  /** The columns that may name the liked thing. */
  targets: (keyof R & string)[];
  table: (call: Call) => Table<R>;
  /** Whether the caller may see the liked thing at all. */
  isOpen?: (call: Call, like: Partial<R>) => boolean;
  liked?: (call: Call, like: R) => void;
}

/** One like per person and thing: a second one changes the first. */
export function likeRules<R extends object>({owner, targets, table, isOpen, liked}: LikeTable<R>): TableRules<R> {
  return {
    owner,
    fixed: targets,
    visible: isOpen,
    create(call, values) {
      if (isOpen && !isOpen(call, values)) call.refuse();
      const same = [owner, ...targets];
      const existing = table(call).find(row => same.every(column => row[column] === (values[column] ?? null)));
      const {icon = '-'} = values as {icon?: string};
      if (existing) return {existing: table(call).change(existing, {icon} as unknown as Partial<R>)};
      return {...values, icon};
    },
    created: (call, row: R & AnyRow) => liked?.(call, row),
  };
}
