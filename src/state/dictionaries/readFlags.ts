const numbers: Partial<Record<string, number>> = {'0': 0, '1': 1};

/** Turns flags that came as texts into numbers, in the row itself: "0" would count as set. */
export function readFlags<Row extends object>(row: Row, flags: readonly (keyof Row)[]): Row {
  for (const flag of flags) {
    const value: unknown = row[flag];
    if (typeof value === 'string' && value in numbers) Object.assign(row, {[flag]: numbers[value]});
  }
  return row;
}
