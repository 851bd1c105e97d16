/*
 * Builds a session page's header from the session, the user's role and the event's settings, all
 * read again on each render. The rating state comes from the page's details, and a successful
 * rating is reported back through their setIsSessionRated, which in turn changes the button.
 * Rating and editing are decided separately, so either can show without the other.
 */
import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {LanguageText} from '@/core/language/LanguageText';
import {type SessionRecord} from '@/core/records/contentRecords';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {selEventSettings} from '@/state/appEvent/appEventSelectors';
import {selUserInfo, selUserState} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {NavButtonType} from '@/ui/header/NavButtonType';
import {useHeader} from '@/ui/header/useHeader';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {RateButton} from './components/RateButton';
import {rateSession} from './rateSession';
import {type useScheduleDetails} from './useScheduleDetails';

/** The session's header. Organisers, and speakers where the event lets them, edit from there. */
export function useSessionHeader(session: SessionRecord, details: ReturnType<typeof useScheduleDetails>): void {
  const {isSessionRated, ratingForm, setIsSessionRated} = details;
  const {navigate} = useRootNavigation();
  const {isAdmin, isLoggedIn} = useAppSelector(selUserState);
  const speakerid = useAppSelector(state => selUserInfo(state)?.speakeridfk);
  const level = useAppSelector(state => selEventSettings(state)?.custom_settings.session_linked_speaker);
  const setting = useAppSelector(state => selEventSettings(state)?.allowsessionrating);
  // A user without a speaker id, or a session without listed speakers, gives false here. Being a
  // speaker elsewhere in the event is not enough.
  const isSpeaker = Boolean(speakerid && session.speakerids?.includes(speakerid));
  // An administrator edits whatever the setting says. A speaker of this session needs a level that
  // is filled in and is not 'none', so a missing setting refuses just as 'none' does.
  const canEdit = isAdmin || (isSpeaker && Boolean(level) && level !== 'none');

  const hasRating = Boolean(session.allowrating);
  // The order matters: a signed-out user is sent to sign in before anything is said about ratings,
  // and one who has rated gets a toast instead of a second form.
  const rate = () => {
    if (!isLoggedIn) return Events.trigger(EventNames.OpenSignIn);
    if (isSessionRated) return SKToastMsg.showToast({title: LanguageText.dynamic.kAlreadyRated, type: 'success'});
    return rateSession({session, setting, ratingForm, onRated: setIsSessionRated});
  };

  useHeader({
    text: LanguageText.dynamic.kDetailsText,
    secondRight: hasRating && <RateButton isRated={isSessionRated} onPress={rate} />,
    right: canEdit ? NavButtonType.EditPencil : undefined,
    actions: {[NavButtonType.EditPencil]: () => navigate('EditSession', {session})},
  });
}
