/*
 * Maps the type of a scanned code to the challenge types it counts for; other types, and speakers
 * missing from the event's list, report nothing.
 */
import {logGamification} from '@/state/gamification/logGamification';
import {store} from '@/state/store';

/** Reports to the event's game what a scanned code stands for. */
export function logScanned(type: string | undefined, id: number): void {
  if (type === 'appuser') {
    // Two reports, since each looks for a challenge of its own type.
    logGamification('qr', id);
    logGamification('scanuserqr', id);
  } else if (type === 'exhibitor') logGamification('scanexhibitorqr', id);
  else if (type === 'sponsor') logGamification('scansponsorqr', id);
  else if (type === 'speaker' && store.getState().appOther.speakerList.some(({speakerid}) => speakerid === id)) {
    logGamification('scanspeakerqr', id);
  }
}
