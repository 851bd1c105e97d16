import {type CommunityPostRecord} from '@/core/records/socialRecords';
import {SKIconType} from '@/core/theme/SKIconType';
import {isPinned} from '@/state/appNetworking/contentKinds';
import {showPostActions} from '../postMoreActions';
import {PostUserTitle} from './PostUserTitle';

/** What the card of each kind of community gets. */
export type PostBodyProps = {post: CommunityPostRecord; isExpanded: boolean};

type CommunityPostAuthorProps = PostBodyProps & {
  /** Takes the place of the author. */
  company?: {name?: string; image?: string};
  openProfile?: () => void;
  hideEdited?: boolean;
};

/** Who wrote a community post. Above the comments its bell follows the post, in lists a pin marks those at the top. */
export function CommunityPostAuthor({post, isExpanded, company, openProfile, hideEdited}: CommunityPostAuthorProps) {
  const {communitypostid: postid, postedby, createdon, editedon, followid} = post;
  const bell = followid ? SKIconType.notificationFill : SKIconType.notificationOff;
  const pin = isPinned(post) ? SKIconType.pinFill : undefined;
  return (
    <PostUserTitle
      appuserid={company ? 0 : postedby}
      profileInfo={company}
      openProfile={openProfile}
      updatedon={createdon}
      createdon={(!hideEdited && editedon) || undefined}
      isExpanded={isExpanded}
      rightIcon={SKIconType.dotsVertical}
      secondRightIcon={isExpanded ? bell : pin}
      onPress={showPostActions({type: 'community', postid})}
    />
  );
}
