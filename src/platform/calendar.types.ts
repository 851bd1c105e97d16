export type CalendarPermission = 'authorized' | 'denied' | 'restricted' | 'undetermined';

export interface DeviceCalendar {
  id: string;
  title: string;
  isPrimary: boolean;
  allowsChanges: boolean;
}

interface CalendarEventTimes {
  title: string;
  /** ISO 8601 texts in UTC. */
  startDate: string;
  endDate: string;
}

export interface NewCalendarEvent extends CalendarEventTimes {
  /** Changes the event with this id; when it is gone, a new event is made. */
  id?: string;
  /** Without it the primary calendar is taken, else the first one that can be changed. */
  calendarId?: string;
  location?: string;
  /** One alarm, so many minutes before the start. */
  minutesBefore?: number;
}

export interface CalendarEvent extends CalendarEventTimes {
  id: string;
  calendarId: string;
  /** ISO 8601 times in UTC at which the event's alarms ring. */
  alarmDates: string[];
}

export interface Calendar {
  checkPermission(): Promise<CalendarPermission>;
  requestPermission(): Promise<CalendarPermission>;
  findCalendars(): Promise<DeviceCalendar[]>;
  /** The events that lie within the time between two ISO 8601 texts. */
  findEvents(from: string, to: string): Promise<CalendarEvent[]>;
  /** Gives the event's id; rejects when the event was not saved. */
  saveEvent(event: NewCalendarEvent): Promise<string>;
  /** An event that is gone already needs nothing. */
  removeEvent(id: string): Promise<void>;
}
