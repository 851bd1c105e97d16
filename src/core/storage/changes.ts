/**
 * Counts the changes of each table and calls its listeners at once, after raising the count, so a
 * listener that asks for the version gets the new one. `tellAll` calls every listener without
 * raising a count.
 */
type Listener = () => void;

/** How often each table has changed. */
const versions = new Map<string, number>();
const listeners = new Map<string, Set<Listener>>();

export const versionOf = (table: string) => versions.get(table) ?? 0;

/** Called once after a whole transaction. */
export function tellChanges(tables: Iterable<string>): void {
  for (const table of tables) {
    versions.set(table, versionOf(table) + 1);
    listeners.get(table)?.forEach(listener => listener());
  }
}

export function onTableChange(table: string, listener: Listener): () => void {
  const ofTable = listeners.get(table) ?? new Set();
  // A listener added twice is held once, so either returned function removes it.
  listeners.set(table, ofTable.add(listener));
  return () => ofTable.delete(listener);
}

export function tellAll(): void {
  listeners.forEach(ofTable => ofTable.forEach(listener => listener()));
}
