import isEqual from 'fast-deep-equal';

import {Common} from '@/core/common/Common';
import {dayjs} from '@/core/common/dayjs';
import {serverNow} from '@/core/http/serverTime';
import {showNoAnswer} from '@/state/operations/showError';

/** What was sent without an answer, and the server's time when that began. */
export type Tries<Content = unknown> = {since: string; contents: Content[]};

/** How something new is looked for that the back end can have taken though its answer was lost. */
export type Findable<Content, Row> = {
  /** What the back end has got since then; nothing when it does not tell. */
  fetchSince: (content: Content, since: string) => Promise<Row[] | undefined>;
  isSame: (row: Row, content: Content) => boolean;
};

export type NewThing<Content, Row, Created = Row> = Findable<Content, Row> & {
  /** Gives nothing when it may not have worked. */
  create: (content: Content) => Promise<Created | undefined>;
};

/** Members without a value are not stored, and so make no difference. */
const stored = (content: unknown): unknown => JSON.parse(JSON.stringify(content));
export const isSameContent = (one: unknown, other: unknown) => isEqual(stored(one), stored(other));

const isTried = ({contents}: Tries, content: unknown) => contents.some(tried => isSameContent(tried, content));

export function noteTry(former: Tries | undefined, content: unknown): Tries {
  const {since, contents} = former ?? {since: Common.toMySqlDateTime(dayjs(serverNow())), contents: []};
  return {since, contents: former && isTried(former, content) ? contents : [...contents, content]};
}

/** What the back end has taken of this content: null when there is none, and nothing when it does not tell. */
export async function findTaken<Content, Row>(
  {fetchSince, isSame}: Findable<Content, Row>,
  content: Content,
  since: string,
): Promise<Row | null | undefined> {
  const rows = await fetchSince(content, since);
  return rows && (rows.find(row => isSame(row, content)) ?? null);
}

/**
 * Creates something new that may have been sent before. Only the same content can be there already. Any other is created
 * beside it: what is published must not become something else.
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
