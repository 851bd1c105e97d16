import {useCallback, useEffect, useMemo, useState} from 'react';

import {type CommunityMemberRecord, type CommunityMemberStatus} from '@/core/records/socialRecords';
import {selUserState} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {fetchCommunityMembers, updateCommunityMemberStatus} from '@/state/operations/communityOperations';

/** The members of a private community. Its administrators also see who asks to join, and decide about both. */
export function useCommunityMembers(id: number) {
  const {isAdmin} = useAppSelector(selUserState);
  const [members, setMembers] = useState<CommunityMemberRecord[]>([]);

  useEffect(() => {
    let isWanted = true;
    void fetchCommunityMembers(id, isAdmin).then(rows => isWanted && setMembers(rows));
    return () => {
      isWanted = false;
    };
  }, [id, isAdmin]);

  const changeStatus = useCallback(
    async (userid: number, status: CommunityMemberStatus) => {
      if (!(await updateCommunityMemberStatus(id, userid, status))) return;
      setMembers(held => held.filter(({useridfk}) => useridfk !== userid));
      const rows = await fetchCommunityMembers(id, isAdmin);
      // Without an answer the others stay in sight.
      if (rows.length) setMembers(rows);
    },
    [id, isAdmin],
  );
  return useMemo(
    () => ({
      requests: members.filter(({status}) => status === 'requested'),
      members: members.filter(({status}) => status === 'accepted'),
      changeStatus,
    }),
    [members, changeStatus],
  );
}
