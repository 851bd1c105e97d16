import {showInactiveUser} from '@/app/showInactiveUser';
import {ApiResourcesT} from '@/core/http/resources';
import {storeTranslation} from '@/core/language/storedTranslation';
import {type EventRecord} from '@/core/records/eventRecords';
import {openRealmInstance} from '@/core/storage/database';
import {hasLostRows} from '@/core/storage/lostRows';
import {eventBasedAppSetup} from '@/state/dictionaries/eventBasedAppSetup';
import {eventDictionary} from '@/state/dictionaries/eventDictionary';
import {getCommon, resourceOf} from '@/state/requests';
import {type AppDispatch, type RootState} from '@/state/store';
import {applyContent} from './applyContent';
import {applyPersonalContent} from './applyPersonalContent';
import {deviceReport} from './deviceReport';
import {leaveClosedEvent, leaveForOtherDevice} from './eventEndings';
import {fetchPreview} from './fetchPreview';
import {type MyContentRecord} from './setupRecords';

const TIME_LIMIT_MS = 30_000;

export type SetUpWish = {
  /** Reloads everything, whatever the event's stamp says. */
  refresh?: boolean;
  /** Shows that the app is busy. */
  hud?: boolean;
};

export type SetUpRun = {
  getState: () => RootState;
  dispatch: AppDispatch;
  /** The event is still the same, and so is the user. */
  isCurrent: () => boolean;
};

async function fetchMyContent(state: RootState, {refresh, hud}: SetUpWish): Promise<MyContentRecord | undefined> {
  const {eventInfo} = state.appEvent;
  const reply = await getCommon<{resource: MyContentRecord}>(
    ApiResourcesT.mycontent,
    {...deviceReport(state), cachedon: (!refresh && eventInfo?.settings?.cachedon) || ''},
    hud ? 'nav' : 'none',
    {limitMs: TIME_LIMIT_MS},
  );
  const content = resourceOf(reply);
  if (!content || !('valid' in content)) return undefined;
  // Anything else is no answer: taken for one, it would end the stay and delete what is stored, or change the event.
  const isOver = !content.eventinfo && (content.valid === false || content.valid === 0);
  return isOver || content.eventinfo?.eventid === eventInfo?.eventid ? content : undefined;
}

/** "loaded": with new content; "checked": there was none to load; "missing": something has still to be loaded. */
export type SetUpResult = 'loaded' | 'checked' | 'missing';

/** Loads the content that all share, unless there is none, or nobody wants it any more. */
async function setUpContent(
  content: MyContentRecord,
  event: EventRecord,
  wish: SetUpWish,
  state: RootState,
  {getState, dispatch, isCurrent}: SetUpRun,
): Promise<SetUpResult> {
  const {currentLanguage} = state.appSettings;
  // Who has just chosen another language asks for a set-up of their own.
  const isWanted = () => isCurrent() && getState().appSettings.currentLanguage === currentLanguage;
  const file = await fetchPreview({
    force: Boolean(state.appUser.userInfo?.isadmin),
    seocode: event.seocode,
    hud: wish.hud,
    language: currentLanguage,
    isWanted,
  });
  if (!file || !isWanted()) return 'missing';

  const language = file['tr-lang'] || currentLanguage;
  await storeTranslation(language, file.translations);
  if (!isWanted()) return 'missing';
  // Texts and colours come first: what changes in the state makes the app draw with them.
  await eventBasedAppSetup({eventInfo: event, language, content: file.translations});
  if (!isWanted()) return 'missing';
  applyContent(file, content, {event, language, refresh: Boolean(wish.refresh), state, dispatch});
  return 'loaded';
}

/** Brings the event up to date, and what belongs to the signed-in user. */
export async function setUpEvent(wish: SetUpWish, run: SetUpRun): Promise<SetUpResult> {
  const {getState, dispatch, isCurrent} = run;
  const state = getState();
  openRealmInstance();
  const refresh = wish.refresh || !state.appEvent.appTabs.length || hasLostRows();

  const content = await fetchMyContent(state, {...wish, refresh});
  if (!content || !isCurrent()) return 'missing';
  if (!content.valid) {
    leaveClosedEvent(dispatch);
    return 'checked';
  }

  const event = eventDictionary(content.eventinfo);
  const isNews = event.settings?.cachedon !== state.appEvent.eventInfo?.settings?.cachedon;
  const result = isNews || refresh ? await setUpContent(content, event, {...wish, refresh}, state, run) : 'checked';
  if (!isCurrent()) return 'missing';

  if (state.appUser.isLoggedIn) {
    if (content.auth_status === 'waitlist') showInactiveUser();
    else if (content.auth_status === 'multiple') leaveForOtherDevice(dispatch);
    else applyPersonalContent(content, event, run, state);
  }
  return result;
}
