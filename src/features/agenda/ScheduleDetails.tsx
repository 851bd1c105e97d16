import {useRoute} from '@react-navigation/native';

import {type ScreenRoute} from '@/core/navigation/routes';
import {SessionPage} from './SessionPage';
import {useOpenSession} from './useOpenSession';

/** The page of a session. */
export function ScheduleDetails() {
  const session = useOpenSession(useRoute<ScreenRoute<'ScheduleDetails'>>().params.session);
  // A push can put another session in the place of the open one.
  return session ? <SessionPage key={session.sessionid} session={session} /> : null;
}
