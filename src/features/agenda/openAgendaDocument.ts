/*
 * Fetches the agenda in two steps, first its path and then the file, behind a progress display.
 */
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {Hud} from '@/core/ui/Hud';
import {downloadMyAgenda} from '@/state/operations/sessionOperations';
import {showNoAnswer} from '@/state/operations/showError';

/** Has the user's agenda written as a document, and opens it. */
export async function openAgendaDocument(): Promise<void> {
  Hud.showHud();
  const path = await downloadMyAgenda();
  const file = path ? await NetworkAPI.downloadFile(path) : undefined;
  Hud.hideHud();
  // A missing path and a failed download both end here, after the display is gone.
  if (!file) return showNoAnswer();
  return void NavigationUtil.openFile(file.uri);
}
