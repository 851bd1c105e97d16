import isEqual from 'fast-deep-equal';

import {Common} from '@/core/common/Common';
import {dayjs} from '@/core/common/dayjs';
import {serverNow} from '@/core/http/serverTime';
import {type Tries} from '@/core/records/socialRecords';

/** Members without a value are not stored, and so make no difference. */
const isSame = (one: unknown, other: unknown) => isEqual(stored(one), stored(other));
const stored = (content: unknown): unknown => JSON.parse(JSON.stringify(content));

export function noteTry<Content>(former: Tries<Content> | undefined, content: Content): Tries<Content> {
  const {since, contents} = former ?? {since: Common.toMySqlDateTime(dayjs(serverNow())), contents: []};
  return {since, contents: [...contents.filter(tried => !isSame(tried, content)), content]};
}

/** Whether every try was with this content, so that whatever the back end took needs no change. */
export const isUnchanged = <Content>({contents}: Tries<Content>, content: Content) =>
  contents.every(tried => isSame(tried, content));

/** A sending function that gets the tries before, until one of them succeeded. */
export function keepingTries<Content, Result>(send: (content: Content, former?: Tries<Content>) => Promise<Result>) {
  let tries: Tries<Content> | undefined;
  return async (content: Content): Promise<Result> => {
    const former = tries;
    tries = noteTry(former, content);
    const result = await send(content, former);
    if (result) tries = undefined;
    return result;
  };
}
