import {Common} from '@/core/common/Common';
import {parseRecord} from '@/core/common/parseJson';
import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {devLog} from '@/core/devLog';
import {type KioskAttendeeRecord, type KioskUser, type KioskUserLine} from '@/core/records/kioskRecords';
import {storeFittingRows} from '@/core/storage/database';
import {folded} from '@/core/storage/folded';
import {deleteRows, findKeys, findRow, findRows} from '@/core/storage/liveRows';
import {KioskUserModel} from '@/core/storage/schemas/KioskUserModel';
import {fetchAttendeeById} from '@/state/operations/kioskOperations';
import {store} from '@/state/store';

/** Attendees who were photographed here: the back end knows nothing of their pictures. */
export function photographedHere(): ReadonlySet<number> {
  const where = {profileurl: {isEmpty: false, beginsNotWith: 'morvella/'}};
  return new Set(findKeys(KioskUserModel, {where}));
}

/** Keeps attendees as they came from the back end. One that can't be kept holds no other back, and gives false. */
export function storeKioskUsers(attendees: KioskAttendeeRecord[], photographed = photographedHere()): boolean {
  const makesPdf = store.getState().appEvent.eventInfo?.settings?.custom_settings.enable_kiosk_jspdf;
  const rows = attendees.map(attendee => {
    // The whole answered form is the greater part of a record, and only badges made as PDF read it.
    const row = KioskUserModel.generate(makesPdf ? attendee : {...attendee, responses: undefined});
    // A member without a value leaves the stored one as it is.
    return attendee.profileurl || !photographed.has(attendee.appuserid) ? row : {...row, profileurl: undefined};
  });
  const refused = storeFittingRows(KioskUserModel, rows, {extraFields: {eventid: EVENT_CONSTANTS.eventid}});
  if (refused.length) devLog(`${refused.length} attendees could not be kept`, refused[0].cause);
  return !refused.length;
}

export const findKioskUserById = (appuserid: number): KioskUser | undefined => findRow(KioskUserModel, appuserid);

/**
 * Whether somebody on the device was disabled or removed since, and so loses the badge. Without an answer the device's copy
 * counts: nobody has to wait for it.
 */
export async function hasLeft(appuserid: number): Promise<boolean> {
  const rows = await fetchAttendeeById(appuserid);
  if (rows?.length !== 0) return false;
  deleteRows(KioskUserModel, {where: {appuserid: {isIn: [appuserid]}}});
  return true;
}

export const recordOf = ({metadata}: Pick<KioskUser, 'metadata'>) => parseRecord(metadata) as KioskAttendeeRecord;

const kCodes = ['userqrstring', 'oldqr', 'externalqr'] as const;

/** Two are enough to know that a code is not one attendee's alone. */
const idsWhere = (where: NonNullable<Parameters<typeof findKeys<typeof KioskUserModel>>[1]>['where']) =>
  findKeys(KioskUserModel, {where, limit: 2});

/**
 * The attendee with this code. Whole codes are looked for first, in all rows; an ending counts only when it belongs to
 * one attendee alone, and so does a code: nobody may get the badge of somebody else.
 */
export function findByCode(value: string): KioskUser | undefined {
  const token = Common.getTokenFromCode(value).trim();
  if (!token) return undefined;
  for (const column of kCodes) {
    const ids = idsWhere({[column]: {isIn: [value, token]}});
    if (ids.length) return ids.length === 1 ? findKioskUserById(ids[0]) : undefined;
  }
  const ours = idsWhere({anyOf: [{userqrstring: {endsWith: `=${token}`}}, {oldqr: {endsWith: `=${token}`}}]});
  const others = findRows(KioskUserModel, {
    where: {externalqr: {endsWith: token}},
    without: ['metadata', 'answers'],
  }).filter(({externalqr}) => Common.equalsOrEndsWith(externalqr, value, token));
  const ids = new Set([...ours, ...others.map(({appuserid}) => appuserid)]);
  return ids.size === 1 ? findKioskUserById([...ids][0]) : undefined;
}

const SHOWN = 5;
/** Rows looked at in one go when an answer must belong to a certain question. */
const PAGE = 50;

/**
 * The first attendees, in the table's order, with the text in their name, their address or their answers to the
 * questions with these names (comma-separated).
 */
export function findByName(text: string, questions?: string | null): KioskUserLine[] {
  const needle = folded(text.trim());
  if (!needle) return [];
  const named = findRows(KioskUserModel, {
    where: {contains: {text: needle, columns: ['username', 'email']}},
    limit: SHOWN,
    without: ['metadata', 'answers'],
  });
  // A lone "-" stands for no question.
  if (!/[^\s,-]/.test(questions ?? '')) return named;

  const answered: KioskUserLine[] = [];
  for (let last = 0; answered.length < SHOWN;) {
    const page = findRows(KioskUserModel, {
      where: {appuserid: {above: last}, contains: {text: needle, columns: ['answers']}},
      limit: PAGE,
    });
    answered.push(...Common.extractMatchesByName(page, questions, text));
    if (page.length < PAGE) break;
    last = page[page.length - 1].appuserid;
  }
  const found = new Map([...named, ...answered].map(user => [user.appuserid, user]));
  return [...found.values()].sort((a, b) => a.appuserid - b.appuserid).slice(0, SHOWN);
}
