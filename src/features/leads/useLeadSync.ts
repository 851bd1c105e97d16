import {useCallback} from 'react';

import {NetworkAPI} from '@/core/http/NetworkAPI';
import {LanguageText} from '@/core/language/LanguageText';
import {findRow, findRows} from '@/core/storage/liveRows';
import {OfflineLeadModel} from '@/core/storage/schemas/OfflineLeadModel';
import {Hud} from '@/core/ui/Hud';
import {fetchMyScans} from '@/state/appUser/appUserThunks';
import {logGamification} from '@/state/gamification/logGamification';
import {ownLeads, type QueuedLead, type Sending, sendQueuedLead, settleOfflineLead} from '@/state/operations/leadQueue';
import {currentStay, isCurrentStay} from '@/state/stay';
import {store} from '@/state/store';
import {logScannedUser, openScannedHost} from './openScanned';
import {toast} from './toast';

const HOST_CHALLENGES = {exhibitor: 'scanexhibitorqr', sponsor: 'scansponsorqr'} as const;

/** Two runs at once would send the same lead twice. */
let isRunning = false;

function noteSent({found}: Sending, isSingle: boolean): void {
  if (!found || !('id' in found)) return;
  const {type, id} = found;
  if (type === 'appuser') logScannedUser(id);
  else if (isSingle) openScannedHost(type, id);
  else if (type === 'exhibitor' || type === 'sponsor') logGamification(HOST_CHALLENGES[type], id);
  else if (store.getState().appOther.speakerList.some(({speakerid}) => speakerid === id)) {
    logGamification('scanspeakerqr', id);
  }
}

async function send(lead: QueuedLead, isSingle: boolean, isLastTry = true): Promise<Sending['outcome']> {
  const stay = currentStay();
  const sending = await sendQueuedLead(lead, isSingle ? 'full' : 'none');
  const {outcome} = sending;
  if (!isCurrentStay(stay)) return 'offline';
  if (outcome === 'sent' || outcome === 'refused' || (outcome === 'failed' && isLastTry)) {
    settleOfflineLead(lead.token, outcome === 'sent');
  }
  if (outcome === 'sent') noteSent(sending, isSingle);
  return outcome;
}

async function sendAll(): Promise<void> {
  const pending = findRows(OfflineLeadModel, {where: {...ownLeads(), failed: 0}});
  const {kSyncing, kLeads} = LanguageText.dynamic;
  // What the back end failed at is tried once more at the end: by then an old session is renewed.
  for (const isLastTry of [false, true]) {
    for (const [place, {token}] of pending.entries()) {
      const lead = findRow(OfflineLeadModel, token);
      if (!lead || lead.failed) continue;
      Hud.showHud(`${kSyncing} ${place + 1}/${pending.length} ${kLeads}`, 0.7);
      if ((await send(lead, false, isLastTry)) === 'offline') return toast('kInternetNotRestored');
    }
  }
}

/** Sends the leads that were taken without a network. `onSent` runs when all of them have gone. */
export function useLeadSync(onSent: () => void) {
  return useCallback(
    /** Without a lead it sends all but those that were refused before. */
    async (lead?: QueuedLead): Promise<void> => {
      if (isRunning) return;
      if (!NetworkAPI.userAccess.isConnected) return toast('kInternetNotRestored');
      isRunning = true;
      const waiting = findRows(OfflineLeadModel, {where: ownLeads()}).length;
      try {
        // An earlier try can have reached the back end: contacts are compared with what it has.
        Hud.showHud();
        await store.dispatch(fetchMyScans());
        if (!lead) await sendAll();
        else if ((await send(lead, true)) === 'offline') toast('kInternetNotRestored');
      } finally {
        isRunning = false;
        Hud.hideHud();
      }
      const left = findRows(OfflineLeadModel, {where: ownLeads()}).length;
      if (lead ? !findRow(OfflineLeadModel, lead.token) : !left) onSent();
      else if (left < waiting) void store.dispatch(fetchMyScans());
    },
    [onSent],
  );
}
