/*
 * Chooses the splash by whether the state is inside an event. If it is, the stored user's session
 * and rights are first copied to `NetworkAPI`, and the event's look and language are applied,
 * again whenever one of them changes.
 */
import {useMemo} from 'react';

import {NetworkAPI} from '@/core/http/NetworkAPI';
import {eventBasedAppSetup} from '@/state/dictionaries/eventBasedAppSetup';
import {useAppSelector} from '@/state/hooks';
import {AppSplash} from './AppSplash';
import {EventSplash} from './EventSplash';

/** Shows while the app or an event starts. */
export function Splash() {
  const insideEvent = useAppSelector(state => state.appEvent.insideEvent);
  const eventInfo = useAppSelector(state => state.appEvent.eventInfo);
  const language = useAppSelector(state => state.appSettings.currentLanguage);
  const userInfo = useAppSelector(state => state.appUser.userInfo);
  const userAccess = useAppSelector(state => state.appUser.userAccess);

  // Both stand before the first frame: the services below this screen's parents start with them.
  useMemo(() => {
    if (!insideEvent) return;
    // Writes into the existing object, which other modules read too. Without a user the session,
    // id and admin flag become undefined.
    Object.assign(NetworkAPI.userAccess, {
      sessionToken: userInfo?.session_token,
      userId: userInfo?.appuserid,
      userIsAdmin: userInfo?.isadmin,
      userAccess,
    });
  }, [insideEvent, userAccess, userInfo]);
  useMemo(() => {
    // Not awaited: drawing goes on while the rest of the set-up runs.
    if (insideEvent) void eventBasedAppSetup({eventInfo, language});
  }, [eventInfo, insideEvent, language]);

  return insideEvent ? <EventSplash /> : <AppSplash />;
}
