import {selPossibleInterests} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {TagsView} from '@/ui/pickers/TagsView';

type InterestFieldProps = {
  /** The ids of the chosen interests. */
  chosen: readonly number[];
  onChange?: (ids: number[]) => void;
};

/** What the user cares about, chosen from the event's list. */
export function InterestField({chosen, onChange}: InterestFieldProps) {
  const interests = useAppSelector(selPossibleInterests);
  const toggle = (id: number) => onChange?.(chosen.includes(id) ? chosen.filter(each => each !== id) : [...chosen, id]);
  return (
    <TagsView
      arrTags={interests}
      arrSelected={chosen.map(interestid => ({interestid}))}
      type="fill"
      showIcons
      showCategories
      onSelect={onChange && (({interestid}) => toggle(interestid))}
    />
  );
}
