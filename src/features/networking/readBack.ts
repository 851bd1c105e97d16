/** As many messages as one reply brings at most. */
export const PAGE = 30;

/** Whoever was away for longer gets the earlier messages when scrolling back to them. */
const MOST_PAGES = 10;

type ReadBack<Row> = {
  /** A page of messages, the newest first; nothing when it failed. Gets the page before, whose end it goes on from. */
  read: (former: Row[] | undefined) => Promise<Row[] | undefined>;
  /** The device has this message and all before it. */
  isKnown: (row: Row) => boolean;
};

/**
 * Reads from the newest message back to what the device knows, all or nothing, so that no gap remains. `isCut` says that
 * it never came to that: what the device has lies apart then.
 */
export async function readBack<Row>({
  read,
  isKnown,
}: ReadBack<Row>): Promise<{rows: Row[]; isCut: boolean} | undefined> {
  const rows: Row[] = [];
  let page: Row[] | undefined;
  for (let pages = 0; pages < MOST_PAGES; pages++) {
    page = await read(page);
    if (!page) return undefined;
    rows.push(...page);
    const last = page.at(-1);
    if (!last || page.length < PAGE || isKnown(last)) return {rows, isCut: false};
  }
  return {rows, isCut: true};
}
