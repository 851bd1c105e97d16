import {folded} from '@/core/storage/folded';

/**
 * Finds the rows that have a text in what `textOf` gives; letter case and accents don't count. Rows stay the same objects
 * for as long as nothing in them changes, so most keystrokes find their texts ready. A text that goes on from the last one
 * is looked for among what that found.
 */
export function createSearch<Row extends object>(textOf: (row: Row) => string) {
  const texts = new WeakMap<object, string>();
  const searchedText = (row: Row) => {
    let text = texts.get(row);
    if (text === undefined) {
      text = folded(textOf(row));
      texts.set(row, text);
    }
    return text;
  };
  const last = new WeakMap<object, {wanted: string; found: Row[]}>();
  return <Found extends Row>(rows: Found[], text: string): Found[] => {
    const wanted = folded(text.trim());
    if (!wanted) return rows;
    const former = last.get(rows);
    const among = former && wanted.startsWith(former.wanted) ? (former.found as Found[]) : rows;
    const found = among.filter(row => searchedText(row).includes(wanted));
    last.set(rows, {wanted, found});
    return found;
  };
}
