import {SERVER_URLS} from '@/core/constants/appConstants';
import {type EventRecord} from '@/core/records/eventRecords';

/** Terms that begin with an address are that page. */
function termsPage(terms: string | undefined): string | undefined {
  const [firstWord] = (terms ?? '').trim().split(/\s/);
  return firstWord.startsWith('https://') ? firstWord : undefined;
}

/** What the terms sheet shows: a page, or the terms themselves. */
export function termsSource(terms: string | undefined) {
  if (!terms?.trim()) return {uri: SERVER_URLS.terms};
  const uri = termsPage(terms);
  if (uri) return {uri};
  return {html: terms};
}

/** The page of an event's terms. Each event has one of its own below the platform's, or on a host of its own. */
export function termsAddress({seocode, settings}: EventRecord): string {
  const terms = settings?.termsandconditions;
  const page = termsPage(terms);
  if (page) return page;
  if (!terms?.trim() || !seocode) return SERVER_URLS.terms;

  const address = `${SERVER_URLS.domain}t2/terms-conditions`;
  const place = address.includes('devapi') ? 'devapi' : 'api4';
  if (seocode.includes('.')) return address.replace(new RegExp(`${place}[^/]*`), () => seocode);
  return address.replace(place, () => (place === 'devapi' ? `${seocode}.dev` : seocode));
}
