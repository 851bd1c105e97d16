/*
 * Checks that the player asks for the live questions again when its route changes to another
 * session without the screen being mounted anew. A small wrapper plays the part of the navigator:
 * it provides the route and lets the test switch the session from outside.
 */
import {NavigationRouteContext} from '@react-navigation/native';
import {act, useState} from 'react';

import {type SessionRecord} from '@/core/records/contentRecords';
import {updateEventInitInfo} from '@/state/appEvent/appEventSlice';
import {updateCurrentUserInfo} from '@/state/appUser/appUserSlice';
import {store} from '@/state/store';
import {fakeBackEnd} from '@/state/testing/fakeBackEnd';
import {draw} from '@/ui/testing/draw';
import {SessionVideoPlayer} from './SessionVideoPlayer';

/**
 * Set while Screen draws, so it can be called only after draw.
 */
let open: (sessionid: number) => void;

function Screen() {
  const [sessionid, setSession] = useState(8);
  open = setSession;
  // Both the session and the address of the video change with the id, as they would on a real
  // change of route.
  const params = {
    session: {sessionid, allowliveqa: 1} as SessionRecord,
    videourl: `https://video.test/${sessionid}.mp4`,
  };
  return (
    <NavigationRouteContext value={{key: 'player', name: 'SessionVideoPlayer', params}}>
      <SessionVideoPlayer />
    </NavigationRouteContext>
  );
}

it('asks at once for the questions of another session, to which the floating video leads', async () => {
  // jsdom does not implement playback, so play is replaced by one that resolves.
  jest.spyOn(HTMLMediaElement.prototype, 'play').mockResolvedValue();
  const sent = fakeBackEnd();
  // Gives the event a schedule tab with id 1 and a polls tab with id 2.
  const tabs = ['schedule', 'polls'].map((type, place) => ({type, tabid: place + 1, name: type, taborder: place}));
  store.dispatch(updateEventInitInfo({tabs}));
  // The user and the session token are in the store before the first draw, so the player starts
  // out signed in.
  store.dispatch(updateCurrentUserInfo({appuserid: 2, session_token: 't'}));
  draw(<Screen />);
  // The async act waits for the effects and requests that the change sets off.
  await act(async () => open(9));
  const asked = sent.filter(({path}) => path.endsWith('live_qa')).map(({query}) => query.filter);
  // The whole array is compared, so a missing, repeated or swapped request fails the test.
  expect(asked).toEqual([expect.stringContaining('sessionid=8'), expect.stringContaining('sessionid=9')]);
});
