/*
 * Draws a community post by choosing a body for its kind and placing that in the shared PostCard.
 * The post comes from the store by id, so a parent needs to pass no more than that. The kind
 * decides both the body and whether the card has a foot with the latest comments.
 */
import {type ComponentType} from 'react';

import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {type CommunityPostKind} from '@/core/records/socialRecords';
import {memo} from '@/core/theme/memo';
import {selCommunityWithId, selPost} from '@/state/appNetworking/appNetworkingSelectors';
import {useAppSelector} from '@/state/hooks';
import {type PostBodyProps} from './CommunityPostAuthor';
import {IcePosts} from './IcePosts';
import {JobPosts} from './JobPosts';
import {MeetupPosts} from './MeetupPosts';
import {NormalPosts} from './NormalPosts';
import {PostCard} from './PostCard';

type CommunityPostProps = {
  id: number;
  /** The kind of community whose card it takes; without one that of its own community. */
  type?: CommunityPostKind;
  /** The whole post, above the list of its comments. */
  isExpanded?: boolean;
};

/**
 * Taken from the end of the array: of five comments the fourth and fifth are shown, and of one
 * just that one.
 */
const LAST_COMMENTS = 2;

/**
 * Kinds absent from this table fall back to NormalPosts, so a new kind needs an entry here only if
 * it has a body of its own.
 */
const bodies: Partial<Record<string, ComponentType<PostBodyProps>>> = {
  meetup: MeetupPosts,
  job: JobPosts,
  ice: IcePosts,
};

/** A post of a community. */
export const CommunityPost = memo(function CommunityPost({id, type, isExpanded = false}: CommunityPostProps) {
  const post = useAppSelector(state => selPost(state, {type: 'community', id}));
  const communityid = post?.communitycategoryidfk;
  // The given type wins, then the type of the post's community, then 'post' while that community
  // is not in the store. The hook has to stand above the return for a missing post, because React
  // needs the same hooks in each render.
  const kind = useAppSelector(state => type ?? selCommunityWithId(communityid)(state)?.type ?? 'post');
  if (!post) return null;
  const Body = bodies[kind] ?? NormalPosts;
  const hasFoot = kind !== 'meetup' && kind !== 'job';
  return (
    <PostCard
      type="community"
      postid={id}
      isExpanded={isExpanded}
      open={params => NavigationUtil.navigate('CommunityPostDetails', {id, communityid, ...params})}
      hideFoot={!hasFoot}
      comments={hasFoot ? post.communitypostcomment_by_communitypostidfk?.slice(-LAST_COMMENTS) : undefined}
    >
      <Body post={post} isExpanded={isExpanded} />
    </PostCard>
  );
});
