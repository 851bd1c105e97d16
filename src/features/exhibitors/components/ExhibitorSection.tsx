/*
 * Sets a block's title in the page's own style and marks it as a header, so that screen readers
 * can jump between blocks.
 */
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize} from '@/core/theme/sizes';
import {SKTextLabel} from '@/core/ui/SKTextLabel';

/** The title above a block of a page. */
export function ExhibitorSection({title}: {title: string}) {
  return (
    <SKTextLabel
      text={title}
      shouldParse
      fontType="medium"
      fontSize={SKFontSize.size14}
      accessibilityRole="header"
      style={CommonStyles.marginVertical12}
    />
  );
}
