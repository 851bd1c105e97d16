/*
 * Shows a text under a title of its own, cut to the current language and trimmed first, so that
 * stray blank lines don't count towards the 40 after which it folds.
 */
import {Common} from '@/core/common/Common';
import {SKFontSize} from '@/core/theme/sizes';
import {SKTextViewMore} from '@/ui/text/SKTextViewMore';
import {SectionCard} from './SectionCard';

/** What somebody says about themselves. */
export function About({label, details}: {label: string; details: string}) {
  return (
    <SectionCard title={label}>
      <SKTextViewMore
        text={Common.parseCurrentLanguageContent(details).trim()}
        fontSize={SKFontSize.size14}
        numberOfLines={40}
        allowToggle
        dataDetectorType="all"
      />
    </SectionCard>
  );
}
