import {useRoute} from '@react-navigation/native';
import {useLayoutEffect, useState} from 'react';
import {View} from 'react-native';
import {SafeAreaView} from 'react-native-safe-area-context';

import {Common} from '@/core/common/Common';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {LanguageText} from '@/core/language/LanguageText';
import {type ScreenRoute} from '@/core/navigation/routes';
import {later} from '@/core/stay';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKKeyboardAvoidingView} from '@/core/ui/SKKeyboardAvoidingView';
import {Spinner} from '@/core/ui/Spinner';
import {hideKeyboard} from '@/platform/keyboard';
import {setQnaEmail} from '@/state/appSettings/appSettingsSlice';
import {useAppDispatch} from '@/state/hooks';
import {showError} from '@/state/operations/showError';
import {store} from '@/state/store';
import {navBarWithProps} from '@/ui/header/navBarWithProps';
import {NavButtonType} from '@/ui/header/NavButtonType';
import {ConversationList} from '@/ui/lists/ConversationList';
import {ListEmptyComponent} from '@/ui/lists/ListEmptyComponent';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {AppChatCell} from '../components/AppChatCell';
import {ChatComposer} from '../components/ChatComposer';
import {MessageDay} from '../components/MessageDay';
import {shownTime} from '../messageStore';
import {showUserPreview} from './showUserPreview';
import {canSend, nameConversation, sendMessage, storeMessage, type SupportMessage} from './supportStore';
import {useSupportChat} from './useSupportChat';

const ASK_AFTER = 2000;

/** The same before and after the message was sent. */
const keyOf = ({localchatid, id}: SupportMessage) => `${localchatid || id}`;

/** Talks with the organisers, or as one of them with an attendee. */
export function SupportChat() {
  const {thread} = useRoute<ScreenRoute<'SupportChat'>>().params ?? {};
  const {setHeader} = useRootNavigation();
  const dispatch = useAppDispatch();
  const [identity, setIdentity] = useState(() => thread?.useremail || store.getState().appSettings.qnaEmail);
  const {chats, refreshing, isUnknown, fetchChats} = useSupportChat(identity);
  const appuserid = thread?.appuserid ?? 0;

  useLayoutEffect(() => {
    const {kHelpSupportText, kAttendeeDetails} = LanguageText.dynamic;
    const isAdmin = !!NetworkAPI.userAccess.userIsAdmin;
    setHeader(
      navBarWithProps({
        text: isAdmin ? identity : kHelpSupportText,
        right: isAdmin ? NavButtonType.Settings : undefined,
        onPress: button => {
          if (button !== NavButtonType.Settings) return false;
          hideKeyboard();
          showUserPreview({title: kAttendeeDetails, appuserid, useremail: identity});
          return true;
        },
      }),
    );
  }, [appuserid, identity, setHeader]);

  /** The organisers can only answer somebody whose address they know. */
  const askForEmail = (text: string, isFirst: boolean) =>
    later(ASK_AFTER, () => {
      if (Common.isValidEmail(text)) {
        dispatch(setQnaEmail(text));
        nameConversation(text);
        return setIdentity(text);
      }
      const {kSupportMessageEmail, kSupportEnterEmail} = LanguageText.dynamic;
      const message = isFirst ? kSupportMessageEmail : kSupportEnterEmail;
      return storeMessage({useremail: identity, message, fromAdmin: true});
    });
  const post = (message: Omit<Parameters<typeof storeMessage>[0], 'useremail'>) => {
    const isFirst = !chats.length;
    const localId = storeMessage({useremail: identity, ...message});
    if (canSend(identity)) void sendMessage(localId);
    else askForEmail(message.message, isFirst);
  };
  const sendFile = async (path: string, mime: string, mediacaption = '') => {
    const copy = await NetworkAPI.copyLocalFileToDocument(path, path, mime);
    if (!copy) return showError();
    return post({chattype: /^(image|video)/.exec(mime)?.[0] ?? 'file', message: copy.uri, mediacaption});
  };

  const {kEmptySupportChat, kEmptySupportChatDesc, kAskAQuestion} = LanguageText.dynamic;
  return (
    <SKKeyboardAvoidingView shiftKB style={[CommonStyles.flexOne, BackgroundColor(SKColors.grey50)]}>
      <View style={[CommonStyles.flexOne, CommonStyles.narrow]}>
        <ConversationList
          messages={chats}
          keyOf={keyOf}
          kindOf={({chattype}) => chattype}
          renderMessage={(message, older) => {
            const {senddate, sendtime} = shownTime(message.senton);
            return (
              <View>
                {(!older || shownTime(older.senton).senddate !== senddate) && <MessageDay day={senddate} />}
                <AppChatCell {...message} sendtime={sendtime} />
              </View>
            );
          }}
          header={refreshing ? <Spinner size={32} style={CommonStyles.alignSelfCenter} /> : undefined}
          empty={
            <ListEmptyComponent
              loading={isUnknown}
              image={images.blankContents.noMessages}
              title={kEmptySupportChat}
              subtitle={kEmptySupportChatDesc}
            />
          }
          onOldestNear={() => void fetchChats()}
          contentContainerStyle={CommonStyles.paddingAverage}
        />
      </View>
      <SafeAreaView edges={['bottom']} style={BackgroundColor()}>
        <View style={CommonStyles.narrow}>
          <ChatComposer
            placeholder={kAskAQuestion}
            onText={async message => {
              if (message) post({message});
              return true;
            }}
            onMedia={(path, mime, caption) => void sendFile(path, mime, caption)}
          />
        </View>
      </SafeAreaView>
    </SKKeyboardAvoidingView>
  );
}
