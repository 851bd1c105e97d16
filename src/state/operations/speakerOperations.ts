import {isServerPath} from '@/core/common/isServerPath';
import {allOf, is} from '@/core/http/filter';
import {kHttpMethod, kRequestType} from '@/core/http/requestTypes';
import {ApiFilesLocationsT, ApiResourcesT} from '@/core/http/resources';
import {type SpeakerRecord} from '@/core/records/contentRecords';
import {type FormFieldRecord} from '@/core/records/formRecords';
import {type UploadFailed} from '@/state/operations/pictureColumns';
import {isTaken, showNoAnswer} from '@/state/operations/showError';
import {uploadFile} from '@/state/operations/uploads';
import {ofEvent, readRows, readTable, writeTable} from '@/state/requests';

export async function fetchSingleSpeaker(id: number, edit?: boolean): Promise<SpeakerRecord | undefined> {
  if (!id) return undefined;
  const rows = await readRows<SpeakerRecord>(kRequestType.COMMONGET, ApiResourcesT.speaker, {id, edit});
  return rows?.[0];
}

function speakerColumn({id, value}: FormFieldRecord): unknown {
  if (!id?.startsWith('file')) return value;
  return (Array.isArray(value) ? value[0] : value) ?? '';
}

/**
 * Saves a speaker's profile, in which every field stands for a column of its own, and gives the speaker anew, or tells
 * why that was not possible. A picture that could not be sent leaves the stored one as it is; its field's id goes to
 * `onUploadFailed`.
 */
export async function updateSpeakerProfile(
  fields: readonly FormFieldRecord[],
  speakerid: number,
  onUploadFailed?: UploadFailed,
): Promise<SpeakerRecord | undefined> {
  if (!speakerid) return undefined;
  // The form's heading has the id "id". Of several fields with one id the first counts, so it is written last.
  const columns = fields.filter(({id}) => id && id !== 'id').reverse();
  const changes: Record<string, unknown> = {
    speakerid,
    ...Object.fromEntries(columns.map(field => [field.id, speakerColumn(field)])),
  };
  let picture = changes.profileimage;
  if (picture && !isServerPath(picture)) {
    picture = await uploadFile(String(picture), ApiFilesLocationsT.speaker, ApiResourcesT.images);
    if (!picture) {
      picture = undefined;
      onUploadFailed?.('profileimage');
    }
  }
  const body = {...changes, profileimage: picture, profilethumbimage: picture};
  const reply = await writeTable(kHttpMethod.PATCH, ApiResourcesT.speaker, body, 'nav', speakerid);
  if (!isTaken(reply)) return undefined;
  const speaker = await fetchSingleSpeaker(speakerid);
  if (!speaker) showNoAnswer();
  return speaker;
}

/** The app user behind a speaker, as long as that user takes part in networking. */
export async function fetchAssociatedUserid(speakerid: number): Promise<number | undefined> {
  const rows = await readTable<{appuserid: number}>(ApiResourcesT.appuser, {
    filter: allOf(ofEvent(), is('speakeridfk', speakerid), is('isnetworking', 1)),
    fields: 'appuserid',
  });
  return rows?.[0]?.appuserid;
}
