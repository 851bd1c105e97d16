/*
 * Connects the Notes section to the stored note about one subject and decides what a touch does:
 * signed in, it opens the note, otherwise it asks for the sign-in.
 */
import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {LanguageText} from '@/core/language/LanguageText';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {getNoteForUser, selIsLoggedIn} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {Notes} from './Notes';

type NoteAboutProps = {id: number; type: 'exhibitor' | 'sponsor' | 'attendee'; name: string};

/** The user's note about a company or a person, in events that have notes. */
export function NoteAbout(subject: NoteAboutProps) {
  const isLoggedIn = useAppSelector(selIsLoggedIn);
  const note = useAppSelector(state => getNoteForUser(state, {type: subject.type, id: subject.id}));
  // Must stay below the selectors, since hooks have to run in the same order at each render.
  if (!EVENT_CONSTANTS.hasUserFeature?.notes) return null;
  const {kViewOrEdit, kAddNote} = LanguageText.dynamic;
  const open = () => {
    // The whole props object travels as associate, so a new prop would go along.
    if (isLoggedIn) NavigationUtil.navigate('NotesDetail', {note, associate: subject});
    else Events.trigger(EventNames.OpenSignIn);
  };
  return <Notes note={note} title={note ? kViewOrEdit : kAddNote} onPress={open} />;
}
