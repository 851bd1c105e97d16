import {useCallback} from 'react';

import {NetworkAPI} from '@/core/http/NetworkAPI';
import {findRow, findRows} from '@/core/storage/liveRows';
import {OfflineLeadModel} from '@/core/storage/schemas/OfflineLeadModel';
import {fetchMyScans} from '@/state/appUser/appUserThunks';
import {ownLeads, type QueuedLead} from '@/state/operations/leadQueue';
import {sendLead, sendLeads} from '@/state/operations/leadSync';
import {store} from '@/state/store';
import {openScannedHost} from './openScanned';
import {toast} from './toast';

const countWaiting = () => findRows(OfflineLeadModel, {where: ownLeads()}).length;

/** Sends the leads that were taken without a network. `onSent` runs when all of them have gone. */
export function useLeadSync(onSent: () => void) {
  return useCallback(
    /** Without a lead it sends all but those that were refused before. */
    async (lead?: QueuedLead): Promise<void> => {
      if (!NetworkAPI.userAccess.isConnected) return toast('kInternetNotRestored');
      const waiting = countWaiting();
      const sending = await (lead ? sendLead(lead) : sendLeads());
      if (!sending) return;
      const {outcome, found} = sending;
      if (outcome === 'offline') toast('kInternetNotRestored');
      if (lead && outcome === 'sent' && found && 'id' in found) openScannedHost(found.type, found.id);
      const left = countWaiting();
      if (lead ? !findRow(OfflineLeadModel, lead.token) : !left) onSent();
      else if (left < waiting) void store.dispatch(fetchMyScans());
    },
    [onSent],
  );
}
