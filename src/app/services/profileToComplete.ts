import {type UserRecord} from '@/core/records/userRecords';
import {selUserInfo} from '@/state/appUser/appUserSelectors';
import {findMissing, openForm, visibleFields} from '@/state/forms/formLogic';
import {type RootState} from '@/state/store';

function isComplete({formsettings, profileurl, form_responses: form = [], userinterests_by_appuserid}: UserRecord) {
  if (formsettings?.profileimage_visibility === 'mandatory' && !profileurl) return false;
  // The form's own copy of the interests can be older than the user's list.
  const interests = userinterests_by_appuserid?.map(({interestid}) => interestid);
  const fields = openForm(form.map(field => (field.id === 'interest' ? {...field, value: interests} : field)));
  return !findMissing(visibleFields(fields, formsettings?.formlayout === 'sectionwise'));
}

/** Whether the event wants the user to see to the profile now, and whether the user may go back from it. */
export function profileToComplete(state: RootState): {disableBack: boolean} | undefined {
  const user = selUserInfo(state);
  const mode = state.appEvent.eventInfo?.settings?.custom_settings.open_profile_after_login;
  if (mode === 'none' || !user?.form_responses) return undefined;
  if (mode === 'required') return isComplete(user) ? undefined : {disableBack: true};
  return state.appSettings.profileOpenedAfterLogin ? undefined : {disableBack: false};
}
