import {dayjs} from '@/core/common/dayjs';
import {serverNow} from '@/core/http/serverTime';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {hideKeyboard} from '@/platform/keyboard';
import {selEventSettings} from '@/state/appEvent/appEventSelectors';
import {store} from '@/state/store';
import {ChatActions, type ChatActionsProps} from './components/ChatActions';
import {isOwnMessage} from './messageTexts';

type ChatActionsRequest = Omit<ChatActionsProps, 'copyable' | 'modalId'> & {
  /** When it was written, in UTC. */
  sendon: string;
  /** The user may also delete what others wrote. */
  showdelete?: boolean;
  deleteAction: () => Promise<void>;
};

/** The event can let people take back only what they have just written. */
function isInTime(sendon: string): boolean {
  const minutes = Number(selEventSettings(store.getState())?.custom_settings.chat_delete_interval) || 0;
  return !minutes || dayjs.utc(sendon).add(minutes, 'minute').valueOf() > serverNow();
}

/** Shows what can be done with a message. One that can only be answered is answered at once. */
export function showChatActions({sendon, showdelete, deleteAction, ...message}: ChatActionsRequest): void {
  const copyable = (message.chattype === 'text' ? message.message : (message.mediacaption ?? '')).trim();
  const mayDelete = isInTime(sendon) && (showdelete || isOwnMessage(message));
  if (!copyable && !mayDelete) return message.replyAction?.();
  hideKeyboard();
  const actions = {...message, copyable, deleteAction: mayDelete ? deleteAction : undefined};
  ScreenOverlayManager.showCustomComponent(ChatActions, actions, false);
}
