import {memo, useCallback} from 'react';
import {View} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {AppChatCell} from './AppChatCell';
import {AppChatReplyPreview} from './AppChatReply';
import {type TalkMessage} from './Conversation';

type ChatMessageProps = {
  message: TalkMessage;
  isFirstOfDay: boolean;
  /** The message that this one answers. */
  quoted?: TalkMessage;
  onQuote: (message: TalkMessage) => void;
  onAction: (message: TalkMessage, action?: {reply: true}) => void;
};

/** A message of a conversation, under its day when it is the first of that. */
export const ChatMessage = memo(function ChatMessage({
  message,
  isFirstOfDay,
  quoted,
  onQuote,
  onAction,
}: ChatMessageProps) {
  const showActions = useCallback((action?: {reply: true}) => onAction(message, action), [message, onAction]);
  return (
    <View>
      {isFirstOfDay && (
        <SKTextLabel
          text={message.senddate}
          fontType="bold"
          fontSize={SKFontSize.size12}
          color={SKColors.grey500}
          textAlign="center"
          style={CommonStyles.paddingVertical8}
        />
      )}
      <AppChatCell
        {...message}
        replyTo={quoted && <AppChatReplyPreview {...quoted} showActions={() => onQuote(quoted)} />}
        showActions={showActions}
      />
    </View>
  );
});
