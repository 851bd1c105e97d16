/*
 * Lists the support conversations, open and closed ones apart, and leads from a row to its chat.
 * `useSupportChatList` supplies both lists, the loading state and the fetch that pulling down and
 * retrying share. The screen itself holds just the chosen segment, and the address identifies a
 * conversation throughout: as list key, for the unread count and in the route.
 */
import {useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {AppRefreshControl} from '@/ui/lists/AppRefreshControl';
import {ListEmptyComponent} from '@/ui/lists/ListEmptyComponent';
import {NoAnswer} from '@/ui/lists/NoAnswer';
import {RecyclingList} from '@/ui/lists/RecyclingList';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {SegmentedControl} from '@/ui/tabs/SegmentedControl';
import {ChatThreadItem} from './ChatThreadItem';
import {useSupportChatList} from './useSupportChatList';

/** The organisers' list of conversations with attendees. */
export function SupportChatList() {
  const {navigate} = useRootNavigation();
  // `isKnown` separates two kinds of empty list: when true, the list says that there are no
  // conversations; otherwise `NoAnswer` shows the loading state and offers a retry.
  const {allThreads, isKnown, isLoading, fetchChatThread, updateUnreadCount} = useSupportChatList();
  const [selected, setSelected] = useState(0);

  // Without closed conversations there is nothing to switch to, so the segments are left out.
  const hasClosed = allThreads.closed.length > 0;
  // `selected` can still be 1 when a fetch leaves no closed conversations. The segments are gone
  // then, and without the check of `hasClosed` the user would be stuck on an empty list with no
  // way back to the open ones.
  const isClosed = hasClosed && selected === 1;
  const open = (useremail: string) => {
    // Looks through both lists, since the row gives nothing but the address. If neither has it,
    // `appuserid` stays undefined and the chat screen takes it as 0.
    const thread = [...allThreads.open, ...allThreads.closed].find(entry => entry.useremail === useremail);
    // Runs as the chat is opened, without waiting for anything the chat screen loads.
    updateUnreadCount(useremail);
    navigate('SupportChat', {thread: {useremail, appuserid: thread?.appuserid}});
  };
  const {kOpen, kClosed, kEmptyConversation, kEmptySupportMessages} = LanguageText.dynamic;
  return (
    <View style={[CommonStyles.flexOne, BackgroundColor(SKColors.grey50)]}>
      <View style={[CommonStyles.flexOne, CommonStyles.narrow]}>
        {hasClosed && (
          <SegmentedControl
            tabs={[kOpen, kClosed]}
            currentIndex={isClosed ? 1 : 0}
            onChange={setSelected}
            style={[styles.segments, BackgroundColor(SKColors.theme)]}
          />
        )}
        <RecyclingList
          data={isClosed ? allThreads.closed : allThreads.open}
          keyExtractor={({useremail}) => useremail}
          renderItem={({item}) => <ChatThreadItem item={item} onPress={open} />}
          ListEmptyComponent={
            isKnown ? (
              <ListEmptyComponent
                image={images.blankContents.noMessages}
                title={kEmptyConversation}
                subtitle={kEmptySupportMessages}
              />
            ) : (
              <NoAnswer
                loading={isLoading}
                image={images.blankContents.noMessages}
                onRetry={() => void fetchChatThread()}
              />
            )
          }
          showsVerticalScrollIndicator={false}
          refreshControl={<AppRefreshControl onRefresh={() => void fetchChatThread()} />}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({segments: {margin: SKMargin.m12, width: 'auto'}});
