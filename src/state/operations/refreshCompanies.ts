import {kRequestType} from '@/core/http/requestTypes';
import {ApiResourcesT} from '@/core/http/resources';
import {inStay} from '@/core/stay';
import {afterInteractions} from '@/core/ui/afterInteractions';
import {selEventSettings} from '@/state/appEvent/appEventSelectors';
import {readRows} from '@/state/requests';
import {store} from '@/state/store';
import {storeCompanies} from './storeCompanies';

/** Brings the exhibitors up to date. */
export async function fetchExhibitors(): Promise<void> {
  const sort = selEventSettings(store.getState())?.exhibitorsort;
  const rows = await readRows<object>(kRequestType.COMMONGET, ApiResourcesT.exhibitors, {sort});
  if (!rows) return;
  // Writing a long list would hold up a touch or a moving screen.
  await inStay(new Promise<void>(resolve => afterInteractions(resolve)));
  storeCompanies({exhibitors: rows}, {deleteMissing: true});
}

/** Brings the sponsors up to date. */
export async function fetchSponsors(): Promise<void> {
  const rows = await readRows<object>(kRequestType.COMMONGET, ApiResourcesT.sponsor, {});
  if (rows) storeCompanies({sponsors: rows}, {deleteMissing: true});
}
