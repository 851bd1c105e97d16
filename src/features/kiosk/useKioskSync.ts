/*
 * Fetches changed attendees and settings by timer while the desk is open, and offers a menu of
 * three larger loads. A full sync is left to the caller through `onFullSync`; the two smaller ones
 * run here in `load`, which shows the text of the current step in `note` and ends with a toast.
 */
import {useEffect, useState} from 'react';

import {NetworkAPI} from '@/core/http/NetworkAPI';
import {LanguageText, type TextKey} from '@/core/language/LanguageText';
import {showAlert} from '@/core/ui/showAlert';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {fetchUpdatedAttendees} from './fetchAttendeesParallel';
import {fetchKioskSettings, kioskData} from './kioskData';

const SETTINGS_EVERY = 60_000;
const SETTINGS_FIRST = 1000;

type KioskSync = {
  isOpen: boolean;
  /** Milliseconds between two looks for changed attendees. */
  every: number;
  onFullSync: () => void;
};

/** Keeps the desk's data fresh while it is open, and lets the staff ask for more. */
export function useKioskSync({isOpen, every, onFullSync}: KioskSync) {
  const [note, setNote] = useState<TextKey>();

  useEffect(() => {
    if (!isOpen) return undefined;
    const refresh = () => void fetchKioskSettings();
    const attendees = setInterval(() => void fetchUpdatedAttendees(), every);
    // The interval alone would bring the first settings only after a minute, so they are fetched
    // once after a second as well. Attendees first come after a whole `every`.
    const first = setTimeout(refresh, SETTINGS_FIRST);
    const settings = setInterval(refresh, SETTINGS_EVERY);
    return () => {
      clearInterval(attendees);
      clearTimeout(first);
      clearInterval(settings);
    };
  }, [isOpen, every]);

  const load = async (steps: typeof kioskData) => {
    let isLoaded = NetworkAPI.userAccess.isConnected;
    for (const [text, step] of isLoaded ? steps : []) {
      setNote(text);
      // `step()` stands before `&&` so that it runs even when an earlier one failed, while a
      // single failure still makes the whole load count as failed. Offline the loop has no steps,
      // and the error toast comes at once.
      isLoaded = (await step()) && isLoaded;
    }
    setNote(undefined);
    const {kSyncCompletedSuccessfully, kKioskInternetIssue} = LanguageText.dynamic;
    // Whoever believes that the new design is there prints hundreds of badges with the old one.
    if (isLoaded) SKToastMsg.showToast({title: kSyncCompletedSuccessfully, type: 'success'});
    else SKToastMsg.showToast({title: kKioskInternetIssue, type: 'error'});
  };

  const showSyncMenu = () => {
    const {kSelectSyncOption, kChooseDataToSync, kFullSyncRecommended, kTemplatesSettingsOnly, kNewAttendeesOnly} =
      LanguageText.dynamic;
    showAlert(
      {
        title: kSelectSyncOption,
        desc: kChooseDataToSync,
        primary: kFullSyncRecommended,
        secondary: kTemplatesSettingsOnly,
        ternary: kNewAttendeesOnly,
        showAsSheet: true,
        onPress: button => {
          if (button === 'primary') onFullSync();
          else void load(button === 'secondary' ? kioskData : [['kSyncingNewAttendees', fetchUpdatedAttendees]]);
        },
      },
      true,
    );
  };

  return {note, showSyncMenu};
}
