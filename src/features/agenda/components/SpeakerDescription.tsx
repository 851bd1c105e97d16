/*
 * Shows a speaker's description in white under its own heading. Without a text, the heading is
 * left out too.
 */
import {LanguageText} from '@/core/language/LanguageText';
import {SKColors} from '@/core/theme/SKColors';
import {SKTextDetector} from '@/core/ui/SKTextDetector';
import {SpeakerSection} from './SpeakerSection';

export function SpeakerDescription({description}: {description: string | null | undefined}) {
  if (!description) return null;
  return (
    <SpeakerSection title={LanguageText.dynamic.kAbout}>
      <SKTextDetector text={description} shouldParse color={SKColors.whiteNoChange} />
    </SpeakerSection>
  );
}
