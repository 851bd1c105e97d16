import {useCallback} from 'react';
import {View} from 'react-native';

import {memo} from '@/core/theme/memo';
import {shownTime, type TalkMessage} from '../messageStore';
import {AppChatCell} from './AppChatCell';
import {AppChatReplyPreview} from './AppChatReply';
import {MessageDay} from './MessageDay';

type ChatMessageProps = {
  message: TalkMessage;
  isFirstOfDay: boolean;
  /** The message that this one answers. */
  quoted?: TalkMessage;
  onQuote: (message: TalkMessage) => void;
  /** Missing where nothing can be done with a message. */
  onAction?: (message: TalkMessage, action?: {reply: true}) => void;
};

/** A message of a conversation, under its day when it is the first of that. */
export const ChatMessage = memo(function ChatMessage({
  message,
  isFirstOfDay,
  quoted,
  onQuote,
  onAction,
}: ChatMessageProps) {
  // Where and in which language it was received says nothing about where it is read.
  const {senddate, sendtime} = shownTime(message.sendon);
  const showActions = useCallback((action?: {reply: true}) => onAction?.(message, action), [message, onAction]);
  return (
    <View>
      {isFirstOfDay && <MessageDay day={senddate} />}
      <AppChatCell
        {...message}
        sendtime={sendtime}
        replyTo={quoted && <AppChatReplyPreview {...quoted} showActions={() => onQuote(quoted)} />}
        showActions={onAction && showActions}
      />
    </View>
  );
});
