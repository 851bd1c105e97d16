/*
 * Shows an industry as a single tag; pressing it opens the list of companies with that tag.
 */
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {TagsView} from '@/ui/pickers/TagsView';
import {SectionCard} from './SectionCard';

/**
 * The search goes by the tag's text alone, so the interestid of 0 given below has no effect here.
 */
const openIndustry = ({interest}: {interest: string}) =>
  NavigationUtil.navigate('ExhibitorByTags', {tag: interest, type: 'industry'});

/** A company's industry, which leads to the others of it. */
export function Industry({label, value}: {label: string; value: string}) {
  return (
    <SectionCard title={label}>
      <TagsView arrTags={[{interest: value, interestid: 0}]} onSelect={openIndustry} />
    </SectionCard>
  );
}
