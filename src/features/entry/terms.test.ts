/*
 * Checks which address and which sheet content follow from an event's terms. The tests change the
 * shared SERVER_URLS in place: the general terms page is set once, the domain by each case.
 */
import {SERVER_URLS} from '@/core/constants/appConstants';
import {type EventRecord} from '@/core/records/eventRecords';
import {termsAddress, termsSource} from './terms';

beforeAll(() => Object.assign(SERVER_URLS, {terms: 'https://app.test/terms'}));

// The seocode takes the place of "api4" in the host, and "devapi" becomes "a.dev"; a seocode with
// a dot, such as "forum.org", replaces the whole host.
it.each([
  ['an event without terms', 'https://api4.app.test/', 'harbour', undefined, 'https://app.test/terms'],
  ['a page, whatever follows it', 'https://api4.app.test/', 'harbour', 'https://x.org/t and more', 'https://x.org/t'],
  ['terms as text', 'https://api4.app.test/', 'harbour', '<p>Hi</p>', 'https://harbour.app.test/t2/terms-conditions'],
  ['the test system', 'https://devapi.app.test/', 'a', 'Hi', 'https://a.dev.app.test/t2/terms-conditions'],
  ['a host of its own', 'https://api4.app.test/', 'forum.org', 'Hi', 'https://forum.org/t2/terms-conditions'],
])('opens the terms of %s', (_case, domain, seocode, termsandconditions, expected) => {
  // Set before the call, as termsAddress reads the domain when it runs.
  SERVER_URLS.domain = domain;
  expect(termsAddress({seocode, settings: {termsandconditions}} as unknown as EventRecord)).toBe(expected);
});

it('shows the whole text of terms that are no page', () => {
  // Only the first word can make the terms a page, and here that is "See".
  expect(termsSource('See https://x.org for more')).toMatchObject({
    html: expect.stringContaining('See https://x.org for'),
  });
  expect(termsSource('https://x.org and more')).toEqual({uri: 'https://x.org'});
});
