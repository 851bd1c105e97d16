import {type EventRow} from '@/core/records/eventRecords';

export type EventLanguageRecord = {'tr-lang'?: string; translations?: unknown};

/** An event row as the search finds it. */
export type EventSearchRecord = EventRow & {
  eventname?: string;
  eventicon?: string;
  eventstartdate?: string;
  eventenddate?: string;
  country?: string;
  eventsettings_by_eventid?: {isloginmandatory?: unknown}[];
  language?: EventLanguageRecord | null;
};

export type EventSection = {title: string; data: EventSearchRecord[]};

export type EventSearch = {
  result: EventSection[];
  /** The text of the last search that was sent. */
  lastSearch: string;
  searchEvent: (text: string, force?: boolean) => void;
};

/** Searches the platform's events by name. */
export function useSearchEvent(): EventSearch {
  return {result: [], lastSearch: '', searchEvent: () => undefined};
}
