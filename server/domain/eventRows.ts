import {type Row} from '../tables/schema';
import {type AnyRow, type Database} from '../tables/Table';

/** An event as the app reads it, with its settings row. */
export function eventRow(db: Database, event: Row<'event'>): AnyRow {
  const settings = db.eventsettings.filter(row => row.eventid === event.eventid);
  return {...db.event.open(event), eventsettings_by_eventid: settings.map(row => db.eventsettings.open(row))};
}
