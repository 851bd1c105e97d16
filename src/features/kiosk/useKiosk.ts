/*
 * Loads a kiosk's data in a fixed order: the steps of `kioskData` one after another, then the
 * attendees, then their pictures if the operator wants them. Each stage writes to one progress
 * state, from which the percentage and the text on screen are derived. The outcome goes to `done`,
 * which is not called when the kiosk was closed while the attendees were loading.
 */
import {useCallback, useEffect, useRef, useState} from 'react';

import {NetworkAPI} from '@/core/http/NetworkAPI';
import {LanguageText, type TextKey} from '@/core/language/LanguageText';
import {askAlert} from '@/core/ui/askAlert';
import {toggleKioskProfileImagesOffline} from '@/state/appOther/appOtherSlice';
import {store} from '@/state/store';
import {downloadPictures, fetchAttendeesParallel} from './fetchAttendeesParallel';
import {kioskData} from './kioskData';

/** What the operator reads while data is loaded. */
type Progress = {text?: TextKey; count?: string; percentage: number};

const percent = (part: number, whole: number) => Math.round((part / whole) * 100);

/** Asks whether all attendees' pictures shall lie on the device, so that badges have them without a network. */
function askForPictures(count: number): Promise<boolean> {
  const {kDownloadProfileImage, kDownloadProfileImageDesc, kSkip, kUseOnline, kDownloadAll} = LanguageText.dynamic;
  const desc = kDownloadProfileImageDesc.replace('###COUNT###', `${count}`);
  const buttons = {primary: kSkip, secondary: kUseOnline, ternary: kDownloadAll, showAsSheet: true};
  return askAlert({title: kDownloadProfileImage, desc, ...buttons}, false, {yes: 'ternary'});
}

/** Brings all that a kiosk needs onto the device. */
export function useKiosk() {
  const [{text, count = '', percentage}, setProgress] = useState<Progress>({percentage: 0});
  // This is a ref because a running `loadKioskData` keeps the closure it began with and would not
  // see a state that changed later.
  const isOpen = useRef(false);
  useEffect(() => {
    isOpen.current = true;
    return () => void (isOpen.current = false);
  }, []);

  /** `done` learns whether everybody has come. */
  const loadKioskData = useCallback(async (done: (ok: boolean) => void): Promise<void> => {
    if (!NetworkAPI.userAccess.isConnected) return done(false);
    for (const [step, load] of kioskData) {
      setProgress({text: step, percentage: 0});
      await load();
    }
    setProgress({text: 'kInitializingSync', percentage: 0});
    // With 4 pages the first report shows the total alone, at 25 percent, and later ones show
    // stored and total, such as 150/200. A single page goes straight to the second wording.
    const result = await fetchAttendeesParallel(({pages, pagesDone, stored, count: all}) => {
      const isFirst = pagesDone === 1 && pages > 1;
      setProgress({
        text: isFirst ? 'kSyncingAttendees' : 'kSyncedAttendees',
        count: isFirst ? `${all}` : `${stored}/${all}`,
        percentage: percent(pagesDone, pages),
      });
    });
    // Whoever has left the kiosk meanwhile must not be asked about it on another screen.
    if (!isOpen.current) return;
    if (!result?.isComplete) return done(false);
    setProgress({text: 'kSyncCompleted', percentage: 100});
    const {pictures} = result;
    const isWanted = pictures.length > 0 && (await askForPictures(pictures.length));
    if (isWanted) {
      setProgress({text: 'kDownloadingProfileImages', percentage: 0});
      await downloadPictures(pictures, loaded =>
        setProgress({
          text: 'kDownloadingImages',
          count: ` ${loaded}/${pictures.length}`,
          percentage: percent(loaded, pictures.length),
        }),
      );
    }
    // A refusal is stored as well, as false. Without pictures nobody was asked, so the earlier
    // choice stays.
    if (pictures.length) store.dispatch(toggleKioskProfileImagesOffline(isWanted));
    done(true);
  }, []);

  const words = text ? LanguageText.dynamic[text] : '';
  // The count takes the marker's place where the text has one and is appended otherwise, which is
  // why the count of pictures begins with a space.
  const loadingtext = words.includes('###COUNT###') ? words.replace('###COUNT###', count) : words + count;
  return {percentage, loadingtext, loadKioskData};
}
