import {Common} from '@/core/common/Common';
import {APP_ATTRIBUTED_REGEX, APP_REGEXS} from '@/core/constants/regexs';
import {phrase} from '@/core/language/LanguageText';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {copyWithNotice} from '@/core/ui/copyWithNotice';

/** A link shows as words. */
export const annotationText = (annotation: string) => annotation.replace(APP_REGEXS.url, phrase('kOpenLink'));

/** Opens the link, e-mail address or phone number of a line; a line without one is copied. */
export async function openAnnotation(annotation: string): Promise<void> {
  const [found] = annotation.matchAll(APP_ATTRIBUTED_REGEX);
  if (!found) return copyWithNotice(annotation);
  const [text, , , email, phone] = found;
  await NavigationUtil.openURL(email ? `mailto:${email}` : phone ? Common.phoneAddress(phone) : text);
}
