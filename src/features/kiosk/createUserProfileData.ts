import {parseJson} from '@/core/common/parseJson';

const answers = {
  phone: 'phonenumber',
  facebooklink: 'facebook',
  biography: 'biography',
  institution: 'company',
  jobtitle: 'designation',
  twitterlink: 'twitter',
  linkedinlink: 'linkedin',
  country: 'country',
} as const;

type ProfileData = Partial<Record<keyof typeof answers, string>>;

/** An attendee with what their form says of them, under the names that profiles have. */
export function createUserProfileData<Row extends {form_values?: string | null}>(row: Row): Row & ProfileData {
  const given = parseJson<Record<string, unknown>>(row.form_values);
  if (!given) return {...row};
  const read = Object.entries(answers).map(([name, answer]) => [name, String(given[answer] ?? '')]);
  return {...row, ...Object.fromEntries(read)};
}
