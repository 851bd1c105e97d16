/*
 * Takes a hashtag from the route and lists the feed posts that carry it, drawn from their ids,
 * with AccessDenied for the social menu next to the list.
 */
import {useRoute} from '@react-navigation/native';

import {type ScreenRoute} from '@/core/navigation/routes';
import {AccessDenied} from '@/ui/lists/AccessDenied';
import {SocialPost} from './components/SocialPost';
import {TaggedPosts} from './components/TaggedPosts';

/** The posts of the feed with one hashtag. */
export function FilteredSocialPost() {
  const {tag} = useRoute<ScreenRoute<'FilteredSocialPost'>>().params;
  return (
    <>
      <TaggedPosts type="social" tag={tag} renderPost={id => <SocialPost id={id} />} />
      <AccessDenied menu="social" />
    </>
  );
}
