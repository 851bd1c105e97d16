/*
 * Decides from the store whether the profile form should open after login. In 'required' mode it
 * is asked for, with no way back, until a mandatory picture and the visible fields are filled in.
 * In 'none' mode it never is.
 */
import {Common} from '@/core/common/Common';
import {type FormFieldRecord} from '@/core/records/formRecords';
import {type UserRecord} from '@/core/records/userRecords';
import {profileKinds} from '@/features/profile/profileKinds';
import {selProfileForm, selUserInfo} from '@/state/appUser/appUserSelectors';
import {type RootState} from '@/state/store';
import {findMissing} from '@/ui/form/formFaults';

function isComplete({formsettings, profileurl}: UserRecord, form: FormFieldRecord[]) {
  if (formsettings?.profileimage_visibility === 'mandatory' && !profileurl) return false;
  const opened = Common.rearrangeFormItemsByDependency(form);
  return !findMissing(Common.visibleFields(opened, formsettings?.formlayout === 'sectionwise'), profileKinds);
}

/** Whether the event wants the user to see to the profile now, and whether the user may go back from it. */
export function profileToComplete(state: RootState): {disableBack: boolean} | undefined {
  const user = selUserInfo(state);
  const mode = state.appEvent.eventInfo?.settings?.custom_settings.open_profile_after_login;
  const form = selProfileForm(state);
  // Without a user or a form nothing can be judged yet, so nothing is demanded.
  if (mode === 'none' || !user || !form) return undefined;
  if (mode === 'required') return isComplete(user, form) ? undefined : {disableBack: true};
  // Every other mode, an unset one included, asks until `profileOpenedAfterLogin` is set, and lets
  // the user go back.
  return state.appSettings.profileOpenedAfterLogin ? undefined : {disableBack: false};
}
