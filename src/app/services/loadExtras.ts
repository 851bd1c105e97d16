import {findRow} from '@/core/storage/liveRows';
import {ExhibitorModel} from '@/core/storage/schemas/ExhibitorModel';
import {SponsorModel} from '@/core/storage/schemas/SponsorModel';
import {updateProductCategories} from '@/state/appEvent/appEventSlice';
import {setEventForm} from '@/state/appOther/appOtherSlice';
import {fetchLeadForm} from '@/state/appUser/appUserThunks';
import {fetchCategoryList} from '@/state/operations/companyOperations';
import {fetchEventFormById} from '@/state/requests';
import {store} from '@/state/store';

/** The form with which the user's booth qualifies its leads; nothing for people without a booth. */
function leadFormId(): number | null | undefined {
  const {appUser, appEvent} = store.getState();
  const {exhibitoridfk, sponsoridfk} = appUser.userInfo ?? {};
  if (!exhibitoridfk && !sponsoridfk) return undefined;
  const booth = exhibitoridfk ? findRow(ExhibitorModel, exhibitoridfk) : findRow(SponsorModel, sponsoridfk);
  return booth?.leadretrievalformid || appEvent.eventInfo?.settings?.leadretrievalformid;
}

async function loadRatingForm(): Promise<void> {
  const formid = store.getState().appEvent.eventInfo?.settings?.meetingratingformid;
  const meeting = formid ? await fetchEventFormById(formid) : undefined;
  if (meeting) store.dispatch(setEventForm({meeting}));
}

async function loadCategories(): Promise<void> {
  const categories = await fetchCategoryList();
  if (categories) store.dispatch(updateProductCategories(categories));
}

/** What an event needs beyond its set-up, but not at once. */
export function loadExtras(): void {
  const formid = leadFormId();
  if (formid) void store.dispatch(fetchLeadForm(formid));
  void loadRatingForm();
  void loadCategories();
}
