import {useImperativeHandle, useRef, useState} from 'react';
import {RefreshControl, ScrollView, StyleSheet} from 'react-native';
import {WebView} from 'react-native-webview';
import {type WebViewSource} from 'react-native-webview/lib/WebViewTypes';

import {localSource} from './files';
import {withHead} from './htmlHead';
import {mayNavigate} from './navigationAnswer';
import {PULLED, pullScript} from './pagePull';
import {type WebPageProps, type WebPageSource} from './WebPage.types';

const isLocal = (source: WebPageSource) => 'uri' in source && source.uri.startsWith('file://');

// Without it a text is laid out for a large screen and drawn tiny.
const VIEWPORT = '<meta name="viewport" content="width=device-width, initial-scale=1">';

function sourceOf(source: WebPageSource): WebViewSource {
  if ('uri' in source) return {...source, uri: localSource(source.uri)};
  const html = 'html' in source ? source.html : source.embedCode;
  return {html: html.includes('name="viewport"') ? html : withHead(html, VIEWPORT), baseUrl: source.baseUrl};
}

/** What pages keep by themselves is cleared once for each view, so that a form of several pages still works. */
const FORGET = "if (!sessionStorage.isFresh) { localStorage.clear(); sessionStorage.isFresh = '1'; } true;";

export function WebPage({
  ref,
  source,
  userAgent,
  allowsScripts = true,
  playsVideo = false,
  usesCache = true,
  isPrivate = false,
  allowsScrolling = true,
  accessibilityLabel,
  style,
  onMessage,
  onNavigate,
  onLocation,
  onPull,
  onLoadEnd,
  onError,
}: WebPageProps) {
  const view = useRef<WebView>(null);
  const [restarts, setRestarts] = useState(0);
  useImperativeHandle(ref, () => ({
    goBack: () => view.current?.goBack(),
    goForward: () => view.current?.goForward(),
    reload: () => view.current?.reload(),
    postMessage: text =>
      view.current?.injectJavaScript(
        `window.dispatchEvent(new MessageEvent('message', {data: ${JSON.stringify(text)}})); true;`,
      ),
  }));
  return (
    <WebView
      key={restarts}
      ref={view}
      source={sourceOf(source)}
      userAgent={userAgent}
      originWhitelist={['*']}
      javaScriptEnabled={allowsScripts}
      allowFileAccess={isLocal(source)}
      mediaPlaybackRequiresUserAction={!playsVideo}
      allowsFullscreenVideo
      cacheEnabled={usesCache}
      incognito={isPrivate}
      scrollEnabled={allowsScrolling}
      nestedScrollEnabled
      accessibilityLabel={accessibilityLabel}
      style={[styles.paper, style]}
      injectedJavaScriptBeforeContentLoaded={[isPrivate && FORGET, onPull && pullScript].filter(Boolean).join('\n')}
      onMessage={
        (onMessage || onPull) &&
        (({nativeEvent: {data, url}}) => (data === PULLED ? onPull?.() : onMessage?.({data, address: url})))
      }
      // Android asks about the page itself, and about frames in it only when their address is no web address.
      onShouldStartLoadWithRequest={({url}) => mayNavigate(onNavigate, url, false)}
      onOpenWindow={({nativeEvent: {targetUrl}}) => mayNavigate(onNavigate, targetUrl, true)}
      onNavigationStateChange={({url, title, canGoBack, canGoForward}) =>
        onLocation?.({address: url, title, canGoBack, canGoForward})
      }
      onLoadEnd={onLoadEnd}
      // An address that the system downloads, such as that of a document, has no other end.
      onLoadProgress={({nativeEvent: {progress}}) => progress === 1 && onLoadEnd?.()}
      onError={({nativeEvent}) => onError?.(nativeEvent.description)}
      // The system's own page tells of the failure; lying over it, this takes the pull that such a page can't notice.
      renderError={() => (
        <ScrollView
          style={StyleSheet.absoluteFill}
          refreshControl={onPull && <RefreshControl refreshing={false} onRefresh={onPull} />}
        />
      )}
      onRenderProcessGone={({nativeEvent: {didCrash}}) => {
        if (onError) onError('The page has stopped');
        // The system ends pages when it needs their memory, as while the app is in the background.
        else if (!didCrash) setRestarts(count => count + 1);
      }}
    />
  );
}

const styles = StyleSheet.create({paper: {backgroundColor: '#fff'}});
