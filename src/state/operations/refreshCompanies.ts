import {kRequestType} from '@/core/http/requestTypes';
import {ApiResourcesT} from '@/core/http/resources';
import {afterInteractions} from '@/core/ui/afterInteractions';
import {selEventSettings} from '@/state/appEvent/appEventSelectors';
import {readRows} from '@/state/requests';
import {currentStay, isCurrentStay} from '@/state/stay';
import {store} from '@/state/store';
import {storeCompanies} from './storeCompanies';

/** Brings the exhibitors up to date. A reply that comes after the user has left the event is dropped. */
export async function fetchExhibitors(): Promise<void> {
  const stay = currentStay();
  const sort = selEventSettings(store.getState())?.exhibitorsort;
  const rows = await readRows<object>(kRequestType.COMMONGET, ApiResourcesT.exhibitors, {sort});
  if (!rows) return;
  // Writing a long list would hold up a touch or a moving screen.
  await new Promise<void>(resolve => afterInteractions(resolve));
  if (isCurrentStay(stay)) storeCompanies({exhibitors: rows}, {deleteMissing: true});
}

/** Brings the sponsors up to date. A reply that comes after the user has left the event is dropped. */
export async function fetchSponsors(): Promise<void> {
  const stay = currentStay();
  const rows = await readRows<object>(kRequestType.COMMONGET, ApiResourcesT.sponsor, {});
  if (rows && isCurrentStay(stay)) storeCompanies({sponsors: rows}, {deleteMissing: true});
}
