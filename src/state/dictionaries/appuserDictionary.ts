import {parseJson} from '@/core/common/parseJson';
import {type UserRecord, type UserRow} from '@/core/records/userRecords';
import {recordOf} from './pickColumns';

const COLUMNS: (keyof UserRecord)[] = [
  'appuserid',
  'email',
  'username',
  'firstname',
  'lastname',
  'jobtitle',
  'institution',
  'phone',
  'session_token',
  'audiourl',
  'videourl',
  'coverimage',
  'profileurl',
  'frameurl',
  'exhibitoridfk',
  'sponsoridfk',
  'speakeridfk',
  'language',
  'logindeviceid',
  'userattachments',
  'usercategory',
  'usercategory_name',
  'userinterests_by_appuserid',
  'userqrstring',
  'externalqr',
  'form_responses',
  'formlayout',
  'profileimage_visibility',
  'formsettings',
  'gamification_teams',
  'my_tickets',
  'my_sessions',
  'isadmin',
  'issuperadmin',
  'isreviewer',
  'isnetworking',
  'isinvisible',
  'isactive',
  'userwaitlistmode',
  'ismeetingavailable',
  'displayfullname',
  'show_qr',
  'show_email',
  'show_phone',
  'show_social',
];

/** Turns a user row of the back end into the record that the app keeps. */
export function appuserDictionary(row: UserRow): UserRecord {
  const user = recordOf<UserRecord>(row, COLUMNS);
  if (!user.form_responses && row.responses) {
    const responses = parseJson<UserRecord['form_responses']>(row.responses);
    if (responses) user.form_responses = responses;
  }
  const {form_responses: responses} = user;
  if (Array.isArray(responses)) {
    const answer = (name: string) => responses.find(field => field.name === name)?.value as string | undefined;
    // Both are written even without an answer: merged over an older record, they must take the old value away.
    user.jobtitle = answer('designation');
    user.institution = answer('company');
  }
  return user;
}
