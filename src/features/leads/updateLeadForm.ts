import {Common} from '@/core/common/Common';
import {SAVE_LIMIT_MS} from '@/core/http/timeLimit';
import {LanguageText} from '@/core/language/LanguageText';
import {fetchMyScans} from '@/state/appUser/appUserThunks';
import {dropOlderAnswers, sendLeadAnswers} from '@/state/operations/leadQueue';
import {showError} from '@/state/operations/showError';
import {store} from '@/state/store';
import {toast} from './toast';

type LeadRow = Parameters<typeof dropOlderAnswers>;

/**
 * Adds what was said about a lead to what colleagues have noted by now. Gives nothing when the lead is gone, which the
 * user is told.
 */
async function saveLeadAnswers(leadform: string, opened: string | undefined, ...lead: LeadRow) {
  const {meta} = await store.dispatch(fetchMyScans({limitMs: SAVE_LIMIT_MS}));
  const isSaved = meta.requestStatus === 'fulfilled' && (await sendLeadAnswers({leadform, opened}, ...lead));
  if (isSaved === false) return false;
  dropOlderAnswers(...lead);
  if (isSaved) toast('kUpdatedSuccessfully', 'success');
  else showError(Common.composeNotFoundText(LanguageText.dynamic.kLeadDetails).title);
  return isSaved;
}

export const updateLeadForm = (answers: string, id: number, opened?: string) =>
  saveLeadAnswers(answers, opened, 'userscans', id);
export const updateExternalLeadForm = (answers: string, leadid: number, opened?: string) =>
  saveLeadAnswers(answers, opened, 'external_leads', leadid);
