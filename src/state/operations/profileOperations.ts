import isEqual from 'fast-deep-equal';

import {Common} from '@/core/common/Common';
import {parseJson} from '@/core/common/parseJson';
import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {allOf, is} from '@/core/http/filter';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {kHttpMethod, kRequestType} from '@/core/http/requestTypes';
import {ApiFilesLocationsT, ApiResourcesT} from '@/core/http/resources';
import {type DesignerTemplateRecord} from '@/core/records/designRecords';
import {type FormFieldRecord} from '@/core/records/formRecords';
import {type UserRecord, type UserRow} from '@/core/records/userRecords';
import {appuserDictionary} from '@/state/dictionaries/appuserDictionary';
import {pictureColumns, type PictureField, type UploadFailed} from '@/state/operations/pictureColumns';
import {isTaken, showNoAnswer} from '@/state/operations/showError';
import {uploadFile} from '@/state/operations/uploads';
import {ofEvent, ofUser, postCommon, readRows, readTable, runScript, writeRow, writeTable} from '@/state/requests';
import {store} from '@/state/store';

const OWN_PICTURES: PictureField[] = [
  {id: 'photo', columns: ['profileurl'], folder: ApiFilesLocationsT.appusers},
  {id: 'cover', columns: ['coverimage'], folder: ApiFilesLocationsT.appusers, prefix: 'cover'},
];

function nameColumns(fields: readonly FormFieldRecord[]): object {
  const [firstname, lastname] = ['firstname', 'lastname'].map(name => fields.find(({id}) => id === name)?.value);
  if (firstname === undefined && lastname === undefined) return {};
  return {firstname, lastname, username: [firstname, lastname].filter(Common.isHavingContent).join(' ')};
}

/** The chosen interests take the place of the former ones. False when they could not be saved. */
async function saveInterests(answers: readonly FormFieldRecord[]): Promise<boolean> {
  const interests: unknown = answers.find(({id}) => id === 'interest')?.value;
  const former = store.getState().appUser.userInfo?.userinterests_by_appuserid?.map(({interestid}) => interestid) ?? [];
  if (!Array.isArray(interests) || isEqual(interests, former)) return true;
  if (!interests.length) return (await Promise.all(former.map(removeUserInterest))).every(Boolean);
  const appuserid = NetworkAPI.userAccess.userId ?? 0;
  const resource = interests.map(interestid => ({eventid: EVENT_CONSTANTS.eventid, appuserid, interestid}));
  const reply = await writeTable(kHttpMethod.POST, ApiResourcesT.userinterests, {resource, unused: 1}, 'nav');
  return NetworkAPI.isValidResponse(reply, null);
}

/**
 * Saves the user's profile form, or tells why that was not possible. A picture that could not be sent leaves the stored
 * one as it is; its field's id goes to `onUploadFailed`, and the rest is saved.
 *
 * @param answers the fields of the event's form
 * @param fixedFields pictures and names, which every profile has
 * @param isNetworking absent when it stays as it is
 */
export async function updateUserProfile(
  answers: readonly FormFieldRecord[] | undefined,
  fixedFields: readonly FormFieldRecord[] | undefined,
  isNetworking: boolean | undefined,
  onUploadFailed?: UploadFailed,
): Promise<UserRecord | undefined> {
  const pictures = await pictureColumns(fixedFields ?? [], OWN_PICTURES, null, onUploadFailed);
  if (answers && !(await saveInterests(answers))) {
    showNoAnswer();
    return undefined;
  }
  const reply = await patchOwnRow({
    ...(isNetworking !== undefined && {isnetworking: isNetworking ? 1 : 0}),
    ...pictures,
    ...nameColumns(fixedFields ?? []),
    ...(answers?.length && {responses: JSON.stringify(answers)}),
  });
  const user = userIn(reply);
  if (!user) showNoAnswer(reply);
  return user;
}

const patchOwnRow = (changes: object) =>
  NetworkAPI.request<UserRow>(
    kHttpMethod.PATCH,
    kRequestType.TABLE,
    {[ApiResourcesT.appuser]: `${NetworkAPI.userAccess.userId}?fields=*`},
    changes,
    'nav',
  );

const userIn = (reply: Awaited<ReturnType<typeof patchOwnRow>>): UserRecord | undefined =>
  NetworkAPI.isValidResponse(reply, 'appuserid') ? appuserDictionary(reply) : undefined;

/** Changes columns of the signed-in user's own row. */
export async function updateUserProfileInfo(changes: object): Promise<UserRecord | undefined> {
  return NetworkAPI.userAccess.userId ? userIn(await patchOwnRow(changes)) : undefined;
}

const MEDIA_COLUMNS = {image: 'profileurl', video: 'videourl', audio: 'audiourl'} as const;

