/*
 * Opens the actions of a ten minutes old message in a drawn overlay container and looks whether
 * deleting is offered. The cases vary who wrote it, whether the user moderates and how many
 * minutes the event allows. User, settings and container have to be in place before
 * `showChatActions` runs, because it decides once, when called.
 */
import {act} from 'react';

import {dayjs} from '@/core/common/dayjs';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {english} from '@/core/language/english';
import {type EventRecord} from '@/core/records/eventRecords';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {updateEventInitInfo} from '@/state/appEvent/appEventSlice';
import {store} from '@/state/store';
import {ScreenOverlayContainer} from '@/ui/overlay/ScreenOverlayContainer';
import {draw} from '@/ui/testing/draw';
import {showChatActions} from './showChatActions';

const [ME, BEN] = [1, 2];

// Each message is ten minutes old.
it.each([
  ['one’s own message', {senderid: ME}, undefined, true],
  ['that of somebody else', {senderid: BEN}, undefined, false],
  ['that of somebody else, for who moderates', {senderid: BEN, showdelete: true}, undefined, true],
  ['one’s own question to the organisers', {isadminsent: 0}, undefined, true],
  ['what the organisers answered', {isadminsent: 1}, undefined, false],
  ['one’s own message within the time that the event gives', {senderid: ME}, 15, true],
  ['one’s own message after that', {senderid: ME}, 5, false],
  ['any message after that, for who moderates', {senderid: BEN, showdelete: true}, 5, false],
])('lets people delete what they may: %s', (_case, message, minutes, isOffered) => {
  // With a `senderid`, `isOwnMessage` compares it with `userId`; without one it compares
  // `userIsAdmin` with `isadminsent`, so false matches 0 and the question counts as the user's
  // own.
  Object.assign(NetworkAPI.userAccess, {userId: ME, userIsAdmin: false});
  const settings = {custom_settings: {chat_delete_interval: minutes}};
  const screen = draw(<ScreenOverlayContainer />);
  // Ten minutes back, an interval of 15 still has five minutes to run and one of 5 ended five
  // minutes ago; an undefined interval sets no limit.
  const sendon = dayjs.utc().subtract(10, 'minute').format('YYYY-MM-DD HH:mm:ss');
  act(() => {
    store.dispatch(updateEventInitInfo({eventinfo: {eventid: 1, settings} as unknown as EventRecord}));
    const text = {chattype: 'text', message: 'Hi', sendtime: '', issent: 1, sendon};
    showChatActions({...text, ...message, deleteAction: () => Promise.resolve()});
  });
  // 'Hi' can be copied, so the actions open in each case, even where deleting is not offered.
  // Finding the copy text proves that a missing delete text is not just an overlay that failed to
  // show.
  const {kCopyText, kDeleteText} = english.dynamic;
  expect(screen.textContent).toContain(kCopyText);
  expect(screen.textContent?.includes(kDeleteText)).toBe(isOffered);
  act(() => ScreenOverlayManager.hide());
});
