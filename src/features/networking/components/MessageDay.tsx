/*
 * Draws a day as a centred, bold grey line; the caller passes it as finished text, so no date is
 * formatted here.
 */
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {SKTextLabel} from '@/core/ui/SKTextLabel';

/** Stands above the first message of a day. */
export function MessageDay({day}: {day: string}) {
  return (
    <SKTextLabel
      text={day}
      fontType="bold"
      fontSize={SKFontSize.size12}
      color={SKColors.grey500}
      textAlign="center"
      style={CommonStyles.paddingVertical8}
    />
  );
}
