/*
 * Lists the user's chat threads from the store, loads them through a thunk, and lets each row open
 * its conversation or ask to clear it. Loading and drawing are apart: the thunk is run by the
 * loading hook, and the rows come from the selector. The same refresh serves pulling down,
 * retrying after a failure and catching up after a deletion.
 */
import {type RefObject, useCallback} from 'react';
import {StyleSheet, View} from 'react-native';

import {useFocusAnalytics} from '@/core/analytics/useFocusAnalytics';
import {LanguageText} from '@/core/language/LanguageText';
import {type ChatThreadRecord} from '@/core/records/socialRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {SKMargin} from '@/core/theme/sizes';
import {askFirst} from '@/core/ui/askFirst';
import {selChatThreads} from '@/state/appNetworking/appNetworkingSelectors';
import {fetchChatThreads} from '@/state/appNetworking/appNetworkingThunks';
import {useAppSelector} from '@/state/hooks';
import {useLoaded} from '@/state/useLoaded';
import {AppRefreshControl} from '@/ui/lists/AppRefreshControl';
import {ListEmptyComponent} from '@/ui/lists/ListEmptyComponent';
import {NoAnswer} from '@/ui/lists/NoAnswer';
import {RecyclingList, type RecyclingListRef} from '@/ui/lists/RecyclingList';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {clearChat} from '../clearChat';
import {ChatThreadItem} from './ChatThreadItem';

/** The user's conversations, the latest first. */
export function ChatThread({refList}: {refList: RefObject<unknown>}) {
  useFocusAnalytics('chatlist');
  const {navigate} = useRootNavigation();
  const threads = useAppSelector(state => selChatThreads(state, {type: 'both'}));

  // hasFailed only chooses between the two contents for an empty list: a retry after a failure, or
  // an invitation to start networking. Threads already in the store stay visible when a later load
  // fails.
  const {hasFailed, refresh} = useLoaded(() => fetchChatThreads({showHud: true}));

  // Kept the same between renders, as is askToClear, because the rows are memoised and new
  // functions would make them draw again.
  const open = useCallback((receiverid: number) => navigate('Chat', {receiverid}), [navigate]);
  // The row hands over its own close function, since only the row holds the ref to its swiped
  // state.
  const askToClear = useCallback(
    (chatthreadid: number, close: () => void) => {
      const {kDeleteChat, kYesText, kNoText} = LanguageText.dynamic;
      // Runs once the user agrees: the row folds back at once, and the threads are fetched again
      // only after clearChat has resolved, so that the fetch does not overtake the deletion.
      const clear = () => {
        close();
        void clearChat(chatthreadid).then(refresh);
      };
      askFirst({title: kDeleteChat, primary: kYesText, secondary: kNoText}, clear);
    },
    [refresh],
  );

  const {kEmptyConversation, kConnectAndStartNetworking} = LanguageText.dynamic;
  return (
    <View style={CommonStyles.flexOne}>
      <RecyclingList
        ref={refList as RefObject<RecyclingListRef<ChatThreadRecord> | null>}
        data={threads}
        keepsPlace
        keyExtractor={({chatthreadid}) => `${chatthreadid}`}
        renderItem={({item}) => <ChatThreadItem item={item} onPress={open} onClear={askToClear} />}
        ListEmptyComponent={
          hasFailed ? (
            <NoAnswer image={images.blankContents.noMessages} onRetry={() => void refresh()} />
          ) : (
            <ListEmptyComponent
              image={images.blankContents.noMessages}
              title={kEmptyConversation}
              subtitle={kConnectAndStartNetworking}
            />
          )
        }
        refreshControl={<AppRefreshControl onRefresh={() => void refresh()} />}
        contentContainerStyle={threads.length ? styles.content : undefined}
      />
    </View>
  );
}

/**
 * Applied only when there are threads, so the content for an empty list is not shifted by the
 * padding.
 */
const styles = StyleSheet.create({content: {paddingBottom: SKMargin.m48}});
