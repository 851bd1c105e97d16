/*
 * Draws the box in which a comment or reply is written or changed, with the reply target, a picked
 * photo and suggestions for mentions and hashtags. Text, photo, reply target and sending state
 * live in useCommentBox, which gets both the request and the ref of the input; the component
 * itself keeps just the mentions found at the start. Typing and the mention and hashtag toggles go
 * to the box, whose people and hashtags come back as rows to tap, and a tap writes into the input
 * through the ref. A parent begins a reply through the answer handle.
 */
import {type Ref, useImperativeHandle, useRef, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {useStore} from 'react-redux';

import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors, TextColor} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKButton} from '@/core/ui/SKButton';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {AskerChoice} from '@/features/engagement/components/AskerChoice';
import {NetworkingBlocker} from '@/features/networking/components/NetworkingBlocker';
import {selAttendeeById} from '@/state/appAttendees/appAttendeesSelectors';
import {selUserState} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {type RootState} from '@/state/store';
import {MediaItem} from '@/ui/media/MediaItem';
import {ProfileImage} from '@/ui/people/ProfileImage';
import {ProfileName} from '@/ui/people/ProfileName';
import {type ReplyTarget} from '../commentRow';
import {mentionsIn} from '../mentionsIn';
import {type CommentBoxRequest, useCommentBox} from '../useCommentBox';
import {SKFormattedTextInput, type SKFormattedTextInputRef} from './SKFormattedTextInput';

/**
 * The parent's handle on the box: it can begin a reply without holding any of the box's state
 * itself.
 */
export type PostCommentBoxRef = {answer: (target: ReplyTarget) => void};

/**
 * Everything apart from autoFocus and ref is passed on to useCommentBox as the request.
 */
type PostCommentBoxProps = CommentBoxRequest & {
  /**
   * Takes effect only for a user who is networking; for others the field is shown without focus.
   */
  autoFocus?: boolean;
  ref?: Ref<PostCommentBoxRef>;
};

/** Writes comments and replies, and changes them. What was begun for one post never goes to another. */
export function PostCommentBox(props: PostCommentBoxProps) {
  // A change of type, id or editing gives another key, so React drops the old CommentBox and
  // mounts a new one with fresh state and refs. Going from post 7 to post 8 of type social, with
  // editing unset, turns social/7/undefined into social/8/undefined. Without the key the hook
  // state below would outlive the change.
  return <CommentBox key={`${props.type}/${props.id}/${props.editing}`} {...props} />;
}

