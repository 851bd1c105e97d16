/*
 * Draws one conversation as a row that can be swiped to reveal a delete button. It works out who
 * the other person is, picks the line of text that sums up the state of the thread, and marks
 * unread messages with a badge and stronger type. Touching the row reports the other person's id,
 * while the delete button reports the thread's id with a function to close the row, so the parent
 * decides what follows.
 */
import {useRef} from 'react';
import {StyleSheet, View} from 'react-native';

import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {type ChatThreadRecord} from '@/core/records/socialRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {memo} from '@/core/theme/memo';
import {ImageSize, SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {selAttendeeById} from '@/state/appAttendees/appAttendeesSelectors';
import {selUserId} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {SwipeRow, type SwipeRowRef} from '@/ui/lists/SwipeRow';
import {ProfileImage} from '@/ui/people/ProfileImage';
import {ProfileName} from '@/ui/people/ProfileName';
import {mediaLabel} from '../messageTexts';

type ChatThreadItemProps = {
  item: ChatThreadRecord;
  /** Gets the other person's id. */
  onPress: (userid: number) => void;
  /**
   * The row stays open until close is called, which leaves the parent time to ask first.
   */
  onClear: (chatthreadid: number, close: () => void) => void;
};

/** A conversation in the list: who it is with, and how it stands. */
export const ChatThreadItem = memo(function ChatThreadItem({item, onPress, onClear}: ChatThreadItemProps) {
  const row = useRef<SwipeRowRef>(null);
  const me = useAppSelector(selUserId);
  // A missing unread count becomes 0, which hides the badge.
  const {chatthreadid, senderid, receiverid, newrequesterstatus, unreadcount = 0, updateon} = item;
  // The user may stand on either side of a thread. With me as 7, a thread from 7 to 9 and one from
  // 9 to 7 both give 9.
  const userid = receiverid === me ? senderid : receiverid;
  // Empty as long as the store does not hold this attendee, so the texts below must do without a
  // name.
  const name = useAppSelector(state => selAttendeeById(userid)(state)?.username ?? '');
  const {kInvitationSentText, kURConnectedWith, kDeleteText} = LanguageText.dynamic;

  // Only the first chat of the thread is looked at, and a thread without any gives undefined.
  const latest = item.chat_by_chatthreadid?.[0];
  // Any status but accepted disables the touch that opens the chat; the swipe to delete remains
  // available.
  const isOpen = newrequesterstatus === 'accepted';
  // The || also catches an empty message, which ?? would let through as a blank line. An accepted
  // thread without text thus says with whom the user is connected, and one not yet accepted says
  // that the invitation was sent. When drawn, a label for the latest chat's media type takes
  // precedence over this text.
  const text = isOpen ? latest?.message || `${kURConnectedWith} ${name}` : kInvitationSentText;
  const hasUnread = unreadcount > 0;

  return (
    <SwipeRow
      ref={row}
      rowId={chatthreadid}
      style={[CommonStyles.marginTopBorder, BackgroundColor(SKColors.red100)]}
      action={
        <CustomButton
          accessibilityLabel={`${kDeleteText}: ${name}`}
          onPress={() => onClear(chatthreadid, () => row.current?.close())}
          style={[CommonStyles.flexCenter, styles.clear, BackgroundColor(SKColors.red100)]}
        >
          <SKTextLabel text={kDeleteText} fontSize={SKFontSize.size14} color={SKColors.whiteNoChange} />
        </CustomButton>
      }
    >
      <CustomButton
        disabled={!isOpen}
        onPress={() => onPress(userid)}
        style={[CommonStyles.listCell, CommonStyles.row, styles.row, BackgroundColor()]}
      >
        <ProfileImage appuserid={userid} disabled size={ImageSize(48)} radius={ImageSize(24)} />
        <View style={[CommonStyles.flexOne, styles.texts]}>
          <View style={[CommonStyles.row, styles.line]}>
            <ProfileName appuserid={userid} disabled numberOfLines={1} style={CommonStyles.flexOne} />
            <SKTextLabel
              text={Common.toLocalDateTime(updateon, 'lll')}
              fontSize={SKFontSize.size10}
              color={SKColors.grey300}
            />
          </View>
          <View style={[CommonStyles.row, styles.line]}>
            <SKTextLabel
              text={mediaLabel(latest?.chattype) ?? text}
              fontType={hasUnread ? 'medium' : undefined}
              fontSize={SKFontSize.size12}
              color={hasUnread ? SKColors.grey500 : SKColors.grey400}
              numberOfLines={1}
              style={CommonStyles.flexOne}
            />
            {hasUnread && (
              <View style={[CommonStyles.flexCenter, styles.badge, BackgroundColor(SKColors.red100)]}>
                <SKTextLabel
                  text={`${unreadcount}`}
                  fontType="medium"
                  fontSize={SKFontSize.size10}
                  color={SKColors.whiteNoChange}
                />
              </View>
            )}
          </View>
        </View>
      </CustomButton>
    </SwipeRow>
  );
});

/**
 * The minimum height of a line equals that of the badge, so a row keeps its height when the badge
 * comes or goes. A badge 20 wide with radius 10 is a circle, and grows into a pill for longer
 * numbers.
 */
const styles = StyleSheet.create({
  row: {gap: SKMargin.m12},
  texts: {gap: SKMargin.m4},
  line: {gap: SKMargin.m8, minHeight: 20},
  badge: {minWidth: 20, height: 20, borderRadius: 10, paddingHorizontal: 4},
  clear: {width: 60, height: '100%'},
});
