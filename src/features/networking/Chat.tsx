/*
 * Joins the chat's data with its header and the general conversation view. `useChat` delivers
 * everything; the parts about the partner and blocking go to the header, the rest straight on to
 * `Conversation`.
 */
import {useRoute} from '@react-navigation/native';
import {StyleSheet} from 'react-native';

import {NetworkAPI} from '@/core/http/NetworkAPI';
import {LanguageText} from '@/core/language/LanguageText';
import {type ScreenRoute} from '@/core/navigation/routes';
import {SKButton} from '@/core/ui/SKButton';
import {Conversation} from './components/Conversation';
import {useChat} from './useChat';
import {askToBlock, useChatHeader} from './useChatHeader';
import {chatTable} from './useChatInfo';

/** A conversation between two people. A tapped notice hands another one to the open screen: nothing of this one stays. */
export function Chat() {
  const {receiverid} = useRoute<ScreenRoute<'Chat'>>().params;
  return <ChatWith key={receiverid} receiverid={receiverid} />;
}

function ChatWith({receiverid}: {receiverid: number}) {
  const chat = useChat(receiverid);
  const {attendee, hasThread, isBlocked, setBlocked, ...conversation} = chat;
  useChatHeader({receiverid, attendee, hasThread, isBlocked, setBlocked});

  const {kBlockedByMe, kUserNotAvailableForNetworking} = LanguageText.dynamic;
  // Blocking comes first, and its notice can be tapped to unblock. The other one has no action and
  // also shows when there is no attendee record. If neither applies this is false, which is turned
  // into undefined below.
  const notice = isBlocked ? (
    <SKButton text={kBlockedByMe} onPress={() => askToBlock(false, setBlocked)} style={styles.notice} />
  ) : (
    !attendee?.isnetworking && <SKButton text={kUserNotAvailableForNetworking} style={styles.notice} />
  );
  return (
    <Conversation
      {...conversation}
      table={chatTable}
      partner={receiverid}
      mayModerate={!!NetworkAPI.userAccess.userIsAdmin}
      notice={notice || undefined}
    />
  );
}

const styles = StyleSheet.create({notice: {borderRadius: 0}});
