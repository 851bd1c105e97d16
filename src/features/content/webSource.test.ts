/*
 * Pins down how webSource personalises an address from the build values and the user, how
 * tabSource chooses between address and html, and which addresses isSignOnPage accepts. Each case
 * sets its own build values, which are emptied again afterwards.
 */
import {SERVER_URLS} from '@/core/constants/appConstants';
import {type UserRecord} from '@/core/records/userRecords';
import {isSignOnPage, tabSource, webSource} from './webSource';

/**
 * The plus, the ampersand and the '$&' are there to go wrong: unescaped they would change the
 * query, and '$&' as a plain replacement string would insert the matched name instead of the
 * answer.
 */
const ana = {
  email: 'ana+dock@demo.test',
  firstname: 'Ana',
  lastname: 'Costa & Co',
  form_responses: [{name: 'BOAT', value: "$& o'Mara"}],
} as UserRecord;
const person = 'email=ana%2Bdock%40demo.test&firstname=Ana&lastname=Costa%20%26%20Co&';

afterEach(() => {
  window.__BUILD__ = {};
});

// Only the first question mark gives way to the user's data, so the one at the end of '?a=1?'
// stays. In 'BOAT,CREW,' the last comma leaves an empty name, which is ignored; CREW has no answer
// and becomes empty.
it.each([
  [
    'a query gains the user at its start',
    {APPEND_EMAIL_IN_WEBVIEW: '1'},
    ana,
    'https://x?a=1?',
    `https://x?${person}a=1?`,
  ],
  ['an address without one gets it', {APPEND_EMAIL_IN_WEBVIEW: '1'}, ana, 'https://x', `https://x?${person}`],
  ['a guest has nothing to add', {APPEND_EMAIL_IN_WEBVIEW: '1'}, undefined, 'https://x', 'https://x'],
  [
    'an answer stands in the place of its name, once',
    {WEB_REPLACER_FROM_PROFILE: 'BOAT,CREW,'},
    ana,
    'https://x?b=BOAT&again=BOAT&c=CREW',
    "https://x?b=%24%26%20o'Mara&again=BOAT&c=",
  ],
  ['a guest has no answers', {WEB_REPLACER_FROM_PROFILE: 'BOAT'}, undefined, 'https://x?b=BOAT', 'https://x?b='],
  ['organisers may leave out how the address begins', {}, undefined, 'www.demo.test', 'https://www.demo.test'],
])('%s', (_case, build, user, uri, expected) => {
  window.__BUILD__ = build;
  expect(webSource({uri}, user)).toEqual({uri: expected});
});

it('shows what an event gives a tab, the address first', () => {
  expect(tabSource({websiteurl: 'https://demo.test', htmlcontent: '<p>'})).toEqual({uri: 'https://demo.test'});
  expect(tabSource({websiteurl: ' ', htmlcontent: '<p>'})).toEqual({html: '<p>'});
  expect(tabSource({websiteurl: ' ', htmlcontent: ' '})).toBeUndefined();
});

// The second address carries the sign-in path only in its query, and the third shares the server
// but not the path, so the match must be on the beginning.
it('knows the page of the sign-in from all others', () => {
  const {api} = SERVER_URLS;
  expect(
    [`${api}sso/authorize/?eventid=1`, `https://demo.test/?${api}sso/`, `${api}pages`].map(uri => isSignOnPage({uri})),
  ).toEqual([true, false, false]);
});
