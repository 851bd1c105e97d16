/*
 * Shows up to ten hashtags in a row that scrolls sideways. The list, the choice and the toggling
 * come from useHashtagFilter.
 */
import {CommonStyles} from '@/core/theme/CommonStyles';
import {TagsView} from '@/ui/pickers/TagsView';
import {HorizontalScrollView} from '@/ui/tabs/HorizontalScrollView';
import {useHashtagFilter} from '../useHashtagFilter';

/** The filter shows the others. */
const SHOWN_HASHTAGS = 10;

/** The hashtags above a list of posts, which narrow it. */
export function HashtagStrip({type}: {type: 'social' | 'community'}) {
  const {hashtags, chosen, toggleHashtag} = useHashtagFilter(type);
  // Without hashtags the row and its margin vanish.
  if (!hashtags.length) return null;
  // The filter keeps its keys in another form, so they become numbers to match interestid.
  return (
    <HorizontalScrollView style={CommonStyles.paddingHorizontal16}>
      <TagsView
        arrTags={hashtags.slice(0, SHOWN_HASHTAGS)}
        arrSelected={chosen.map(({key}) => ({interestid: Number(key)}))}
        onSelect={toggleHashtag}
        style={CommonStyles.marginBottom8}
      />
    </HorizontalScrollView>
  );
}
