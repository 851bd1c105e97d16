import {type Ref} from 'react';
import {type StyleProp, type ViewStyle} from 'react-native';

export type WebPageSource =
  | {uri: string; headers?: Record<string, string>}
  /** `isOwn` marks a page that the app wrote itself and that holds no foreign content. */
  | {html: string; baseUrl?: string; isOwn?: boolean}
  /** The code with which another site lets its player be embedded. */
  | {embedCode: string; baseUrl?: string};

export interface WebPageMessage {
  data: string;
  /** Origin of the page that posted it, such as "https://example.org"; "null" for plain HTML. */
  address: string;
}

export interface WebPageLocation {
  address: string;
  title: string;
  canGoBack: boolean;
  canGoForward: boolean;
}

export interface WebPageHandle {
  goBack(): void;
  goForward(): void;
  reload(): void;
  /** Arrives in the page as a "message" event of its window. */
  postMessage(text: string): void;
}

export interface WebPageProps {
  ref?: Ref<WebPageHandle>;
  source: WebPageSource;
  userAgent?: string;
  /** On unless switched off. */
  allowsScripts?: boolean;
  /** Lets videos play without a tap. */
  playsVideo?: boolean;
  /** Off: every load asks the server anew. On unless switched off. */
  usesCache?: boolean;
  /** The page finds nothing that earlier visitors left: no cookies, no remembered entries. A browser keeps its own. */
  isPrivate?: boolean;
  /** On unless switched off. */
  allowsScrolling?: boolean;
  accessibilityLabel?: string;
  /** Its background shows until the page does, and behind one that brings none: white, unless another one is given. */
  style?: StyleProp<ViewStyle>;
  /** Pages can post messages only when this is given. */
  onMessage?(message: WebPageMessage): void;
  /**
   * Asked before each navigation; false keeps the page where it is. After true, new windows and addresses that are no
   * pages (mail, phone) open outside the app.
   */
  onNavigate?(request: {address: string; opensNewWindow: boolean}): boolean;
  onLocation?(location: WebPageLocation): void;
  /** The user draws the page down at its top, to have it anew. */
  onPull?(): void;
  onLoadEnd?(): void;
  onError?(message: string): void;
}
