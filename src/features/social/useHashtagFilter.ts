/*
 * Reads and writes the hashtag group of a filter in the store, so every user of the same type
 * shares one choice. The group is found by its order; its usetags are the hashtags on offer and
 * its data the chosen ones.
 */
import {useCallback} from 'react';

import {LanguageText} from '@/core/language/LanguageText';
import {type InterestRecord} from '@/core/records/eventRecords';
import {updateFilter} from '@/state/appTemp/appTempSlice';
import {useAppDispatch, useAppSelector} from '@/state/hooks';
import {sameEmptyList} from '@/state/keyedSelector';

/** The place of the hashtags among the groups of a filter. */
const ORDER = {social: 1, community: 2};

/** The hashtags that narrow the feed, or the posts of all communities. */
export function useHashtagFilter(type: 'social' | 'community') {
  const dispatch = useAppDispatch();
  const order = ORDER[type];
  const group = useAppSelector(state => state.appTemp.filterList[type].find(each => each.order === order));
  const hashtags = sameEmptyList(group?.usetags);
  const chosen = sameEmptyList(group?.data);

  const setHashtags = useCallback(
    (usetags: InterestRecord[]) => {
      dispatch(updateFilter({key: type, value: [{order, usetags}]}));
    },
    [dispatch, order, type],
  );
  const toggleHashtag = useCallback(
    ({interestid, interest}: InterestRecord) => {
      // Options have text keys, so a bare number would never match one.
      const key = `${interestid}`;
      const others = chosen.filter(option => option.key !== key);
      // A shorter list means the hashtag was chosen and is now dropped. With 3 and 5 chosen,
      // toggling 5 leaves 3, while toggling 7 gives 3, 5 and 7.
      const data = others.length < chosen.length ? others : [...others, {key, value: interest, selected: true}];
      dispatch(updateFilter({key: type, value: [{title: LanguageText.dynamic.kTagsText, order, data}]}));
    },
    [chosen, dispatch, order, type],
  );
  // Joined into one string, tags compares by value, so effects that depend on it don't run again
  // for an equal choice.
  return {hashtags, setHashtags, chosen, tags: chosen.map(({value}) => value).join(), toggleHashtag};
}
