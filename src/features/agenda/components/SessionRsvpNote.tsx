/*
 * Shows one line of text for the user's RSVP to a session, or nothing without one. The store keeps
 * the RSVPs by session id, so the note changes as soon as that entry does.
 */
import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {useAppSelector} from '@/state/hooks';

/** Says that the user has a place in a session, or waits for one. */
export function SessionRsvpNote({sessionid}: {sessionid: number}) {
  const rsvp = useAppSelector(state => state.appUser.myRsvps[sessionid]);
  // An entry alone does not mean a place: with isrsvp false the user is still in the queue, and
  // the text turns red.
  if (!rsvp) return null;
  const {kYouHaveRsvpdSession, kYourRSVPIsInQueue} = LanguageText.dynamic;
  return (
    <SKTextLabel
      text={rsvp.isrsvp ? kYouHaveRsvpdSession : kYourRSVPIsInQueue}
      fontType="bold"
      fontSize={SKFontSize.size12}
      color={rsvp.isrsvp ? SKColors.theme : SKColors.red100}
      style={CommonStyles.marginTop8}
    />
  );
}
