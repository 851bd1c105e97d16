/*
 * Answers the calls that create, change and delete rows of a table. Each handler wraps its call in
 * a `TableAccess`, collects the rows concerned, checks the caller's rights and only then lets the
 * shared helpers write. The table's optional `rules` hooks can widen those rights, replace the
 * values or the deletion, and react afterwards. Created and changed rows go back in the columns
 * asked for, deleted ones as their key alone.
 */
import {type Call} from '../http/Call';
import {notFound, Refusal} from '../http/Refusal';
import {guest, type Services} from '../http/services';
import {parseFilter} from './filter';
import {type AnyRow} from './Table';
import {TableAccess} from './TableAccess';

/**
 * A single object becomes a list of one. A missing `resource` turns into `[undefined]` and is
 * refused like null, a text or a nested list, while an empty list passes.
 */
function records(value: unknown): AnyRow[] {
  const list: unknown[] = Array.isArray(value) ? value : [value];
  if (list.some(entry => !entry || typeof entry !== 'object' || Array.isArray(entry))) {
    throw new Refusal('"resource" must hold rows.');
  }
  return list as AnyRow[];
}

function accessOf(call: Call): TableAccess {
  return new TableAccess(call, call.request.params.table ?? '');
}

/** The columns that a write asks back: named in the query or in the body. */
function answer(access: TableAccess, row: AnyRow): AnyRow {
  const {body, query} = access.call;
  // The query wins over the body, whose `fields` counts only as a text.
  const fields = query.fields ?? (typeof body.fields === 'string' ? body.fields : '');
  const wish = access.wish({...query, fields});
  return access.present(access.see(row, wish), wish);
}

/** New rows belong to the caller; only administrators write for somebody else. */
function checkOwner(access: TableAccess, values: AnyRow): void {
  // Fills in the owner in `values` itself. With `call.me` at 9151, a sent owner of 0 becomes 9151
  // and 9152 is refused, unless the caller is an administrator or `mayCreate` agrees. Nothing
  // looks at a result here, so `call.refuse()` has to throw.
  const {call, rules} = access;
  const {owner, mayCreate} = rules;
  if (call.isAdmin || mayCreate?.(call, values)) {
    if (owner && values[owner] === 0) values[owner] = call.me;
    return;
  }
  if (!owner || !call.caller) return call.refuse();
  if (values[owner] === 0) values[owner] = call.me;
  const named = values[owner];
  if (named === undefined || named === null) {
    // An owner column of another type stays empty, for `rules.create` to see.
    if (access.table.columns.get(owner) === 'number') values[owner] = call.me;
  } else if (named !== call.me) {
    call.refuse();
  }
}

function createRow(access: TableAccess, sent: AnyRow): AnyRow {
  const {call, rules, table} = access;
  const values = access.columnsOf(sent);
  checkOwner(access, values);
  const complete = rules.create?.(call, values, sent) ?? values;
  // The hook can hand back a row that is already there; then nothing is inserted and `created`
  // does not run.
  if ('existing' in complete) return complete.existing as AnyRow;
  // `eventid` comes last, so a sent one cannot override that of the call.
  const row = table.insert({...complete, eventid: call.eventid});
  rules.created?.(call, row, sent);
  return row;
}

function changeRow(access: TableAccess, row: AnyRow, sent: AnyRow): AnyRow {
  const {call, rules, table} = access;
  const changes = access.columnsOf(sent);
  // Owner and fixed columns are dropped silently, before `rules.change` sees the changes.
  for (const column of [rules.owner, ...(rules.fixed ?? [])]) if (column) delete changes[column];
  const complete = rules.change?.(call, row, changes, sent) ?? changes;
  // Copied before the write, so that `changed` can compare old and new values.
  const before = {...row};
  const columns = Object.keys(complete);
  // Quiet only if every changed column is listed as quiet. The length is tested because `every` is
  // true for an empty list.
  const quiet = columns.length > 0 && columns.every(column => rules.quiet?.includes(column));
  table.change(row, complete, {quiet});
  rules.changed?.(call, row, before, sent);
  return row;
}

