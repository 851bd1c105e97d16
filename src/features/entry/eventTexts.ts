import {Common} from '@/core/common/Common';
import {dayjs} from '@/core/common/dayjs';
import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {createLanguageParser} from '@/core/language/LanguageText';
import {type EventItem, type SpokenLanguageRecord} from '@/core/records/eventRecords';

/** The part of an event's text that is written in the event's own language. */
export function inEventLanguage(text: string | undefined, language?: SpokenLanguageRecord | null): string {
  const code = language?.['tr-lang'];
  const parser = code ? createLanguageParser(code) : EVENT_CONSTANTS.defaultParser;
  return Common.parseCurrentLanguageContent(text ?? '', parser).trim();
}

/** Such as "Jun 3, 2030 - Jun 5, 2030". */
export function eventDates({eventstartdate, eventenddate}: EventItem): string {
  return (
    [eventstartdate, eventenddate]
      .map(day => dayjs(day))
      .filter(day => day.isValid())
      // Between the days only, where a narrow card breaks the line.
      .map(day => day.format('ll').replaceAll(' ', '\u00a0'))
      .join(' - ')
  );
}
