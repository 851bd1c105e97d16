import {FlashList, type FlashListRef} from '@shopify/flash-list';
import {type ReactElement, type Ref, useImperativeHandle, useMemo, useRef} from 'react';
import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native';

import {Boundary} from '@/core/ui/Boundary';
import {hideOnDrag} from '@/platform/keyboard';
import {listEmptyContainerStyle} from './ListEmptyComponent';
import {useScrolledByUser} from './useScrolledByUser';

export type ConversationListRef = {
  scrollToNewest: () => void;
  /** Also reaches a message that has not been drawn yet; nothing happens when the list doesn't hold it. */
  scrollToMessage: (key: string) => void;
};

type ConversationListProps<Message> = {
  /** Newest first; they are drawn from the bottom up. */
  messages: readonly Message[];
  /** Names a message for as long as it shows: its local id, where it has one, also after it was sent. */
  keyOf: (message: Message) => string;
  /** Gets the next older message as well, for the labels between days. */
  renderMessage: (message: Message, older: Message | undefined) => ReactElement;
  /** Messages of unlike build name their kind. */
  kindOf?: (message: Message) => string;
  /** Above the oldest message. */
  header?: ReactElement;
  empty?: ReactElement;
  /** The user has come close to the oldest message: once for each movement of the list. */
  onOldestNear?: () => void;
  contentContainerStyle?: StyleProp<ViewStyle>;
  ref?: Ref<ConversationListRef>;
};

/** The messages of a chat. While the newest one is in view, it stays in view as others arrive. */
export function ConversationList<Message>({
  messages,
  keyOf,
  renderMessage,
  kindOf,
  header,
  empty,
  onOldestNear,
  contentContainerStyle,
  ref,
}: ConversationListProps<Message>) {
  const list = useRef<FlashListRef<Message>>(null);
  const data = useMemo(() => [...messages].reverse(), [messages]);
  const {endNear, scrollProps} = useScrolledByUser(onOldestNear, {oncePerScroll: true});

  useImperativeHandle(ref, () => ({
    scrollToNewest: () => list.current?.scrollToEnd({animated: true}),
    scrollToMessage: key => {
      const index = data.findIndex(message => keyOf(message) === key);
      if (index >= 0) void list.current?.scrollToIndex({index, animated: true, viewPosition: 0.5});
    },
  }));

  return (
    <FlashList<Message>
      ref={list}
      data={data}
      keyExtractor={keyOf}
      getItemType={kindOf}
      renderItem={({item, index}) => (
        <Boundary name="A message" item={item}>
          <Drawn by={() => renderMessage(item, data[index - 1])} />
        </Boundary>
      )}
      maintainVisibleContentPosition={FOLLOW_THE_NEWEST}
      initialScrollIndex={data.length - 1}
      // The package's own way to begin at the newest message stops short of it on a phone.
      onLoad={() => list.current?.scrollToEnd({animated: false})}
      onStartReached={endNear}
      onStartReachedThreshold={0.9}
      {...scrollProps}
      {...hideOnDrag}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      ListHeaderComponent={header}
      ListEmptyComponent={empty}
      contentContainerStyle={[styles.fromBelow, listEmptyContainerStyle(messages), contentContainerStyle]}
    />
  );
}

/** Its function runs within the boundary. */
const Drawn = ({by}: {by: () => ReactElement}) => by();

const FOLLOW_THE_NEWEST = {autoscrollToBottomThreshold: 0.1};

const styles = StyleSheet.create({fromBelow: {flexGrow: 1, justifyContent: 'flex-end'}});
