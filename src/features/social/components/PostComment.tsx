/*
 * Draws one comment with its author, text, photo, reactions and reply button. It is given only ids
 * and reads the comment from the store, so it follows changes there without new props.
 * `commentRow` turns the record into one shape for every kind of post, and all that is drawn comes
 * from that row, except for the reactions. Replying goes to the caller through `actionReply`,
 * while liking, the menu and the hashtags are handled here.
 */
import {StyleSheet, View} from 'react-native';

import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {memo} from '@/core/theme/memo';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors, TextColor} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {SKButton} from '@/core/ui/SKButton';
import {selComment, selIsReported} from '@/state/appNetworking/appNetworkingSelectors';
import {type ContentTarget} from '@/state/appNetworking/appNetworkingSlice';
import {likesOf} from '@/state/appNetworking/contentKinds';
import {useAppSelector} from '@/state/hooks';
import {MediaItem} from '@/ui/media/MediaItem';
import {openMedia} from '@/ui/media/openMedia';
import {commentRow, type ReplyTarget, replyTargetOf} from '../commentRow';
import {openHashtag} from '../openHashtag';
import {showMoreActions} from '../postMoreActions';
import {useReaction} from '../useReaction';
import {PostDescText} from './PostDescText';
import {PostLikeButton} from './PostLikeButton';
import {PostUserTitle} from './PostUserTitle';
import {ReactionIcons} from './ReactionIcons';

/**
 * `Required` makes `commentid` compulsory, as there is nothing to draw or to like without it.
 */
type PostCommentProps = Required<ContentTarget> & {
  actionReply: (target: ReplyTarget) => void;
  /** Offers the actions also for comments that nobody signed. */
  canModerate?: boolean;
  /** The comment lies in a sheet, which gives way to the photo that it opens. Its hashtags lead nowhere. */
  inSheet?: boolean;
};

/** A comment or reply of any kind, with everything that can be done with it. */
export const PostComment = memo(function PostComment({
  type,
  postid,
  commentid,
  actionReply,
  canModerate = false,
  inSheet = false,
}: PostCommentProps) {
  // The comment can be missing from the store, hence the `?.` below. All the hooks have to run
  // before the return that handles this.
  const comment = useAppSelector(state => selComment(state, {type, postid, commentid}));
  const parentid = comment?.parentid;
  // The parent's id goes along with the comment's own, so that the check can take the parent into
  // account.
  const isReported = useAppSelector(state => selIsReported(state, {type: `${type}_comment`, id: commentid, parentid}));
  const {likeIcon, actionLike} = useReaction({type, postid, commentid});
  if (!comment || isReported) return null;

  const row = commentRow(type, comment);
  const {text, uri, mime} = row;
  return (
    <View style={[CommonStyles.flexOne, BackgroundColor(), !!row.parentId && styles.reply]}>
      <View style={[styles.bubble, BackgroundColor(SKColors.theme, 0.05)]}>
        <PostUserTitle
          appuserid={row.appuserid}
          profileInfo={row.name ? {name: row.name} : undefined}
          isAnonymous={row.isAnonymous}
          createdon={row.createdon}
          updatedon={row.updatedon || row.createdon}
          isExpanded
          rightIcon={row.appuserid || canModerate ? SKIconType.dotsVertical : undefined}
          onPress={() => showMoreActions({type, postid, commentid})}
          style={styles.author}
        />
        {Common.isHavingContent(text) && (
          <PostDescText
            desc={text}
            parseMentions
            onCustomActions={inSheet ? undefined : hashtag => openHashtag(type, postid, hashtag)}
            style={styles.text}
          />
        )}
        {uri && (
          <MediaItem
            source={uri}
            mime={mime}
            onPress={() => {
              // The sheet has to give way first, before the photo is opened.
              if (inSheet) ScreenOverlayManager.uncover();
              openMedia([uri]);
            }}
            style={[CommonStyles.imgThumb, CommonStyles.borderRadiusStandard, styles.media]}
          />
        )}
      </View>
      <View style={[CommonStyles.row, styles.footer]}>
        <ReactionIcons likes={likesOf(type, undefined, comment)} color={SKColors.grey300} />
        <SKButton
          type="text"
          text={LanguageText.dynamic.kReplyText}
          fontSize={SKFontSize.size14}
          txtStyle={TextColor(SKColors.grey300)}
          hitSlop={SKMargin.m8}
          onPress={() => actionReply(replyTargetOf(row))}
          style={CommonStyles.noHeightConstraint}
        />
        <View style={CommonStyles.flexOne} />
        <PostLikeButton icon={likeIcon} actionLike={actionLike} isRight />
      </View>
    </View>
  );
});

/** The text begins below the author's name, beside the picture that lies over the bubble's edge. */
const BESIDE_PICTURE = 44;

/**
 * The start margin of `author` takes back the bubble's own, so the picture begins at the outer
 * edge and hangs over the bubble. `footer` adds up the bubble's margin and the padding of `text`,
 * which keeps the reactions in line with the text above; change these values together.
 */
const styles = StyleSheet.create({
  reply: {paddingStart: SKMargin.m40},
  bubble: {marginStart: SKMargin.m32, marginEnd: SKMargin.m16, paddingBottom: SKMargin.m8, borderRadius: 10},
  author: {marginStart: -SKMargin.m32, paddingTop: SKMargin.m8, paddingBottom: 0, paddingEnd: SKMargin.m12},
  text: {paddingStart: BESIDE_PICTURE - SKMargin.m16, paddingTop: SKMargin.m4},
  media: {marginStart: BESIDE_PICTURE - SKMargin.m16, marginTop: SKMargin.m8},
  footer: {marginStart: SKMargin.m32, paddingStart: BESIDE_PICTURE - SKMargin.m16, paddingEnd: SKMargin.m16},
});
