/*
 * Shows an ordinary post as its author followed by title and text. Hashtags in the text open from
 * here with the post's id, and the text is limited unless the post is expanded.
 */
import {CommonStyles} from '@/core/theme/CommonStyles';
import {openHashtag} from '../openHashtag';
import {CommunityPostAuthor, type PostBodyProps} from './CommunityPostAuthor';
import {PostDescText} from './PostDescText';

/** A post of title and text. */
export function NormalPosts({post, isExpanded}: PostBodyProps) {
  const {communitypostid: postid, title, description} = post;
  return (
    <>
      <CommunityPostAuthor post={post} isExpanded={isExpanded} />
      <PostDescText
        title={title}
        desc={description}
        parseMentions
        limitDesc={!isExpanded}
        onCustomActions={hashtag => openHashtag('community', postid, hashtag)}
        style={CommonStyles.paddingBottom12}
      />
    </>
  );
}
