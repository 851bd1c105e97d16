import {LanguageText} from '@/core/language/LanguageText';
import {onePerKey} from '@/core/onePerKey';
import {type HudMode} from '@/core/records/apiRecords';
import {findRow, findRows} from '@/core/storage/liveRows';
import {OfflineLeadModel} from '@/core/storage/schemas/OfflineLeadModel';
import {Hud} from '@/core/ui/Hud';
import {fetchMyScans} from '@/state/appUser/appUserThunks';
import {logScanned} from '@/state/gamification/logScanned';
import {store} from '@/state/store';
import {ownLeads, type QueuedLead, type Sending, sendQueuedLead, settleOfflineLead} from './leadQueue';

/** Sends a waiting lead and takes it off the queue, or marks it as one that was refused. */
async function send(lead: QueuedLead, hud: HudMode, isLastTry = true): Promise<Sending> {
  const sending = await sendQueuedLead(lead, hud);
  const {outcome, found} = sending;
  if (outcome === 'sent' || outcome === 'refused' || (outcome === 'failed' && isLastTry)) {
    settleOfflineLead(lead.token, outcome === 'sent');
  }
  if (outcome === 'sent' && found && 'id' in found) logScanned(found.type, found.id);
  return sending;
}

async function sendAll(tries: boolean[]): Promise<Sending> {
  const pending = findRows(OfflineLeadModel, {where: {...ownLeads(), failed: 0}});
  const {kSyncing, kLeads} = LanguageText.dynamic;
  for (const isLastTry of tries) {
    for (const [place, {token}] of pending.entries()) {
      const lead = findRow(OfflineLeadModel, token);
      if (!lead || lead.failed) continue;
      Hud.showHud(`${kSyncing} ${place + 1}/${pending.length} ${kLeads}`, 0.7);
      const sending = await send(lead, 'none', isLastTry);
      if (sending.outcome === 'offline') return sending;
    }
  }
  return {outcome: 'sent'};
}

/** Two runs at once would send the same lead twice. */
const runAlone = onePerKey<'leads'>();

const run = (work: () => Promise<Sending>) =>
  runAlone('leads', async () => {
    try {
      // An earlier try can have reached the back end: contacts are compared with what it has.
      Hud.showHud();
      await store.dispatch(fetchMyScans({hud: 'none'}));
      return await work();
    } finally {
      Hud.hideHud();
    }
  });

/** Sends one of the user's waiting leads. Nothing comes back when others are being sent. */
export const sendLead = (lead: QueuedLead) => run(() => send(lead, 'full'));

/**
 * Sends the user's waiting leads but those that were refused before. What the back end failed at is tried once more at
 * the end: by then an old session is renewed.
 */
export const sendLeads = () => run(() => sendAll([false, true]));

/** The last chance before the user leaves the event. What fails waits for the user's return. */
export async function sendLeadsBeforeLeaving(): Promise<void> {
  if (findRows(OfflineLeadModel, {where: {...ownLeads(), failed: 0}}).length) await run(() => sendAll([false]));
}