function CommentBox({autoFocus = false, ref, ...request}: PostCommentBoxProps) {
  // The store itself is used for lookups needed once or on a tap, because getState does not make
  // the component render again on each change, as a selector hook could.
  const store = useStore<RootState>();
  // Shared with useCommentBox, so the hook and the suggestion rows act on the same input.
  const input = useRef<SKFormattedTextInputRef>(null);
  const box = useCommentBox(request, input);
  const {text, replyTo, photo, isReady, isSending, people, hashtags} = box;
  // The initializer runs on the first render alone, so these are the mentions of the text the box
  // began with; typing does not compute them again.
  const [mentions] = useState(() => mentionsIn(text, store.getState()));
  const {isNetworking} = useAppSelector(selUserState);
  // Without a dependency list the handle is rebuilt after each render, so answer reaches the box
  // of the latest render and not an older one.
  useImperativeHandle(ref, () => ({
    answer: target => {
      box.answer(target);
      input.current?.ext_focus();
    },
  }));

  const {kJustWriteAComment, kReplyingTo, kReplyCancel, kPhotoText, kSubmitText, kDeleteText} = LanguageText.dynamic;
  const glyph = (icon: SKIconType) => <SKIcon icon={icon} size={SKFontSize.size20} color={SKColors.grey400} />;

  // The input is keyed by isReady, so it is mounted anew when that flips and takes the text held
  // at that moment as its defaultValue. Hashtags are shown whole, but lose their first character
  // before they go to ext_addHashtag.
  return (
    <View>
      {request.type === 'liveqna' && <AskerChoice asAnonymous={box.asAnonymous} onChange={box.chooseAuthor} />}
      {people.map(id => (
        <CustomButton
          key={id}
          onPress={() => {
            // Looked up at the time of the tap. An id without an attendee adds nothing, and a
            // missing username goes in as an empty string.
            const attendee = selAttendeeById(id)(store.getState());
            if (attendee) input.current?.ext_addMention(attendee.username ?? '', id);
          }}
          style={[CommonStyles.row, CommonStyles.paddingAverage]}
        >
          <ProfileImage appuserid={id} size={30} radius={15} disabled style={CommonStyles.adjacentGapMedium} />
          <ProfileName appuserid={id} disabled />
        </CustomButton>
      ))}
      {hashtags.slice(0, MOST_HASHTAGS).map(({interestid, interest}) => (
        <SKTextLabel
          key={interestid}
          text={interest}
          onPress={() => input.current?.ext_addHashtag(interest.slice(1))}
          style={CommonStyles.paddingAverage}
        />
      ))}
      {replyTo && (
        <View style={[CommonStyles.row, styles.reply]}>
          <SKTextLabel text={kReplyingTo} fontType="medium" fontSize={SKFontSize.size14} />
          <ProfileName appuserid={replyTo.appuserid} disabled numberOfLines={1} style={styles.name} />
          <SKButton
            type="text"
            text={kReplyCancel}
            fontSize={SKFontSize.size14}
            onPress={box.cancelReply}
            style={CommonStyles.noHeightConstraint}
          />
        </View>
      )}
      {photo && (
        <View style={[CommonStyles.flexRow, CommonStyles.marginBottom12, styles.photo]}>
          <MediaItem
            source={photo.path}
            mime={photo.mime}
            style={[CommonStyles.imgThumb, CommonStyles.borderRadiusStandard]}
          />
          <CustomButton
            accessibilityLabel={kDeleteText}
            disabled={isSending}
            hitSlop={SKMargin.m8}
            onPress={box.removePhoto}
          >
            {glyph(SKIconType.crossCircleFill)}
          </CustomButton>
        </View>
      )}
      <View style={[CommonStyles.flexRow, styles.row, BackgroundColor(SKColors.grey50)]}>
        <SKFormattedTextInput
          key={`${isReady}`}
          ref={input}
          multiline
          placeholder={kJustWriteAComment}
          defaultValue={text}
          mentions={mentions}
          onChangeText={box.write}
          toggleMention={box.toggleMention}
          toggleHashtag={box.toggleHashtag}
          editable={isReady && !isSending}
          autoFocus={autoFocus && isNetworking}
          containerStyle={styles.field}
        />
        {!request.editing && (
          <CustomButton
            accessibilityLabel={kPhotoText}
            disabled={isSending}
            onPress={() => void box.attach()}
            style={[CommonStyles.flexCenter, styles.button]}
          >
            {glyph(SKIconType.cameraFill)}
          </CustomButton>
        )}
        <SKButton
          type="text"
          icon={SKIconType.send}
          iconSize={SKFontSize.size20}
          iconStyle={[TextColor(SKColors.grey400), CommonStyles.rtlRotate]}
          accessibilityLabel={kSubmitText}
          showLoader={isSending}
          onPress={() => void box.send()}
          style={styles.button}
        />
      </View>
      <NetworkingBlocker />
    </View>
  );
}

/**
 * Of seven hashtags the first four are shown, in the order the hook gives them; people are not cut
 * in this way.
 */
const MOST_HASHTAGS = 4;

/**
 * The row aligns to flex-end so that the photo and send buttons stay at the bottom when the
 * multiline field grows higher than their 48.
 */
const styles = StyleSheet.create({
  reply: {gap: SKMargin.m4, paddingVertical: SKMargin.m8, paddingHorizontal: SKMargin.m4},
  name: {flexShrink: 1},
  photo: {gap: SKMargin.m8},
  row: {borderRadius: 8, alignItems: 'flex-end'},
  // The frame of fields is as high as they are, and here as wide as the row.
  field: {flexGrow: 1, flexShrink: 1, flexBasis: 0, minWidth: 0},
  button: {width: 44, height: 48, paddingHorizontal: 0},
});
