/**
 * Turns flags and counts that came as texts into numbers, in the row itself: the flag "0" would count as set, and a count
 * would be joined to another in place of added.
 */
export function readFlags<Row extends object>(row: Row, columns: readonly (keyof Row)[]): Row {
  for (const column of columns) {
    const value: unknown = row[column];
    if (typeof value === 'string' && /^\d+$/.test(value)) Object.assign(row, {[column]: Number(value)});
  }
  return row;
}
