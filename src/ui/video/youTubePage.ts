/*
 * Builds a page that frames YouTube's player and passes messages between it and the app. Play and
 * pause become command strings that the page hands to the frame, and the frame's answers return
 * through ReactNativeWebView to be read as reports.
 */
import {parseRecord} from '@/core/common/parseJson';
import {buildValue} from '@/platform/buildConfig';

type YouTubeVideo = {videoId: string; start: number; controls: boolean; color?: string};

/** What YouTube's player tells about itself, several times a second while it plays. */
type YouTubeReport = {currentTime?: number; playerState?: number};

const ENDED = 0;

const host = () => buildValue('YOUTUBE_URL') ?? 'https://www.youtube.com';

/**
 * A page of our own around YouTube's player. It only carries messages: a script of YouTube's would run with the rights
 * of the app's own pages.
 */
export function youTubePage({videoId, start, controls, color}: YouTubeVideo): string {
  const query = new URLSearchParams({
    enablejsapi: '1',
    playsinline: '1',
    rel: '0',
    controls: controls ? '1' : '0',
    start: `${Math.floor(start)}`,
    ...(color && {color}),
  });
  // A message's origin has no path, so host drops one that the configured URL may have, while
  // address keeps it.
  const values = {host: new URL(host()).origin, address: `${host()}/embed/${encodeURIComponent(videoId)}?${query}`};
  // Escaping the less-than sign keeps a value from closing the script, and it still reads the same
  // when run. The greeting repeats every 250 ms until the frame first answers, and the frame gets
  // its address last, when the listener is ready.
  return `<!doctype html>
<meta name="viewport" content="width=device-width">
<style>html, body, iframe {margin: 0; width: 100%; height: 100%; border: 0; background: #000; overflow: hidden}</style>
<iframe title="YouTube" allow="autoplay; encrypted-media; fullscreen; picture-in-picture" allowfullscreen
  referrerpolicy="strict-origin-when-cross-origin" sandbox="allow-scripts allow-same-origin allow-presentation"></iframe>
<script>
  const {host, address} = ${JSON.stringify(values).replaceAll('<', '\\u003c')};
  const frame = document.querySelector('iframe');
  const greet = setInterval(() => frame.contentWindow.postMessage('{"event":"listening"}', host), 250);
  addEventListener('message', ({source, origin, data}) => {
    if (source !== frame.contentWindow) return frame.contentWindow.postMessage(data, host);
    if (origin !== host) return;
    clearInterval(greet);
    ReactNativeWebView.postMessage(data);
  });
  frame.src = address + '&origin=' + encodeURIComponent(self.origin);
</script>`;
}

export function youTubeCommand(isPlaying: boolean): string {
  return JSON.stringify({event: 'command', func: isPlaying ? 'playVideo' : 'pauseVideo', args: []});
}

/**
 * Unreadable text or a null info gives an empty report.
 */
export const readYouTubeReport = (message: string): YouTubeReport => parseRecord(parseRecord(message).info);

/**
 * Compares strictly, since a report without playerState must not count as ended.
 */
export const hasEnded = ({playerState}: YouTubeReport) => playerState === ENDED;
