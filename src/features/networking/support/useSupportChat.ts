/*
 * Gives a screen the support conversation, and gets an address out of a guest whom nobody could
 * answer otherwise. Each message is stored under the name that holds at that moment; two seconds
 * later a check either takes the text as the address, asks for one, or finds that none is needed.
 * Once an address is known, the waiting messages move to it and go out.
 */
import {useEffect} from 'react';

import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {useScreenFocus} from '@/core/navigation/useScreenFocus';
import {later} from '@/core/stay';
import {findRows} from '@/core/storage/liveRows';
import {SuppportChatModel} from '@/core/storage/schemas/SuppportChatModel';
import {setQnaEmail} from '@/state/appSettings/appSettingsSlice';
import {useAppSelector} from '@/state/hooks';
import {updateSupportUnreadChat} from '@/state/operations/chatOperations';
import {store} from '@/state/store';
import {storeMessage} from '../messageStore';
import {isOwnMessage} from '../messageTexts';
import {sendFile, useMessages} from '../useMessages';
import {canSend, supportTable, updateChatUserEmail} from './supportTable';

const ASK_AFTER = 2000;

/** The user's own address, or what stands for it. It can change while a message is being written. */
const ownName = () => store.getState().appSettings.qnaEmail;

/** The organisers can only answer somebody whose address they know. */
function askForEmail(text = ''): void {
  later(ASK_AFTER, () => {
    // Read when the time is up, not when the message was written, as an address may have been
    // given in between.
    const useremail = ownName();
    if (canSend(useremail)) return;
    if (Common.isValidEmail(text)) {
      // The rows move first, so that the conversation is already there under the address when the
      // hook switches to it.
      updateChatUserEmail(text);
      store.dispatch(setQnaEmail(text));
      return;
    }
    const {kSupportMessageEmail, kSupportEnterEmail} = LanguageText.dynamic;
    // The app's own questions count as an organiser's messages here, so a second one is worded
    // differently from the first.
    const wasAsked = findRows(SuppportChatModel, {where: {useremail, isadminsent: 1}, limit: 1}).length > 0;
    const message = wasAsked ? kSupportEnterEmail : kSupportMessageEmail;
    storeMessage(supportTable, SuppportChatModel.generate({useremail, message, fromAdmin: true}));
  });
}

/** The user's conversation with the organisers, or an organiser's with this attendee. */
export function useSupportChat(attendee?: string) {
  const own = useAppSelector(state => state.appSettings.qnaEmail);
  const useremail = attendee || own;
  const hasFocus = useScreenFocus();
  const {sendChat, ...conversation} = useMessages(supportTable, useremail);

  // Changes when an answer arrives, which makes the effect below report the conversation as read
  // again while it is on screen. The app's own questions are unsent and don't count.
  const latest = conversation.chats.find(message => message.issent && !isOwnMessage(message))?.chatid;
  useEffect(() => {
    if (hasFocus) void updateSupportUnreadChat(useremail);
  }, [hasFocus, useremail, latest]);

  // Takes the name from the store at each call, so that a callback from an earlier render still
  // writes to the present address.
  const write = (message: string, more: {chattype?: string; mediacaption?: string} = {}) =>
    SuppportChatModel.generate({useremail: attendee || ownName(), message, ...more});
  const sendText = async (text: string): Promise<boolean> => {
    // The text goes along because it may itself be the address.
    askForEmail(text);
    return sendChat(write(text));
  };
  const sendMedia = async (path: string, mime: string, mediacaption?: string): Promise<boolean> => {
    const isKept = await sendFile(supportTable, path, mime, (chattype, file) => write(file, {chattype, mediacaption}));
    if (isKept) askForEmail();
    return isKept;
  };
  return {...conversation, useremail, sendText, sendMedia};
}
