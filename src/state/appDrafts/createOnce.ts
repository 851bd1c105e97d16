import isEqual from 'fast-deep-equal';

import {Common} from '@/core/common/Common';
import {dayjs} from '@/core/common/dayjs';
import {serverNow} from '@/core/http/serverTime';
import {showNoAnswer} from '@/state/operations/showError';

// When somebody sends a post and the answer gets lost, the post can be there or not. Whoever sends it again must end up
// with one post. So the app remembers what it has sent without an answer, and looks for that before it sends it again.

/** All that was sent of one new thing without an answer, and the server's time before the first of it went out. */
export type Tries<Content = unknown> = {since: string; contents: Content[]};

/** How the app finds out whether something that it has sent is there. */
export type Findable<Content, Row> = {
  /** The rows that the back end has got since then. Nothing when it gave no answer. */
  fetchSince: (content: Content, since: string) => Promise<Row[] | undefined>;
  /**
   * Whether the row came of this content. Compare every part, the pictures with `areUploadsOf`: what is taken for another
   * row is never sent, though the user reads that it was.
   */
  isSame: (row: Row, content: Content) => boolean;
};

export type NewThing<Content, Row, Created = Row> = Findable<Content, Row> & {
  /** Gives nothing when the back end refused or gave no answer. */
  create: (content: Content) => Promise<Created | undefined>;
};

/** Whether a row has all these values. The back end can store a missing one as an empty one. */
export const hasAll = (row: object, values: object) =>
  Object.entries(values).every(([name, value]) => ((row as Record<string, unknown>)[name] || '') === (value || ''));

/** A draft is kept as JSON, which leaves out what is undefined. */
const stored = (content: unknown): unknown => JSON.parse(JSON.stringify(content));
export const isSameContent = (one: unknown, other: unknown) => isEqual(stored(one), stored(other));

const isTried = ({contents}: Tries, content: unknown) => contents.some(tried => isSameContent(tried, content));

/** Adds what is about to be sent. `since` stays, as the first try can be the one that arrived. */
export function noteTry(former: Tries | undefined, content: unknown): Tries {
  const {since, contents} = former ?? {since: Common.toMySqlDateTime(dayjs(serverNow())), contents: []};
  return {since, contents: former && isTried(former, content) ? contents : [...contents, content]};
}

/** The row that came of this content. Null when there is none, and nothing when the back end gave no answer. */
export async function findTaken<Content, Row>(
  {fetchSince, isSame}: Findable<Content, Row>,
  content: Content,
  since: string,
): Promise<Row | null | undefined> {
  const rows = await fetchSince(content, since);
  return rows && (rows.find(row => isSame(row, content)) ?? null);
}

/**
 * Creates something new, unless it is there since an earlier try. Without an answer to that question nothing is sent, and
 * the user can try again.
 *
 * What was changed since the earlier try is created beside it. It must not replace what others may have read and answered.
 */
export async function createOnce<Content, Row, Created>(
  thing: NewThing<Content, Row, Created>,
  content: Content,
  former?: Tries,
): Promise<Row | Created | undefined> {
  if (!former || !isTried(former, content)) return thing.create(content);
  const taken = await findTaken(thing, content, former.since);
  if (taken === undefined) showNoAnswer();
  return taken === null ? thing.create(content) : taken;
}
