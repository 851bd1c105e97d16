/*
 * Composes the picture and the texts of an empty list of people; `isNearby` changes the reason
 * given and nothing else.
 */
import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {images} from '@/core/theme/images';

/** What a list without people says. */
export function noAttendees(isNearby = false) {
  // Read on each call rather than once at import, so the texts come from whatever
  // `LanguageText.dynamic` holds at that moment.
  const {kAttendeesText, kEmptySetNearby, kEmptySetAddedPlaceholder, kCheckBackLater} = LanguageText.dynamic;
  const reason = isNearby ? kEmptySetNearby : kEmptySetAddedPlaceholder;
  return {
    image: images.blankContents.noUsers,
    ...Common.composeNotFoundText(kAttendeesText, reason, kCheckBackLater),
  };
}
