/*
 * Sets the header of a one-to-one conversation through useHeader and holds the confirmation step
 * for blocking. The hook turns the attendee record and the user's menu access into a name, a block
 * button and a calendar button, which lead to the profile, to the question before blocking and to
 * the booking screen. It returns nothing; whether the person is blocked is held by the caller, who
 * passes it in together with the function that changes it.
 */
import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {LanguageText, phrase} from '@/core/language/LanguageText';
import {type AttendeeRecord} from '@/core/records/attendeeRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {askFirst} from '@/core/ui/askFirst';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {selMenuUserAccess} from '@/state/appEvent/appEventSelectors';
import {useAppSelector} from '@/state/hooks';
import {NavButton} from '@/ui/header/NavButton';
import {NavButtonType} from '@/ui/header/NavButtonType';
import {useHeader} from '@/ui/header/useHeader';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';

type SetBlocked = (block: boolean) => Promise<void>;

type ChatHeader = {
  receiverid: number;
  attendee?: AttendeeRecord;
  /**
   * The block button needs a thread and an isBlocked of false. Once the person is blocked the
   * button is gone, so this header never asks to end a block.
   */
  hasThread: boolean;
  isBlocked: boolean;
  setBlocked: SetBlocked;
};

/** Blocks the other person, or ends that, once the user has confirmed it. */
export function askToBlock(block: boolean, setBlocked: SetBlocked): void {
  const {kBlockUser, kUnblockUser, kConfirm} = LanguageText.dynamic;
  // Only the title depends on the direction. The change itself sits in the callback, so nothing is
  // sent before askFirst calls it.
  askFirst({title: block ? kBlockUser : kUnblockUser, primary: kConfirm}, () => setBlocked(block));
}

const {Block, Calendar, None} = NavButtonType;

/** The header of a conversation: the other person, and what can be done besides writing. */
export function useChatHeader({receiverid, attendee, hasThread, isBlocked, setBlocked}: ChatHeader): void {
  const {navigate} = useRootNavigation();
  const hasMeetings = useAppSelector(state => Boolean(selMenuUserAccess(state, {menu: 'meetings'})));
  const isNetworking = Boolean(attendee?.isnetworking);
  // A missing attendee, one with isnetworking off and an empty username all end at kGuestUser.
  const name = (isNetworking && attendee?.username) || LanguageText.dynamic.kGuestUser;
  // Both sides count: the other person must take meetings, and the user's own menu must offer
  // them.
  const mayBook = Boolean(attendee?.ismeetingavailable) && hasMeetings;

  useHeader({
    name,
    text: (
      <SKTextLabel
        text={name}
        fontType="medium"
        fontSize={SKFontSize.size18}
        color={SKColors.grey500}
        numberOfLines={2}
        onPress={isNetworking ? () => Events.trigger(EventNames.OpenUserProfile, {userid: receiverid}) : undefined}
        style={[CommonStyles.flexOne, CommonStyles.marginHorizontal12]}
      />
    ),
    secondRight: hasThread && !isBlocked && (
      <NavButton
        type={Block}
        label={phrase('kBlockPerson', {NAME: name})}
        color={SKColors.grey500}
        onPress={() => askToBlock(true, setBlocked)}
      />
    ),
    right: mayBook ? Calendar : None,
    actions: {[Calendar]: () => navigate('ScheduleMeeting', {userid: receiverid})},
  });
}
