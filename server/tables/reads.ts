/*
 * Answers the read calls on tables, for a list or for a single row. `readRows` starts from the
 * rows that `TableAccess` lets the caller see, narrows them by ids, counts them, sorts them and
 * cuts out a page. Only the rows of that page are shaped for the reply, so relations are not
 * gathered for the others. The `read` hook comes after the shaping, so a cell that it rewrites
 * still leaves with its former value.
 */
import {type Call} from '../http/Call';
import {notFound} from '../http/Refusal';
import {guest, type Services} from '../http/services';
import {parseFilter, valuesAskedFor} from './filter';
import {type AnyRow} from './Table';
import {type Seen, TableAccess} from './TableAccess';

const PAGE = 1000;
/** The directory reads the interests of everybody at once. */
const unlimited = ['userinterests'];

function isSet(flag: string | undefined): boolean {
  return flag !== undefined && !['', '0', 'false'].includes(flag);
}

function isEmpty(value: unknown): boolean {
  return value === null || value === undefined || value === '';
}

function difference(left: unknown, right: unknown): number {
  if (typeof left === 'string' && typeof right === 'string') return left.localeCompare(right, 'en');
  return Number(left) - Number(right);
}

/** Sorts by "column DESC,other": empty values last, equal rows by their key. */
function sorted(rows: Seen[], order: string, key: string): Seen[] {
  // The key goes last as a tie-breaker, which keeps the order of equal rows the same from page to
  // page.
  const columns = [...order.split(',').filter(Boolean), key].map(part => {
    const [column = '', direction = ''] = part.trim().split(/\s+/);
    return {column, sign: direction.toUpperCase() === 'DESC' ? -1 : 1};
  });
  return rows.sort((left, right) => {
    for (const {column, sign} of columns) {
      const [a, b] = [left.shown[column], right.shown[column]];
      // This returns without `sign`, so empty values stay last under DESC too.
      if (isEmpty(a) !== isEmpty(b)) return isEmpty(a) ? 1 : -1;
      const found = isEmpty(a) ? 0 : difference(a, b);
      // Zero and NaN both fall through to the next column, so values that cannot be subtracted do
      // not upset the sort.
      if (found) return sign * found;
    }
    return 0;
  });
}

export function readRows(access: TableAccess, query: Record<string, string>): AnyRow {
  const {call, rules, table} = access;
  const wish = access.wish(query);
  const filter = query.filter ? parseFilter(query.filter) : undefined;
  let rows = access.select(filter, wish);
  if (query.ids !== undefined) {
    const ids = new Set(query.ids.split(',').map(Number));
    rows = rows.filter(({row}) => ids.has(row[table.key] as number));
  }
  // Counted before the cut: with 2500 matching rows and no limit, `count` is 2500 while the page
  // holds 1000.
  const total = rows.length;
  const from = Number(query.offset) || 0;
  // The text "0" counts as a given limit and yields an empty page, which serves a caller who wants
  // just the counts.
  const count = query.limit ? Number(query.limit) || 0 : unlimited.includes(access.name) ? Infinity : PAGE;
  const page = sorted(rows, query.order ?? '', table.key).slice(
    Math.max(0, from),
    Math.max(0, from) + Math.max(0, count),
  );
  const reply: AnyRow = {resource: page.map(seen => access.present(seen, wish))};
  rules.read?.(
    call,
    page.map(({row}) => row),
  );
  const meta: AnyRow = {};
  if (isSet(query.include_count)) meta.count = total;
  if (isSet(query.include_total_count)) {
    const valuesOf = (column: string) => (filter ? valuesAskedFor(filter, column) : []);
    meta.totalcount = rules.totalCount?.(call, valuesOf) ?? total;
  }
  if (Object.keys(meta).length > 0) reply.meta = meta;
  return {...reply, ...rules.replyExtras?.(call)};
}

function readTable(call: Call): AnyRow {
  return readRows(new TableAccess(call, call.request.params.table ?? ''), call.query);
}

function readRow(call: Call): AnyRow {
  const access = new TableAccess(call, call.request.params.table ?? '');
  const row = access.table.get(Number(call.request.params.id));
  // A row that the caller may not read gets the same answer as one that does not exist, so the
  // reply does not betray it.
  if (!row || !access.mayRead(row)) throw notFound();
  const wish = access.wish(call.query);
  return access.present(access.see(row, wish), wish);
}

/**
 * Whether a call without a session may go on is decided for each table, in the constructor of
 * `TableAccess`.
 */
export const tableReads: Services = {
  'GET insights/_table/:table': guest(readTable),
  'GET insights/_table/:table/:id': guest(readRow),
  'GET morvella/_table/:table': guest(readTable),
  'GET morvella/_table/:table/:id': guest(readRow),
};
