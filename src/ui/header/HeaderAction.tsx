import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKButton, type SKButtonProps} from '@/core/ui/SKButton';

/** A text or a glyph in a header that does something of the screen's own. */
export const HeaderAction = (button: SKButtonProps) => (
  <SKButton type="text" {...button} style={CommonStyles.paddingHorizontal12} />
);
