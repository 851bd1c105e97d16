import {parseRecord} from '@/core/common/parseJson';

type ProfileData = {institution: string; jobtitle: string};

/** What an attendee's form says of their work, under the names that profiles have. */
export function createUserProfileData({form_values}: {form_values?: string | null}): ProfileData {
  const {company, designation} = parseRecord(form_values);
  return {institution: String(company ?? ''), jobtitle: String(designation ?? '')};
}
