import {isRTL, restartApp} from '@/platform/layoutDirection';
import {getAppLanguage, isRightToLeft} from '@/core/language/LanguageText';
import {crashReports} from '@/platform/crashReports';
import {createOperation, type OperationApi} from '@/state/createOperation';
import {persistor} from '@/state/store';
import {growingPause} from './growingPause';
import {noteVisit} from './noteVisit';
import {noteSetUp} from './setUpEnd';
import {setUpEvent, type SetUpResult, type SetUpRun, type SetUpWish} from './setUpEvent';

/** The set-up under way, with what has been asked for since it began. */
let running: (SetUpRun & {asked?: SetUpWish}) | undefined;

let failures = 0;
let retry: ReturnType<typeof setTimeout> | undefined;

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

function tryAgainLater(wish: SetUpWish, {dispatch, isCurrent}: SetUpRun): void {
  failures += 1;
  retry = setTimeout(() => {
    if (isCurrent()) void dispatch(fetchAppInitInfo({refresh: wish.refresh}));
  }, growingPause(failures));
}

/** Only a start of the app lays the screens out in another direction, so all that was loaded is saved before it. */
function restartForDirection(): void {
  if (isRTL() === isRightToLeft(getAppLanguage())) return;
  persistor.flush();
  restartApp();
}

async function runSetUps(first: SetUpWish, run: NonNullable<typeof running>): Promise<void> {
  let hasNewContent = false;
  for (let wish: SetUpWish | undefined = first; wish && run.isCurrent(); wish = run.asked) {
    run.asked = undefined;
    clearTimeout(retry);
    const result = await setUp(wish, run);
    hasNewContent ||= result === 'loaded';
    if (result !== 'missing') failures = 0;
    else if (run.asked) run.asked = joined(wish, run.asked);
    else if (run.isCurrent()) tryAgainLater(wish, run);
  }
  if (hasNewContent && run.isCurrent()) restartForDirection();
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

    const run: NonNullable<typeof running> = {getState, dispatch, isCurrent: noteVisit()};
    running = run;
    const end = runSetUps(wish, run);
    noteSetUp(end);
    await end;
    if (running === run) running = undefined;
    return run.isCurrent() ? 1 : 0;
  },
  {outlivesStay: true},
);