/** Sets the user's picture, video or sound; an empty `uri` removes it. A failed upload changes nothing. */
export async function uploadProfileMedia(
  uri: string,
  mime: string,
  kind: 'image' | 'video' | 'audio',
): Promise<UserRecord | undefined> {
  const path = uri ? await uploadFile(uri, ApiFilesLocationsT.appusers, ApiResourcesT.images, mime) : null;
  return path === '' ? undefined : updateUserProfileInfo({[MEDIA_COLUMNS[kind]]: path});
}

/** False for somebody who does not take part in this event, and nothing when the back end gave no answer. */
export async function fetchUserProfile(appuserid: number): Promise<UserRecord | false | undefined> {
  const rows = await readTable<UserRow>(
    ApiResourcesT.appuser,
    {filter: allOf(ofEvent(), is('appuserid', appuserid))},
    'none',
  );
  if (!rows) return undefined;
  return rows.length > 0 && appuserDictionary(rows[0]);
}

/** Somebody's answered profile form as it is stored by now, for those who may see all of it. */
export async function fetchProfileAnswers(appuserid: number): Promise<FormFieldRecord[] | undefined> {
  const query = {filter: allOf(ofEvent(), is('appuserid', appuserid)), fields: 'appuserid,responses'};
  const rows = await readTable<UserRow>(ApiResourcesT.appuser, query, 'none');
  if (!rows?.length) return undefined;
  const answers = rows[0].responses ? parseJson<FormFieldRecord[]>(rows[0].responses) : [];
  return Array.isArray(answers) ? answers : undefined;
}

/** An organiser changes somebody's row, and hears when that was refused. */
export async function updateAttendeeProfileInfo(row: {appuserid: number; [column: string]: unknown}): Promise<boolean> {
  if (!row.appuserid) return false;
  const reply = await writeRow(kHttpMethod.PATCH, ApiResourcesT.appuser, row, 'nav');
  return isTaken(reply);
}

export async function addUserInterest(interestid: number): Promise<boolean> {
  const row = {appuserid: NetworkAPI.userAccess.userId, interestid};
  return NetworkAPI.isValidResponse(await writeRow(kHttpMethod.POST, ApiResourcesT.userinterests, row, 'nav'));
}

export async function removeUserInterest(interestid: number): Promise<boolean> {
  const body = {filter: allOf(ofEvent(), ofUser(), is('interestid', interestid))};
  const reply = await writeTable(kHttpMethod.DELETE, ApiResourcesT.userinterests, body, 'nav');
  return NetworkAPI.isValidResponse(reply);
}

/** Asks the organisers to delete the user's account. */
export async function requestDeleteAccount(): Promise<boolean> {
  const reply = await postCommon(ApiResourcesT.delete_my_account, {}, 'full');
  return NetworkAPI.isValidResponse(reply, null);
}

const csvCell = (value: unknown) => `"${String(value ?? '').replaceAll('"', '""')}"`;

/**
 * The user's notes, scans or the applicants of a community post as CSV text. An empty text means that they were
 * mailed, when that was asked, or else that there are none.
 */
export async function exportInformations(
  endpoint: 'notes' | 'myscan' | 'cpostlike',
  response: 'export' | 'email',
  cpostid?: number,
): Promise<string | undefined> {
  const body = {service: ApiResourcesT.exportmydata, userid: NetworkAPI.userAccess.userId, endpoint, response, cpostid};
  const reply = await runScript<{success: number; resource?: unknown[][]}>(kRequestType.USERQR, null, body, 'full');
  if (!NetworkAPI.isValidResponse(reply, null)) return undefined;
  if (response === 'email') return reply.success === 1 ? '' : undefined;
  const {resource: rows} = reply;
  if (!Array.isArray(rows) || !rows.every(Array.isArray)) return undefined;
  return rows.map(row => row.map(csvCell).join(',')).join('\n');
}

/** The cards that the organisers have designed for the user to share; nothing when the back end gave no answer. */
export function fetchMyBadges(fullHud = false): Promise<DesignerTemplateRecord[] | undefined> {
  return readRows<DesignerTemplateRecord>(
    kRequestType.COMMONGET,
    ApiResourcesT.myBadges,
    {},
    fullHud ? 'full' : 'none',
  );
}

/** Marks one notification read; with id 0 all of a batch, or without a batch all that the user has. */
export async function readNotification(id: number, batchno?: string): Promise<boolean> {
  const body = id
    ? {isread: 1}
    : {
        resource: [{isread: 1, eventid: EVENT_CONSTANTS.eventid}],
        filter: allOf(ofEvent(), ofUser('sentto'), batchno ? is('batchno', batchno) : undefined),
      };
  const reply = await writeTable(kHttpMethod.PATCH, ApiResourcesT.notifications, body, 'nav', id || null);
  return NetworkAPI.isValidResponse(reply, null);
}
