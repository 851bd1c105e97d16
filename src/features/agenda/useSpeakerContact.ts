/*
 * Works out which contacts with a speaker to offer, from the sign-in state, the event's settings
 * and the speaker's own flag. Notes need only the feature to be on, while the profile also needs a
 * user id that is looked up once the speaker has been on show for a while. Both ways are returned
 * as handlers, or as undefined where they are not offered.
 */
import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {useAnswer} from '@/core/http/useAnswer';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {type SpeakerRecord} from '@/core/records/contentRecords';
import {useShownFor} from '@/core/ui/useShownFor';
import {selEventSettings} from '@/state/appEvent/appEventSelectors';
import {getNoteForUser, selIsLoggedIn, selUserId} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {fetchAssociatedUserid} from '@/state/operations/speakerOperations';
import {fullNameOf} from '@/ui/people/fullNameOf';

/**
 * How long a speaker has to stay on show before the user id is asked for, so that merely passing
 * by one costs no request.
 */
const LOOK_UP_AFTER = 500;

/** What the user can do about a speaker: write a note, and open the profile behind. What is not offered is undefined. */
export function useSpeakerContact(speaker: SpeakerRecord) {
  const {speakerid, enablechat} = speaker;
  const isLoggedIn = useAppSelector(selIsLoggedIn);
  const ownId = useAppSelector(selUserId);
  const isAllowed = useAppSelector(state => Boolean(selEventSettings(state)?.allowspeakerchat));
  const note = useAppSelector(state => getNoteForUser(state, {type: 'speaker', id: speakerid}));

  // Signed in, allowed by the event and enabled for this speaker: if one of these is missing, no
  // user id is looked up and no profile is offered.
  const canContact = isLoggedIn && isAllowed && Boolean(enablechat);
  const isLookedAt = useShownFor(LOOK_UP_AFTER, speakerid);
  const {value: userid} = useAnswer(canContact && isLookedAt && fetchAssociatedUserid, [speakerid]);

  // A signed-out user gets this handler too and is sent to sign in on pressing it. An existing
  // note is passed along; without one, note is undefined and associate tells whom the new note is
  // about.
  const write = () => {
    if (!isLoggedIn) return Events.trigger(EventNames.OpenSignIn);
    const associate = {id: speakerid, type: 'speaker', name: fullNameOf(speaker)} as const;
    return NavigationUtil.navigate('NotesDetail', {note, associate});
  };
  // The id is undefined until the lookup has answered, so the profile appears only afterwards.
  // Comparing with ownId keeps speakers from being offered their own profile.
  const isOther = canContact && userid !== undefined && userid !== ownId;
  return {
    hasNote: note !== undefined,
    writeNote: EVENT_CONSTANTS.hasUserFeature?.notes ? write : undefined,
    openProfile: isOther ? () => Events.trigger(EventNames.OpenUserProfile, {userid}) : undefined,
  };
}
