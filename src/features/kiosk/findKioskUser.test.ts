/*
 * Builds the badge page for stored attendees and checks what reaches the generator script, first
 * for a name full of special characters, then for a photo on the device. The second test uses the
 * badge design that the first one put into the store; without a design there is no page.
 */
import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {type KioskAttendeeRecord} from '@/core/records/kioskRecords';
import {updateRealmObjectWithID} from '@/core/storage/database';
import {KioskUserModel} from '@/core/storage/schemas/KioskUserModel';
import {files} from '@/platform/files';
import {preparePlatform} from '@/platform/prepare';
import {updateBadgeTemplates} from '@/state/appOther/appOtherSlice';
import {setPrinterSettings} from '@/state/appSettings/appSettingsSlice';
import {store} from '@/state/store';
import {findKioskUser} from './findKioskUser';
import {findKioskUserById, storeKioskUsers} from './kioskUsers';
import {PdfService} from './PdfService';

beforeAll(async () => {
  EVENT_CONSTANTS.eventid = 7;
  await preparePlatform();
});

it('hands over names that would end the text or the script they stand in', async () => {
  const username = 'Pat "O\'Brien" </script><script>alert(1)</script> \\ 100% é';
  storeKioskUsers([{appuserid: 1, username} as KioskAttendeeRecord]);
  const template = '[{"id":1,"x":0,"y":0,"htmlType":"div","style":{}}]';
  store.dispatch(updateBadgeTemplates([{template, badge_size: '10#7', measurement: 'cm'}]));
  jest.spyOn(PdfService, 'getPdfScripts').mockReturnValue({badgeGeneratorText: ''});

  store.dispatch(setPrinterSettings({fanfold: true, fanfoldreverse: false, singlepage: true, Y: '0.5'}));
  const {htmlContent, pageWidth} = (await findKioskUser(findKioskUserById(1)!))!;
  // 10 cm at 96 pixels per inch: 10 / 2.54 × 96.
  expect(pageWidth).toBeCloseTo(377.95);
  const page = new DOMParser().parseFromString(htmlContent, 'text/html');
  // Four library scripts in the head and one in the body. A name that closed its script early
  // would change the number.
  expect(page.querySelectorAll('script')).toHaveLength(5);
  const given: string[][] = [];
  const run = new Function('document', 'badgeGenerate', page.body.querySelector('script')?.textContent ?? '');
  run({addEventListener: (_event: string, start: () => void) => start()}, (...values: string[]) => given.push(values));
  const [users, , layers, , ...rest] = given[0];
  expect(JSON.parse(decodeURI(users))[0].username).toBe(username);
  // After the fonts come the three flags as '1' or '0', then the one offset twice, for front and
  // back.
  expect([decodeURI(layers), rest]).toEqual([template, ['{}', '1', '0', '1', '0.5', '0.5']]);
});

it('prints the photo that was taken at the kiosk', async () => {
  const taken = `${files.cachesPath}/portrait.png`;
  await files.writeText(taken, 'a face');
  storeKioskUsers([{appuserid: 2, username: 'Nora'} as KioskAttendeeRecord]);
  updateRealmObjectWithID(KioskUserModel, 2, {profileurl: `file://${taken}`});
  jest.spyOn(PdfService, 'getPdfScripts').mockReturnValue({badgeGeneratorText: ''});
  const page = await findKioskUser(findKioskUserById(2)!);
  // The user data stands in the page URI-encoded, so it is decoded before the search.
  expect(decodeURI(page!.htmlContent)).toContain(btoa('a face'));
});
