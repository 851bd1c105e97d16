/*
 * Loads the people of one community and splits them by status into requests and members. A
 * decision is sent first and then written into the held answer, so the person moves between the
 * two lists without another fetch.
 */
import {useAnswer} from '@/core/http/useAnswer';
import {type CommunityMemberStatus} from '@/core/records/socialRecords';
import {fetchCommunityMembers, updateCommunityMemberStatus} from '@/state/operations/communityOperations';

/** The members of a private community. Its administrators also see who asks to join, and decide about both. */
export function useCommunityMembers(id: number, isAdmin?: boolean) {
  const {value: people, hasFailed, ask, change} = useAnswer(fetchCommunityMembers, [id, isAdmin]);

  const changeStatus = async (userid: number, status: CommunityMemberStatus) => {
    // A falsy result leaves the held people as they were.
    if (!(await updateCommunityMemberStatus(id, userid, status))) return;
    await change(held => held.map(person => (person.useridfk === userid ? {...person, status} : person)));
  };
  // Before the first answer both lists are empty.
  return {
    requests: people?.filter(({status}) => status === 'requested') ?? [],
    members: people?.filter(({status}) => status === 'accepted') ?? [],
    hasFailed,
    refresh: () => void ask(),
    changeStatus,
  };
}
