/*
 * Checks that video and meeting links are recognised, and that they turn into ids, still images,
 * embed pages and stream addresses. The YouTube and meeting cases work on the text of the link
 * alone. The Vimeo cases put a fake `fetch` in place first, then check both the answer and the
 * address asked.
 */
import {getWebVideoPlayerURL, getWebVideoThumbnail, getYoutubeIDFromURL, isJitsiLinkWithURL} from './videoLinks';

// The id is what follows the last slash before "?" or "#", so "#a/b" does not count. When that
// part is "watch", the id comes from "v=" instead. A channel page gives an empty id, or "live"
// would pass for a video.
it.each([
  ['https://www.youtube.com/watch?v=aqz-KE-bpKQ&t=3', 'aqz-KE-bpKQ'],
  ['https://www.youtube.com/watch?app=desktop&v=aqz-KE-bpKQ#a/b', 'aqz-KE-bpKQ'],
  ['https://youtu.be/vqz-KE-bpKQ?t=30', 'vqz-KE-bpKQ'],
  ['https://www.youtube.com/shorts/shorts-KE-b', 'shorts-KE-b'],
  ['https://www.youtube.com/embed/', ''],
  [' https://youtu.be/aqz-KE-bpKQ ', 'aqz-KE-bpKQ'],
  ['https://www.youtube.com/@harbour/live', ''],
  ['https://youtube.com/playlist?list=PL1', ''],
  ['https://vimeo.com/76979871', ''],
])('finds the video of %s', (link, expected) => expect(getYoutubeIDFromURL(link)).toBe(expected));

it("knows the platform's own meeting hosts", () => {
  // The hosts are read at each call, so setting them here is early enough. "demo.test" fails
  // because the link must contain the whole of "live.demo.test".
  window.__BUILD__ = {MEETING_HOSTS: 'live.demo.test'};
  expect(['https://live.demo.test/a', 'https://meet.jit.si/a', 'https://demo.test'].map(isJitsiLinkWithURL)).toEqual([
    true,
    true,
    false,
  ]);
});

describe('a Vimeo link', () => {
  const link = 'https://vimeo.com/76979871/abc';
  const reply = (body: object, status = 200) => {
    const fetch = jest.fn((_address: string) => Promise.resolve({status, json: () => Promise.resolve(body)}));
    Object.assign(globalThis, {fetch});
    return fetch;
  };

  it('gives its picture or its page', async () => {
    const fetch = reply({html: '<p>', thumbnail_url: 'picture'});
    expect(await getWebVideoThumbnail(link)).toBe('picture');
    // The reply has no `responsive_html`, so the plain `html` is the fallback.
    expect(await getWebVideoThumbnail(link, true)).toBe('<p>');
    expect(fetch.mock.calls[0][0]).toBe(
      `https://vimeo.com/api/oembed.json?fullscreen=false&responsive=true&url=${encodeURIComponent(link)}`,
    );
  });

  it('gives the stream of the default network', async () => {
    // `default_cdn` picks the record by name, so "far" wins although "near" stands first.
    const cdns = {near: {url: 'near.m3u8'}, far: {url: 'far.m3u8'}};
    const fetch = reply({request: {files: {hls: {default_cdn: 'far', cdns}}}});
    expect(await getWebVideoPlayerURL(link)).toBe('far.m3u8');
    // The digits end at the slash, so "76979871/abc" asks for 76979871 only.
    expect(fetch.mock.calls[0][0]).toBe('https://player.vimeo.com/video/76979871/config');
  });

  it('gives nothing for a private video', async () => {
    reply({}, 403);
    expect(await getWebVideoPlayerURL(link)).toBeUndefined();
    expect(await getWebVideoThumbnail(link)).toBeUndefined();
  });
});

it('asks nobody about other links', async () => {
  expect(await getWebVideoPlayerURL('https://demo.test/a.mp4')).toBe('https://demo.test/a.mp4');
  expect(await getWebVideoThumbnail('https://youtu.be/aqz-KE-bpKQ')).toBe(
    'https://img.youtube.com/vi/aqz-KE-bpKQ/0.jpg',
  );
  expect(await getWebVideoThumbnail('https://demo.test/a.mp4')).toBeUndefined();
});
