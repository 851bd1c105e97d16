import {NetworkAPI} from '@/core/http/NetworkAPI';
import {kHttpMethod, kRequestType} from '@/core/http/requestTypes';
import {ApiFilesLocationsT, ApiResourcesT} from '@/core/http/resources';
import {LanguageText} from '@/core/language/LanguageText';
import type {CompanyDetailsRecord} from '@/core/records/companyRecords';
import type {Flag, SpeakerRecord} from '@/core/records/contentRecords';
import type {ProductCategoryRecord} from '@/core/records/eventRecords';
import type {FormFieldRecord, FormSettingsRecord, ProductRecord} from '@/core/records/formRecords';
import type {RowOf} from '@/core/storage/schema';
import type {ExhibitorModel} from '@/core/storage/schemas/ExhibitorModel';
import type {SponsorModel} from '@/core/storage/schemas/SponsorModel';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {isOnServer, pictureColumns, type PictureField} from '@/state/operations/pictureColumns';
import {uploadFile} from '@/state/operations/uploads';
import {rowsOf, writeTable} from '@/state/requests';

type UploadFailed = (fieldId: string) => void;

// Exhibitors and sponsors

type FormSettings = {formsettings?: FormSettingsRecord};
type ExhibitorInfo = Partial<RowOf<typeof ExhibitorModel>> & FormSettings & {exhibitorid: number};
type SponsorInfo = Partial<RowOf<typeof SponsorModel>> & FormSettings & {sponsorid: number};

/** `obj` fits the device's database, `res` is what the back end answered. */
export type CompanyDetails<Info> = {obj: Info & {others: string}; res: CompanyDetailsRecord<Info>};

async function fetchCompany<Info extends {others?: string | null}>(
  service: 'exhibitordetails' | 'sponsordetails',
  company: {exhibitorid: number} | {sponsorid: number},
  edit?: boolean,
): Promise<CompanyDetails<Info> | undefined> {
  const reply = await NetworkAPI.request<{data: CompanyDetailsRecord<Info> | null}>(
    kHttpMethod.POST,
    kRequestType.MORVELLASCRIPT,
    {[ApiResourcesT[service]]: null},
    {appuserid: NetworkAPI.userAccess.userId, ...company, version: 4, edit},
    'nav',
  );
  const res = NetworkAPI.isValidResponse(reply, 'data') ? reply.data : undefined;
  if (!res?.info) return undefined;
  const {info, extra, checkout, map} = res;
  return {obj: {...info, others: info.others ?? JSON.stringify({extra, checkout, map})}, res};
}

/** With `edit` the profile comes as its editor needs it. */
export async function fetchSingleExhibitor(
  exhibitorid: number,
  edit?: boolean,
): Promise<CompanyDetails<ExhibitorInfo> | undefined> {
  return exhibitorid ? fetchCompany('exhibitordetails', {exhibitorid}, edit) : undefined;
}

/** With `edit` the profile comes as its editor needs it. */
export async function fetchSingleSponsor(
  sponsorid: number,
  edit?: boolean,
): Promise<CompanyDetails<SponsorInfo> | undefined> {
  return sponsorid ? fetchCompany('sponsordetails', {sponsorid}, edit) : undefined;
}

type CompanyForm = {table: 'exhibitors' | 'sponsor'; pictures: PictureField[]; texts: string[]};

const EXHIBITOR_FORM: CompanyForm = {
  table: ApiResourcesT.exhibitors,
  pictures: [
    {id: 'logo', columns: ['profileimage', 'profilethumbimage'], folder: ApiFilesLocationsT.exhibitors},
    {id: 'cover', columns: ['bannerimage'], folder: ApiFilesLocationsT.exhibitors, prefix: 'banner_'},
  ],
  texts: ['name', 'about'],
};

const SPONSOR_FORM: CompanyForm = {
  table: ApiResourcesT.sponsor,
  pictures: [
    {id: 'logo', columns: ['logoimgpath', 'logothumbimgpath'], folder: ApiFilesLocationsT.appusers},
    {id: 'cover', columns: ['bannerimage'], folder: ApiFilesLocationsT.sponsors, prefix: 'banner_'},
  ],
  texts: ['name', 'description'],
};

async function saveCompany(
  {table, pictures, texts}: CompanyForm,
  answers: readonly FormFieldRecord[],
  fixedFields: readonly FormFieldRecord[],
  id: number,
  onUploadFailed?: UploadFailed,
): Promise<boolean> {
  if (!id) return false;
  const changes = {
    ...(await pictureColumns(fixedFields, pictures, '', onUploadFailed)),
    ...Object.fromEntries(texts.map(name => [name, fixedFields.find(field => field.id === name)?.value])),
    ...(answers.length && {responses: JSON.stringify(answers)}),
  };
  return NetworkAPI.isValidResponse(await writeTable(kHttpMethod.PATCH, table, changes, 'nav', id), null);
}

