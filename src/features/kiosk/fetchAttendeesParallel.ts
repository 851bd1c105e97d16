import {Common} from '@/core/common/Common';
import {dayjs} from '@/core/common/dayjs';
import {pause} from '@/core/common/pause';
import {serverNow} from '@/core/http/serverTime';
import {type KioskAttendeeRecord} from '@/core/records/kioskRecords';
import {inStay, onStayEnd} from '@/core/stay';
import {deleteRows, findKeys} from '@/core/storage/liveRows';
import {KioskUserModel} from '@/core/storage/schemas/KioskUserModel';
import {updateKioskSyncTimestamp} from '@/state/appOther/appOtherSlice';
import {fetchKioskAttendees} from '@/state/operations/kioskOperations';
import {store} from '@/state/store';
import {photographedHere, storeKioskUsers} from './kioskUsers';
import {fetchThumbnail} from './portraitOf';

const PAGE = 1000;
const AT_ONCE = 5;
const ATTEMPTS = 3;

const MOST_CHANGES = 500;
const LEAST_CHANGES = 20;
const CHANGES_LIMIT = 5000;
/** After a first sync that failed. Each try brings everybody. */
const WHOLE_AGAIN_AFTER = 10 * 60_000;

/** From when on changes are asked for: the back end's clocks may differ among themselves. */
const markOf = (time: number) => Common.toMySqlDateTime(dayjs(time - 60_000));

async function fetchPage(page: number) {
  for (let attempt = 1; ; attempt++) {
    const reply = await fetchKioskAttendees({offset: page * PAGE, limit: PAGE});
    if (reply || attempt === ATTEMPTS) return reply;
    await inStay(pause(Math.min(500 * 2 ** (attempt - 1), 5000)));
  }
}

type SyncReport = {
  /** Of all pages, how many were asked for. */
  pages: number;
  pagesDone: number;
  count: number;
  stored: number;
};

type SyncResult = {
  /** Everybody came and was kept. */
  isComplete: boolean;
  /** Paths of the attendees' pictures. */
  pictures: string[];
};

/** Reads all attendees once, some pages at a time, and keeps each page as it comes. */
async function readAll(onProgress: (report: SyncReport) => void) {
  const photographed = photographedHere();
  const ids = new Set<number>();
  const pictures: string[] = [];
  const report: SyncReport = {pages: 1, pagesDone: 0, count: 0, stored: 0};
  let isWhole = true;

  const take = (rows: KioskAttendeeRecord[]) => {
    if (!storeKioskUsers(rows, photographed)) isWhole = false;
    for (const {appuserid, profileurl} of rows) {
      ids.add(appuserid);
      if (profileurl) pictures.push(profileurl);
    }
    report.stored = ids.size;
    report.pagesDone += 1;
    onProgress({...report});
  };

  const first = await fetchPage(0);
  if (!first || first.count === undefined) return undefined;
  report.count = first.count;
  report.pages = Math.max(1, Math.ceil(first.count / PAGE));
  take(first.rows);

  let next = 1;
  const readOn = async () => {
    while (next < report.pages) {
      const page = await fetchPage(next++);
      if (page) take(page.rows);
      else isWhole = false;
    }
  };
  await Promise.all(Array.from({length: AT_ONCE}, readOn));
  return {isWhole, ids, pictures, count: report.count};
}

/** Who is no longer among the attendees loses the badge as well. */
function removeOthers(ids: ReadonlySet<number>): void {
  const gone = findKeys(KioskUserModel).filter(id => !ids.has(id));
  if (gone.length) deleteRows(KioskUserModel, {where: {appuserid: {isIn: gone}}});
}

/**
 * Brings all attendees onto the device. What came is kept in any case, but only a complete copy is kept up to date from
 * then on.
 */
export async function fetchAttendeesParallel(
  onProgress: (report: SyncReport) => void,
): Promise<SyncResult | undefined> {
  const mark = markOf(serverNow());
  wholeTriedAt = Date.now();
  let result = await readAll(onProgress);
  // Somebody who was removed meanwhile moves all others up, and one of them from a later page to an earlier one.
  if (result?.isWhole && result.ids.size < result.count) result = await readAll(onProgress);
  if (!result) return undefined;
  const {isWhole, ids, pictures, count} = result;
  const isComplete = isWhole && ids.size >= count;
  if (isComplete) {
    removeOthers(ids);
    store.dispatch(updateKioskSyncTimestamp(mark));
  }
  return {isComplete, pictures};
}

const PICTURES_AT_ONCE = 50;

export async function downloadPictures(pictures: string[], onProgress: (done: number) => void): Promise<void> {
  for (let done = 0; done < pictures.length; done += PICTURES_AT_ONCE) {
    const chunk = pictures.slice(done, done + PICTURES_AT_ONCE);
    await Promise.all(chunk.map(fetchThumbnail));
    onProgress(done + chunk.length);
  }
}

/** How many changes are asked for at once: fewer after a failure, since a slow network never brings a long page. */
let atOnce = MOST_CHANGES;

async function readChanges(since: string): Promise<boolean> {
  const mark = markOf(serverNow());
  const limit = atOnce;
  for (let offset = 0; ; offset += limit) {
    const page = await fetchKioskAttendees({offset, limit, since}, {limitMs: CHANGES_LIMIT});
    if (!page) {
      atOnce = Math.max(LEAST_CHANGES, limit / 5);
      return false;
    }
    if (page.rows.length) {
      storeKioskUsers(page.rows);
      page.rows.forEach(({profileurl}) => profileurl && void fetchThumbnail(profileurl));
    } else if (!offset) return true;
    if (page.rows.length < limit) break;
  }
  atOnce = MOST_CHANGES;
  if (mark > since) store.dispatch(updateKioskSyncTimestamp(mark));
  return true;
}

let wholeTriedAt = 0;

/** Changes say nothing to a kiosk that never had everybody. */
async function readMissing(): Promise<boolean> {
  if (Date.now() - wholeTriedAt < WHOLE_AGAIN_AFTER) return false;
  const result = await fetchAttendeesParallel(() => undefined);
  return Boolean(result?.isComplete);
}

let running: Promise<boolean> | undefined;
onStayEnd(() => (running = undefined));

/** Brings the attendees up to date who were changed since the last time, and tells whether all of them came. */
export function fetchUpdatedAttendees(): Promise<boolean> {
  const {lastKioskSynced} = store.getState().appOther;
  running ??= (lastKioskSynced ? readChanges(lastKioskSynced) : readMissing()).finally(() => (running = undefined));
  return running;
}
