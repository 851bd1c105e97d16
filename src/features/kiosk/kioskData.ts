import {NetworkAPI} from '@/core/http/NetworkAPI';
import {type TextKey} from '@/core/language/LanguageText';
import {type HudMode} from '@/core/records/apiRecords';
import {setEventForm, updateBadgeTemplates, updateKioskSettings} from '@/state/appOther/appOtherSlice';
import * as kiosk from '@/state/operations/kioskOperations';
import {store} from '@/state/store';

// Each of these tells whether the back end has answered; what was there before stays when it has not.

export async function fetchKioskSettings(hud?: HudMode): Promise<boolean> {
  const settings = await kiosk.fetchKioskSettings(hud);
  if (!settings) return settings === null;
  await NetworkAPI.downloadFile(settings.image_landscape);
  await NetworkAPI.downloadFile(settings.image_portrait);
  store.dispatch(updateKioskSettings(settings));
  return true;
}

async function fetchBadgeTemplate(): Promise<boolean> {
  const reply = await kiosk.fetchBadgeTemplates();
  if (!reply) return false;
  const makesPdf = store.getState().appEvent.eventInfo?.settings?.custom_settings.enable_kiosk_jspdf;
  const fonts = makesPdf ? reply.meta : reply.data;
  // They are there for all who come, so that no design begins without them.
  await Promise.all(fonts.map(path => NetworkAPI.downloadFile(path, path.slice(path.lastIndexOf('/') + 1))));
  if (reply.templates.length) store.dispatch(updateBadgeTemplates(reply.templates));
  return true;
}

export async function fetchCheckoutForms(): Promise<boolean> {
  const forms = await kiosk.fetchCheckoutForms();
  if (forms?.length) store.dispatch(setEventForm({checkout: forms}));
  return Boolean(forms);
}

/** What a kiosk needs beside the attendees, with what the operator reads meanwhile. */
export const kioskData: [text: TextKey, load: () => Promise<boolean>][] = [
  ['kDownloadSettings', fetchKioskSettings],
  ['kDownloadTemplates', fetchBadgeTemplate],
  ['kDownloadForms', fetchCheckoutForms],
];
