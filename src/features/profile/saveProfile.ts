import isEqual from 'fast-deep-equal';

import {updateUserInfo} from '@/app/setup/updateUserInfo';
import {type FormFieldRecord} from '@/core/records/formRecords';
import {type UserRecord} from '@/core/records/userRecords';
import {ExhibitorModel} from '@/core/storage/schemas/ExhibitorModel';
import {SponsorModel} from '@/core/storage/schemas/SponsorModel';
import {storeCompany} from '@/features/exhibitors/storeCompany';
import {updateSpeakerByID} from '@/state/appOther/appOtherSlice';
import {selUserInfo} from '@/state/appUser/appUserSelectors';
import {fetchSuggestedContacts} from '@/state/appUser/appUserThunks';
import {fieldKey} from '@/state/forms/fieldKey';
import {logGamification} from '@/state/gamification/logGamification';
import {updateExhibitorProfile, updateSponsorProfile} from '@/state/operations/companyOperations';
import {updateUserProfile} from '@/state/operations/profileOperations';
import {updateSpeakerProfile} from '@/state/operations/speakerOperations';
import {store} from '@/state/store';
import {type ProfileFormTabRecord} from './profileForm';

type Parts = {
  /** The event's fields, all of them when one was changed: they lie in one column. */
  answers: FormFieldRecord[];
  /** Those that every profile has, as far as they were changed. */
  own: FormFieldRecord[];
  /** When the user has changed it here; there is a switch for it elsewhere as well. */
  isNetworking?: boolean;
  id: number;
  noteUnsent: (fieldId: string) => void;
};

const interestsOf = (user: Partial<UserRecord> | undefined) => user?.userinterests_by_appuserid?.length ?? 0;

async function savePersonal({answers, own, isNetworking, noteUnsent}: Parts): Promise<boolean> {
  const before = selUserInfo(store.getState());
  const user = await updateUserProfile(answers, own, isNetworking, noteUnsent);
  if (!user?.appuserid) return false;
  const hasNewPicture = Boolean(user.profileurl && !before?.profileurl);
  if (hasNewPicture || interestsOf(user) !== interestsOf(before)) {
    logGamification('completeprofile', undefined, hasNewPicture ? 'uploadimage' : 'addinterest');
  }
  await store.dispatch(updateUserInfo(user));
  // Whom the event suggests depends on the interests.
  void store.dispatch(fetchSuggestedContacts());
  return true;
}

const saves: Record<ProfileFormTabRecord['profiletype'], (parts: Parts) => Promise<boolean>> = {
  personal: savePersonal,
  async sponsor({answers, own, id, noteUnsent}) {
    const saved = await updateSponsorProfile(answers, own, id, noteUnsent);
    if (saved) storeCompany(SponsorModel, id, saved.obj);
    return Boolean(saved);
  },
  async exhibitor({answers, own, id, noteUnsent}) {
    const saved = await updateExhibitorProfile(answers, own, id, noteUnsent);
    if (saved) storeCompany(ExhibitorModel, id, saved.obj);
    return Boolean(saved);
  },
  async speaker({own, id, noteUnsent}) {
    const speaker = await updateSpeakerProfile(own, id, noteUnsent);
    if (speaker?.speakerid) store.dispatch(updateSpeakerByID(speaker));
    return Boolean(speaker?.speakerid);
  },
};

const isName = ({id}: FormFieldRecord) => id === 'firstname' || id === 'lastname';

/**
 * Sends what differs from the stored form. Gives the ids of the pictures that could not be sent though all else is
 * saved, or nothing when nothing was saved.
 */
export async function saveProfile(
  {profiletype, id}: Pick<ProfileFormTabRecord, 'profiletype' | 'id'>,
  form: readonly FormFieldRecord[],
  stored: readonly FormFieldRecord[],
): Promise<string[] | undefined> {
  const unsent: string[] = [];
  // What no chosen option reveals has no answer.
  const fields = form.map(field => (field.dependent ? {...field, value: undefined} : field));
  const before = new Map(stored.map(field => [fieldKey(field), field.value]));
  const changed = new Set(fields.filter(field => !isEqual(field.value, before.get(fieldKey(field)))));
  const answers = fields.filter(({taborder}) => taborder !== -1 && taborder !== -2);
  const own = fields.filter(({taborder}) => taborder === -1);
  // Both names together make a third one.
  const isRenamed = own.some(field => isName(field) && changed.has(field));
  const networking = answers.find(field => field.id === 'isnetworking' && changed.has(field));
  const isSaved = await saves[profiletype]({
    answers: answers.some(field => changed.has(field)) ? answers : [],
    own: own.filter(field => changed.has(field) || (isRenamed && isName(field))),
    isNetworking: networking && Boolean(networking.value) && networking.value !== '0',
    id,
    noteUnsent: fieldId => unsent.push(fieldId),
  });
  return isSaved ? unsent : undefined;
}
