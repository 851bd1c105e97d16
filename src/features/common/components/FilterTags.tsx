/*
 * Shows a group's tags and marks those for which the group holds an option. A chosen tag is stored
 * as an option whose key is the tag's id as text, so key "7" is turned back into interestid 7 for
 * the view.
 */
import {useCallback} from 'react';

import {type FilterOptionRecord} from '@/core/records/deviceRecords';
import {type InterestRecord} from '@/core/records/eventRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {memo} from '@/core/theme/memo';
import {BackgroundColor} from '@/core/theme/SKColors';
import {TagsView} from '@/ui/pickers/TagsView';

type FilterTagsProps = {
  tags: InterestRecord[];
  /** One option for each chosen tag. */
  options: FilterOptionRecord[];
  group: number;
  onPress: (group: number, tag: InterestRecord) => void;
};

/** A group of the filter that offers tags. */
export const FilterTags = memo(function FilterTags({tags, options, group, onPress}: FilterTagsProps) {
  // Adds the group to the tag, and stays the same function until `group` or `onPress` changes.
  const select = useCallback((tag: InterestRecord) => onPress(group, tag), [group, onPress]);
  return (
    <TagsView
      arrTags={tags}
      arrSelected={options.map(({key}) => ({interestid: Number(key)}))}
      showCategories
      showIcons
      style={[CommonStyles.paddingHorizontal16, CommonStyles.paddingVertical8, BackgroundColor()]}
      onSelect={select}
    />
  );
});
