import {useEffect, useRef, useState} from 'react';
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';
import {useStore} from 'react-redux';

import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, colorWithOpacity, SKColors, TextColor} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKButton} from '@/core/ui/SKButton';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {NetworkingBlocker} from '@/features/networking/components/NetworkingBlocker';
import {selAttendeeById} from '@/state/appAttendees/appAttendeesSelectors';
import {selUserState} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {type RootState} from '@/state/store';
import {MediaItem} from '@/ui/media/MediaItem';
import {ProfileImage} from '@/ui/people/ProfileImage';
import {ProfileName} from '@/ui/people/ProfileName';
import {mentionsIn} from '../mentionsIn';
import {type CommentBoxRequest, useCommentBox} from '../useCommentBox';
import {SKFormattedTextInput, type SKFormattedTextInputRef} from './SKFormattedTextInput';

type PostCommentBoxProps = CommentBoxRequest & {
  /** Whom a reply answers; 0 for somebody unnamed. */
  appuserid?: number;
  autoFocus?: boolean;
  /** "dark" for the box over stories. */
  theme?: 'dark';
  style?: StyleProp<ViewStyle>;
};

/** Writes comments and replies, and changes them. What was begun for one post never goes to another. */
export function PostCommentBox(props: PostCommentBoxProps) {
  return <CommentBox key={`${props.type}/${props.id}/${props.editing}`} {...props} />;
}

function CommentBox({appuserid, autoFocus = false, theme, style, ...request}: PostCommentBoxProps) {
  const store = useStore<RootState>();
  const input = useRef<SKFormattedTextInputRef>(null);
  const box = useCommentBox(request, input);
  const {text, photo, isReady, isSending, people, hashtags} = box;
  const [mentions] = useState(() => mentionsIn(text, store.getState()));
  const {isNetworking} = useAppSelector(selUserState);
  const {parentid} = request;
  const isReply = !!appuserid || !!parentid;
  useEffect(() => {
    if (isReply) input.current?.ext_focus();
  }, [isReply, appuserid, parentid]);

  const isDark = theme === 'dark';
  const {kJustWriteAComment, kReplyingTo, kReplyCancel, kPhotoText, kSubmitText, kDeleteText} = LanguageText.dynamic;
  const glyph = (icon: SKIconType) => <SKIcon icon={icon} size={SKFontSize.size20} color={SKColors.grey400} />;

  return (
    <View>
      {people.map(id => (
        <CustomButton
          key={id}
          onPress={() => {
            const attendee = selAttendeeById(id)(store.getState());
            if (attendee) input.current?.ext_addMention(attendee.username ?? '', id);
          }}
          style={[CommonStyles.flexRow, CommonStyles.alignCenter, CommonStyles.paddingAverage]}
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
          style={styles.hashtag}
        />
      ))}
      {isReply && (
        <View style={[CommonStyles.flexRow, CommonStyles.alignCenter, styles.reply, style]}>
          <SKTextLabel text={kReplyingTo} fontType="medium" fontSize={SKFontSize.size14} />
          <ProfileName appuserid={appuserid} disabled numberOfLines={1} style={styles.name} />
          <SKButton
            type="text"
            text={kReplyCancel}
            fontSize={SKFontSize.size14}
            onPress={request.cancelReply}
            style={CommonStyles.noHeightConstraint}
          />
        </View>
      )}
      {photo && (
        <View style={[CommonStyles.flexRow, CommonStyles.marginBottom12, styles.photo, style]}>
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
      <View style={[CommonStyles.flexRow, styles.row, !isDark && BackgroundColor(SKColors.grey50), style]}>
        <SKFormattedTextInput
          key={`${isReady}`}
          ref={input}
          multiline
          placeholder={kJustWriteAComment}
          placeholderTextColor={isDark ? colorWithOpacity(SKColors.whiteNoChange, 0.44) : undefined}
          defaultValue={text}
          mentions={mentions}
          onChangeText={box.write}
          toggleMention={box.toggleMention}
          toggleHashtag={box.toggleHashtag}
          editable={isReady && !isSending}
          autoFocus={autoFocus && isNetworking}
          containerStyle={styles.field}
          style={isDark && TextColor(SKColors.whiteNoChange)}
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

const MOST_HASHTAGS = 4;

const styles = StyleSheet.create({
  hashtag: {padding: SKMargin.m12},
  reply: {gap: SKMargin.m4, paddingVertical: SKMargin.m8, paddingHorizontal: SKMargin.m4},
  name: {flexShrink: 1},
  photo: {gap: SKMargin.m8},
  row: {borderRadius: 8, alignItems: 'flex-end'},
  // The frame of fields is as high as they are, and here as wide as the row.
  field: {flexGrow: 1, flexShrink: 1, flexBasis: 0, minWidth: 0},
  button: {width: 44, height: 48, paddingHorizontal: 0},
});
