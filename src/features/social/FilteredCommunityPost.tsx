/*
 * Takes a hashtag and a community id from the route and renders the tagged posts inside the gate
 * of that community.
 */
import {useRoute} from '@react-navigation/native';

import {type ScreenRoute} from '@/core/navigation/routes';
import {CommunityGate} from './components/CommunityGate';
import {CommunityPost} from './components/CommunityPost';
import {TaggedPosts} from './components/TaggedPosts';

/** The posts of a community with one hashtag. */
export function FilteredCommunityPost() {
  // A route that names no type has its posts drawn as 'post'.
  const {tag, catid, type = 'post'} = useRoute<ScreenRoute<'FilteredCommunityPost'>>().params;
  return (
    <CommunityGate id={catid}>
      <TaggedPosts type="community" tag={tag} catid={catid} renderPost={id => <CommunityPost id={id} type={type} />} />
    </CommunityGate>
  );
}
