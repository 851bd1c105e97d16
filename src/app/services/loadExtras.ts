/*
 * Starts the loads that an event can do without at first: the lead form of the user's booth, the
 * form for rating meetings and the product categories. Each goes to untilAnswered under a key of
 * its own, and its result ends up in the store. loadExtras itself waits for none of them.
 */
import {untilAnswered} from '@/app/setup/untilAnswered';
import {findRow} from '@/core/storage/liveRows';
import {ExhibitorModel} from '@/core/storage/schemas/ExhibitorModel';
import {SponsorModel} from '@/core/storage/schemas/SponsorModel';
import {updateProductCategories} from '@/state/appEvent/appEventSlice';
import {setEventForm} from '@/state/appOther/appOtherSlice';
import {fetchLeadForm} from '@/state/appUser/appUserThunks';
import {fetchCategoryList} from '@/state/operations/companyOperations';
import {fetchEventFormById, required} from '@/state/requests';
import {store} from '@/state/store';

/** The form with which the user's booth qualifies its leads; nothing for people without a booth. */
function leadFormId(): number | null | undefined {
  const {appUser, appEvent} = store.getState();
  const {exhibitoridfk, sponsoridfk} = appUser.userInfo ?? {};
  if (!exhibitoridfk && !sponsoridfk) return undefined;
  // The exhibitor's id wins when the user has both kinds of booth.
  const booth = exhibitoridfk ? findRow(ExhibitorModel, exhibitoridfk) : findRow(SponsorModel, sponsoridfk);
  // An id of 0 or null, like a booth that isn't found, falls back to the event's own form.
  return booth?.leadretrievalformid || appEvent.eventInfo?.settings?.leadretrievalformid;
}

async function loadRatingForm(): Promise<void> {
  const formid = store.getState().appEvent.eventInfo?.settings?.meetingratingformid;
  if (formid) store.dispatch(setEventForm({meeting: required(await fetchEventFormById(formid))}));
}

async function loadCategories(): Promise<void> {
  store.dispatch(updateProductCategories(required(await fetchCategoryList())));
}

/** What an event needs beyond its set-up, but not at once. */
export function loadExtras(): void {
  const formid = leadFormId();
  // Without unwrap, the promise of a failed thunk would resolve, and the failure would pass for an
  // answer.
  if (formid) untilAnswered('leadForm', () => store.dispatch(fetchLeadForm(formid)).unwrap());
  untilAnswered('ratingForm', loadRatingForm);
  untilAnswered('categories', loadCategories);
}
