import {useCallback} from 'react';

import {NetworkAPI} from '@/core/http/NetworkAPI';
import {LanguageText} from '@/core/language/LanguageText';
import {findRow, findRows} from '@/core/storage/liveRows';
import {OfflineLeadModel} from '@/core/storage/schemas/OfflineLeadModel';
import {Hud} from '@/core/ui/Hud';
import {fetchMyScans} from '@/state/appUser/appUserThunks';
import {logGamification} from '@/state/gamification/logGamification';
import {type QueuedLead, type Sending, sendQueuedLead, settleOfflineLead} from '@/state/operations/leadQueue';
import {currentStay, isCurrentStay} from '@/state/stay';
import {store} from '@/state/store';
import {logScannedUser, openScannedHost, toast} from './openScanned';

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

async function send(lead: QueuedLead, isSingle: boolean): Promise<Sending['outcome']> {
  const stay = currentStay();
  const sending = await sendQueuedLead(lead, isSingle ? 'full' : 'none');
  if (!isCurrentStay(stay)) return 'unanswered';
  if (sending.outcome !== 'unanswered') settleOfflineLead(lead.token, sending.outcome === 'sent');
  if (sending.outcome === 'sent') noteSent(sending, isSingle);
  return sending.outcome;
}

async function sendAll(): Promise<void> {
  const pending = findRows(OfflineLeadModel, {where: {failed: 0}});
  const {kSyncing, kLeads} = LanguageText.dynamic;
  for (const [place, {token}] of pending.entries()) {
    Hud.showHud(`${kSyncing} ${place + 1}/${pending.length} ${kLeads}`, 0.7);
    const lead = findRow(OfflineLeadModel, token);
    if (lead && (await send(lead, false)) === 'unanswered') return toast('kInternetNotRestored');
  }
}

/** Sends the leads that were taken without a network. `onSent` runs when the lists have to follow. */
export function useLeadSync(onSent: () => void) {
  return useCallback(
    /** Without a lead it sends all but those that were refused before. */
    async (lead?: QueuedLead): Promise<void> => {
      if (isRunning) return;
      if (!NetworkAPI.userAccess.isConnected) return toast('kInternetNotRestored');
      isRunning = true;
      try {
        // An earlier try can have reached the back end: contacts are compared with what it has.
        Hud.showHud();
        await store.dispatch(fetchMyScans());
        if (!lead) await sendAll();
        else if ((await send(lead, true)) === 'unanswered') toast('kInternetNotRestored');
      } finally {
        isRunning = false;
        Hud.hideHud();
      }
      if (lead ? !findRow(OfflineLeadModel, lead.token) : !findRows(OfflineLeadModel).length) onSent();
    },
    [onSent],
  );
}
