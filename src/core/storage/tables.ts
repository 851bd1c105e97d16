/*
 * Hands out one shared `Table` per model, made at the first request.
 */
import {type Model} from './schema';
import {Table} from './Table';

const tables = new Map<Model, Table>();

export function tableOf(model: Model): Table {
  const table = tables.get(model) ?? new Table(model);
  tables.set(model, table);
  return table;
}
