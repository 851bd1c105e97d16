import {useImperativeHandle, useRef} from 'react';
import {StyleSheet} from 'react-native';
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

export function WebPage({
  ref,
  source,
  userAgent,
  allowsScripts = true,
  allowsLocalFiles = false,
  playsVideo = false,
  usesCache = true,
  allowsScrolling = true,
  isTransparent = false,
  accessibilityLabel,
  style,
  onMessage,
  onNavigate,
  onLocation,
  onPull,
  onLoadStart,
  onLoadEnd,
  onError,
}: WebPageProps) {
  const view = useRef<WebView>(null);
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
      ref={view}
      source={sourceOf(source)}
      userAgent={userAgent}
      originWhitelist={['*']}
      javaScriptEnabled={allowsScripts}
      allowFileAccess={isLocal(source)}
      allowFileAccessFromFileURLs={isLocal(source) && allowsLocalFiles}
      mediaPlaybackRequiresUserAction={!playsVideo}
      allowsFullscreenVideo
      cacheEnabled={usesCache}
      scrollEnabled={allowsScrolling}
      nestedScrollEnabled
      accessibilityLabel={accessibilityLabel}
      style={[isTransparent && styles.transparent, style]}
      injectedJavaScriptBeforeContentLoaded={onPull && pullScript}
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
      onLoadStart={onLoadStart}
      onLoadEnd={onLoadEnd}
      onError={({nativeEvent}) => onError?.(nativeEvent.description)}
      onRenderProcessGone={() => onError?.('The page has stopped')}
    />
  );
}

const styles = StyleSheet.create({transparent: {backgroundColor: 'transparent'}});
