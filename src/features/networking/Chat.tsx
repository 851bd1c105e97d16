import {useRoute} from '@react-navigation/native';
import {useCallback, useContext, useEffect, useRef, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {SafeAreaView} from 'react-native-safe-area-context';

import {NetworkAPI} from '@/core/http/NetworkAPI';
import {LanguageText} from '@/core/language/LanguageText';
import {type ScreenRoute} from '@/core/navigation/routes';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {ThemeContext} from '@/core/theme/ThemeContext';
import {SKButton} from '@/core/ui/SKButton';
import {SKKeyboardAvoidingView} from '@/core/ui/SKKeyboardAvoidingView';
import {Spinner} from '@/core/ui/Spinner';
import {ConversationList, type ConversationListRef} from '@/ui/lists/ConversationList';
import {ListEmptyComponent} from '@/ui/lists/ListEmptyComponent';
import {AppChatReply} from './components/AppChatReply';
import {ChatComposer, type ChatComposerRef} from './components/ChatComposer';
import {ChatMessage} from './components/ChatMessage';
import {NetworkingBlocker} from './components/NetworkingBlocker';
import {deleteMessage} from './messageStore';
import {showChatActions} from './showChatActions';
import {useChat} from './useChat';
import {askToBlock, useChatHeader} from './useChatHeader';
import {type ChatRow, chatTable} from './useChatInfo';

/** A conversation between two people. A tapped notice hands another one to the open screen: nothing of this one stays. */
export function Chat() {
  const {receiverid} = useRoute<ScreenRoute<'Chat'>>().params;
  return <Conversation key={receiverid} receiverid={receiverid} />;
}

/** The same before and after the message was sent. */
const keyOf = ({senderid, localchatid, chatid}: ChatRow) => `${senderid}/${localchatid || chatid}`;

function Conversation({receiverid}: {receiverid: number}) {
  useContext(ThemeContext);
  const chat = useChat(receiverid);
  const {chats, refreshing, fetchChats, findMessage, reveal, attendee, isBlocked, setBlocked} = chat;
  useChatHeader({receiverid, ...chat});
  const list = useRef<ConversationListRef>(null);
  const composer = useRef<ChatComposerRef>(null);
  const wanted = useRef<string>(undefined);
  const [answeredKey, setAnsweredKey] = useState<string>();
  const answered = answeredKey ? chats.find(message => keyOf(message) === answeredKey) : undefined;

  // A quoted message can lie before those that the list holds.
  useEffect(() => {
    if (wanted.current) list.current?.scrollToMessage(wanted.current);
    wanted.current = undefined;
  }, [chats]);

  // What was written during an absence comes all at once, and leaves the list short of the newest message.
  const atOpening = useRef<ChatRow[] | undefined>(chats);
  useEffect(() => {
    const before = atOpening.current;
    if (!before || chats.length === before.length) return;
    atOpening.current = undefined;
    const isNews = chats.at(-1)?.chatid === before.at(-1)?.chatid;
    if (isNews) setTimeout(() => list.current?.scrollToNewest(), 200);
  }, [chats]);

  const showMessage = useCallback(
    (message: ChatRow) => {
      wanted.current = keyOf(message);
      list.current?.scrollToMessage(wanted.current);
      reveal(message.chatid);
    },
    [reveal],
  );
  const act = useCallback((message: ChatRow, action?: {reply: true}) => {
    const replyAction = () => {
      setAnsweredKey(keyOf(message));
      composer.current?.focus();
    };
    if (action) return replyAction();
    showChatActions({
      ...message,
      showdelete: NetworkAPI.userAccess.userIsAdmin,
      replyAction,
      deleteAction: () => deleteMessage(chatTable, message.chatid, message.localchatid),
    });
  }, []);

  const sendText = async (text: string) => {
    const isDone = !text || (await chat.sendText(text, answered?.chatid));
    if (isDone) {
      setAnsweredKey(undefined);
      list.current?.scrollToNewest();
    }
    return isDone;
  };

  const {kEmptyConversation, kStartConversation, kBlockedByMe, kUserNotAvailableForNetworking} = LanguageText.dynamic;
  const spinner = <Spinner size={32} style={CommonStyles.alignSelfCenter} />;
  return (
    <SKKeyboardAvoidingView shiftKB style={[CommonStyles.flexOne, BackgroundColor(SKColors.grey50)]}>
      <View style={CommonStyles.flexOne}>
        <ConversationList
          ref={list}
          messages={chats}
          keyOf={keyOf}
          kindOf={({chattype}) => chattype}
          renderMessage={(message, older) => (
            <ChatMessage
              message={message}
              isFirstOfDay={older?.senddate !== message.senddate}
              quoted={message.parentid ? findMessage(message.parentid) : undefined}
              onQuote={showMessage}
              onAction={act}
            />
          )}
          header={refreshing && chats.length ? spinner : undefined}
          empty={
            refreshing ? (
              spinner
            ) : (
              <ListEmptyComponent
                image={images.blankContents.noMessages}
                title={kEmptyConversation}
                subtitle={kStartConversation}
              />
            )
          }
          onOldestNear={() => void fetchChats()}
          contentContainerStyle={CommonStyles.paddingAverage}
        />
      </View>
      <SafeAreaView edges={['bottom']} style={BackgroundColor()}>
        {isBlocked ? (
          <SKButton text={kBlockedByMe} onPress={() => askToBlock(false, setBlocked)} style={styles.notice} />
        ) : !attendee?.isnetworking ? (
          <SKButton text={kUserNotAvailableForNetworking} style={styles.notice} />
        ) : (
          <>
            {answered && <AppChatReply {...answered} showActions={() => setAnsweredKey(undefined)} />}
            <ChatComposer
              ref={composer}
              onText={sendText}
              onMedia={(path, mime, caption) => void chat.sendMedia(path, mime, caption)}
            />
          </>
        )}
        <NetworkingBlocker />
      </SafeAreaView>
    </SKKeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({notice: {borderRadius: 0}});
