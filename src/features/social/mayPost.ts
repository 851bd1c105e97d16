/*
 * Decides from a community's record and the user's rights whether a post may be written there.
 * Ice-breakers are settled first, so not even an administrator gets past their rule; elsewhere
 * open posting or an administrator suffices, and then the right for the type counts.
 */
import {parseJson} from '@/core/common/parseJson';
import {type CommunityRecord, type IceBreakerQuestionRecord} from '@/core/records/socialRecords';
import {selMenuUserAccess} from '@/state/appEvent/appEventSelectors';
import {selIsAdmin} from '@/state/appUser/appUserSelectors';
import {type RootState} from '@/state/store';

export function questionsOf({questionaire}: CommunityRecord): IceBreakerQuestionRecord[] {
  const questions = parseJson<IceBreakerQuestionRecord[]>(questionaire);
  // Anything but an array, such as an object, counts as no questions.
  return Array.isArray(questions) ? questions : [];
}

/** Whether the user may write a post there. Of ice-breaker questions everybody answers one, once. */
export function selMayPost(state: RootState, community: CommunityRecord): boolean {
  const {type, enableuserposting, userpost_count} = community;
  if (type === 'ice') return userpost_count === 0 && questionsOf(community).length > 0;
  if (enableuserposting || selIsAdmin(state)) return true;
  const access = selMenuUserAccess(state, {menu: 'community'});
  if (type === 'meetup') return !!access?.createmeetups_community;
  return type === 'job' && !!access?.createjobpost_community;
}
