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

/** The event's screens leave the tree with the first drawing after the state was reset. */
const OLD_SCREENS_MS = 100;

/** Nobody who leaves waits longer for what has to be sent. */
const SENDING_LIMIT_MS = 15_000;

// Whoever has shown it around a request does not come to take it away.
onStayEnd(() => Hud.hideHud());

/** Nothing that fails must hold the user in the event. */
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
    // Leads that could not be sent yet are there again after the next sign-in.
    database.deleteAll(OfflineLeadModel);
    database.commitTransaction();
  } catch (error) {
    if (database?.isInTransaction) database.cancelTransaction();
    crashReports.record('The database was not emptied', String(error));
  }
}

/** Sends what the user has collected for others, for as long as the session holds. The rest waits for the user's return. */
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

/** Removes what an exit has left behind during which the app ended. Gives where the user was going. */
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
    const arrivals = exit.isRefused ? [] : draftsOnTheirWay();
    if (!arrivals.length) endStay();
    openExit(exit);
    pauseLiveRows();
    Events.trigger(EventNames.ExitingFromEvent);
    [...ScreenOverlayManager.shared.arrPopupIds].forEach(id => attempt(() => ScreenOverlayManager.hide(id)));

    if (arrivals.length) {
      // A post whose photos are still being sent would not go out after the end of the stay.
      Hud.showHud();
      await Promise.race([Promise.allSettled(arrivals), pause(SENDING_LIMIT_MS)]);
      endStay();
    }
    if (!exit.isRefused) await sendWaiting();
    await signDeviceOut();
    await removeEvent();
    // What began while the event was being left belongs to it as well.
    endStay();
    return true;
  },
  {outlivesStay: true},
);

export type LeaveOperation = typeof leave;

let running: ReturnType<ReturnType<typeof leave>> | undefined;

export const isLeaving = () => running !== undefined;

/**
 * Takes the device out of the event. Open overlays are gone when the dispatch returns, so an alert that the caller
 * shows next stays. A second call joins the running exit: of its own, it would end within the next event.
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
