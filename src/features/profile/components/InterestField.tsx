/*
 * Turns the ids in the field's value into a selection among the event's interests, and a tap into
 * a new answer. A read-only field hands down no onSelect, so a tap gives no answer.
 */
import {Common} from '@/core/common/Common';
import {selPossibleInterests} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {type FieldInputProps} from '@/ui/form/fieldKind';
import {TagsView} from '@/ui/pickers/TagsView';

/** What the user cares about, chosen from the event's list. The value holds the ids. */
export function InterestField({item, onAnswer}: FieldInputProps) {
  const interests = useAppSelector(selPossibleInterests);
  // Anything but an array, such as null, counts as nothing chosen.
  const chosen = Array.isArray(item.value) ? (item.value as number[]) : [];
  return (
    <TagsView
      arrTags={interests}
      arrSelected={chosen.map(interestid => ({interestid}))}
      type="fill"
      showIcons
      showCategories
      onSelect={item.isreadonly ? undefined : ({interestid}) => onAnswer(Common.toggleValue(item, interestid))}
    />
  );
}
