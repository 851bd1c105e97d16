/** The named columns of a row; one that the row lacks stays absent, so that it wipes nothing when records are merged. */
export function pickColumns<Column extends string>(
  row: Record<string, unknown>,
  columns: readonly Column[],
): Partial<Record<Column, unknown>> {
  return Object.fromEntries(columns.filter(column => column in row).map(column => [column, row[column]])) as Partial<
    Record<Column, unknown>
  >;
}
