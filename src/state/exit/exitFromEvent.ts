import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {openRealmInstance} from '@/core/storage/database';
import {pauseLiveRows, resumeLiveRows} from '@/core/storage/liveRows';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {buildValue} from '@/platform/buildConfig';
import {crashReports} from '@/platform/crashReports';
import {signDeviceOut} from '@/state/appUser/deviceRegistration';
import {createOperation} from '@/state/createOperation';
import {eventBasedAppSetup} from '@/state/dictionaries/eventBasedAppSetup';
import {endStay} from '@/state/stay';
import {type AppDispatch} from '@/state/store';

/** The event's screens leave the tree with the first drawing after the state was reset. */
const OLD_SCREENS_MS = 100;

/** A database that refuses must not hold the user in the event. */
function emptyDatabase(): void {
  let database: ReturnType<typeof openRealmInstance> | undefined;
  try {
    database = openRealmInstance();
    if (!database.isInTransaction) database.beginTransaction();
    database.deleteAll();
    database.commitTransaction();
  } catch (error) {
    if (database?.isInTransaction) database.cancelTransaction();
    crashReports.record('The database was not emptied', String(error));
  }
}

const leave = createOperation(
  'exitFromEvent',
  async () => {
    endStay();
    pauseLiveRows();
    Events.trigger(EventNames.ExitingFromEvent);
    [...ScreenOverlayManager.shared.arrPopupIds].forEach(id => ScreenOverlayManager.hide(id));

    await signDeviceOut();
    emptyDatabase();
    await eventBasedAppSetup({reset: true, language: buildValue('DEFAULT_LANGUAGE')});
    // What began while the event was being left belongs to it as well.
    endStay();
    return true;
  },
  {outlivesStay: true},
);

export type LeaveOperation = typeof leave;

let running: ReturnType<ReturnType<typeof leave>> | undefined;

/**
 * Takes the device out of the event. Open overlays are gone when the dispatch returns, so an alert that the caller
 * shows next stays. A second call joins the running exit: of its own, it would end within the next event.
 */
export const exitFromEvent = () => (dispatch: AppDispatch) => {
  if (running) return running;
  const exit = dispatch(leave());
  running = exit;
  void exit.finally(() => {
    running = undefined;
    setTimeout(resumeLiveRows, OLD_SCREENS_MS);
  });
  return exit;
};
