/*
 * Serves both sides of the support chat with one screen. The route may name a thread;
 * `useSupportChat` turns its address into the conversation, which goes on to `Conversation`
 * together with the table and the texts for an empty chat. Whether the user is an organiser
 * changes the header alone.
 */
import {useRoute} from '@react-navigation/native';

import {NetworkAPI} from '@/core/http/NetworkAPI';
import {LanguageText} from '@/core/language/LanguageText';
import {type ScreenRoute} from '@/core/navigation/routes';
import {hideKeyboard} from '@/platform/keyboard';
import {NavButtonType} from '@/ui/header/NavButtonType';
import {useHeader} from '@/ui/header/useHeader';
import {Conversation} from '../components/Conversation';
import {showUserPreview} from './showUserPreview';
import {supportTable} from './supportTable';
import {useSupportChat} from './useSupportChat';

/** Talks with the organisers, or as one of them with an attendee. */
export function SupportChat() {
  // The screen can be opened without params; `thread` is undefined then and the hook gets no
  // address.
  const {thread} = useRoute<ScreenRoute<'SupportChat'>>().params ?? {};
  const {useremail, ...conversation} = useSupportChat(thread?.useremail);
  // 0 makes the preview say that the address is not registered, and it leaves out the welcome
  // email.
  const appuserid = thread?.appuserid ?? 0;

  const {kHelpSupportText, kAttendeeDetails} = LanguageText.dynamic;
  const isAdmin = !!NetworkAPI.userAccess.userIsAdmin;
  // An organiser sees whom the chat is with and gets the button that opens the preview; an
  // attendee gets the help title and no button.
  useHeader({
    text: isAdmin ? useremail : kHelpSupportText,
    right: isAdmin ? NavButtonType.Settings : undefined,
    actions: {
      [NavButtonType.Settings]: () => {
        hideKeyboard();
        showUserPreview({title: kAttendeeDetails, appuserid, useremail});
      },
    },
  });

  const {kEmptySupportChat, kEmptySupportChatDesc, kAskAQuestion} = LanguageText.dynamic;
  const desk = {title: kEmptySupportChat, subtitle: kEmptySupportChatDesc, placeholder: kAskAQuestion};
  // The named props come after the spread, so they win over fields of the same name from the hook.
  return <Conversation {...conversation} table={supportTable} partner={useremail} desk={desk} />;
}
