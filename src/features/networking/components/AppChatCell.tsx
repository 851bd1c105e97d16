/*
 * Draws a message as a bubble with a line below it for the time, the sending state and a button
 * for the actions. Whether the message is the user's own decides its side, its colours and whether
 * a profile picture stands beside it. The content is a media item when `mediaOf` finds one, else
 * formatted text. With `showActions` given, the row is wrapped in `SwipeToReply`, and the gestures
 * and the button end in that one callback. Without it the same row stands bare, which is how
 * `ChatActions` shows a message on its own.
 */
import {type ReactElement, useCallback, useContext} from 'react';
import {StyleSheet, View} from 'react-native';

import {APP_CONFIGS} from '@/core/constants/appConstants';
import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {ThemeContext} from '@/core/theme/ThemeContext';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {selUserInfo} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {ProfileImage} from '@/ui/people/ProfileImage';
import {SKFormattedText} from '@/ui/text/SKFormattedText';
import {isOwnMessage, mediaOf, type ShownMessage} from '../messageTexts';
import {ChatMedia} from './ChatMedia';
import {SwipeToReply} from './SwipeToReply';

/**
 * The fields of the message itself come in flat beside the display props, so a caller can spread a
 * message. The component gathers them again into `message` for `isOwnMessage` and `mediaOf`.
 */
export type AppChatCellProps = ShownMessage & {
  /**
   * Printed as it comes, so the caller has to format it.
   */
  sendtime: string;
  /**
   * Matters for own messages alone. 0, false and undefined count as still waiting: the clock is
   * shown instead of the ticks, and `ChatMedia` learns it through `isWaiting`.
   */
  issent?: number | boolean;
  /** The quote of the message that this one answers. */
  replyTo?: ReactElement;
  /** Opens the actions of the message, or begins a reply. Without it the bubble takes no gestures. */
  showActions?: (action?: {reply: true}) => void;
};

/** One message of a conversation. */
export function AppChatCell({sendtime, issent, replyTo, showActions, ...message}: AppChatCellProps) {
  const {isDarkMode} = useContext(ThemeContext);
  // Wrapped so that the press event of the button never arrives as the `action` argument; a call
  // without an argument means "open the actions".
  const openActions = useCallback(() => showActions?.(), [showActions]);
  const reply = useCallback(() => showActions?.({reply: true}), [showActions]);
  // Needed just for the label by which a screen reader tells the own messages. A message of
  // somebody else has the profile picture in that place.
  const ownName = useAppSelector(state => selUserInfo(state)?.username);
  const {senderid, chattype, mediacaption} = message;
  // This return has to stay below the hooks: React needs the same hooks in the same order at each
  // render, whatever the type of the message.
  if (chattype === APP_CONFIGS.supportChatClosedType) return <ClosedMarker />;

  // Side and theme together give four highlight colours: own in the dark and other in the light
  // are both blue100, own in the light is turquoise, other in the dark is cyanProcess.
  const isOwn = isOwnMessage(message);
  // The own bubbles are dark in the light, and light in the dark.
  const highlightColor = isOwn === isDarkMode ? SKColors.blue100 : isOwn ? SKColors.turquoise : SKColors.cyanProcess;
  const media = mediaOf(message);
  // Built before the return because it is used in one of two places, inside `SwipeToReply` or
  // alone. The text can be selected only when there are no gestures, as a long press would
  // otherwise mean two things.
  const row = (
    <View style={[CommonStyles.flexRow, isOwn ? CommonStyles.justifyEnd : CommonStyles.alignStart]}>
      {/* The side on which a bubble lies tells a screen reader nothing. */}
      {isOwn && <View accessible role="img" aria-label={ownName} style={styles.sender} />}
      {!isOwn && !!senderid && (
        <ProfileImage appuserid={senderid} size={36} radius={18} style={CommonStyles.adjacentGapMedium} />
      )}
      <View
        style={[
          CommonStyles.shadow,
          styles.bubble,
          isOwn ? styles.own : styles.other,
          BackgroundColor(isOwn ? SKColors.grey400 : SKColors.white),
        ]}
      >
        {replyTo}
        {media ? (
          <ChatMedia
            chattype={chattype}
            path={media}
            caption={mediacaption}
            isOwn={isOwn}
            isWaiting={isOwn && !issent}
          />
        ) : (
          <SKFormattedText
            text={message.message.trim()}
            fontSize={SKFontSize.size14}
            color={isOwn ? SKColors.white : undefined}
            highlightColor={highlightColor}
            mentionColor={isOwn ? highlightColor : undefined}
            selectable={!showActions}
            style={styles.text}
          />
        )}
      </View>
    </View>
  );

  // The line with the time lies outside `SwipeToReply`, so its button keeps its own press. Its
  // indent follows the bubble: own messages end at the far side, others start further in when a
  // `senderid` brings a picture.
  return (
    <View style={styles.block}>
      {showActions ? (
        <SwipeToReply onLongPress={openActions} onReply={reply}>
          {row}
        </SwipeToReply>
      ) : (
        row
      )}
      <View
        style={[
          CommonStyles.row,
          styles.line,
          isOwn ? CommonStyles.justifyEnd : senderid ? styles.besidePicture : styles.withoutPicture,
        ]}
      >
        <SKTextLabel text={sendtime} fontType="medium" fontSize={SKFontSize.size10} color={SKColors.grey300} />
        {isOwn && (
          <SKIcon
            icon={issent ? SKIconType.doubleTick : SKIconType.waitingClock}
            size={issent ? SKFontSize.size12 : SKFontSize.size10}
            color={SKColors.grey300}
            accessibilityRole="image"
            accessibilityLabel={issent ? undefined : LanguageText.dynamic.kPendingText}
          />
        )}
        {showActions && (
          // Neither a mouse nor a screen reader finds the gestures.
          <CustomButton
            accessibilityLabel={LanguageText.dynamic.KMoreText}
            hitSlop={SKMargin.m12}
            onPress={openActions}
          >
            <SKIcon icon={SKIconType.dotsVertical} size={SKFontSize.size12} color={SKColors.grey300} />
          </CustomButton>
        )}
      </View>
    </View>
  );
}

/** Ends a support conversation. */
function ClosedMarker() {
  return (
    <View
      style={[CommonStyles.padding8, CommonStyles.marginVertical12, styles.closed, BackgroundColor(SKColors.green50)]}
    >
      <SKTextLabel
        text={LanguageText.dynamic.kSupportChatResolved}
        fontType="medium"
        fontSize={SKFontSize.size14}
        color={SKColors.blackNoChange}
        textAlign="center"
      />
    </View>
  );
}

/**
 * The corner at the top of the sender's side is less round, 4 instead of 12. Start and end are
 * used instead of left and right so that the layout turns round in right-to-left languages.
 */
const styles = StyleSheet.create({
  block: {padding: 4, marginBottom: SKMargin.m8},
  sender: {width: 1, height: 1},
  bubble: {borderRadius: 12, flexShrink: 1},
  own: {borderTopEndRadius: 4, marginStart: SKMargin.m48},
  other: {borderTopStartRadius: 4, marginEnd: SKMargin.m48},
  text: {paddingVertical: SKMargin.m8, paddingHorizontal: SKMargin.m12},
  line: {marginTop: SKMargin.m4, gap: SKMargin.m4},
  besidePicture: {marginStart: 50},
  withoutPicture: {marginStart: 10},
  closed: {borderRadius: 4},
});
