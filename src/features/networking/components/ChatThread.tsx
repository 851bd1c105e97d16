import {type RefObject, useCallback, useEffect} from 'react';
import {StyleSheet, View} from 'react-native';

import {useFocusAnalytics} from '@/core/analytics/useFocusAnalytics';
import {LanguageText} from '@/core/language/LanguageText';
import {useScreenFocus} from '@/core/navigation/useScreenFocus';
import {type ChatThreadRecord} from '@/core/records/socialRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {SKMargin} from '@/core/theme/sizes';
import {askFirst} from '@/core/ui/askFirst';
import {selChatThreads} from '@/state/appNetworking/appNetworkingSelectors';
import {fetchChatThreads} from '@/state/appNetworking/appNetworkingThunks';
import {useAppDispatch, useAppSelector} from '@/state/hooks';
import {AppRefreshControl} from '@/ui/lists/AppRefreshControl';
import {ListEmptyComponent} from '@/ui/lists/ListEmptyComponent';
import {RecyclingList, type RecyclingListRef} from '@/ui/lists/RecyclingList';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {clearChat} from '../clearChat';
import {ChatThreadItem} from './ChatThreadItem';

/** The user's conversations, the latest first. */
export function ChatThread({refList}: {refList: RefObject<unknown>}) {
  useFocusAnalytics('chatlist');
  const dispatch = useAppDispatch();
  const {navigate} = useRootNavigation();
  const hasFocus = useScreenFocus();
  const threads = useAppSelector(state => selChatThreads(state, {type: 'both'}));

  const refresh = useCallback(() => void dispatch(fetchChatThreads({showHud: true})), [dispatch]);
  useEffect(() => {
    if (hasFocus) refresh();
  }, [hasFocus, refresh]);

  const open = useCallback((receiverid: number) => navigate('Chat', {receiverid}), [navigate]);
  const askToClear = useCallback(
    (chatthreadid: number, close: () => void) => {
      const {kDeleteChat, kYesText, kNoText} = LanguageText.dynamic;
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
          <ListEmptyComponent
            image={images.blankContents.noMessages}
            title={kEmptyConversation}
            subtitle={kConnectAndStartNetworking}
          />
        }
        refreshControl={<AppRefreshControl onRefresh={refresh} />}
        contentContainerStyle={threads.length ? styles.content : undefined}
      />
    </View>
  );
}

const styles = StyleSheet.create({content: {paddingBottom: SKMargin.m48}});
