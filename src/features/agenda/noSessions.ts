/*
 * Builds the title-and-image content for an empty schedule, with the schedule's name in the
 * current language worked into the text.
 */
import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {images} from '@/core/theme/images';

/** What a schedule without sessions shows. */
export function noSessions(scheduleName: string) {
  const name = Common.parseCurrentLanguageContent(scheduleName);
  return {
    ...Common.composeNotFoundText(name, LanguageText.dynamic.kAppearSoonMsg),
    image: images.blankContents.noSchedule,
  };
}
