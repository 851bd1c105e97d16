/*
 * Gathers what a settings screen shows into one object: toggles with a value and a change, choices
 * with a current name and a picker to open, and a way out. Values are read from the store, and
 * changes to sound and appearance go back there as actions. Language and exit do not act at once:
 * the first goes through confirmLanguage, the second through a question.
 */
import {NotificationService} from '@/app/services/NotificationService';
import {LanguageText} from '@/core/language/LanguageText';
import {type AppAppearance} from '@/core/records/deviceRecords';
import {askFirst} from '@/core/ui/askFirst';
import {buildValue} from '@/platform/buildConfig';
import {selEventSettings, selMenuUserAccess} from '@/state/appEvent/appEventSelectors';
import {toggleInteractionSound, updateAppAppearance} from '@/state/appSettings/appSettingsSlice';
import {selIsLoggedIn} from '@/state/appUser/appUserSelectors';
import {exitFromEvent, isLeaving} from '@/state/exit/exitFromEvent';
import {useAppDispatch, useAppSelector} from '@/state/hooks';
import {showPicker} from '@/ui/pickers/showPicker';
import {type Choice, type Toggle} from './components/SettingRow';
import {confirmLanguage} from './confirmLanguage';
import {usePushSwitch} from './usePushSwitch';

/** The settings that this user has in this event. What is undefined is not theirs to set. */
export function useUserSettings() {
  const dispatch = useAppDispatch();
  const isLoggedIn = useAppSelector(selIsLoggedIn);
  // The selector stands before isLoggedIn so that its hook runs for guests too. Behind the && it
  // would be skipped for them, and the order of hooks would change at sign-in. For the same reason
  // usePushSwitch is called below even if its toggle is then withheld.
  const hasPushes = useAppSelector(NotificationService.isOffered) && isLoggedIn;
  const pushes = usePushSwitch();

  const sounds: Toggle = {
    value: useAppSelector(state => state.appSettings.interactionSound),
    change: isOn => void dispatch(toggleInteractionSound(isOn)),
  };

  return {
    sounds,
    pushes: hasPushes ? pushes : undefined,
    appearance: useAppearance(),
    language: useLanguage(),
    hasMeetingSettings: useAppSelector(
      state =>
        isLoggedIn &&
        Boolean(selEventSettings(state)?.meetingsettings?.allow_user_preference) &&
        Boolean(selMenuUserAccess(state, {menu: 'meetings'})),
    ),
    exit: useExit(isLoggedIn),
  };
}

/** An event can have an appearance of its own. */
function useAppearance(): Choice | undefined {
  const dispatch = useAppDispatch();
  const current = useAppSelector(state => state.appSettings.appAppearance);
  const ofEvent = useAppSelector(state => selEventSettings(state)?.overview_settings.appearance);
  // Only 'auto', or no setting at all, leaves the choice to the user. The return has to stay below
  // the hooks of this function.
  if (ofEvent && ofEvent !== 'auto') return undefined;

  const {kDarkModeSettings: title, kAuto, kDarkMode, kLightMode} = LanguageText.dynamic;
  const modes: AppAppearance[] = ['auto', 'dark', 'light'];
  const names = [kAuto, kDarkMode, kLightMode];
  // One index serves modes, names and the ids of the picker, so the arrays must keep the same
  // order. With 'dark' it is 1 and kDarkMode is shown; picking id 2 stores 'light'.
  const selected = modes.indexOf(current);
  const data = names.map((name, id) => ({id, title: name}));
  return {
    current: names[selected],
    open: () => void showPicker({title, data, selected, onSelect: id => dispatch(updateAppAppearance(modes[id]))}),
  };
}

function useLanguage(): Choice | undefined {
  const current = useAppSelector(state => state.appSettings.currentLanguage);
  const languages = useAppSelector(state => state.appSettings.languages);
  if (languages.length < 2) return undefined;

  // A current language that is not in the list gives -1. Its title is then undefined, and whatever
  // is picked counts as a change.
  const selected = languages.findIndex(({key}) => key === current);
  const data = languages.map(({title}, id) => ({id, title}));
  const onSelect = (id: number) => {
    if (id !== selected) confirmLanguage(languages[id]);
  };
  return {
    current: languages[selected]?.title,
    open: () => void showPicker({title: LanguageText.dynamic.kChooseLanguage, data, selected, onSelect}),
  };
}

/** Guests of an app that was built for their event have nowhere else to go. */
function useExit(isLoggedIn: boolean) {
  const dispatch = useAppDispatch();
  const hasSeveralEvents = useAppSelector(state => state.appUser.eventCount > 1);
  const isBoundToEvent = Boolean(buildValue('MR_EVENT_ID') || buildValue('MR_GROUP_ID'));
  // All three must hold to hide the exit. A guest with MR_EVENT_ID set and an eventCount of 1 gets
  // none; with an eventCount of 2 they can leave, and once logged in they can always log out.
  if (isBoundToEvent && !hasSeveralEvents && !isLoggedIn) return undefined;

  const {kLogoutText, kLogoutConfirm, kEXIT, kLeaveEvent, kNoText, kYesText} = LanguageText.dynamic;
  const question = isLoggedIn
    ? {title: kLogoutText, subtitle: kLogoutConfirm, primary: kLogoutText}
    : {title: kEXIT, subtitle: kLeaveEvent, secondary: kNoText, primary: kYesText};
  // The second of two hasty taps on the answer meets this button again, and its question would outlive the event.
  const ask = () => {
    if (!isLeaving()) askFirst(question, () => dispatch(exitFromEvent()));
  };
  return {text: question.title, ask};
}
