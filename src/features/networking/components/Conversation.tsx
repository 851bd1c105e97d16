import {type ReactElement, useCallback, useEffect, useRef} from 'react';
import {View} from 'react-native';
import {SafeAreaView} from 'react-native-safe-area-context';

import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKKeyboardAvoidingView} from '@/core/ui/SKKeyboardAvoidingView';
import {Spinner} from '@/core/ui/Spinner';
import {noAnswerTexts} from '@/state/operations/noAnswerTexts';
import {showError} from '@/state/operations/showError';
import {ConversationList, type ConversationListRef} from '@/ui/lists/ConversationList';
import {ListEmptyComponent} from '@/ui/lists/ListEmptyComponent';
import {deleteMessage, type MessageTable, shownTime, type TalkMessage} from '../messageStore';
import {showChatActions} from '../showChatActions';
import {useMessageNews} from '../useMessageNews';
import {ChatComposer, type ChatComposerRef} from './ChatComposer';
import {ChatMessage} from './ChatMessage';
import {NetworkingBlocker} from './NetworkingBlocker';

type ConversationProps = {
  table: MessageTable;
  /** With whom or in which group the user talks. */
  partner: number | string;
  /** Newest first. */
  chats: TalkMessage[];
  refreshing: boolean;
  /** Whether an empty conversation is one in which nothing was said. */
  isKnown: boolean;
  fetchChats: () => Promise<void>;
  /** A message by either of its ids. */
  findMessage: (id: number) => TalkMessage | undefined;
  reveal: (id: number) => void;
  /** Both give false when the message could not even be written down. */
  sendText: (text: string, parentid?: number) => Promise<boolean>;
  sendMedia: (path: string, mime: string, caption?: string) => Promise<boolean>;
  /** The user may also delete what others wrote. */
  mayModerate?: boolean;
  /** What the organisers' help desk says, to which everybody may write. */
  desk?: {title: string; subtitle: string; placeholder: string};
  /** Stands where the user may not write; null for nothing. */
  notice?: ReactElement | null;
};

/** The same before and after the message was sent. */
const keyOf = ({senderid, localchatid, chatid}: TalkMessage) => `${senderid}/${localchatid || chatid}`;

const dayOf = ({sendon}: TalkMessage) => shownTime(sendon).senddate;

/** Messages between two people or in a group, and the field to write others. */
export function Conversation({
  table,
  partner,
  chats,
  refreshing,
  isKnown,
  fetchChats,
  findMessage,
  reveal,
  sendText,
  sendMedia,
  mayModerate,
  desk,
  notice,
}: ConversationProps) {
  const list = useRef<ConversationListRef>(null);
  const composer = useRef<ChatComposerRef>(null);
  const wanted = useRef<string>(undefined);

  useMessageNews(chats[0], keyOf);

  // A quoted message can lie before those that the list holds.
  useEffect(() => {
    if (wanted.current) list.current?.scrollToMessage(wanted.current);
    wanted.current = undefined;
  }, [chats]);

  // What was written during an absence comes all at once, and leaves the list short of the newest message.
  const atOpening = useRef<TalkMessage[] | undefined>(chats);
  useEffect(() => {
    const before = atOpening.current;
    if (!before || chats.length === before.length) return;
    atOpening.current = undefined;
    const isNews = chats.at(-1)?.chatid === before.at(-1)?.chatid;
    if (isNews) setTimeout(() => list.current?.scrollToNewest(), 200);
  }, [chats]);

  const showMessage = useCallback(
    (message: TalkMessage) => {
      wanted.current = keyOf(message);
      list.current?.scrollToMessage(wanted.current);
      reveal(message.chatid);
    },
    [reveal],
  );
  const act = useCallback(
    (message: TalkMessage, action?: {reply: true}) => {
      const replyAction = () => composer.current?.answer(keyOf(message));
      if (action) return replyAction();
      showChatActions({
        ...message,
        showdelete: mayModerate,
        replyAction,
        deleteAction: () => deleteMessage(table, message.chatid, message.localchatid),
      });
    },
    [mayModerate, table],
  );

  const send = async (text: string, answeredId?: number) => {
    const isDone = !text || (await sendText(text, answeredId));
    if (isDone) list.current?.scrollToNewest();
    else showError();
    return isDone;
  };
  const sendFile = async (path: string, mime: string, caption?: string) => {
    const isKept = await sendMedia(path, mime, caption);
    if (!isKept) showError();
    return isKept;
  };

  const {kEmptyConversation, kStartConversation} = LanguageText.dynamic;
  const invitation = desk ?? {title: kEmptyConversation, subtitle: kStartConversation};
  const emptyTexts = isKnown ? invitation : noAnswerTexts();
  const spinner = <Spinner size={32} style={CommonStyles.alignSelfCenter} />;
  return (
    <SKKeyboardAvoidingView shiftKB style={[CommonStyles.flexOne, BackgroundColor(SKColors.grey50)]}>
      <View style={[CommonStyles.flexOne, CommonStyles.narrow]}>
        <ConversationList
          ref={list}
          messages={chats}
          keyOf={keyOf}
          kindOf={({chattype}) => chattype}
          renderMessage={(message, older) => (
            <ChatMessage
              message={message}
              isFirstOfDay={!older || dayOf(older) !== dayOf(message)}
              quoted={message.parentid ? findMessage(message.parentid) : undefined}
              onQuote={showMessage}
              onAction={table.remove && act}
            />
          )}
          header={refreshing && chats.length ? spinner : undefined}
          empty={refreshing ? spinner : <ListEmptyComponent image={images.blankContents.noMessages} {...emptyTexts} />}
          onOldestNear={() => void fetchChats()}
          contentContainerStyle={CommonStyles.paddingAverage}
        />
      </View>
      {notice !== null && (
        <SafeAreaView edges={['bottom']} style={BackgroundColor()}>
          {notice ?? (
            <View style={CommonStyles.narrow}>
              <ChatComposer
                ref={composer}
                key={partner}
                name={`${table.columns.conversation} ${partner}`}
                findMessage={key => chats.find(message => keyOf(message) === key)}
                placeholder={desk?.placeholder}
                onText={send}
                onMedia={sendFile}
              />
            </View>
          )}
          {!desk && <NetworkingBlocker />}
        </SafeAreaView>
      )}
    </SKKeyboardAvoidingView>
  );
}
