import {type Call} from '../http/Call';
import {type Row, type TableName} from '../tables/schema';
import {type AnyRow, type Table} from '../tables/Table';
import {type TableRules} from '../tables/TableRules';

interface Likes<R extends object> {
  owner: keyof R & string;
  /** The columns that may name the liked thing. */
  targets: (keyof R & string)[];
  /** Whether the caller may see the liked thing at all. */
  isOpen?: (call: Call, like: Partial<R>) => boolean;
  liked?: (call: Call, like: R) => void;
}

/** One like per person and thing: a second one changes the first. */
export function likeRules<T extends TableName>(
  name: T,
  {owner, targets, isOpen, liked}: Likes<Row<T>>,
): TableRules<Row<T>> {
  return {
    owner,
    fixed: targets,
    visible: isOpen,
    create(call, values) {
      if (isOpen && !isOpen(call, values)) call.refuse();
      const same: string[] = [owner, ...targets];
      const table = call.db[name] as unknown as Table;
      const {icon = '-', ...like} = values as AnyRow;
      const existing = table.find(row => same.every(column => row[column] === (like[column] ?? null)));
      if (existing) return {existing: table.change(existing, {icon}) as Row<T>};
      return {...values, icon};
    },
    created: (call, row) => liked?.(call, row),
  };
}
