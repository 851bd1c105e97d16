import {openAddress} from './openAddress';
import {canShowPage} from './plainPages';
import {type WebPageProps} from './WebPage.types';

/** Asks a page's owner about a navigation. True lets the page go there by itself. */
export function mayNavigate(onNavigate: WebPageProps['onNavigate'], address: string, opensNewWindow: boolean): boolean {
  const isAllowed = onNavigate?.({address, opensNewWindow}) ?? true;
  if (!isAllowed) return false;
  if (/^(https?|about|data|blob|file):/i.test(address) && !opensNewWindow && canShowPage(address)) return true;
  // An owner that lets a new window pass without opening a screen for it wants it outside the app.
  openAddress(address).catch(error => console.warn('The link could not be opened', error));
  return false;
}
