import {Common} from '@/core/common/Common';
import {APP_REGEXS} from '@/core/constants/regexs';

/**
 * The address or phone number in what was typed. Whoever writes a number, or has the phone fill it in, groups its digits
 * as their country does, and the sign-in knows only one way.
 */
export function signInAddress(text: string, allow_phone: boolean): string {
  const typed = text.trim();
  if (!allow_phone || /[a-z@]/i.test(typed) || APP_REGEXS.phoneStrict.test(typed)) return typed;
  const number = Common.plainDigits(typed).replace(/[^\d+]/g, '');
  return APP_REGEXS.phoneStrict.test(number) ? number : typed;
}
