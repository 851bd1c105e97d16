import {type Call} from '../http/Call';
import {type Row, type TableName} from './schema';
import {type AnyRow} from './Table';

/** What a read asks for. */
export interface Wish {
  query: Record<string, string>;
  /** The columns asked for; undefined stands for all. */
  fields?: ReadonlySet<string>;
}

/** Who may read and write a table through the app's table calls, and what such a call does besides. */
export interface TableRules<R extends object = AnyRow> {
  /** Guests may read. */
  guest?: boolean;
  /** The column that names whose row it is. Without one only administrators write. */
  owner?: keyof R & string;
  /** Columns that say to what a row belongs. Like the owner, they stay as they were at first. */
  fixed?: (keyof R & string)[];
  /** Read only by the people whom these columns name, and by administrators. */
  personal?: (keyof R & string)[];
  /** Others who may change and delete every row, such as moderators. */
  mayManage?(call: Call, row: R): boolean;
  /** Others who may make just this change. */
  mayChange?(call: Call, row: R, changes: Partial<R>): boolean;
  /** Others than administrators who may create rows of a table without owners, or for somebody else. */
  mayCreate?(call: Call, values: Partial<R>): boolean;
  /** A further condition for every read, also of administrators. */
  visible?(call: Call, row: R): boolean;
  /** The row as the caller may see it; filters test this form too. */
  shown?(call: Call, row: R, wish: Wish): AnyRow;
  /** Members that come along although nobody asks for them. */
  extras?(call: Call, row: R, wish: Wish): AnyRow;
  /** Runs after rows were read by their table call. */
  read?(call: Call, rows: R[]): void;
  /** What `include_total_count` counts, when it is not the rows that meet the filter. */
  totalCount?(call: Call, valuesOf: (column: string) => string[]): number;
  /** What ":USER_ID" stands for, when it is not the caller alone. */
  userIds?(call: Call): number[];
  /** Members of the reply besides `resource`. */
  replyExtras?(call: Call): AnyRow;
  /** Runs once before the rows of a create. */
  start?(call: Call): void;
  /** Completes or refuses a new row, or gives the row that exists already. `sent` is the row as it came. */
  create?(call: Call, values: Partial<R>, sent: AnyRow): {existing: R} | Partial<R>;
  created?(call: Call, row: R, sent: AnyRow): void;
  /** Completes or refuses a change. */
  change?(call: Call, row: R, changes: Partial<R>, sent: AnyRow): Partial<R>;
  changed?(call: Call, row: R, before: R, sent: AnyRow): void;
  /** Changes of these columns alone do not count as news. */
  quiet?: (keyof R & string)[];
  /** Replaces the deletion. */
  remove?(call: Call, row: R): void;
  removed?(call: Call, row: R): void;
}

export type AllRules = {[T in TableName]?: TableRules<Row<T>>};
