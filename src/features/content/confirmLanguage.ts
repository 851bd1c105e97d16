import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {fillText, LanguageText} from '@/core/language/LanguageText';
import {type EventLanguageRecord} from '@/core/records/deviceRecords';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {onPrimary, showAlert} from '@/core/ui/showAlert';
import {updateCurrentLanguage} from '@/state/appSettings/appSettingsSlice';
import {showNoAnswer} from '@/state/operations/showError';
import {store} from '@/state/store';
import {LanguageChange} from './components/LanguageChange';

/** Asks whether the app shall speak the language, and covers it until it does. */
export function confirmLanguage({key, title}: EventLanguageRecord): void {
  const {kInformationText, kLanguageChangeInfo, kCancel, kYesText, kChangingLanguage} = LanguageText.dynamic;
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
  showAlert(
    {
      title: kInformationText,
      subtitle: fillText(kLanguageChangeInfo, {LANGUAGE: title}),
      secondary: kCancel,
      primary: kYesText,
      onPress: onPrimary(change),
    },
    true,
  );
}
