import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {dropOlderAnswers, refreshLead, sendLeadAnswers} from '@/state/operations/leadQueue';
import {showError} from '@/state/operations/showError';
import {toast} from './toast';

type LeadRow = Parameters<typeof dropOlderAnswers>;

/**
 * Adds what was said about a lead to what colleagues have noted by now. Gives nothing when the lead is gone, which the
 * user is told.
 */
async function saveLeadAnswers(leadform: string, opened: string | undefined, ...lead: LeadRow) {
  await refreshLead(...lead);
  const isSaved = await sendLeadAnswers({leadform, opened}, ...lead);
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
