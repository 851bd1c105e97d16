import {APP_REGEXS} from '@/core/constants/regexs';
import {selAttendeeById} from '@/state/appAttendees/appAttendeesSelectors';
import {type RootState} from '@/state/store';
import {type Mention} from './mentionText';

/** The people whom a stored text mentions and whom the directory still knows. */
export function mentionsIn(text: string, state: RootState): Mention[] {
  const ids = [...text.matchAll(APP_REGEXS.mention)].map(([, id]) => Number(id));
  return ids.flatMap(id => {
    const name = selAttendeeById(id)(state)?.username;
    return name ? {id, name} : [];
  });
}
