/*
 * Offers a resend button that is disabled while a countdown runs. The end of the wait is kept as a
 * point in time, and each tick works out the rest from the clock. A press sets a new end, starts
 * the count again and calls the owner.
 */
import {useEffect, useState} from 'react';
import {StyleSheet} from 'react-native';

import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';

/**
 * Has to stay below 60, since the label puts a fixed "00:" before the seconds.
 */
const WAIT = 30;
/**
 * Passed as a function to the state, so the clock is read only when a wait begins.
 */
const inHalfAMinute = () => Date.now() + WAIT * 1000;

/** Asks for the passcode once more, half a minute after the last one at the earliest. */
export function ResendRow({onResend}: {onResend: () => void}) {
  // While the user reads the mail in another app, the time goes on and the timer stands still.
  const [end, setEnd] = useState(inHalfAMinute);
  const [countdown, setCountdown] = useState(WAIT);
  const isWaiting = countdown > 0;

  useEffect(() => {
    if (!isWaiting) return undefined;
    // Rounding absorbs late ticks: 28.98 seconds left still show as 29. After a minute away the
    // rest is negative and becomes 0, which ends the wait and clears the interval.
    const timer = setInterval(() => setCountdown(Math.max(0, Math.round((end - Date.now()) / 1000))), 1000);
    return () => clearInterval(timer);
  }, [end, isWaiting]);

  const resend = () => {
    setEnd(inHalfAMinute);
    // Makes isWaiting true again, which disables the button and lets the effect start a new
    // interval.
    setCountdown(WAIT);
    onResend();
  };
  return (
    <CustomButton
      disabled={isWaiting}
      onPress={resend}
      style={[CommonStyles.flexRow, CommonStyles.flexCenter, styles.row]}
    >
      <SKTextLabel
        text={LanguageText.dynamic.kResendOTPText}
        fontType="medium"
        fontSize={SKFontSize.size12}
        color={SKColors.theme}
        style={isWaiting && styles.waiting}
      />
      {isWaiting && <SKTextLabel text={`00:${Common.n(countdown)}`} fontSize={SKFontSize.size14} />}
    </CustomButton>
  );
}

const styles = StyleSheet.create({
  row: {gap: SKMargin.m4, alignSelf: 'center', minHeight: 44, paddingHorizontal: SKMargin.m16},
  waiting: {opacity: 0.5},
});
