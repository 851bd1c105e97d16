/*
 * Draws the row under a piece of content: like, comment and optional share buttons, then the
 * reactions given and the number of comments. The post is selected from the store by type and
 * postid, and the helpers of contentKinds read its likes and comments according to that type, so
 * the row needs no branches per kind. Likes go through useReaction, while comments and sharing are
 * left to the callbacks of the parent.
 */
import {StyleSheet, View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors, TextColor} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKButton} from '@/core/ui/SKButton';
import {SKIcon} from '@/core/ui/SKIcon';
import {selPost} from '@/state/appNetworking/appNetworkingSelectors';
import {type ContentTarget} from '@/state/appNetworking/appNetworkingSlice';
import {commentsOf, CONTENT_KINDS, likesOf, type Row} from '@/state/appNetworking/contentKinds';
import {useAppSelector} from '@/state/hooks';
import {useReaction} from '../useReaction';
import {PostLikeButton} from './PostLikeButton';
import {ReactionIcons} from './ReactionIcons';

/**
 * A commentid is left out because the reactions here belong to the post itself, never to one of
 * its comments.
 */
type PostCommentLikeProps = Omit<ContentTarget, 'commentid'> & {
  actionComment: () => void;
  /**
   * Called by the number of comments at the end of the row, whereas actionComment belongs to the
   * comment icon.
   */
  actionCommentList: () => void;
  /** Adds a button to share the post. */
  actionShare?: () => void;
  /**
   * Tints the icons, the reactions and the number of comments alike, so the row can be placed on
   * another background.
   */
  color?: SKColors;
  separatorColor?: SKColors;
};

/** The foot of a post, photo or question: reactions and comments. */
export function PostCommentLike({
  type,
  postid,
  actionComment,
  actionCommentList,
  actionShare,
  color = SKColors.grey500,
  separatorColor = SKColors.grey100,
}: PostCommentLikeProps) {
  // The total given to ReactionIcons is read from this record under the field name that
  // CONTENT_KINDS holds for the type, apart from the list of likes. Without a record it is
  // undefined.
  const post = useAppSelector(state => selPost(state, {type, id: postid}));
  const {likeIcon, actionLike} = useReaction({type, postid});
  // Decides the wording and the lower separator: 0 takes the plural and draws no second line, 1
  // takes the singular, and from 1 on the line closes the row.
  const count = commentsOf(type, post).length;
  const {kComment, kComments, kShare} = LanguageText.dynamic;
  // One element placed twice, above the row and below it; React mounts each place separately.
  const separator = <View style={[CommonStyles.vwSeparator, BackgroundColor(separatorColor)]} />;
  const glyph = (icon: SKIconType) => <SKIcon icon={icon} size={SKFontSize.size20} color={color} />;

  return (
    <>
      {separator}
      <View style={[CommonStyles.row, styles.row]}>
        <PostLikeButton icon={likeIcon} actionLike={actionLike} color={color} />
        <CustomButton
          accessibilityLabel={kComment}
          onPress={actionComment}
          style={[CommonStyles.btnLike, CommonStyles.justifyCenter]}
        >
          {glyph(SKIconType.comment)}
        </CustomButton>
        {actionShare && (
          <CustomButton
            accessibilityLabel={kShare}
            onPress={actionShare}
            style={[CommonStyles.btnLike, CommonStyles.justifyCenter]}
          >
            {glyph(SKIconType.share)}
          </CustomButton>
        )}
        <View style={CommonStyles.flexOne} />
        <ReactionIcons
          likes={likesOf(type, post)}
          total={(post as Row | undefined)?.[CONTENT_KINDS[type].postLikeCount ?? ''] as number | null | undefined}
          color={color}
        />
        <SKButton
          type="text"
          text={`${count} ${count === 1 ? kComment : kComments}`}
          fontSize={SKFontSize.size14}
          fontType="regular"
          txtStyle={TextColor(color)}
          hitSlop={SKMargin.m8}
          onPress={actionCommentList}
          style={CommonStyles.noHeightConstraint}
        />
      </View>
      {count > 0 && <View style={CommonStyles.marginBottom12}>{separator}</View>}
    </>
  );
}

const styles = StyleSheet.create({row: {minHeight: 48, paddingHorizontal: SKMargin.m16}});
