/*
 * Checks which kind of player a link leads to, and that a meeting link stays within its own parts
 * of the address built from it.
 */
import {SERVER_URLS} from '@/core/constants/appConstants';
import {meetingPageOf, sourceOf} from './sessionVideo';

it.each([
  ['https://files.test/clip_iframe.mp4', {type: 'normal', isGuess: false}],
  ['https://event.webinarjam.com/live/7', {type: 'normal', isGuess: true}],
  ['<iframe src="https://player.test/7"></iframe>', {type: 'embed'}],
  ['https://vimeo.com/123', undefined],
  ['https://www.youtube.com/watch?v=abc', {type: 'youtube'}],
  ['https://files.test/talk.m3u8?token=1', {type: 'normal', isGuess: false}],
  ['video.test/talks/7', {type: 'page', url: 'https://video.test/talks/7'}],
])('plays %s in what suits it', (link, expected) => {
  // Undefined is the answer for Vimeo, whose source takes a request to find.
  if (expected) expect(sourceOf(link)).toMatchObject(expected);
  else expect(sourceOf(link)).toBeUndefined();
});

it('lets a meeting link change nothing but its own part of the address', () => {
  // A template with placeholders in both path and query shows whether a value spills from one into
  // the other.
  jest.replaceProperty(
    SERVER_URLS,
    'zoom',
    'https://x.test/###SEOCODE###/###MEETID###?user=###USERID###&name=###NAME###&link=###LINK###',
  );
  // The meeting id ends at the first of ?, & or #, which gives 84 here. The user's name holds
  // '$&', which a plain string replacement would read as a pattern.
  const link = 'https://zoom.us/j/84&user=1?pwd=a/b';
  const user = {appuserid: 9, username: 'A&B $&', email: 'a@x.test'};
  const page = new URL(meetingPageOf({link, seocode: 'harbour', sessionid: 5, user}));
  expect(page.pathname).toBe('/harbour/84');
  expect([...page.searchParams]).toEqual([
    ['user', '9'],
    ['name', 'A&B $&'],
    ['link', link],
  ]);
});
