/*
 * Opens the conversation of one community behind its gate, keyed by id so that another community
 * starts with fresh state.
 */
import {useRoute} from '@react-navigation/native';

import {type ScreenRoute} from '@/core/navigation/routes';
import {CommunityConversation} from './components/CommunityConversation';
import {CommunityGate} from './components/CommunityGate';

/** A community that is one long conversation. */
export function CommunityChat() {
  const {id} = useRoute<ScreenRoute<'CommunityChat'>>().params;
  return (
    <CommunityGate id={id}>
      <CommunityConversation key={id} id={id} />
    </CommunityGate>
  );
}