/**
 * Saves an exhibitor's profile form and gives the exhibitor anew. A picture that could not be sent leaves the stored
 * one as it is; its field's id goes to `onUploadFailed`, and the rest is saved.
 */
export async function updateExhibitorProfile(
  answers: readonly FormFieldRecord[],
  fixedFields: readonly FormFieldRecord[],
  exhibitorid: number,
  onUploadFailed?: UploadFailed,
): Promise<CompanyDetails<ExhibitorInfo> | undefined> {
  const isSaved = await saveCompany(EXHIBITOR_FORM, answers, fixedFields, exhibitorid, onUploadFailed);
  return isSaved ? fetchSingleExhibitor(exhibitorid) : undefined;
}

/** As `updateExhibitorProfile`, for a sponsor. */
export async function updateSponsorProfile(
  answers: readonly FormFieldRecord[],
  fixedFields: readonly FormFieldRecord[],
  sponsorid: number,
  onUploadFailed?: UploadFailed,
): Promise<CompanyDetails<SponsorInfo> | undefined> {
  const isSaved = await saveCompany(SPONSOR_FORM, answers, fixedFields, sponsorid, onUploadFailed);
  return isSaved ? fetchSingleSponsor(sponsorid) : undefined;
}

/** Leaves a visitor's card at a booth and tells the visitor so. */
export async function dropExhibitorVCard(body: {
  eventid: number;
  type: 'exhibitor';
  exhibitorid: number;
  /** 0 for a guest. */
  scanneduserid: number;
  note: string;
}): Promise<void> {
  const reply = await NetworkAPI.request<{success: Flag; code?: string}>(
    kHttpMethod.POST,
    kRequestType.COMMONPOST,
    {[ApiResourcesT.drop_vcard]: null},
    body,
    'nav',
  );
  if (!NetworkAPI.isValidResponse(reply, 'success')) return;
  const {kVcardShared, kVcardAlreadyDropped} = LanguageText.dynamic;
  SKToastMsg.showToast({title: reply.code === 'dropped' ? kVcardShared : kVcardAlreadyDropped, type: 'success'});
}

// Speakers

export async function fetchSingleSpeaker(id: number, edit?: boolean): Promise<SpeakerRecord | undefined> {
  if (!id) return undefined;
  const reply = await NetworkAPI.request<{resource: SpeakerRecord[]}>(
    kHttpMethod.GET,
    kRequestType.COMMONGET,
    {[ApiResourcesT.speaker]: null},
    {id, edit},
    'nav',
  );
  return rowsOf(reply)?.[0];
}

function speakerColumn({id, value}: FormFieldRecord): unknown {
  if (!id?.startsWith('file')) return value;
  return (Array.isArray(value) ? value[0] : value) ?? '';
}

/**
 * Saves a speaker's profile, in which every field stands for a column of its own, and gives the speaker anew. A
 * picture that could not be sent leaves the stored one as it is; its field's id goes to `onUploadFailed`.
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
  if (picture && !isOnServer(picture)) {
    picture = await uploadFile(String(picture), ApiFilesLocationsT.speaker, ApiResourcesT.images);
    if (!picture) {
      picture = undefined;
      onUploadFailed?.('profileimage');
    }
  }
  const body = {...changes, profileimage: picture, profilethumbimage: picture};
  const reply = await writeTable(kHttpMethod.PATCH, ApiResourcesT.speaker, body, 'nav', speakerid);
  return NetworkAPI.isValidResponse(reply, null) ? fetchSingleSpeaker(speakerid) : undefined;
}

// Products

export async function fetchProducts({
  hud,
  ...query
}: {
  hud?: boolean;
  type?: 'all' | 'product' | 'exhibitor' | 'sponsor';
  id?: number;
  featured?: Flag;
  screen?: string;
}): Promise<ProductRecord[]> {
  const reply = await NetworkAPI.request<{resource: ProductRecord[]}>(
    kHttpMethod.GET,
    kRequestType.PRODUCTS,
    {[ApiResourcesT.product_list]: null},
    query,
    hud ? 'full' : 'none',
  );
  return rowsOf(reply) ?? [];
}

/** The categories of all products, with what they divide into. */
export async function fetchCategoryList(): Promise<ProductCategoryRecord[]> {
  const reply = await NetworkAPI.request<{resource: ProductCategoryRecord[]}>(
    kHttpMethod.GET,
    kRequestType.PRODUCTS,
    {[ApiResourcesT.categories]: null},
    {},
    'nav',
  );
  return rowsOf(reply) ?? [];
}
