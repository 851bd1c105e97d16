/*
 * Reads a post from the store by its id and fills a PostCard with its author, text and content.
 * Where the post came from decides nearly everything: the app's own posts open their details and
 * can carry a poll or photos, comments and a foot. Imported ones open their link and appear under
 * the event's name and icon. PostAuthor works out the name, picture and times for both cases.
 */
import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native';

import {Common} from '@/core/common/Common';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {type SocialPostRecord} from '@/core/records/socialRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {memo} from '@/core/theme/memo';
import {SKIconType} from '@/core/theme/SKIconType';
import {selSocialPostWithId} from '@/state/appNetworking/appNetworkingSelectors';
import {isPinned} from '@/state/appNetworking/contentKinds';
import {useAppSelector} from '@/state/hooks';
import {valuesOf} from '@/state/operations/postContent';
import {openHashtag} from '../openHashtag';
import {showMoreActions} from '../postMoreActions';
import {PostCard} from './PostCard';
import {PostDescText} from './PostDescText';
import {PostPhotoGrid} from './PostPhotoGrid';
import {PostUserTitle} from './PostUserTitle';
import {SocialPoll} from './SocialPoll';
import {ViewOnTwitter} from './ViewOnTwitter';

type SocialPostProps = {
  id: number;
  /** The whole post, above the list of its comments. */
  isExpanded?: boolean;
  /** Only the card itself can be touched, and no comments show. */
  disable?: boolean;
  style?: StyleProp<ViewStyle>;
};

/**
 * The preview takes the end of the comment list in the order the post holds it; with five comments
 * it shows the fourth and fifth.
 */
const LAST_COMMENTS = 2;

/** Posts of the app itself; all others were brought in from a social network. */
const isOwn = ({source}: SocialPostRecord) => !source || source === 'morvella';

/** A post of the social feed. */
export const SocialPost = memo(function SocialPost({id, isExpanded = false, disable = false, style}: SocialPostProps) {
  const post = useAppSelector(selSocialPostWithId(id));
  // A post missing from the store draws nothing, so a list may still hold its id.
  if (!post) return null;

  const isOwnPost = isOwn(post);
  const hasComments = isOwnPost && !disable;
  // The title is used as the text where there is one, and the description otherwise. A filled
  // option1 is what makes a post a poll, and a poll shows no photos.
  return (
    <PostCard
      type="social"
      postid={id}
      isExpanded={isExpanded}
      open={params => {
        // The params from the card are spread after id, so they travel along to the details. An
        // imported post without a link doesn't react.
        if (isOwnPost) NavigationUtil.navigate('SocialPostDetails', {id, ...params});
        else if (post.linkurl) void NavigationUtil.openURL(post.linkurl);
      }}
      hideFoot={!isOwnPost}
      comments={hasComments ? post.socialfeedcomments_by_socialfeedid?.slice(-LAST_COMMENTS) : undefined}
      style={[disable && styles.disabled, style]}
    >
      <PostAuthor post={post} isOwnPost={isOwnPost} isExpanded={isExpanded} />
      <PostDescText
        desc={post.title || post.description}
        parseMentions
        limitDesc={!isExpanded}
        onCustomActions={hashtag => openHashtag('social', id, hashtag)}
        style={CommonStyles.paddingBottom12}
      />
      {isOwnPost && Common.isHavingContent(post.option1) && <SocialPoll post={post} />}
      {isOwnPost && !Common.isHavingContent(post.option1) && <PostPhotoGrid urls={valuesOf(post, 'attachement')} />}
      {!isOwnPost && <ViewOnTwitter />}
    </PostCard>
  );
});

type PostAuthorProps = {post: SocialPostRecord; isOwnPost: boolean; isExpanded: boolean};

/**
 * An imported post has no attendee behind it, so it passes 0 as appuserid and the event's icon and
 * name as profileInfo. Its time is feeddate, or createdon where that is missing, and with no
 * second time it can't be marked as changed.
 */
function PostAuthor({post, isOwnPost, isExpanded}: PostAuthorProps) {
  const image = useAppSelector(state => state.appEvent.eventInfo?.imgpaths.icon);
  const eventname = useAppSelector(state => state.appEvent.eventInfo?.eventname);
  // The row shows when the post was written, and marks it once that differs from its last change.
  const times = isOwnPost
    ? {updatedon: post.createdon, createdon: post.updatedon}
    : {updatedon: post.feeddate || post.createdon};
  return (
    <PostUserTitle
      {...times}
      appuserid={isOwnPost ? post.postedbyid : 0}
      profileInfo={isOwnPost ? undefined : {image, name: Common.parseCurrentLanguageContent(eventname)}}
      isExpanded={isExpanded}
      rightIcon={SKIconType.dotsVertical}
      secondRightIcon={isPinned(post) ? SKIconType.pinFill : undefined}
      onPress={() => showMoreActions({type: 'social', postid: post.socialfeedid})}
    />
  );
}

/**
 * With box-only the card still gets touches, but nothing inside it does, so links, poll options
 * and buttons rest.
 */
const styles = StyleSheet.create({
  disabled: {pointerEvents: 'box-only'},
});
