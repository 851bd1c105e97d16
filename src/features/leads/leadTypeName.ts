import {LanguageText} from '@/core/language/LanguageText';
import {type LeadTypeRecord} from './leadTypes';

/** Leads whose answers hold no score stand under "None". */
export function leadTypeName({kind, name}: LeadTypeRecord): string {
  const {kAllText, kExternalLeads, kOfflineLeads, kNone} = LanguageText.dynamic;
  return {all: kAllText, others: kExternalLeads, offline: kOfflineLeads, score: name || kNone}[kind];
}
