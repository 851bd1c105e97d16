import {type Declared} from '@/core/records/columns';

/** The named members of a record; one that it lacks stays absent, so that it wipes nothing when records are merged. */
export function pickColumns<Row extends object, Column extends keyof Row>(
  row: Row,
  columns: readonly Column[],
): Partial<Pick<Row, Column>> {
  return Object.fromEntries(columns.filter(column => column in row).map(column => [column, row[column]])) as Partial<
    Pick<Row, Column>
  >;
}

/** The record that the app keeps of a row. */
export const recordOf = <Kept extends Declared<Kept>>(row: object, columns: (keyof Kept)[]) =>
  pickColumns(row as Kept, columns) as Kept;
