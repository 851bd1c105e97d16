import {pause} from '@/core/common/pause';
import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {endStay, onStayEnd} from '@/core/stay';
import {openRealmInstance} from '@/core/storage/database';
import {pauseLiveRows, resumeLiveRows} from '@/core/storage/liveRows';
import {OfflineLeadModel} from '@/core/storage/schemas/OfflineLeadModel';
import {Hud} from '@/core/ui/Hud';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {buildValue} from '@/platform/buildConfig';
import {crashReports} from '@/platform/crashReports';
import {draftsOnTheirWay} from '@/state/appDrafts/drafts';
import {selUserId} from '@/state/appUser/appUserSelectors';
import {signDeviceOut} from '@/state/appUser/deviceRegistration';
import {createOperation} from '@/state/createOperation';
import {eventBasedAppSetup} from '@/state/dictionaries/eventBasedAppSetup';
import {executeAttendeeCheckinQueue} from '@/state/operations/checkinOperations';
import {sendLeadsBeforeLeaving} from '@/state/operations/leadSync';
import {type AppDispatch, persistor, type RootState} from '@/state/store';
import {closeExit, type Exit, findExit, openExit} from './openExit';

/** The event's screens go with the first drawing after the reset. Until then their lists must not read the database. */
const OLD_SCREENS_MS = 100;

/** How long an exit waits for drafts that are being sent, and then again for leads and check-ins. */
const SENDING_LIMIT_MS = 15_000;

// Whoever has shown the busy layer during a request can't hide it: after the stay, no line behind the request runs.
onStayEnd(() => Hud.hideHud());

/** A failure is noted and the exit goes on, or the user could never leave the event. */
function attempt(work: () => void): void {
  try {
    work();
  } catch (error) {
    crashReports.record('An exit did not do all', String(error));
  }
}

function emptyDatabase(): void {
  let database: ReturnType<typeof openRealmInstance> | undefined;
  try {
    database = openRealmInstance();
    if (!database.isInTransaction) database.beginTransaction();
    // All but the leads that could not be sent yet. They wait for their owner's next sign-in.
    database.deleteAll(OfflineLeadModel);
    database.commitTransaction();
  } catch (error) {
    if (database?.isInTransaction) database.cancelTransaction();
    crashReports.record('The database was not emptied', String(error));
  }
}

/** Sends waiting leads and check-ins while the session is valid. What can't be sent waits for the user's return. */
async function sendWaiting(): Promise<void> {
  if (!NetworkAPI.userAccess.isConnected) return;
  await Promise.race([
    Promise.allSettled([sendLeadsBeforeLeaving(), executeAttendeeCheckinQueue()]),
    pause(SENDING_LIMIT_MS),
  ]);
  endStay();
}

async function removeEvent(): Promise<void> {
  emptyDatabase();
  await eventBasedAppSetup({reset: true, language: buildValue('DEFAULT_LANGUAGE')});
}

/** Does the rest of an exit during which the app ended. Gives the event to which the user was changing, if any. */
export async function finishExit(): Promise<Exit['next']> {
  const exit = findExit();
  if (!exit || isLeaving()) return undefined;
  await removeEvent();
  closeExit();
  return exit.next;
}

const leave = createOperation(
  'exitFromEvent',
  async (exit: Exit) => {
    // The end of the stay also ends what is being sent, such as a post whose photos take long. So that comes first.
    const arrivals = exit.isRefused ? [] : draftsOnTheirWay();
    if (!arrivals.length) endStay();
    openExit(exit);
    pauseLiveRows();
    Events.trigger(EventNames.ExitingFromEvent);
    [...ScreenOverlayManager.shared.arrPopupIds].forEach(id => attempt(() => ScreenOverlayManager.hide(id)));

    if (arrivals.length) {
      Hud.showHud();
      await Promise.race([Promise.allSettled(arrivals), pause(SENDING_LIMIT_MS)]);
      endStay();
    }
    if (!exit.isRefused) await sendWaiting();
    await signDeviceOut();
    await removeEvent();
    // Once more, for the requests that have begun since: their answers must not reach the next event.
    endStay();
    return true;
  },
  {outlivesStay: true},
);

export type LeaveOperation = typeof leave;

let running: ReturnType<ReturnType<typeof leave>> | undefined;

export const isLeaving = () => running !== undefined;

/**
 * Takes the user and the device out of the event. Overlays are closed before the dispatch returns, so the caller can show
 * an alert right after it. A call during an exit joins that one: a second exit would throw the user out of the next event.
 */
export const exitFromEvent =
  (way: Exit = {}) =>
  (dispatch: AppDispatch, getState: () => RootState) => {
    if (running) return running;
    const exit = dispatch(leave({userid: selUserId(getState()), ...way}));
    running = exit;
    void exit.finally(() => {
      running = undefined;
      persistor.flush();
      closeExit();
      setTimeout(resumeLiveRows, OLD_SCREENS_MS);
    });
    return exit;
  };
