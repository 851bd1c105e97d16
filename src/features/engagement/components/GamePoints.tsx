/*
 * Renders a number of points with its localized label, in one style for the places that show a
 * score.
 */
import {LanguageText} from '@/core/language/LanguageText';
import {SKFontSize} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {SKTextLabel} from '@/core/ui/SKTextLabel';

/** What somebody has earned in the event's game. */
export function GamePoints({points}: {points: number}) {
  // Zero is written out like any other number.
  return (
    <SKTextLabel
      text={`${points} ${LanguageText.dynamic.kGamePoints}`}
      fontSize={SKFontSize.size14}
      color={SKColors.theme}
    />
  );
}
