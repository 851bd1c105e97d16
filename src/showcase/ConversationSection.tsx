/*
 * Tries out the chat list with made-up messages, held newest first: older pages are appended to
 * the array, and a received message goes in front. Both ways take the next id from the message at
 * that end, which works because the array starts with 30 messages and only grows. The buttons
 * below add a message or move the list through its ref.
 */
import {useRef, useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKButton} from '@/core/ui/SKButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {Spinner} from '@/core/ui/Spinner';
import {ConversationList, type ConversationListRef} from '@/ui/lists/ConversationList';

type Message = {id: number; text: string; isOwn: boolean};

const PAGE = 30;

/**
 * The id alone decides text and side: 12 can be divided by 4 and by 3, so it is long and own,
 * while 13 is neither.
 */
function makeMessage(id: number): Message {
  return {
    id,
    text: `Message ${id}${id % 4 ? '' : ' with more to say, so that it needs a second line'}`,
    isOwn: id % 3 === 0,
  };
}

/** Newest first, as chats hold them. */
const messagesFrom = (newest: number, count: number) =>
  Array.from({length: count}, (_message, place) => makeMessage(newest - place));

export function ConversationSection() {
  const [messages, setMessages] = useState(() => messagesFrom(1000, PAGE));
  const [isLoading, setLoading] = useState(false);
  const list = useRef<ConversationListRef>(null);

  const loadOlder = () => {
    setLoading(true);
    setTimeout(() => {
      setLoading(false);
      // The first page holds 1000 down to 971, so the next runs from 970 to 941. Reading the held
      // messages when the timer fires keeps one that was received during the wait.
      setMessages(held => [...held, ...messagesFrom(held[held.length - 1].id - 1, PAGE)]);
    }, 500);
  };

  // A "day" is ten ids: 990 gets the line when its older neighbour is 989, as 99 differs from 98.
  // Without an older neighbour there is none.
  return (
    <View style={CommonStyles.flexOne}>
      <ConversationList
        ref={list}
        messages={messages}
        keyOf={({id}) => `${id}`}
        header={isLoading ? <Spinner size={32} style={CommonStyles.alignSelfCenter} /> : undefined}
        onOldestNear={loadOlder}
        contentContainerStyle={CommonStyles.paddingAverage}
        renderMessage={({id, text, isOwn}, older) => (
          <View>
            {older && Math.floor(older.id / 10) !== Math.floor(id / 10) && (
              <SKTextLabel text="Another day" fontSize={SKFontSize.size12} textAlign="center" />
            )}
            <View
              style={[
                CommonStyles.padding8,
                CommonStyles.borderRadiusStandard,
                styles.bubble,
                isOwn ? CommonStyles.alignSelfEnd : CommonStyles.alignSelfStart,
                BackgroundColor(isOwn ? SKColors.grey100 : SKColors.white),
              ]}
            >
              <SKTextLabel text={text} />
            </View>
          </View>
        )}
      />
      <View style={[CommonStyles.flexRow, styles.tools]}>
        <SKButton
          type="text"
          text="Receive"
          onPress={() => setMessages(held => [makeMessage(held[0].id + 1), ...held])}
        />
        <SKButton type="text" text="Oldest" onPress={() => list.current?.scrollToMessage(`${messages.at(-1)?.id}`)} />
        <SKButton type="text" text="Newest" onPress={() => list.current?.scrollToNewest()} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bubble: {maxWidth: '80%', marginVertical: SKMargin.m4},
  tools: {gap: SKMargin.m16, paddingHorizontal: SKMargin.m16},
});
