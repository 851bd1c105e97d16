/*
 * Multiplies the saved sessions by ten and adds 400 exhibitors. The schedules are read from a
 * store created here, copied with new session ids, dispatched back and flushed, while the
 * exhibitors go straight into their table.
 */
import {type ScheduleDayRecord, type SessionRecord} from '@/core/records/contentRecords';
import {createRealmObjects} from '@/core/storage/database';
import {ExhibitorModel} from '@/core/storage/schemas/ExhibitorModel';
import {updateScheduleList} from '@/state/appOther/appOtherSlice';
import {createStore} from '@/state/store';
import {exhibitorRows} from './exhibitorRows';

/** Grows the event that the app on this address saved to the size of a large congress. */
export function growEvent(): void {
  const {store, persistor} = createStore();
  const {schedules} = store.getState().appOther;
  const grown = Object.entries(schedules).map(([tabid, days]) => {
    // The first copy keeps its id, the others move up by ten thousand: 7 becomes 7, 10007 and so
    // on to 90007.
    const addSessions = (session: SessionRecord) =>
      Array.from({length: 10}, (_, index) => ({...session, sessionid: session.sessionid + index * 10_000}));
    const tracks = (day: ScheduleDayRecord) =>
      day.tracks.map(track => ({...track, sessions: track.sessions.flatMap(addSessions)}));
    return [tabid, days.map(day => ({...day, tracks: tracks(day)}))];
  });
  store.dispatch(updateScheduleList(Object.fromEntries(grown)));
  persistor.flush();
  createRealmObjects(
    ExhibitorModel,
    exhibitorRows(Array.from({length: 400}, (_, index) => `Exhibitor ${index}`)),
    'exhibitorid',
  );
}
