import {buildValue} from './buildConfig';
import {localSource} from './files';
import {withHead} from './htmlHead';
import {mimeTypeOf} from './localPath';
import {type WebPageSource} from './WebPage.types';

interface FramedPage {
  src?: string;
  srcDoc?: string;
  /** Undefined for a page that keeps the origin it comes from. */
  sandbox?: string;
}

const POPUPS = 'allow-popups allow-popups-to-escape-sandbox';
const WITHOUT_ORIGIN = `allow-scripts allow-forms allow-modals ${POPUPS}`;

// Pages post as they do on the phone; here the app is the window around them.
const MESSAGES = '<script>window.ReactNativeWebView={postMessage:text=>parent.postMessage(String(text),"*")}</script>';

/** A file that somebody uploaded may be a page with scripts; those that can't hold any keep the browser's own viewer. */
function isHarmlessFile(address: string): boolean {
  const mime = mimeTypeOf(address.replace(/[?#].*$/, ''));
  return mime !== undefined && !/html|svg|xml/.test(mime);
}

function isUploaded(address: string): boolean {
  const store = buildValue('FILE_URL');
  return address.startsWith('file://') || Boolean(store && address.startsWith(store));
}

/**
 * How a page is framed. Foreign HTML gets an origin of its own, since with that of the app it could read the saved
 * session. Its links open in a new tab: the app can't follow what happens in it.
 */
export function framedPage(source: WebPageSource, allowsScripts: boolean): FramedPage {
  if ('uri' in source) {
    const isForeign = isUploaded(source.uri) && !isHarmlessFile(source.uri);
    const sandbox = !allowsScripts ? POPUPS : isForeign ? WITHOUT_ORIGIN : undefined;
    return {src: localSource(source.uri), sandbox};
  }
  if ('embedCode' in source) {
    const frame = new DOMParser().parseFromString(source.embedCode, 'text/html').querySelector('iframe');
    // Only the address is taken, so that nothing else in the code can run.
    const address = frame?.getAttribute('src')?.replace(/^\/\//, 'https://');
    if (address && /^https?:/.test(address) && new URL(address).origin !== window.location.origin)
      return {src: address};
    return {srcDoc: source.embedCode, sandbox: WITHOUT_ORIGIN};
  }
  if (source.isOwn) return {srcDoc: withHead(source.html, MESSAGES)};
  const base = document.createElement('base');
  base.target = '_blank';
  if (source.baseUrl) base.setAttribute('href', source.baseUrl);
  return {
    srcDoc: withHead(source.html, base.outerHTML + (allowsScripts ? MESSAGES : '')),
    sandbox: allowsScripts ? WITHOUT_ORIGIN : POPUPS,
  };
}
