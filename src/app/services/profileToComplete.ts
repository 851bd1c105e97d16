import {Common} from '@/core/common/Common';
import type {FormFieldRecord} from '@/core/records/formRecords';
import {selUserInfo} from '@/state/appUser/appUserSelectors';
import type {RootState} from '@/state/store';

export function isFormComplete(fields: readonly FormFieldRecord[]): boolean {
  return !fields.some(field => field.required && !field.dependent && !Common.isHavingContent(field.value));
}

/** Whether the event wants the user to look at the profile now, and whether the user may put it off. */
export function profileToComplete(state: RootState): {disableBack: boolean} | undefined {
  const user = selUserInfo(state);
  const mode = state.appEvent.eventInfo?.settings?.custom_settings.open_profile_after_login;
  if (mode === 'none' || !user?.form_responses) return undefined;
  if (mode !== 'required') return state.appSettings.profileOpenedAfterLogin ? undefined : {disableBack: false};

  const isPictureMissing = user.formsettings?.profileimage_visibility === 'mandatory' && !user.profileurl;
  return isPictureMissing || !isFormComplete(user.form_responses) ? {disableBack: true} : undefined;
}
