import {dayjs} from '@/core/common/dayjs';
import {LanguageText} from '@/core/language/LanguageText';
import {type EventItem} from '@/core/records/eventRecords';

export type EventSection<Event> = {title: string; data: Event[]};

/** An event counts as past once its last day is over on this device. */
export function splitByDate<Event extends EventItem>(events: readonly Event[]): EventSection<Event>[] {
  const now = dayjs();
  const isPast = ({eventenddate}: Event) => dayjs(eventenddate).endOf('day').isBefore(now);
  const {kUpcomingEvents, kPastEvents} = LanguageText.dynamic;
  return [
    {title: kUpcomingEvents, data: events.filter(event => !isPast(event))},
    {title: kPastEvents, data: events.filter(isPast)},
  ].filter(({data}) => data.length > 0);
}

/** The rows of a list of events: each section's title, then its events. */
export function listRows<Event>(sections: readonly EventSection<Event>[]): (string | Event)[] {
  return sections.flatMap(({title, data}) => [title, ...data]);
}
