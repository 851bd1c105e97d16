import {performWithNetworkingStatusCheck} from '@/app/consent/performWithNetworkingStatusCheck';
import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {onePerKey} from '@/core/onePerKey';
import {type CommunityRecord} from '@/core/records/socialRecords';
import {askFirst} from '@/core/ui/askFirst';
import {fetchCommunities, followCommunity} from '@/state/appNetworking/appNetworkingThunks';
import {selIsAdmin} from '@/state/appUser/appUserSelectors';
import {sendJoinRequestToCommunity} from '@/state/operations/communityOperations';
import {store} from '@/state/store';

/** Offers to ask for admission to a community, or to take that back. */
export function offerToJoin({communitycategoryid, categoryname, description, member_status}: CommunityRecord): void {
  const {kCancelRequestText, kRequestToJoinText} = LanguageText.dynamic;
  const hasAsked = member_status?.status === 'requested';
  const send = async () => {
    await sendJoinRequestToCommunity(communitycategoryid, member_status?.id, hasAsked);
    // Also after a refusal: somebody may have answered the request meanwhile.
    void store.dispatch(fetchCommunities());
  };
  performWithNetworkingStatusCheck(() =>
    askFirst(
      {
        title: Common.parseCurrentLanguageContent(categoryname),
        desc: Common.parseCurrentLanguageContent(description ?? ''),
        primary: hasAsked ? kCancelRequestText : kRequestToJoinText,
      },
      send,
    ),
  );
}

/** Opens a community for its members and for administrators. Everybody else is offered to join it. */
export function openCommunity(community: CommunityRecord): void {
  const {communitycategoryid: id, type, ismember} = community;
  if (!ismember && !selIsAdmin(store.getState())) return offerToJoin(community);
  return NavigationUtil.navigate(type === 'group' ? 'CommunityChat' : 'CommunityDetails', {id});
}

const runAlone = onePerKey<number>();

/** Follows a community, or ends that. Taps before the answer do nothing. */
export const toggleFollow = ({communitycategoryid: categoryid, followid}: CommunityRecord) =>
  runAlone(categoryid, () => store.dispatch(followCommunity({categoryid, followid})));
