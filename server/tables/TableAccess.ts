import {type Call} from '../http/Call';
import {notFound, Refusal} from '../http/Refusal';
import {allRules} from './allRules';
import {type Condition, meets} from './filter';
import {relations} from './relations';
import {type TableName} from './schema';
import {type AnyRow, type Table} from './Table';
import {type TableRules, type Wish} from './TableRules';

/** A row and the form of it that the caller may see. */
export interface Seen {
  row: AnyRow;
  shown: AnyRow;
}

/** One table as one caller may use it, whatever its columns are. */
export class TableAccess {
  readonly table: Table;
  readonly rules: TableRules;

  constructor(
    readonly call: Call,
    readonly name: string,
  ) {
    const rules = Object.hasOwn(allRules, name) ? allRules[name as TableName] : undefined;
    if (!rules) throw notFound();
    this.rules = rules as TableRules;
    this.table = call.db[name as TableName] as unknown as Table;
    if (!call.caller && !this.rules.guest) throw new Refusal('session required', 403);
  }

  mayRead(row: AnyRow): boolean {
    const {personal, visible} = this.rules;
    if (row.eventid !== this.call.eventid || visible?.(this.call, row) === false) return false;
    if (!personal || this.call.isAdmin) return true;
    return this.call.me > 0 && personal.some(column => row[column] === this.call.me);
  }

  /** Owners, administrators and those whom the table's rules name. */
  mayManage(row: AnyRow): boolean {
    const {owner, mayManage} = this.rules;
    const isOwn = owner !== undefined && this.call.me > 0 && row[owner] === this.call.me;
    return isOwn || this.call.isAdmin || Boolean(mayManage?.(this.call, row));
  }

  /** The columns of the table that a request may write. */
  columnsOf(sent: AnyRow): AnyRow {
    const known = Object.entries(this.table.cast(sent));
    return Object.fromEntries(known.filter(([column]) => !this.table.hidden.has(column)));
  }

  wish(query: Record<string, string>): Wish {
    const names = query.fields?.split(',').map(name => name.trim());
    const wished = names?.filter(Boolean) ?? [];
    return {
      query,
      fields: wished.length === 0 || wished.includes('*') ? undefined : new Set([this.table.key, ...wished]),
    };
  }

  see(row: AnyRow, wish: Wish): Seen {
    return {row, shown: this.table.open(this.rules.shown?.(this.call, row, wish) ?? row)};
  }

  /** What leaves the server of a row: the columns asked for, the relations, and what always comes along. */
  present({row, shown}: Seen, wish: Wish): AnyRow {
    const {fields} = wish;
    const asked = fields ? Object.fromEntries(Object.entries(shown).filter(([column]) => fields.has(column))) : shown;
    const related: AnyRow = {};
    for (const name of wish.query.related?.split(',').map(text => text.trim()) ?? []) {
      const relation = Object.hasOwn(relations, name) ? relations[name] : undefined;
      if (relation) related[name] = pick(relation(this.call, row), wish.query[`${name}.fields`]);
    }
    return {...asked, ...related, ...this.rules.extras?.(this.call, row, wish)};
  }

  /** The rows that the caller may see and that meet the filter. */
  select(filter: Condition | undefined, wish: Wish): Seen[] {
    const ids = this.rules.userIds?.(this.call) ?? [this.call.me];
    const seen = this.table.filter(row => this.mayRead(row)).map(row => this.see(row, wish));
    return filter ? seen.filter(({shown}) => meets(shown, filter, ids)) : seen;
  }
}

/** The wished columns of a related record, or of each record of a list. Relations inside it stay. */
function pick(value: unknown, fields: string | undefined): unknown {
  const names = fields?.split(',').map(name => name.trim());
  if (!names || names.includes('*') || value === null || typeof value !== 'object') return value;
  if (Array.isArray(value)) return value.map((entry: unknown) => pick(entry, fields));
  return Object.fromEntries(Object.entries(value).filter(([name]) => names.includes(name) || name.includes('_by_')));
}