function checkChange(access: TableAccess, row: AnyRow, sent: AnyRow): void {
  const {call, rules} = access;
  // `mayChange` still sees the owner and fixed columns, which `changeRow` drops later.
  if (access.mayManage(row) || rules.mayChange?.(call, row, access.columnsOf(sent))) return;
  call.refuse();
}

function create(call: Call): AnyRow {
  const access = accessOf(call);
  const sent = records(call.body.resource);
  // Runs once per call, after the body has proved well formed, and not for guests.
  if (call.caller) access.rules.start?.(call);
  const rows = sent.map(row => createRow(access, row));
  return {resource: rows.map(row => answer(access, row))};
}

/** Either each row names itself by its key, or one set of changes goes to all rows that meet the filter. */
function changeRows(call: Call): AnyRow {
  const access = accessOf(call);
  const {key} = access.table;
  const sent = records(call.body.resource);
  const pairs: {row: AnyRow; changes: AnyRow}[] = [];
  if (typeof call.body.filter === 'string') {
    // Only the first entry counts with a filter; an empty list means no changes.
    const [changes = {}] = sent;
    const rows = access.select(parseFilter(call.body.filter), access.wish({}));
    pairs.push(...rows.map(({row}) => ({row, changes})));
  } else {
    for (const changes of sent) {
      const row = access.table.get(Number(changes[key]));
      // An unreadable row gets the same answer as a missing one, so the reply does not reveal that
      // it exists.
      if (!row || !access.mayRead(row)) throw notFound();
      pairs.push({row, changes});
    }
  }
  // Everything is checked first: a refused write changes nothing.
  for (const {row, changes} of pairs) checkChange(access, row, changes);
  return {resource: pairs.map(({row, changes}) => answer(access, changeRow(access, row, changes)))};
}

/**
 * Here the body itself is the set of changes, and the reply is the bare row without a `resource`
 * list.
 */
function changeById(call: Call): AnyRow {
  const access = accessOf(call);
  const row = access.table.get(Number(call.request.params.id));
  if (!row || !access.mayRead(row)) throw notFound();
  checkChange(access, row, call.body);
  return answer(access, changeRow(access, row, call.body));
}

function removeRows(access: TableAccess, rows: AnyRow[]): AnyRow[] {
  const {call, rules, table} = access;
  // One row that the caller may not manage stops the whole deletion before it begins.
  if (!rows.every(row => access.mayManage(row))) return call.refuse();
  for (const row of rows) {
    // `rules.remove` takes the place of the plain deletion; `removed` follows either way.
    if (rules.remove) rules.remove(call, row);
    else table.delete(row);
    rules.removed?.(call, row);
  }
  return rows.map(row => ({[table.key]: row[table.key]}));
}

function remove(call: Call): AnyRow {
  const access = accessOf(call);
  const {ids, filter} = call.body;
  if (Array.isArray(ids)) {
    // Unknown and unreadable ids are skipped, whereas `removeById` answers not found.
    const rows = ids.map(id => access.table.get(Number(id))).filter(row => row !== undefined);
    return {
      resource: removeRows(
        access,
        rows.filter(row => access.mayRead(row)),
      ),
    };
  }
  // Without this, a body that names nothing would reach the filter parser.
  if (typeof filter !== 'string') throw new Refusal('Name the rows to delete by "ids" or "filter".');
  const found = access.select(parseFilter(filter), access.wish({}));
  return {
    resource: removeRows(
      access,
      found.map(({row}) => row),
    ),
  };
}

function removeById(call: Call): AnyRow {
  const access = accessOf(call);
  const row = access.table.get(Number(call.request.params.id));
  if (!row || !access.mayRead(row)) throw notFound();
  return removeRows(access, [row])[0] ?? {};
}

/** Guests come this far too: the support chat takes their messages. Every other table refuses them. */
export const tableWrites: Services = {
  'POST morvella/_table/:table': guest(create),
  'PATCH morvella/_table/:table': guest(changeRows),
  'PATCH morvella/_table/:table/:id': guest(changeById),
  'DELETE morvella/_table/:table': guest(remove),
  'DELETE morvella/_table/:table/:id': guest(removeById),
};
