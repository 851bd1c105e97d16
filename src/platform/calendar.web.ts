/*
 * Keeps the events as one JSON list in the key-value store and lets the user's saved answer stand
 * for the system's permission. Finding, saving and removing demand that permission first and
 * reject without it. A change reads the whole list and writes it back with no await in between, so
 * two calls in one page can't lose each other's events.
 */
import {type Calendar, type CalendarEvent, type CalendarPermission} from './calendar.types';
import {device} from './device';
import {keyValueStore} from './keyValueStore';
import {askQuestion, savedAnswer} from './systemQuestion';

const STORE = 'calendarEvents';
const PRIMARY = 'primary';

function readEvents(): CalendarEvent[] {
  return JSON.parse(keyValueStore.get(STORE) ?? '[]');
}

function writeEvents(events: CalendarEvent[]) {
  keyValueStore.set(STORE, JSON.stringify(events));
}

/**
 * An answer other than 'yes' or 'no', also a missing one, leaves the question open.
 */
function permission(): CalendarPermission {
  const answer = savedAnswer('calendar');
  return answer === 'yes' ? 'authorized' : answer === 'no' ? 'denied' : 'undetermined';
}

function demandPermission() {
  if (permission() !== 'authorized') throw new Error('The calendar may not be used');
}

/** A browser has no calendar: this one belongs to the app, and its events can be looked at and added to by tests. */
export const calendar: Calendar = {
  checkPermission: async () => permission(),
  async requestPermission() {
    // Asked only while open: a given answer stands, and the result is read from what was saved.
    if (permission() === 'undetermined') await askQuestion('calendar', `Allow ${device.appName} to use your calendar?`);
    return permission();
  },
  async findCalendars() {
    demandPermission();
    return [{id: PRIMARY, title: 'Calendar', isPrimary: true, allowsChanges: true}];
  },
  async findEvents(from, to) {
    demandPermission();
    const [start, end] = [Date.parse(from), Date.parse(to)];
    // An event has to lie wholly inside, edges included: one from 09:30 to 10:30 is left out of a
    // search that starts at 10:00.
    return readEvents().filter(event => Date.parse(event.startDate) >= start && Date.parse(event.endDate) <= end);
  },
  async saveEvent({id, calendarId = PRIMARY, title, startDate, endDate, minutesBefore}) {
    demandPermission();
    const events = readEvents();
    const start = Date.parse(startDate);
    // Without an id, or with one that is gone, nothing is found and the event gets a new id from
    // the time and the list's length.
    const known = events.find(event => event.id === id);
    const saved: CalendarEvent = {
      id: known?.id ?? `${Date.now()}-${events.length}`,
      calendarId,
      title,
      startDate: new Date(start).toISOString(),
      endDate: new Date(endDate).toISOString(),
      alarmDates: minutesBefore === undefined ? [] : [new Date(start - minutesBefore * 60_000).toISOString()],
    };
    // A changed event is taken out and added again at the end, so the list isn't sorted by time.
    writeEvents([...events.filter(event => event !== known), saved]);
    return saved.id;
  },
  async removeEvent(id) {
    demandPermission();
    writeEvents(readEvents().filter(event => event.id !== id));
  },
};
