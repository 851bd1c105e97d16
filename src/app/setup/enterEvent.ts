import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {type EventRow} from '@/core/records/eventRecords';
import {updateEventInfo} from '@/state/appUser/signInOperations';
import {store} from '@/state/store';

/** Takes the user into an event, as a guest as long as nobody is signed in. */
export async function enterEvent(row: EventRow): Promise<void> {
  await store.dispatch(updateEventInfo(row));
  Events.trigger(EventNames.UserStateChanged, true);
}
