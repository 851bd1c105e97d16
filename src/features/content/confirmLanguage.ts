import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {fillText, LanguageText} from '@/core/language/LanguageText';
import {type EventLanguageRecord} from '@/core/records/deviceRecords';
import {askFirst} from '@/core/ui/askFirst';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {updateCurrentLanguage} from '@/state/appSettings/appSettingsSlice';
import {showNoAnswer} from '@/state/operations/showError';
import {store} from '@/state/store';
import {LanguageChange} from './components/LanguageChange';

/** Asks whether the app shall speak the language, and covers it until it does. */
export function confirmLanguage({key, title}: EventLanguageRecord): void {
  const {kInformationText, kLanguageChangeInfo, kYesText, kChangingLanguage} = LanguageText.dynamic;
  const change = () => {
    // Only the network brings the texts: the choice would otherwise come true at some later moment, in the midst of use.
    if (!NetworkAPI.userAccess.isConnected) return showNoAnswer();
    store.dispatch(updateCurrentLanguage(key));
    Events.trigger(EventNames.UserStateChanged, true);
    ScreenOverlayManager.showCustomComponent(LanguageChange, {language: key, text: kChangingLanguage}, true, {
      justifyContent: 'center',
      shouldFadeIn: true,
      backOpacity: 1,
      enableTapToDismiss: false,
      enableDragToDismiss: false,
      label: kChangingLanguage,
    });
  };
  askFirst(
    {title: kInformationText, subtitle: fillText(kLanguageChangeInfo, {LANGUAGE: title}), primary: kYesText},
    change,
  );
}
