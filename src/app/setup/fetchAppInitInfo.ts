import {growingPause} from '@/core/common/growingPause';
import {fillText, getAppLanguage, isRightToLeft, LanguageText} from '@/core/language/LanguageText';
import {askAlert} from '@/core/ui/askAlert';
import {type ModalFrameOptions} from '@/core/ui/CustomModal';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {crashReports} from '@/platform/crashReports';
import {needsRestartFor, restartApp} from '@/platform/layoutDirection';
import {createOperation, type OperationApi} from '@/state/createOperation';
import {persistor, type RootState} from '@/state/store';
import {noteVisit} from './noteVisit';
import {noteSetUp} from './setUpEnd';
import {setUpEvent, type SetUpResult, type SetUpRun, type SetUpWish} from './setUpEvent';

type Run = SetUpRun & {
  /** What has been asked for since it began. */
  asked?: SetUpWish;
};

let running: Run | undefined;

type Unfinished = {
  wish: SetUpWish;
  failures: number;
  isCurrent: () => boolean;
  timer: ReturnType<typeof setTimeout>;
};

/** The last set-up, when something could not be loaded: it is tried again by itself, or with the next one asked for. */
let unfinished: Unfinished | undefined;

const joined = (one: SetUpWish | undefined, other: SetUpWish): SetUpWish => ({
  refresh: Boolean(one?.refresh || other.refresh),
  hud: Boolean(one?.hud || other.hud),
});

async function setUp(wish: SetUpWish, run: SetUpRun): Promise<SetUpResult> {
  try {
    return await setUpEvent(wish, run);
  } catch (error) {
    const message = error instanceof Error ? `${error.name}: ${error.message}` : 'unknown';
    crashReports.record('Appinit failed', message);
    // The same content would fail again; only a user without a menu has nothing to lose by another try.
    return run.getState().appEvent.appTabs.length ? 'checked' : 'missing';
  }
}

function tryAgainLater({refresh}: SetUpWish, failures: number, run: Run): void {
  const {dispatch, isCurrent} = run;
  const wish = {refresh};
  const tryAgain = async () => {
    if (!isCurrent()) return;
    const {payload} = await dispatch(fetchAppInitInfo(wish));
    // The session was being renewed.
    if (payload === 0 && isCurrent()) tryAgainLater(wish, failures, run);
  };
  unfinished = {wish, failures, isCurrent, timer: setTimeout(() => void tryAgain(), growingPause(failures))};
}

function takeUnfinished(): Unfinished | undefined {
  const former = unfinished;
  clearTimeout(former?.timer);
  unfinished = undefined;
  return former?.isCurrent() ? former : undefined;
}

/** Nobody sees the app behind its splash, or while it changes the language. */
function isCovered({appTemp}: RootState): boolean {
  const frame = ScreenOverlayManager.shared.arrOverlays.at(-1)?.props as ModalFrameOptions | undefined;
  return appTemp.showSplash || (frame?.backOpacity === 1 && frame.enableDragToDismiss === false);
}

let wasRefused = false;

/** Who uses the app by now can leave it to the next start. */
async function askForRestart({languages}: RootState['appSettings']): Promise<boolean> {
  if (wasRefused) return false;
  const {kInformationText, kLanguageChangeInfo, kYesText, kCancel} = LanguageText.dynamic;
  const language = getAppLanguage();
  const LANGUAGE = languages.find(({key}) => key === language)?.title ?? language;
  const subtitle = fillText(kLanguageChangeInfo, {LANGUAGE});
  const isWanted = await askAlert({title: kInformationText, subtitle, primary: kYesText, secondary: kCancel}, true);
  wasRefused = !isWanted;
  return isWanted;
}

/** Only a start of the app lays the screens out in another direction, so all that was loaded is saved before it. */
async function restartForDirection(state: RootState): Promise<void> {
  if (!needsRestartFor(isRightToLeft(getAppLanguage()))) return;
  if (!isCovered(state) && !(await askForRestart(state.appSettings))) return;
  persistor.flush();
  restartApp();
}

async function runSetUps(first: SetUpWish, run: Run): Promise<void> {
  let hasNewContent = false;
  for (let asked: SetUpWish | undefined = first; asked && run.isCurrent(); asked = run.asked) {
    run.asked = undefined;
    const former = takeUnfinished();
    const wish = joined(former?.wish, asked);
    const result = await setUp(wish, run);
    hasNewContent ||= result === 'loaded';
    if (result === 'missing' && run.isCurrent()) tryAgainLater(wish, (former?.failures ?? 0) + 1, run);
  }
  if (hasNewContent && run.isCurrent()) void restartForDirection(run.getState());
}

/**
 * Brings the event and the user's own data up to date. Gives 1 when it ran, and 0 when it did not: outside an event,
 * during a renewal of the session, or beside another set-up, which then runs once more for this one.
 */
export const fetchAppInitInfo = createOperation(
  'fetchAppInitInfo',
  async (wish: SetUpWish, {getState, dispatch}: OperationApi): Promise<0 | 1> => {
    if (running?.isCurrent()) {
      running.asked = joined(running.asked, wish);
      return 0;
    }
    const {appUser, appEvent} = getState();
    if (appUser.refreshingToken || !appEvent.insideEvent || !appEvent.eventInfo?.eventid) return 0;

    const run: Run = {getState, dispatch, isCurrent: noteVisit()};
    running = run;
    const end = runSetUps(wish, run);
    noteSetUp(end);
    await end;
    if (running === run) running = undefined;
    return run.isCurrent() ? 1 : 0;
  },
  {outlivesStay: true},
);
