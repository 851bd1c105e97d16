/*
 * Fills the attendee table through storeKioskUsers and reads it back through the lookups, so
 * storing and finding are checked together. A code must lead to one attendee or to nobody, while a
 * name may give up to five rows in table order. The last test stores the same attendee repeatedly
 * to see which picture survives.
 */
import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {type KioskAttendeeRecord} from '@/core/records/kioskRecords';
import {updateRealmObjectWithID} from '@/core/storage/database';
import {deleteRows} from '@/core/storage/liveRows';
import {KioskUserModel} from '@/core/storage/schemas/KioskUserModel';
import {preparePlatform} from '@/platform/prepare';
import {findByCode, findByName, findKioskUserById, storeKioskUsers} from './kioskUsers';

const person = (appuserid: number, username: string, more: Partial<KioskAttendeeRecord> = {}) =>
  ({appuserid, username, email: `p${appuserid}@demo.test`, ...more}) as KioskAttendeeRecord;

beforeAll(async () => {
  EVENT_CONSTANTS.eventid = 7;
  await preparePlatform();
});
// Runs before the beforeEach of a describe block, so each case starts from just the rows its block
// stores.
beforeEach(() => deleteRows(KioskUserModel));

describe('the code', () => {
  beforeEach(() =>
    storeKioskUsers([
      person(1, 'First', {externalqr: 'EXT-117', userqrstring: 'AAA'}),
      person(2, 'Link', {userqrstring: 'https://event.test/qr?token=LNK2'}),
      person(3, 'Old', {userqrstring: 'NEW3', oldqr: 'OLD3'}),
      person(4, 'Bare', {userqrstring: 'BARE4', externalqr: '17'}),
      person(5, 'Twin', {userqrstring: 'T5', externalqr: 'FAMILY'}),
      person(6, 'Twin', {userqrstring: 'T6', externalqr: 'FAMILY'}),
      person(7, 'No code', {email: null}),
      person(8, 'Address', {userqrstring: 'U8', externalqr: 'https://tickets.test/T-88'}),
    ]),
  );
  // "17" equals the fourth person's externalqr, and whole codes are tried first, so EXT-117 never
  // competes. "8" is also the ending of T-88, so the query by ending lets that row through and the
  // filter after it has to turn it down.
  it.each([
    ['of a link as it stands', 'https://event.test/qr?token=LNK2', 2],
    ['out of a link', 'LNK2', 2],
    ['in another link', 'https://other.test/?token=BARE4', 4],
    ['that was replaced', 'OLD3', 3],
    ['of another system, whole before any ending', '17', 4],
    ['of another system, with an address in front', 'T-88', 8],
    ['cut in the middle of a word', '8', undefined],
    ['that is empty', '', undefined],
    ['that ends where the token should come', 'https://event.test/qr?token=', undefined],
    ['that two people share', 'FAMILY', undefined],
    ['nobody has', 'LNK', undefined],
  ])('%s', (_case, code, appuserid) => expect(findByCode(code)?.appuserid).toBe(appuserid));
});

describe('the name', () => {
  const company = (name: string) => ({form_values: JSON.stringify({Company: name, hobby: 'Rope'})});
  beforeEach(() =>
    storeKioskUsers([
      person(1, 'José Rope'),
      person(2, 'Ana', {...company('Tidewell')}),
      ...Array.from({length: 60}, (_, index) => person(100 + index, `Guest ${index}`, company('Harbour'))),
      person(200, 'Zoe', {email: 'ZOE@TIDEWELL.test'}),
    ]),
  );
  // Rope is the hobby of 61 people, more than the 50 rows findByName reads at a time, yet just
  // José, who has it in his name, may come out. Tidewell joins two searches: 200 comes from the
  // address, 2 from the answer.
  it.each([
    ['whatever its accents', 'jose', '-', [1]],
    ['in an address, whatever its case', 'zoe@tide', '-', [200]],
    ['or the answer to a question that the event names', 'tidewell', 'role, company', [2, 200]],
    ['not in other answers', 'rope', 'company', [1]],
    ['at most five, in the order of the table', 'guest', '-', [100, 101, 102, 103, 104]],
    ['not for blanks', '  ', 'company', []],
  ])('finds %s', (_case, text, questions, ids) =>
    expect(findByName(text, questions).map(({appuserid}) => appuserid)).toEqual(ids),
  );
});

it('keeps a photo taken here until the back end has one, and a row that can’t be read out', () => {
  storeKioskUsers([person(1, 'Ana')]);
  // An address that doesn't begin with "morvella/" is what photographedHere takes for a picture
  // made on this device.
  updateRealmObjectWithID(KioskUserModel, 1, {profileurl: 'file:///app/photo.jpg'});
  // The second record has no appuserid and is refused, which gives false, but Anna from the same
  // call must still be stored.
  expect(storeKioskUsers([person(1, 'Anna'), {username: 'Nobody'} as KioskAttendeeRecord])).toBe(false);
  expect(findKioskUserById(1)).toMatchObject({username: 'Anna', profileurl: 'file:///app/photo.jpg'});
  // Once a record brings its own profileurl, that one replaces the local picture.
  storeKioskUsers([person(1, 'Anna', {profileurl: 'morvella/7/a.jpg'})]);
  expect(findKioskUserById(1)?.profileurl).toBe('morvella/7/a.jpg');
});
