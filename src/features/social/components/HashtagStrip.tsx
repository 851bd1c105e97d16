import {type FilterGroupRecord} from '@/core/records/deviceRecords';
import {type InterestRecord} from '@/core/records/eventRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {TagsView} from '@/ui/pickers/TagsView';
import {HorizontalScrollView} from '@/ui/tabs/HorizontalScrollView';

export type HashtagStripProps = {
  hashtags: readonly InterestRecord[];
  chosen: FilterGroupRecord['data'];
  onHashtag: (hashtag: InterestRecord) => void;
};

/** The filter shows the others. */
const SHOWN_HASHTAGS = 10;

/** The hashtags above a list of posts, which narrow it. */
export function HashtagStrip({hashtags, chosen, onHashtag}: HashtagStripProps) {
  if (!hashtags.length) return null;
  return (
    <HorizontalScrollView style={CommonStyles.paddingHorizontal16}>
      <TagsView
        arrTags={hashtags.slice(0, SHOWN_HASHTAGS)}
        arrSelected={chosen.map(({key}) => ({interestid: Number(key)}))}
        onSelect={onHashtag}
        style={CommonStyles.marginBottom8}
      />
    </HorizontalScrollView>
  );
}
