/*
 * Works on the device's own calendars through expo-calendar and turns its records into the app's
 * shape: dates become ISO texts in UTC, and alarm offsets become moments. Saving and removing look
 * the event up by id first and go by what they find. Only requestPermission asks the user; the
 * other methods go straight to the library.
 */
import {type PermissionResponse} from 'expo';
// The package's newer interface writes "minutes before" with the opposite sign on some systems.
import {
  createEventAsync,
  deleteEventAsync,
  getCalendarPermissionsAsync,
  getCalendarsAsync,
  getEventAsync,
  getEventsAsync,
  requestCalendarPermissionsAsync,
  updateEventAsync,
} from 'expo-calendar/legacy';

import {type Calendar, type CalendarPermission, type NewCalendarEvent} from './calendar.types';

/**
 * A grant decides before the status is looked at. This never gives 'restricted': what is neither
 * granted nor undetermined counts as denied.
 */
function permissionOf({granted, status}: PermissionResponse): CalendarPermission {
  if (granted) return 'authorized';
  return status === 'undetermined' ? 'undetermined' : 'denied';
}

/**
 * When several calendars are marked primary, the last in the list wins.
 */
async function pickCalendar(): Promise<string> {
  const calendars = await calendar.findCalendars();
  const chosen = calendars.findLast(({isPrimary}) => isPrimary) ?? calendars.find(({allowsChanges}) => allowsChanges);
  if (!chosen) throw new Error('This device has no calendar that can be changed');
  return chosen.id;
}

/**
 * The lookup's rejection serves as the answer, so a failure of any kind counts as not stored:
 * saveEvent then makes a new event and removeEvent does nothing.
 */
async function isStored(id: string): Promise<boolean> {
  try {
    await getEventAsync(id);
    return true;
  } catch {
    return false;
  }
}

/**
 * Offsets count from the start and are negative before it: 15 minutes before becomes -15.
 * findEvents reads them back with the same sign.
 */
function detailsOf({title, startDate, endDate, location, minutesBefore}: NewCalendarEvent) {
  return {
    title,
    startDate,
    endDate,
    location,
    alarms: minutesBefore === undefined ? [] : [{relativeOffset: -minutesBefore}],
  };
}

export const calendar: Calendar = {
  checkPermission: async () => permissionOf(await getCalendarPermissionsAsync()),
  requestPermission: async () => permissionOf(await requestCalendarPermissionsAsync()),
  async findCalendars() {
    const calendars = await getCalendarsAsync();
    return calendars.map(({id, title, isPrimary, allowsModifications}) => ({
      id,
      title,
      isPrimary: isPrimary ?? false,
      allowsChanges: allowsModifications,
    }));
  },
  async findEvents(from, to) {
    const calendars = await getCalendarsAsync();
    // The library refuses a search with an empty list of calendar ids.
    if (!calendars.length) return [];
    const ids = calendars.map(({id}) => id);
    const events = await getEventsAsync(ids, new Date(from), new Date(to));
    return events.map(({id, calendarId, title, startDate, endDate, alarms}) => {
      const start = new Date(startDate);
      // An offset of -15 on a start at 10:00 gives 09:45; an alarm without an offset counts as
      // ringing at the start.
      const alarmDates = (alarms ?? []).map(({relativeOffset = 0}) =>
        new Date(start.getTime() + relativeOffset * 60_000).toISOString(),
      );
      return {
        id,
        calendarId,
        title,
        startDate: start.toISOString(),
        endDate: new Date(endDate).toISOString(),
        alarmDates,
      };
    });
  },
  async saveEvent(event) {
    const details = detailsOf(event);
    // The user can remove any event in the calendar; the reminder then needs a new one.
    if (event.id && (await isStored(event.id))) return updateEventAsync(event.id, details);
    // A calendar is picked only here, for a new event that names none; an update leaves calendarId
    // unused.
    return createEventAsync(event.calendarId ?? (await pickCalendar()), details);
  },
  async removeEvent(id) {
    if (await isStored(id)) await deleteEventAsync(id);
  },
};
