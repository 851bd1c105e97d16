import {SAVE_LIMIT_MS} from '@/core/http/timeLimit';
import {fetchMyScans} from '@/state/appUser/appUserThunks';
import {dropOlderAnswers, sendLeadAnswers} from '@/state/operations/leadQueue';
import {store} from '@/state/store';
import {toast} from './toast';

type LeadRow = Parameters<typeof dropOlderAnswers>;

/** Adds what was said about a lead to what colleagues have noted by now. */
async function saveLeadAnswers(leadform: string, opened: string | undefined, ...lead: LeadRow): Promise<boolean> {
  const {meta} = await store.dispatch(fetchMyScans({limitMs: SAVE_LIMIT_MS}));
  if (meta.requestStatus === 'rejected' || !(await sendLeadAnswers({leadform, opened}, ...lead))) return false;
  dropOlderAnswers(...lead);
  toast('kUpdatedSuccessfully', 'success');
  return true;
}

export const updateLeadForm = (answers: string, id: number, opened?: string) =>
  saveLeadAnswers(answers, opened, 'userscans', id);
export const updateExternalLeadForm = (answers: string, leadid: number, opened?: string) =>
  saveLeadAnswers(answers, opened, 'external_leads', leadid);
