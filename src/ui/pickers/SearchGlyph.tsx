/*
 * Draws the theme's search icon, small and light grey; it takes no props, so its users can't vary
 * size or colour.
 */
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {SKIcon} from '@/core/ui/SKIcon';

/** Stands before the text of a search field. */
export function SearchGlyph() {
  return (
    <SKIcon
      icon={SKIconType.search}
      size={SKFontSize.size14}
      color={SKColors.grey300}
      style={CommonStyles.adjacentGapMedium}
    />
  );
}
