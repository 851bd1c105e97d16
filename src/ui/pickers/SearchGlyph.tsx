import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {iconStringForText, SKIconType} from '@/core/theme/SKIconType';
import {SKTextLabel} from '@/core/ui/SKTextLabel';

/** Stands before the text of a search field. */
export function SearchGlyph() {
  return (
    <SKTextLabel
      text={iconStringForText(SKIconType.search)}
      fontFamily="icon"
      fontSize={SKFontSize.size14}
      color={SKColors.grey300}
      style={CommonStyles.adjacentGapMedium}
    />
  );
}
