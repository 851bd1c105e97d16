/*
 * Shows a session's description in a titled card, cut to 25 lines with a way to read on.
 */
import {LanguageText} from '@/core/language/LanguageText';
import {SKFontSize} from '@/core/theme/sizes';
import {SectionCard} from '@/features/exhibitors/components/SectionCard';
import {SKTextViewMore} from '@/ui/text/SKTextViewMore';

export function SessionDescription({description}: {description: string | null | undefined}) {
  // Trimming comes before the test, so a description of nothing but spaces leaves out the whole
  // card rather than showing a title over a blank.
  const text = description?.trim();
  if (!text) return null;
  const {kSessionDetailsText, kReadMore} = LanguageText.dynamic;
  return (
    <SectionCard title={kSessionDetailsText}>
      <SKTextViewMore
        text={text}
        shouldParse
        fontSize={SKFontSize.size14}
        numberOfLines={25}
        allowToggle
        showMoreText={kReadMore}
        dataDetectorType="all"
      />
    </SectionCard>
  );
}
