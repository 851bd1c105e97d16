import {versionOf} from './changes';
import {statement} from './connection';
import {folded} from './folded';
import {type AnyQuery, rowsSql, searchedSql, type Where} from './rowQuery';
import {type Model, type RowOf} from './schema';
import {quoted} from './Table';
import {tableOf} from './tables';

type TextsOf<M extends Model> = {where: Where<RowOf<M>>; columns: readonly (keyof RowOf<M> & string)[]};

/**
 * Makes a search for the keys of rows that hold a text in one of the columns; letter case and accents don't count. The
 * texts stay in memory until the table changes: to fold them for each letter that a user types costs more than to look.
 */
export function createKeySearch<M extends Model>(model: M, {where, columns}: TextsOf<M>): (text: string) => number[] {
  let rows: {id: number; text: string}[] = [];
  /** A text that goes on from the last one is looked for among what that found. */
  let last = {wanted: '', found: rows};
  let version: number | undefined;

  function readTexts() {
    const table = tableOf(model);
    if (version === versionOf(table.name)) return;
    version = versionOf(table.name);
    // Nothing that is searched for reaches from one column into the next.
    const text = columns.map(column => `coalesce(${searchedSql(table, column)},'')`).join('||char(10)||');
    const {text: condition, values} = rowsSql(table, {where} as AnyQuery);
    const sql = `SELECT ${quoted(String(table.key))} AS id,${text} AS text FROM ${quoted(table.name)} ${condition}`;
    rows = statement(sql).all(values) as typeof rows;
    last = {wanted: '', found: rows};
  }

  return searched => {
    readTexts();
    const wanted = folded(searched);
    const among = wanted.startsWith(last.wanted) ? last.found : rows;
    last = {wanted, found: among.filter(({text}) => text.includes(wanted))};
    return last.found.map(({id}) => id);
  };
}
