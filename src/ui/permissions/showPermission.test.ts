/*
 * Runs `showPermission` against a mocked system question and the real overlay manager. Nothing is
 * drawn: the card is read from the props of the newest overlay, and its `onPress` is called
 * directly. `ask` serves the cases that settle without a touch, whereas the explanation has to be
 * answered while the promise is still open.
 */
import {type ReactElement} from 'react';

import {LanguageText} from '@/core/language/LanguageText';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {keyValueStore} from '@/platform/keyValueStore';
import {requestPermission} from '@/platform/permissions';
import {type PermissionStatus} from '@/platform/permissions.types';
import {preparePlatform} from '@/platform/prepare';
import {showPermission} from './showPermission';

jest.mock('@/platform/permissions', () => ({requestPermission: jest.fn()}));

type Card = {title: string; onPress: (answer: boolean | string) => void};

/**
 * The frame's only child is the card itself. Gives undefined when no overlay is open, which is how
 * the tests see that no card came.
 */
const shownCard = () => {
  const frame = ScreenOverlayManager.shared.arrOverlays.at(-1)?.props as {children: ReactElement<Card>} | undefined;
  return frame?.children.props;
};

/** Gives the title of the card that shows after the system has answered, and what the caller learns. */
async function ask(...args: Parameters<typeof showPermission>) {
  const answer = await showPermission(...args);
  const title = shownCard()?.title;
  // A settings card left open would give its title to the next case.
  ScreenOverlayManager.hide();
  return [answer, title];
}

beforeAll(preparePlatform);

it.each<[PermissionStatus, boolean, boolean, boolean]>([
  ['granted', true, true, false],
  ['limited', true, true, false],
  ['denied', true, false, true],
  ['blocked', true, false, true],
  ['blocked', false, false, false],
  ['unavailable', true, false, false],
])('when the camera is %s (settings offered: %s) answers %s', async (status, fallback, answer, offersSettings) => {
  // This mock never calls the explanation, so a refusal counts as the system's own and may lead to
  // the settings.
  jest.mocked(requestPermission).mockResolvedValue(status);
  const title = offersSettings ? LanguageText.dynamic.kCameraAccessTitle : undefined;
  expect(await ask('camera', fallback)).toEqual([answer, title]);
});

it('explains itself when the system wants a reason, and takes a closed card for a no', async () => {
  // Plays a system that asks for the reason first and grants only after a yes.
  jest.mocked(requestPermission).mockImplementation(async (_kind, explain) => {
    return (await explain?.()) ? 'granted' : 'denied';
  });
  for (const isWilling of [true, false]) {
    // Not awaited here, since the promise settles only when the card is gone. The card is up at
    // once, as nothing on the way to it waits.
    const answer = showPermission('location', true);
    expect(shownCard()?.title).toContain(LanguageText.dynamic.kLocationAccessTitle);
    if (isWilling) shownCard()?.onPress(true);
    // After a yes the press has closed the card already; otherwise this removal alone has to count
    // as a no.
    ScreenOverlayManager.hide();
    expect(await answer).toBe(isWilling);
    // Even with the settings offered, a dismissed explanation brings up no second card.
    expect(shownCard()).toBeUndefined();
  }
  expect(await ask('location', false, true)).toEqual([false, undefined]);
});

it.each([
  ['yes', true],
  ['no', false],
])('never offers the settings for the calendar, whose answer was "%s"', async (saved, answer) => {
  keyValueStore.set('answer.calendar', saved);
  expect(await ask('calendar', true)).toEqual([answer, undefined]);
});
