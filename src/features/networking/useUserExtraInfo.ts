import {useCallback, useMemo} from 'react';

import {parseJson} from '@/core/common/parseJson';
import {type UserRecord} from '@/core/records/userRecords';
import {createRealmObjects} from '@/core/storage/database';
import {useLiveRow} from '@/core/storage/liveRows';
import {UserExtraInfoModel} from '@/core/storage/schemas/UserExtraInfoModel';

/** What a profile page reads. Other columns, such as badge codes, don't belong on somebody else's device. */
const KEPT = [
  'appuserid',
  'username',
  'firstname',
  'lastname',
  'form_responses',
  'userinterests_by_appuserid',
] as const satisfies (keyof UserRecord)[];

export type KeptProfile = Pick<UserRecord, (typeof KEPT)[number]>;

/** The last known details of another user, which show until the back end has answered. */
export function useUserExtraInfo(userid: number) {
  const stored = useLiveRow(UserExtraInfoModel, userid)?.info;
  const info = useMemo(() => parseJson<KeptProfile>(stored), [stored]);
  const saveData = useCallback((id: number, type: 'attendee', profile: KeptProfile) => {
    const kept = Object.fromEntries(KEPT.map(column => [column, profile[column]]));
    createRealmObjects(UserExtraInfoModel, [{id, type, info: JSON.stringify(kept)}], 'id');
  }, []);
  return {info, saveData};
}
