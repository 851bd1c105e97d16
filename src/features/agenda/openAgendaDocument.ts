import {NetworkAPI} from '@/core/http/NetworkAPI';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {Hud} from '@/core/ui/Hud';
import {downloadMyAgenda} from '@/state/operations/sessionOperations';

/** Has the user's agenda written as a document, and opens it. */
export async function openAgendaDocument(): Promise<void> {
  Hud.showHud();
  const path = await downloadMyAgenda();
  const file = path ? await NetworkAPI.downloadFile(path) : undefined;
  Hud.hideHud();
  if (file) await NavigationUtil.openFile(file.uri);
}
