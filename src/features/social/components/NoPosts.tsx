import {LanguageText} from '@/core/language/LanguageText';
import {images} from '@/core/theme/images';
import {selHasPosts, selPostsLoading} from '@/state/appNetworking/appNetworkingSelectors';
import {type PostList} from '@/state/appNetworking/contentStore';
import {useAppSelector} from '@/state/hooks';
import {noAnswerTexts} from '@/state/operations/noAnswerTexts';
import {ListEmptyComponent} from '@/ui/lists/ListEmptyComponent';

type NoPostsProps = {list: PostList; subtitle: string; onRetry: () => void};

/** In place of a list's posts: there are none, or they could not be loaded. */
export function NoPosts({list, subtitle, onRetry}: NoPostsProps) {
  const isLoading = useAppSelector(state => !!selPostsLoading(state, list));
  const isKnown = useAppSelector(state => selHasPosts(state, list));
  if (isLoading) return null;
  const {kNoPostText, kTryAgain} = LanguageText.dynamic;
  const texts = isKnown ? {title: kNoPostText, subtitle} : {...noAnswerTexts(), button: kTryAgain, onPress: onRetry};
  return <ListEmptyComponent {...texts} image={images.blankContents.noMessages} />;
}
