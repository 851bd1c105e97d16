import {memo, useCallback} from 'react';
import {View} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {type ChatRow} from '../useChatInfo';
import {AppChatCell} from './AppChatCell';
import {AppChatReplyPreview} from './AppChatReply';

type ChatMessageProps = {
  message: ChatRow;
  isFirstOfDay: boolean;
  /** The message that this one answers. */
  quoted?: ChatRow;
  onQuote: (message: ChatRow) => void;
  onAction: (message: ChatRow, action?: {reply: true}) => void;
};

/** A message between two people, under its day when it is the first of that. */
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
