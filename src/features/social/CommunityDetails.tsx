/*
 * Shows a community behind its gate, choosing the view by its type: 'group' gives the
 * conversation, others the details page. Both are keyed by id, so another community starts afresh.
 */
import {useRoute} from '@react-navigation/native';

import {type ScreenRoute} from '@/core/navigation/routes';
import {selCommunityWithId} from '@/state/appNetworking/appNetworkingSelectors';
import {useAppSelector} from '@/state/hooks';
import {CommunityConversation} from './components/CommunityConversation';
import {CommunityDetailsUI} from './components/CommunityDetailsUI';
import {CommunityGate} from './components/CommunityGate';

/** A community. Links, pushes and tabs lead here to those as well that are one long conversation. */
export function CommunityDetails() {
  const {id} = useRoute<ScreenRoute<'CommunityDetails'>>().params;
  // This can be undefined, and then the gate stands without content.
  const community = useAppSelector(selCommunityWithId(id));
  return (
    <CommunityGate id={id}>
      {community?.type === 'group' ? (
        <CommunityConversation key={id} id={id} />
      ) : (
        community && <CommunityDetailsUI key={id} community={community} />
      )}
    </CommunityGate>
  );
}
