/*
 * Mounts the kiosk hook in a bare component, holds back the answer about attendees, and checks
 * whether the question about pictures appears once that answer comes. The first round stays
 * mounted and expects one question; the second unmounts before the answer and expects none.
 */
import {act, useState} from 'react';

import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {preparePlatform} from '@/platform/prepare';
import {fakeBackEnd} from '@/state/testing/fakeBackEnd';
import {draw} from '@/ui/testing/draw';
import {useKiosk} from './useKiosk';

let kiosk: ReturnType<typeof useKiosk>;
function Kiosk() {
  kiosk = useKiosk();
  return null;
}

let leave: () => void;
function Visit() {
  const [isOpen, setOpen] = useState(true);
  leave = () => setOpen(false);
  return isOpen && <Kiosk />;
}

it('asks about pictures in the kiosk, and nobody who has left it while it loaded', async () => {
  EVENT_CONSTANTS.eventid = 7;
  await preparePlatform();
  NetworkAPI.userAccess.isConnected = true;
  const asked = jest.spyOn(ScreenOverlayManager, 'showCustomComponent').mockReturnValue('');
  const person = {appuserid: 1, username: 'Ana', profileurl: 'morvella/7/ana.png'};
  const answers: (() => void)[] = [];
  fakeBackEnd(({path}) => {
    if (!path.endsWith('/appuser')) return {resource: []};
    return new Promise(resolve => answers.push(() => resolve({resource: [person], meta: {count: 1}})));
  });
  for (const isLeft of [false, true]) {
    draw(<Visit />);
    asked.mockClear();
    act(() => void kiosk.loadKioskData(() => undefined));
    // Other loading steps come before the request for attendees, so empty turns are run until one
    // is waiting. Leaving earlier would test another moment than the one meant.
    while (!answers.length) await act(async () => undefined);
    if (isLeft) act(leave);
    await act(async () => answers.pop()?.());
    expect(asked).toHaveBeenCalledTimes(isLeft ? 0 : 1);
  }
});
