/*
 * Resolves a session's tags through the store and shows them in a titled card, or nothing when
 * none is found. Touching a tag pushes the SessionTags screen with that tag as its interest.
 */
import {LanguageText} from '@/core/language/LanguageText';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {SectionCard} from '@/features/exhibitors/components/SectionCard';
import {selSessionTags} from '@/state/appEvent/appEventSelectors';
import {useAppSelector} from '@/state/hooks';
import {TagsView} from '@/ui/pickers/TagsView';

/** What a session is about. A touch lists the sessions with the same tag. */
export function SessionTagView({tags}: {tags: string | null | undefined}) {
  const arrTags = useAppSelector(state => selSessionTags(state, {tags}));
  if (arrTags.length === 0) return null;
  return (
    <SectionCard title={LanguageText.dynamic.kSessionTagsText}>
      <TagsView arrTags={arrTags} onSelect={interest => NavigationUtil.push('SessionTags', {interest})} />
    </SectionCard>
  );
}
