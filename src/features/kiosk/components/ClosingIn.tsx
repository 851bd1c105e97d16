/*
 * Shows the seconds left, as `useCountdown` returns them. `onEnd` is only handed on to that hook;
 * nothing here calls it.
 */
import {phrase} from '@/core/language/LanguageText';
import {SKFontSize} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {useCountdown} from '../useCountdown';

/** Says when the desk turns to the next person by itself. */
export function ClosingIn({seconds, onEnd}: {seconds: number; onEnd: () => void}) {
  const left = useCountdown(seconds, onEnd);
  // The singular is for exactly 1; a 0 would take the plural, as 5 does.
  return (
    <SKTextLabel
      text={phrase(left === 1 ? 'kClosingInSecond' : 'kClosingInSeconds', {SECONDS: left})}
      fontSize={SKFontSize.size14}
      color={SKColors.grey400}
      textAlign="center"
    />
  );
}
