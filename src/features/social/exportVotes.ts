import {NetworkAPI} from '@/core/http/NetworkAPI';
import {LanguageText} from '@/core/language/LanguageText';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {exportPollData} from '@/state/operations/organiserOperations';
import {showError} from '@/state/operations/showError';

/** Opens a file with the votes of a poll: that of a post in the feed, or one of a session. */
export async function exportVotes(id: number, actiontype: 'social' | 'poll'): Promise<void> {
  const path = await exportPollData({id, actiontype, export: true});
  // Votes come in after the first export.
  const file = typeof path === 'string' && (await NetworkAPI.downloadFile(path, undefined, {reload: true}));
  if (file) await NavigationUtil.openFile(file.uri);
  else showError(LanguageText.dynamic.kExportFailed);
}
