/*
 * Fills the place of an empty list according to what the store knows about it. While posts are
 * loading nothing is drawn, and after that a list without an answer offers a retry, while one that
 * was answered says that there are no posts.
 */
import {LanguageText} from '@/core/language/LanguageText';
import {images} from '@/core/theme/images';
import {selHasPosts, selPostsLoading} from '@/state/appNetworking/appNetworkingSelectors';
import {type PostList} from '@/state/appNetworking/contentStore';
import {useAppSelector} from '@/state/hooks';
import {ListEmptyComponent} from '@/ui/lists/ListEmptyComponent';
import {NoAnswer} from '@/ui/lists/NoAnswer';

type NoPostsProps = {list: PostList; subtitle: string; onRetry: () => void};

/** In place of a list's posts: there are none, or they could not be loaded. */
export function NoPosts({list, subtitle, onRetry}: NoPostsProps) {
  // Both selectors are hooks and so run before the first return. Loading is asked first, or the
  // retry would already show during the first load.
  const isLoading = useAppSelector(state => !!selPostsLoading(state, list));
  const isKnown = useAppSelector(state => selHasPosts(state, list));
  const image = images.blankContents.noMessages;
  if (isLoading) return null;
  if (!isKnown) return <NoAnswer image={image} onRetry={onRetry} />;
  return <ListEmptyComponent title={LanguageText.dynamic.kNoPostText} subtitle={subtitle} image={image} />;
}
