/*
 * Turns the option names from the app settings into buttons with a text, an icon and an action.
 * The table holds what each name means, and the settings decide which of them appear and in what
 * order. Posting and scanning go through the network check first, while agenda and note open
 * directly.
 */
import {performWithNetworkingStatusCheck} from '@/app/consent/performWithNetworkingStatusCheck';
import {LanguageText} from '@/core/language/LanguageText';
import {SKIconType} from '@/core/theme/SKIconType';
import {selIsLoggedIn} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';

/** The quick actions that the event offers to the signed-in user, in the event's order. */
export function useFloatingOptions() {
  const {navigate} = useRootNavigation();
  const isLoggedIn = useAppSelector(selIsLoggedIn);
  const names = useAppSelector(state => state.appSettings.floatingOptions);
  const {kMyAgenda, kMakeAPost, kScanAQRText, kTakeANote} = LanguageText.dynamic;

  const options = {
    agenda: {text: kMyAgenda, icon: SKIconType.calendar, open: () => navigate('Agenda')},
    post: {
      text: kMakeAPost,
      icon: SKIconType.share,
      open: () => performWithNetworkingStatusCheck(() => navigate('AddSocialPost')),
    },
    qr: {
      text: kScanAQRText,
      icon: SKIconType.qr,
      open: () => performWithNetworkingStatusCheck(() => navigate('Scanner', {openScan: true})),
    },
    note: {text: kTakeANote, icon: SKIconType.editPencil, open: () => navigate('NotesDetail')},
  };
  // With names ['qr', 'note'] the result is the scanner, then the note. A name needs a row in
  // `options`, since spreading undefined would add neither text nor action.
  return isLoggedIn ? names.map(name => ({name, ...options[name]})) : [];
}
