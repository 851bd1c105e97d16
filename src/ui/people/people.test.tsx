/*
 * Checks what pictures and names show of a user, and where a touch leads, for people who are
 * visible, hidden, anonymous or unknown. The attendees are put into the store once, and the
 * listeners write what they hear into `events`, which each check reads and empties. The last test
 * adds to the same store, and runs the timers by hand to see when missing people are asked for.
 */
import {act} from 'react';

import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {type AttendeeRecord} from '@/core/records/attendeeRecords';
import {iconStringForText, SKIconType} from '@/core/theme/SKIconType';
import {store} from '@/state/store';
import {draw} from '@/ui/testing/draw';
import {AttendeeCell} from './AttendeeCell';
import {ProfileImage, type ProfileImageProps} from './ProfileImage';
import {ProfileName, type ProfileNameProps} from './ProfileName';

/**
 * Between them they cover a photo, a missing last name, networking turned off with and without a
 * photo, an invisible user, and a whole name kept in `username`.
 */
const attendees: Partial<AttendeeRecord>[] = [
  {appuserid: 1, firstname: 'Ana', lastname: 'Ruiz', isnetworking: 1, profileurl: 'https://demo.test/ana.png'},
  {appuserid: 2, firstname: 'Bo', isnetworking: 1},
  {appuserid: 3, firstname: 'Cy', lastname: 'Lund', isnetworking: 0, profileurl: 'https://demo.test/cy.png'},
  {appuserid: 4, firstname: 'Di', lastname: 'Wu', isnetworking: 0},
  {appuserid: 5, firstname: 'Ed', lastname: 'Oz', isnetworking: 1, isinvisible: 1},
  {appuserid: 6, firstname: '', username: 'Flo Ek', isnetworking: 1},
];

/**
 * Emptied in place with `splice`, since the listeners hold on to this very array.
 */
const events: string[] = [];
Events.listen(EventNames.OpenUserProfile, 'test', ({userid}) => events.push(`open ${userid}`));
Events.listen(EventNames.RefreshAttendees, 'test', () => events.push('refresh'));

/** Touches the innermost element, as a finger does. */
function touch(container: HTMLElement): string[] {
  let target = container.firstElementChild as HTMLElement;
  while (target.firstElementChild) target = target.firstElementChild as HTMLElement;
  // The click bubbles up from here to whichever element around it handles the press.
  act(() => target.click());
  return events.splice(0);
}

beforeAll(() => {
  jest.useFakeTimers();
  store.dispatch({type: 'appAttendees/fetchAttendeesList/fulfilled', payload: {data: attendees, force: true}});
});
beforeEach(() => events.splice(0));

// Forced, user 3 opens the profile because a photo is shown, but user 4 has initials only, and
// those open it just for people who are shown to others. "zoë" gives "ZZ." because its one word is
// both first and last.
it.each<[string, ProfileImageProps, string, string[]]>([
  ['a photo', {appuserid: 1}, 'photo', ['open 1']],
  ['one initial', {appuserid: 2}, 'B.', ['open 2']],
  ['nobody without networking', {appuserid: 3}, 'GU.', []],
  ['them when it must', {appuserid: 3, force: true}, 'photo', ['open 3']],
  ['forced initials that lead nowhere', {appuserid: 4, force: true}, 'DW.', []],
  ['nobody who hides', {appuserid: 5}, 'GU.', []],
  ['no anonymous author', {appuserid: 1, isAnonymous: true}, 'AN.', []],
  ['a name of one word', {appuserid: 0, fallbackName: 'zoë'}, 'ZZ.', []],
  ['a name of three words', {appuserid: 0, fallbackName: 'Zoë van Dam'}, 'ZD.', []],
  ['a picture given by its address', {appuserid: 0, uri: 'blob:mine'}, 'photo', []],
])('draws %s', (_case, props, expected, opened) => {
  const picture = draw(<ProfileImage {...props} />);
  // A photo has no text, so an image without any text counts as "photo".
  expect(picture.textContent || (picture.querySelector('img') && 'photo')).toBe(expected);
  expect(touch(picture)).toEqual(opened);
});

// Unlike forced initials, a forced name does open the profile, as user 5 shows. A given name looks
// nobody up, so "Team" leads nowhere although user 3 exists.
it.each<[string, ProfileNameProps, string, string[]]>([
  ['a full name', {appuserid: 1, prefix: '@'}, '@Ana Ruiz', ['open 1']],
  ['a first name alone', {appuserid: 2}, 'Bo', ['open 2']],
  ['a name that was registered in one piece', {appuserid: 6}, 'Flo Ek', ['open 6']],
  ['a guest', {appuserid: 3}, 'Guest User', []],
  ['their name when it must', {appuserid: 5, force: true}, 'Ed Oz', ['open 5']],
  ['no anonymous author', {appuserid: 1, isAnonymous: true}, 'Anonymous', []],
  ['a given name', {appuserid: 3, name: 'Team'}, 'Team', []],
  ['a name that takes no touch', {appuserid: 1, disabled: true}, 'Ana Ruiz', []],
])('writes %s', (_case, props, expected, opened) => {
  const name = draw(<ProfileName {...props} />);
  expect(name.textContent).toBe(expected);
  expect(touch(name)).toEqual(opened);
});

it('marks who can be written to, and nobody else', () => {
  const marks = [1, 4].map(id => draw(<AttendeeCell appuserid={id} showMessage />).textContent);
  // User 1 has a photo, which adds no text before the name. User 4 is drawn as a guest, with
  // initials and without the message icon.
  expect(marks).toEqual([`Ana Ruiz${iconStringForText(SKIconType.message)}`, 'GU.Guest User']);
});

it('asks once for all who are missing, and shows them when they come', () => {
  const list = draw(
    [91, 92, 93].map(id => [<ProfileImage key={id} appuserid={id} />, <ProfileName key={-id} appuserid={id} />]),
  );
  draw(<ProfileName appuserid={94} isAnonymous />);
  act(() => void jest.runOnlyPendingTimers());
  // Six components miss three people, yet one refresh goes out, and only once the timers run.
  expect(events.splice(0)).toEqual(['refresh']);
  const data = [{appuserid: 92, firstname: 'Fi', lastname: 'Ng', isnetworking: 1}];
  act(() => void store.dispatch({type: 'appAttendees/fetchAttendeesList/fulfilled', payload: {data, force: false}}));
  // The initials come from the picture and the name from its neighbour, both redrawn from the
  // store.
  expect(list.textContent).toContain('FN.Fi Ng');
  act(() => void jest.runOnlyPendingTimers());
  // Users 91 and 93 are still missing, but they are not asked for a second time.
  expect(events).toEqual([]);
});
