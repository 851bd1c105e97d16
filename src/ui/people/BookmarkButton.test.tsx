/*
 * Takes one BookmarkButton through a guest's tap, then through a signed-in user's additions,
 * removals and refusals against a faked back end. The button is drawn once and keeps its state, as
 * the store does, so the steps build on each other and their order matters. `fakeBackEnd` gives a
 * list of the requests sent, while `completed` collects what the button reports.
 */
import {act} from 'react';

import {pause} from '@/core/common/pause';
import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {updateCurrentUserInfo} from '@/state/appUser/appUserSlice';
import {store} from '@/state/store';
import {fakeBackEnd, Refusal} from '@/state/testing/fakeBackEnd';
import {draw} from '@/ui/testing/draw';
import {BookmarkButton} from './BookmarkButton';

const completed = jest.fn();
let container: HTMLElement;
const label = () => container.querySelector('[role=button]')?.getAttribute('aria-label');
const tap = () => act(() => container.querySelector<HTMLElement>('[role=button]')?.click());
const settle = () => act(() => pause(20));

beforeAll(() => {
  // Has to be set before drawing: without this feature, and without `isAgenda`, the button renders
  // nothing.
  EVENT_CONSTANTS.hasUserFeature = {bookmarks: true};
  container = draw(<BookmarkButton type="news" typeid={5} onCompletion={completed} />);
});
beforeEach(() => completed.mockClear());

it('sends a guest to sign-in', async () => {
  const sent = fakeBackEnd();
  const asked = jest.fn();
  Events.listen(EventNames.OpenSignIn, 'test', asked);
  tap();
  await settle();
  expect(asked).toHaveBeenCalledTimes(1);
  expect(completed.mock.calls).toEqual([[true, false]]);
  expect(label()).toBe('Bookmark');
  expect(sent).toEqual([]);
});

it('bookmarks at the first of two taps, and takes back what was refused', async () => {
  act(() => void store.dispatch(updateCurrentUserInfo({appuserid: 1, session_token: 't'})));
  Object.assign(NetworkAPI.userAccess, {sessionToken: 't', userId: 1});
  let bookmarks = [{bookmarkid: 9, type: 'news', typeid: 5}];
  const sent = fakeBackEnd(({method}) => (method === 'GET' ? {resource: bookmarks} : {resource: {}}));
  tap();
  expect(label()).toBe('Bookmarked');
  // Ignored, because `running` still holds "news 5" from the first tap. So one POST goes out, and
  // no DELETE.
  tap();
  await settle();
  expect(sent.map(({method}) => method)).toEqual(['POST', 'GET']);
  expect(sent[0].body).toMatchObject({resource: {appuserid: 1, type: 'news', typeid: 5}});
  expect(label()).toBe('Bookmarked');

  // Another button of the same item takes it away, and adds it again.
  const receive = (payload: object[]) =>
    act(() => void store.dispatch({type: 'appUser/fetchBookmarks/fulfilled', payload}));
  receive([]);
  expect(label()).toBe('Bookmark');
  receive(bookmarks);

  fakeBackEnd(() => new Refusal(500, {error: {code: 500}}));
  tap();
  // The label turns before the back end answers. The refusal then clears the mark, and the stored
  // list, which still has bookmark 9, counts again.
  expect(label()).toBe('Bookmark');
  await settle();
  expect(label()).toBe('Bookmarked');

  bookmarks = [];
  let isBroken = true;
  const turns = fakeBackEnd(({method}) => {
    if (method === 'GET') return isBroken ? new Refusal(500, {}) : {resource: bookmarks};
    return {bookmarkid: 9, resource: {}};
  });
  tap();
  await settle();
  // The DELETE was taken but the GET failed, so the store still lists bookmark 9. Only the mark
  // "news 5 9" holds the label at "Bookmark".
  expect(label()).toBe('Bookmark');
  // The list could not be loaded. The next tap does that first, and finds that it has to add the bookmark again.
  isBroken = false;
  tap();
  bookmarks = [];
  await settle();
  expect(turns.map(({method}) => method)).toEqual(['DELETE', 'GET', 'GET', 'POST', 'GET']);
  // The last GET brought an empty list, so the label rests on the mark "news 5 undefined" until a
  // list with the bookmark arrives.
  expect(label()).toBe('Bookmarked');
  receive([{bookmarkid: 9, type: 'news', typeid: 5}]);

  const removal = fakeBackEnd(({method}) => (method === 'GET' ? {resource: bookmarks} : {bookmarkid: 9}));
  tap();
  await settle();
  expect(removal[0]).toMatchObject({method: 'DELETE', path: expect.stringMatching(/bookmarks\/9$/)});
  expect(label()).toBe('Bookmark');
  expect(completed.mock.calls).toEqual([
    [true, true],
    [false, false],
    [false, true],
    [true, true],
    [false, true],
  ]);
});
