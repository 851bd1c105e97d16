/*
 * Fetches the table of scans and either shares it as a file or tells by a toast how the request
 * ended.
 */
import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {exportInformations} from '@/state/operations/profileOperations';

/** Hands the user's scans to another app, or has them sent by e-mail. */
export async function exportScan(byEmail: boolean, file = 'userscans.csv'): Promise<void> {
  // An empty text means success only for the e-mail; for an export it ends in the error toast, as
  // undefined does.
  const table = await exportInformations('myscan', byEmail ? 'email' : 'export');
  const {kExportFailed, kContactsEmailed} = LanguageText.dynamic;
  if (table) await Common.writeToFileWithShare(table, file);
  else if (byEmail && table === '') SKToastMsg.showToast({title: kContactsEmailed, type: 'success'});
  else SKToastMsg.showToast({title: kExportFailed, type: 'error'});
}
