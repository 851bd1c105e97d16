import {Common} from '@/core/common/Common';
import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {kHttpMethod, kRequestType} from '@/core/http/requestTypes';
import {type ApiResource, ApiResourcesT} from '@/core/http/resources';
import {jsonWithoutSecrets} from '@/core/http/secrets';
import {type HudMode} from '@/core/records/apiRecords';
import {crashReports} from '@/platform/crashReports';
import {writeTable} from '@/state/requests';
import {isGone} from './noAnswerTexts';
import {sentFiles} from './sentFiles';
import {isTaken} from './showError';
import {forAddress, uploadName} from './uploadName';

/**
 * Sends a local file and gives its path on the server, or an empty text when that failed.
 *
 * @param folder where it goes within the event, or within the event's area `key`
 */
export async function uploadFile(
  uri: string,
  folder: string,
  key?: string | null,
  mime?: string | null,
  prefix?: string,
  hud: HudMode = 'nav',
): Promise<string> {
  const place = `${key}/${folder}/${uri}`;
  const paths = sentFiles.get(place) ?? [];
  if (paths.length) return paths[0];
  sentFiles.set(place, paths);
  const extension = forAddress(Common.getFileExtention(uri, mime ?? undefined) ?? 'jpg');
  const filename = uploadName(extension, prefix);
  const reply = await NetworkAPI.requestAsFormData<{path: string | null}>(
    kHttpMethod.POST,
    kRequestType.FILES,
    {
      [ApiResourcesT.morvella]: EVENT_CONSTANTS.eventid,
      ...(key ? {[key]: `${folder}/${filename}`} : {[folder]: filename}),
    },
    {},
    {files: [{uri, type: mime || (extension.startsWith('jp') ? 'image/jpeg' : 'image/png'), filename}]},
    hud,
  );
  if (NetworkAPI.isValidResponse(reply, 'path')) {
    if (reply.path) paths.push(reply.path);
    return reply.path ?? '';
  }
  crashReports.record('File upload error', jsonWithoutSecrets(JSON.stringify(reply)));
  return '';
}

/** Deletes a row, which somebody else can have done before. The user hears of a refusal. */
export async function deleteRecord(table: ApiResource, id: number | undefined): Promise<boolean> {
  if (!id) return false;
  const reply = await writeTable(kHttpMethod.DELETE, table, {ids: [id]}, 'nav');
  return isGone(reply) || isTaken(reply);
}
