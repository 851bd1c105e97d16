import {Common} from '@/core/common/Common';
import {API_ERROR_CODES} from '@/core/constants/appConstants';
import {NetworkAPI, type UploadFiles} from '@/core/http/NetworkAPI';
import {kHttpMethod, kRequestType} from '@/core/http/requestTypes';
import {ApiResourcesT} from '@/core/http/resources';
import {SAVE_LIMIT_MS, timeLimit} from '@/core/http/timeLimit';
import {LanguageText} from '@/core/language/LanguageText';
import {type HudMode} from '@/core/records/apiRecords';
import {type Flag} from '@/core/records/contentRecords';
import {type LeadInfoRecord} from '@/core/records/userRecords';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {mimeTypeOf} from '@/platform/localPath';
import {postCommon, writeTable} from '@/state/requests';
import {isGone} from './noAnswerTexts';
import {isTaken, showNoAnswer} from './showError';
import {uploadName} from './uploadName';

type BusinessCardReply = {resource: {code?: string; info?: LeadInfoRecord; [member: string]: unknown}};

/** A photo on a slow network takes its time. */
const PHOTO_LIMIT_MS = 60_000;

/** Has a business card read, or stores a typed lead. False when the service refuses. */
export async function scanBusinessCard(
  files: UploadFiles = {},
  fields: {tempToken?: string; leadInfo?: string; leadForm?: string; createdOn?: number | string} = {},
  hud: HudMode = 'full',
): Promise<BusinessCardReply | false> {
  const signal = timeLimit(Object.keys(files).length ? PHOTO_LIMIT_MS : SAVE_LIMIT_MS);
  const reply = await NetworkAPI.requestAsFormData<BusinessCardReply>(
    kHttpMethod.POST,
    kRequestType.SCANBUSINESSCARD,
    {},
    fields,
    files,
    hud,
    signal,
  );
  if (NetworkAPI.isValidResponse(reply)) return reply;
  const isOffline = signal.aborted || NetworkAPI.getErrorFromResponse(reply) === API_ERROR_CODES.NO_INTERNET;
  return isOffline && {resource: {code: 'no_internet'}};
}

/** Has the photo of a business card read. */
export function readCardPhoto(uri: string, hud?: HudMode): ReturnType<typeof scanBusinessCard> {
  const extension = Common.getFileExtention(uri) ?? 'jpg';
  return scanBusinessCard(
    {image: [{uri, type: mimeTypeOf(uri) ?? 'image/jpeg', filename: uploadName(extension)}]},
    {},
    hud,
  );
}

/** Leaves a visitor's card at a booth and tells the visitor whether it is there. */
export async function dropExhibitorVCard(body: {
  eventid: number;
  type: 'exhibitor';
  exhibitorid: number;
  /** 0 for a guest. */
  scanneduserid: number;
  note: string;
}): Promise<boolean> {
  const reply = await postCommon<{success: Flag; code?: string}>(ApiResourcesT.drop_vcard, body);
  if (!NetworkAPI.isValidResponse(reply, 'success') || !reply.success) {
    showNoAnswer();
    return false;
  }
  const {kVcardShared, kVcardAlreadyDropped} = LanguageText.dynamic;
  SKToastMsg.showToast({title: reply.code === 'dropped' ? kVcardShared : kVcardAlreadyDropped, type: 'success'});
  return true;
}

/** Stores the answers about a scanned person or about a lead from a card. Gives nothing when that is no longer there. */
export async function updateLeadResponse(
  table: 'userscans' | 'external_leads',
  id: number,
  response_lead: string,
): Promise<boolean | undefined> {
  if (!id) return false;
  const options = {limitMs: SAVE_LIMIT_MS};
  const reply = await writeTable(kHttpMethod.PATCH, ApiResourcesT[table], {response_lead}, 'nav', id, options);
  return isGone(reply) ? undefined : NetworkAPI.isValidResponse(reply, null);
}

/** Corrects the details of a lead from a card, or tells why that was not possible. */
export async function updateExternalLead(leadid: number, info: LeadInfoRecord): Promise<boolean> {
  const body = {leadid, info: JSON.stringify(info)};
  const reply = await postCommon(ApiResourcesT.update_external_lead, body, 'full');
  return isTaken(reply, Common.composeNotFoundText(LanguageText.dynamic.kLeadDetails).title, 'success');
}
