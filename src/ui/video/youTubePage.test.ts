/*
 * Parses the built page as a browser would, to prove that odd values stay inside its one script,
 * and feeds the report reader a full, an empty and an unreadable message.
 */
import {readYouTubeReport, youTubePage} from './youTubePage';

it('lets no link that somebody wrote put a script into the page', () => {
  const page = new DOMParser().parseFromString(
    youTubePage({videoId: '"</script><script>alert(1)</script>', start: 3.7, controls: true, color: '</script>'}),
    'text/html',
  );
  expect(page.querySelectorAll('script')).toHaveLength(1);
  // The start of 3.7 is floored to 3, and the ampersand follows because color comes after it.
  expect(page.querySelector('script')?.textContent).toContain('start=3&');
});

it.each([
  ['{"event":"infoDelivery","info":{"currentTime":4.5,"playerState":1}}', {currentTime: 4.5, playerState: 1}],
  ['{"event":"onReady","info":null}', {}],
  ['no record', {}],
])('reads the report %s', (message, expected) => expect(readYouTubeReport(message)).toEqual(expected));
