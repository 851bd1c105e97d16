import {useCallback, useEffect, useState} from 'react';

import {NetworkAPI} from '@/core/http/NetworkAPI';
import {LanguageText, type TextKey} from '@/core/language/LanguageText';
import {showAlert} from '@/core/ui/showAlert';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {type useKiosk} from './useKiosk';

type Kiosk = ReturnType<typeof useKiosk>;

const SETTINGS_EVERY = 60_000;
const SETTINGS_FIRST = 1000;

/** Turns a step that calls back into one that can be waited for. */
const ended = (step: (done: (ok: boolean) => void) => void) => new Promise<boolean>(resolve => step(resolve));

/** Keeps the desk's data fresh while it is open, and lets the staff ask for more. */
export function useKioskSync(
  kiosk: Kiosk,
  {isOpen, every, onFullSync}: {isOpen: boolean; every: number; onFullSync: () => void},
) {
  const [note, setNote] = useState<TextKey>();
  const {fetchUpdatedAttendees, fetchKioskSettings, fetchBadgeTemplate, fetchCheckoutForms} = kiosk;

  useEffect(() => {
    if (!isOpen) return undefined;
    const refresh = () => fetchKioskSettings(() => undefined);
    const attendees = setInterval(() => void fetchUpdatedAttendees(), every);
    const first = setTimeout(refresh, SETTINGS_FIRST);
    const settings = setInterval(refresh, SETTINGS_EVERY);
    return () => {
      clearInterval(attendees);
      clearTimeout(first);
      clearInterval(settings);
    };
  }, [isOpen, every, fetchUpdatedAttendees, fetchKioskSettings]);

  const load = useCallback(async (steps: [note: TextKey, step: () => Promise<boolean>][]) => {
    let isLoaded = NetworkAPI.userAccess.isConnected;
    for (const [text, step] of isLoaded ? steps : []) {
      setNote(text);
      isLoaded = (await step()) && isLoaded;
    }
    setNote(undefined);
    const {kSyncCompletedSuccessfully, kKioskInternetIssue} = LanguageText.dynamic;
    // Whoever believes that the new design is there prints hundreds of badges with the old one.
    if (isLoaded) SKToastMsg.showToast({title: kSyncCompletedSuccessfully, type: 'success'});
    else SKToastMsg.showToast({title: kKioskInternetIssue, type: 'error'});
  }, []);

  const showSyncMenu = useCallback(() => {
    const {kSelectSyncOption, kChooseDataToSync, kFullSyncRecommended, kTemplatesSettingsOnly, kNewAttendeesOnly} =
      LanguageText.dynamic;
    const designs: Parameters<typeof load>[0] = [
      ['kDownloadSettings', () => ended(fetchKioskSettings)],
      ['kDownloadForms', () => ended(fetchCheckoutForms)],
      ['kDownloadTemplates', () => ended(fetchBadgeTemplate)],
    ];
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
          else void load(button === 'secondary' ? designs : [['kSyncingNewAttendees', fetchUpdatedAttendees]]);
        },
      },
      true,
    );
  }, [load, onFullSync, fetchKioskSettings, fetchCheckoutForms, fetchBadgeTemplate, fetchUpdatedAttendees]);

  return {note, showSyncMenu};
}
