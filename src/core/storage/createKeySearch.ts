import {createSearch} from '@/core/common/createSearch';
import {versionOf} from './changes';
import {statement} from './connection';
import {type AnyQuery, rowsSql, searchedSql, type Where} from './rowQuery';
import {type Model, type RowOf} from './schema';
import {quoted} from './Table';
import {tableOf} from './tables';

type TextsOf<M extends Model> = {where: Where<RowOf<M>>; columns: readonly (keyof RowOf<M> & string)[]};

/**
 * Makes a search for the keys of rows that hold a text in one of the columns; letter case and accents don't count. The
 * texts stay in memory until the table changes: to read them for each letter that a user types costs more than to look.
 */
export function createKeySearch<M extends Model>(model: M, {where, columns}: TextsOf<M>): (text: string) => number[] {
  const search = createSearch<{id: number; text: string}>(({text}) => text);
  let rows: {id: number; text: string}[] = [];
  let version: number | undefined;

  return searched => {
    const table = tableOf(model);
    if (version !== versionOf(table.name)) {
      version = versionOf(table.name);
      // Nothing that is searched for reaches from one column into the next.
      const text = columns.map(column => `coalesce(${searchedSql(table, column)},'')`).join('||char(10)||');
      const {text: condition, values} = rowsSql(table, {where} as AnyQuery);
      const sql = `SELECT ${quoted(String(table.key))} AS id,${text} AS text FROM ${quoted(table.name)} ${condition}`;
      rows = statement(sql).all(values) as typeof rows;
    }
    return search(rows, searched).map(({id}) => id);
  };
}
