import {applyContent} from '@/app/setup/applyContent';
import {type PreviewContentRecord} from '@/app/setup/setupRecords';
import {eventDictionary} from '@/state/dictionaries/eventDictionary';
import {persistor, store} from '@/state/store';
import {type Comparison} from './Comparison';
import {exhibitorRows, EXHIBITORS} from './exhibitorRows';
import {pause, settle} from './moments';
import {storeProgramme} from './programme';

/** Longer than the state waits before it is saved. */
const SAVED_AFTER_MS = 6000;
/** A block that a user doesn't notice. */
const UNNOTICED_MS = 100;

/** The longest time for which nothing else could run. */
async function longestBlock(run: () => void, duration: number): Promise<number> {
  let longest = 0;
  setTimeout(run);
  const end = performance.now() + duration;
  for (let last = performance.now(); last < end;) {
    await pause(0);
    longest = Math.max(longest, performance.now() - last);
    last = performance.now();
  }
  return longest;
}

/** A large event is loaded again, and nothing in it has changed. */
export async function reloadEvent(): Promise<Comparison> {
  storeProgramme();
  const {schedules, speakerList: speakers} = store.getState().appOther;
  const names = Array.from({length: EXHIBITORS}, (_, index) => `Exhibitor ${index}`);
  const file = JSON.stringify({schedules, speakers, exhibitors: exhibitorRows(names), eventinfo: {}, tabs: []});
  const event = eventDictionary({eventid: 2417});
  const load = () => {
    const content = JSON.parse(file) as PreviewContentRecord;
    applyContent(
      content,
      {eventinfo: {eventid: 2417}, version: '0/0'},
      {event, language: 'en', refresh: true, state: store.getState(), dispatch: store.dispatch},
    );
  };
  load();
  persistor.flush();
  await settle();
  return {app: () => longestBlock(load, SAVED_AFTER_MS), floor: async () => UNNOTICED_MS};
}
