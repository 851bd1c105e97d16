import {Common} from '@/core/common/Common';
import {isServerPath} from '@/core/common/isServerPath';
import {ApiResourcesT} from '@/core/http/resources';
import {type FormFieldRecord, type FormFieldValue} from '@/core/records/formRecords';
import {uploadFile} from '@/state/operations/uploads';

/** A picture field of a profile form, and where its picture goes. */
export type PictureField = {
  id: string;
  columns: string[];
  folder: string;
  prefix?: string;
};

/** Hears of each picture that could not be sent, by the id of its field. */
export type UploadFailed = (fieldId: string) => void;

/**
 * The columns that a profile form's pictures change. Newly picked ones are sent first; one that can't be sent changes
 * nothing, so that the stored picture stays.
 *
 * @param removed what the columns hold when the user has removed the picture
 */
export async function pictureColumns(
  fields: readonly FormFieldRecord[],
  pictures: readonly PictureField[],
  removed: null | '',
  onUploadFailed?: UploadFailed,
): Promise<Record<string, FormFieldValue>> {
  const changes: Record<string, FormFieldValue> = {};
  for (const {id, columns, folder, prefix} of pictures) {
    const {value, name} = fields.find(field => field.id === id) ?? {};
    if (value !== '' && !Common.isHavingContent(value)) continue;
    const isLocal = value !== '' && !isServerPath(value);
    const path = isLocal ? await uploadFile(String(value), folder, ApiResourcesT.images, name, prefix) : value;
    if (isLocal && !path) onUploadFailed?.(id);
    else for (const column of columns) changes[column] = path || removed;
  }
  return changes;
}
