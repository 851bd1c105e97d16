/*
 * Stacks the like, comment, bookmark and more buttons of a story in a column, with the counts
 * under the first two. Likes and comments are taken from the post given by the parent, and a like
 * goes through useReaction. The list of likes and the menu of further actions hold the story
 * through actionHold, whereas comments are left wholly to the parent's openComments.
 */
import {StyleSheet, View} from 'react-native';

import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {type PulsePostRecord} from '@/core/records/socialRecords';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {SKColors, TextColor} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {commentsOf, likesOf} from '@/state/appNetworking/contentKinds';
import {BookmarkButton} from '@/ui/people/BookmarkButton';
import {showMoreActions} from '../postMoreActions';
import {showLikeList} from '../showLikeList';
import {useReaction} from '../useReaction';

/**
 * Called without an argument actionHold holds the story, and with true it lets it go on.
 */
type PulseActionsProps = {post: PulsePostRecord; openComments: () => void; actionHold: (resume?: boolean) => void};

/** What can be done with a story, in a column over its picture. */
export function PulseActions({post, openComments, actionHold}: PulseActionsProps) {
  const {socialfeedid: postid} = post;
  const {likeIcon, actionLike} = useReaction({type: 'social', postid});
  // One list serves as the count and as the data of the list that opens, so the two agree.
  const likes = likesOf('social', post);
  const {kReaction, kComment, KMoreText} = LanguageText.dynamic;
  // Holds only if showLikeList reports success. The callback that resumes belongs to the list, so
  // after a hold without a list nothing here would set the story going again.
  const showLikes = () => {
    if (showLikeList({data: likes}, () => actionHold(true))) actionHold();
  };
  // Holds before the menu opens and, unlike showLikes, does not wait for a result.
  const showMore = () => {
    actionHold();
    showMoreActions({type: 'social', postid, hidePinOption: true});
  };

  // With box-none the column itself takes no touches, so those between the buttons reach the
  // picture. The like is wrapped in a function so that the press event is not passed on as a
  // reaction, and any reaction shows as the filled heart.
  return (
    <View pointerEvents="box-none" style={styles.column}>
      <Action
        icon={likeIcon ? SKIconType.heartFill : SKIconType.heart}
        label={kReaction}
        count={likes.length}
        isOn={!!likeIcon}
        onPress={() => actionLike()}
        onCount={showLikes}
      />
      <Action
        icon={SKIconType.comment}
        label={kComment}
        count={commentsOf('social', post).length}
        onPress={openComments}
        onCount={openComments}
      />
      <BookmarkButton
        type="social"
        typeid={postid}
        iconSize={SKFontSize.size20}
        iconStyle={TextColor(SKColors.whiteNoChange)}
        style={() => styles.bookmark}
      />
      <Action icon={SKIconType.dotsVertical} label={KMoreText} onPress={showMore} />
    </View>
  );
}

type ActionProps = {
  icon: SKIconType;
  label: string;
  /**
   * Missing or 0 leaves out the number and with it the button for onCount.
   */
  count?: number;
  /**
   * Left undefined for actions that cannot be on or off, so they are not announced as toggles.
   */
  isOn?: boolean;
  onPress: () => void;
  onCount?: () => void;
};

/**
 * Two buttons in one: the glyph acts, and the number below it calls onCount. The number's label
 * joins both, such as the label, a colon and 12.
 */
function Action({icon, label, count = 0, isOn, onPress, onCount}: ActionProps) {
  return (
    <View style={styles.action}>
      <CustomButton
        disableEffect
        accessibilityLabel={label}
        aria-pressed={isOn}
        hitSlop={SKMargin.m8}
        onPress={onPress}
        style={styles.glyph}
      >
        <SKIcon icon={icon} size={SKFontSize.size20} color={SKColors.whiteNoChange} />
      </CustomButton>
      {count > 0 && (
        <CustomButton disableEffect accessibilityLabel={`${label}: ${count}`} onPress={onCount} style={styles.count}>
          <SKTextLabel
            text={Common.numberFormatter().format(count)}
            fontType="bold"
            fontSize={SKFontSize.size12}
            color={SKColors.whiteNoChange}
          />
        </CustomButton>
      )}
    </View>
  );
}

/**
 * Shared by the column and its buttons, so the glyphs stand on one axis. A glyph of 20 leaves (44
 * - 20) / 2 = 12 on each side, which with the column's own 4 makes the 16 noted below.
 */
const WIDTH = 44;

const styles = StyleSheet.create({
  // The glyphs stand 16 from the edge.
  column: {position: 'absolute', bottom: SKMargin.m16, end: SKMargin.m4, width: WIDTH, gap: SKMargin.m12},
  action: {alignItems: 'center'},
  glyph: {width: WIDTH, height: 36, alignItems: 'center', justifyContent: 'center'},
  count: {width: WIDTH, minHeight: 24, alignItems: 'center'},
  bookmark: {width: WIDTH, paddingStart: 0, justifyContent: 'center'},
});
