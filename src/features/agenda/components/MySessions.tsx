import {LanguageText} from '@/core/language/LanguageText';
import {ScheduleBookmark} from './ScheduleBookmark';

/** The user's sessions of the whole event. */
export function MySessions() {
  return <ScheduleBookmark title={LanguageText.dynamic.kSessionsText} includeRSVP />;
}
