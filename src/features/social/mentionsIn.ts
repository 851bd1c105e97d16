import {APP_REGEXS} from '@/core/constants/regexs';
import {LanguageText} from '@/core/language/LanguageText';
import {selAttendeeById} from '@/state/appAttendees/appAttendeesSelectors';
import {type RootState} from '@/state/store';
import {fullNameOf} from '@/ui/people/fullNameOf';
import {isShownToOthers} from '@/ui/people/useAttendee';
import {type Mention} from './mentionText';

/** The people whom a stored text mentions and whom the directory still knows. */
export function mentionsIn(text: string, state: RootState): Mention[] {
  const ids = [...text.matchAll(APP_REGEXS.mention)].map(([, id]) => Number(id));
  return ids.flatMap(id => {
    const name = selAttendeeById(id)(state)?.username;
    return name ? {id, name} : [];
  });
}

/** A stored text with the names of those whom it mentions, for where they can't be touched. */
export function withNames(text: string, state: RootState): string {
  return text.replace(APP_REGEXS.mention, (_token, id) => {
    const attendee = selAttendeeById(Number(id))(state);
    const isShown = attendee && isShownToOthers(attendee);
    return `@${isShown ? fullNameOf(attendee) : LanguageText.dynamic.kGuestUser}`;
  });
}
