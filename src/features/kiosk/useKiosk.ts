import {useCallback, useEffect, useMemo, useRef, useState} from 'react';

import {pause} from '@/core/common/pause';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {LanguageText, type TextKey} from '@/core/language/LanguageText';
import {type KioskUser} from '@/core/records/kioskRecords';
import {updateRealmObjectWithID} from '@/core/storage/database';
import {KioskUserModel} from '@/core/storage/schemas/KioskUserModel';
import {
  setEventForm,
  toggleKioskProfileImagesOffline,
  updateBadgeTemplates,
  updateKioskSettings,
} from '@/state/appOther/appOtherSlice';
import {sendWaitingCheckins} from '@/state/operations/checkinOperations';
import * as kiosk from '@/state/operations/kioskOperations';
import {store} from '@/state/store';
import {askForPictures} from './askForPictures';
import {recordOf} from './kioskUsers';
import {downloadPictures, syncAttendees, syncChangedAttendees} from './syncAttendees';

type Done = (ok: boolean) => void;

/** What the operator reads while data is loaded. */
type Progress = {text?: TextKey; count?: string; percentage: number};

const percent = (part: number, whole: number) => Math.round((part / whole) * 100);

/** The files are there for all who come, so that the last page of designs does not begin before them. */
async function downloadFonts(paths: string[]): Promise<void> {
  await Promise.all(paths.map(path => NetworkAPI.downloadFile(path, path.slice(path.lastIndexOf('/') + 1))));
}

// Each of these steps tells whether the back end has answered; what was there before stays when it has not.

async function loadSettings(hasHud = false): Promise<boolean> {
  const settings = await kiosk.fetchKioskSettings(hasHud ? 'full' : 'none');
  if (!settings) return settings === null;
  await NetworkAPI.downloadFile(settings.image_landscape);
  await NetworkAPI.downloadFile(settings.image_portrait);
  store.dispatch(updateKioskSettings(settings));
  return true;
}

async function loadTemplates(): Promise<boolean> {
  const reply = await kiosk.fetchBadgeTemplates();
  if (!reply) return false;
  const makesPdf = store.getState().appEvent.eventInfo?.settings?.custom_settings.enable_kiosk_jspdf;
  await downloadFonts(makesPdf ? reply.meta : reply.data);
  if (reply.templates.length) store.dispatch(updateBadgeTemplates(reply.templates));
  return true;
}

async function loadForms(hasHud = false): Promise<boolean> {
  const forms = await kiosk.fetchCheckoutForms(hasHud ? 'full' : 'none');
  if (forms?.length) store.dispatch(setEventForm({checkout: forms}));
  return Boolean(forms);
}

/** Changes the name in the kiosk's own copy. A part of the name that the attendee never had stays empty. */
function renameHere({appuserid, metadata}: KioskUser, username: string, firstname: string, lastname: string): void {
  const record = recordOf({metadata});
  const given = Object.entries({username, firstname, lastname}).filter(([name]) => record[name as 'username']);
  const changed = {...record, ...Object.fromEntries(given)};
  updateRealmObjectWithID(KioskUserModel, appuserid, {username, metadata: JSON.stringify(changed)});
}

/** Brings what a kiosk needs onto the device, and keeps it current. All actions stay the same. */
export function useKiosk() {
  const [{text, count = '', percentage}, setProgress] = useState<Progress>({percentage: 0});
  const search = useRef<AbortController>(undefined);
  const isOpen = useRef(false);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
      search.current?.abort();
    };
  }, []);

  const fetchAttendeesParallel = useCallback(async (done: Done) => {
    setProgress({text: 'kInitializingSync', percentage: 0});
    const result = await syncAttendees(({pages, pagesDone, stored, count: all}) => {
      const isFirst = pagesDone === 1 && pages > 1;
      setProgress({
        text: isFirst ? 'kSyncingAttendees' : 'kSyncedAttendees',
        count: isFirst ? `${all}` : `${stored}/${all}`,
        percentage: percent(pagesDone, pages),
      });
    });
    // Whoever has left the kiosk meanwhile must not be asked about it on another screen.
    if (!isOpen.current) return;
    if (!result?.isComplete) {
      setProgress(held => ({text: 'kSyncFailed', percentage: held.percentage}));
      done(false);
      return;
    }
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
      setProgress({text: 'kImageDownloaded', percentage: 100});
    }
    if (pictures.length) store.dispatch(toggleKioskProfileImagesOffline(isWanted));
    done(true);
  }, []);

  const actions = useMemo(() => {
    const fetchKioskSettings = (done: Done, fullHud = false) => void loadSettings(fullHud).then(done);
    const fetchBadgeTemplate = (done: Done) => void loadTemplates().then(done);
    const fetchCheckoutForms = (done: Done, fullHud = false) => void loadForms(fullHud).then(done);
    return {
      fetchKioskSettings,
      fetchBadgeTemplate,
      fetchCheckoutForms,
      fetchUpdatedAttendees: syncChangedAttendees,
      fetchAttendeeById: kiosk.fetchKioskAttendeeById,
      updateKioskUserName: renameHere,
      executeAttendeeCheckinQueue: sendWaitingCheckins,
      async loadKioskData(done: Done) {
        if (!NetworkAPI.userAccess.isConnected) return done(false);
        setProgress({text: 'kDownloadSettings', percentage: 0});
        await loadSettings();
        setProgress({text: 'kDownloadTemplates', percentage: 0});
        await loadTemplates();
        setProgress({text: 'kDownloadForms', percentage: 0});
        await loadForms();
        setProgress({text: 'kGettingReady', percentage: 0});
        await fetchAttendeesParallel(done);
      },
      /** Each search takes the place of the one before, whose answer is then empty. */
      async searchAttendee(searched: string) {
        search.current?.abort();
        const own = new AbortController();
        search.current = own;
        const rows = await Promise.race([
          kiosk.searchKioskAttendees(searched, own.signal),
          pause(SEARCH_LIMIT).then(() => own.abort()),
        ]);
        return (!own.signal.aborted && rows) || [];
      },
    };
  }, [fetchAttendeesParallel]);

  const words = text ? LanguageText.dynamic[text] : '';
  const loadingtext = words.includes('###COUNT###') ? words.replace('###COUNT###', count) : words + count;
  return {percentage, loadingtext, fetchAttendeesParallel, ...actions};
}

const SEARCH_LIMIT = 5000;
