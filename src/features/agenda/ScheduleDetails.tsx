/*
 * Draws the session that useOpenSession returns for the one in the route, and nothing as long as
 * it returns none.
 */
import {useRoute} from '@react-navigation/native';

import {type ScreenRoute} from '@/core/navigation/routes';
import {SessionPage} from './SessionPage';
import {useOpenSession} from './useOpenSession';

/** The page of a session. */
export function ScheduleDetails() {
  const session = useOpenSession(useRoute<ScreenRoute<'ScheduleDetails'>>().params.session);
  return session ? <SessionPage session={session} /> : null;
}
