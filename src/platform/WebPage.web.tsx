/*
 * Shows a web address or a piece of HTML in an iframe and tells the app about its loads, messages
 * and pulls. The source first passes through useAskedPage, which may turn it into fetched HTML,
 * and then through framedPage, whose result is spread onto the frame. Each load ends in
 * finishLoading, which keeps the count of visited pages and reports the place. Questions about
 * links and the pull script need the frame's document, so they work only where openDocument finds
 * one.
 */
import {useEffect, useEffectEvent, useImperativeHandle, useRef, useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {framedPage} from './framedPage';
import {mayNavigate} from './navigationAnswer';
import {PULLED, pullScript} from './pagePull';
import {type WebPageProps, type WebPageSource} from './WebPage.types';

/** Undefined for pages of another origin, into which a browser lets nobody look. */
function openDocument(frame: HTMLIFrameElement): Document | undefined {
  try {
    return frame.contentDocument ?? undefined;
  } catch {
    return undefined;
  }
}

/** A frame sends no headers: pages of the app's own site that want some are asked for here. */
function useAskedPage(source: WebPageSource): WebPageSource {
  const {uri, headers} = 'uri' in source ? source : {};
  const wanted = uri && headers && new URL(uri, location.href).origin === location.origin ? headers : undefined;
  // As a string the request is compared by content: a caller that builds an equal headers object
  // on each render starts no new fetch.
  const request = wanted && JSON.stringify([uri, wanted]);
  const [answer, setAnswer] = useState({request, html: ''});
  useEffect(() => {
    if (!request) return undefined;
    const leaving = new AbortController();
    const [address, sent] = JSON.parse(request) as [string, Record<string, string>];
    fetch(address, {headers: sent, signal: leaving.signal})
      .then(async reply => setAnswer({request, html: await reply.text()}))
      .catch(() => undefined);
    return () => leaving.abort();
  }, [request]);
  if (!request) return source;
  // An answer counts only for the request that it belongs to, so after a change of address the
  // frame stays empty instead of showing the former page.
  return {html: answer.request === request ? answer.html : '', isOwn: true};
}

export function WebPage({
  ref,
  source,
  allowsScripts = true,
  playsVideo = false,
  allowsScrolling = true,
  accessibilityLabel,
  style,
  onMessage,
  onNavigate,
  onLocation,
  onPull,
  onLoadEnd,
}: WebPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const [reloads, setReloads] = useState(0);
  // Position counts from 1 after the first load; isMoving marks that the next load is a step or a
  // reload and adds no page.
  const pages = useRef({count: 0, position: 0, isMoving: false});
  const page = framedPage(useAskedPage(source), allowsScripts);
  const address = page.src ?? 'about:blank';

  const go = (steps: number) => {
    pages.current.position += steps;
    pages.current.isMoving = true;
    window.history.go(steps);
  };
  useImperativeHandle(ref, () => ({
    goBack: () => go(-1),
    goForward: () => go(1),
    reload: () => {
      const content = frame.current && openDocument(frame.current);
      // A page of another origin can't be reloaded from here; a new key makes a new frame instead.
      if (!content) return setReloads(count => count + 1);
      pages.current.isMoving = true;
      content.location.reload();
    },
    postMessage: text => frame.current?.contentWindow?.postMessage(text, '*'),
  }));

  // As an effect event this sees the newest handlers, although the window's listener is added only
  // once.
  const receive = useEffectEvent(({source: sender, data, origin}: MessageEvent<unknown>) => {
    // Any page can post to this window: only what the framed page says counts.
    if (sender !== frame.current?.contentWindow || typeof data !== 'string') return;
    if (data === PULLED) onPull?.();
    else onMessage?.({data, address: origin});
  });
  useEffect(() => {
    window.addEventListener('message', receive);
    return () => window.removeEventListener('message', receive);
  }, []);

  useEffect(() => {
    pages.current = {count: 0, position: 0, isMoving: false};
  }, [address, page.srcDoc, reloads]);

  const askAboutLinks = (event: MouseEvent) => {
    const link = (event.target as Element | null)?.closest?.('a[href]') as HTMLAnchorElement | null;
    if (link && !mayNavigate(onNavigate, link.href, link.target === '_blank')) event.preventDefault();
  };
  const finishLoading = () => {
    const state = pages.current;
    // After three loads both numbers are 3. Going back makes the position 2 and keeps the count,
    // so forward is possible; following a link from there sets both to 3 again.
    if (!state.isMoving) state.count = ++state.position;
    state.isMoving = false;
    // The document is a new one after each load, so the click listener and the script have to be
    // added again.
    const content = frame.current ? openDocument(frame.current) : undefined;
    content?.addEventListener('click', askAboutLinks);
    if (content && onPull) content.head.append(Object.assign(content.createElement('script'), {text: pullScript}));
    onLocation?.({
      address: content?.location.href ?? address,
      title: content?.title ?? '',
      canGoBack: state.position > 1,
      canGoForward: state.position < state.count,
    });
    onLoadEnd?.();
  };

  return (
    <View style={[styles.page, style]}>
      <iframe
        // A frame keeps the rights that it was made with: each page gets a frame of its own.
        key={[reloads, page.sandbox, page.src, page.srcDoc].join()}
        ref={frame}
        {...page}
        title={accessibilityLabel ?? 'Page'}
        allow={playsVideo ? 'autoplay; fullscreen; encrypted-media; picture-in-picture' : 'fullscreen'}
        scrolling={allowsScrolling ? undefined : 'no'}
        style={{border: 0, width: '100%', height: '100%'}}
        onLoad={finishLoading}
      />
    </View>
  );
}

const styles = StyleSheet.create({page: {flex: 1, overflow: 'hidden', backgroundColor: '#fff'}});
