/*
 * Shows the posts that carry one tag, from the feed or from a community. The request goes through
 * useAnswer, which gets a function that dispatches findPosts together with the values it depends
 * on. The ids that come back feed the list, and the caller's renderPost turns an id into a row.
 * When the request has failed, a view with a retry appears, which asks again.
 */
import {type ReactElement} from 'react';
import {View} from 'react-native';

import {useAnswer} from '@/core/http/useAnswer';
import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {findPosts} from '@/state/appNetworking/appNetworkingThunks';
import {useAppDispatch} from '@/state/hooks';
import {ListEmptyComponent} from '@/ui/lists/ListEmptyComponent';
import {NoAnswer} from '@/ui/lists/NoAnswer';
import {RecyclingList} from '@/ui/lists/RecyclingList';

type TaggedPostsProps = {
  type: 'social' | 'community';
  tag: string;
  /** The community. */
  catid?: number;
  renderPost: (id: number) => ReactElement;
};

/** The posts with one hashtag. */
export function TaggedPosts({type, tag, catid, renderPost}: TaggedPostsProps) {
  const dispatch = useAppDispatch();
  const {
    value: ids,
    hasFailed,
    ask,
  } = useAnswer(
    (kind: typeof type, tags: string, community?: number) => dispatch(findPosts(kind, {tags, catid: community})),
    [type, tag, catid],
  );
  const {kNoPostText, kEmptyPostText} = LanguageText.dynamic;
  const image = images.blankContents.noMessages;
  // Before an answer or a failure only the grey background shows. An empty array of ids is truthy,
  // so an answer without posts still mounts the list, which then shows its empty text.
  return (
    <View style={[CommonStyles.flexOne, BackgroundColor(SKColors.grey50)]}>
      {hasFailed && <NoAnswer image={image} onRetry={() => void ask()} />}
      {ids && (
        <RecyclingList
          key={`${tag}/${catid}`}
          data={ids}
          keyExtractor={String}
          renderItem={({item}) => renderPost(item)}
          ListEmptyComponent={ListEmptyComponent({title: kNoPostText, subtitle: kEmptyPostText, image})}
        />
      )}
    </View>
  );
}
