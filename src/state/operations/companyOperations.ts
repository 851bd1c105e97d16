import {NetworkAPI} from '@/core/http/NetworkAPI';
import {kHttpMethod, kRequestType} from '@/core/http/requestTypes';
import {ApiFilesLocationsT, ApiResourcesT} from '@/core/http/resources';
import {type CompanyDetailsRecord, type ExhibitorStatsRecord} from '@/core/records/companyRecords';
import {type Flag} from '@/core/records/contentRecords';
import {type ProductCategoryRecord} from '@/core/records/eventRecords';
import {type FormFieldRecord, type FormSettingsRecord, type ProductRecord} from '@/core/records/formRecords';
import {type RowOf} from '@/core/storage/schema';
import {type ExhibitorModel} from '@/core/storage/schemas/ExhibitorModel';
import {type SponsorModel} from '@/core/storage/schemas/SponsorModel';
import {pictureColumns, type PictureField, type UploadFailed} from '@/state/operations/pictureColumns';
import {isTaken, showNoAnswer} from '@/state/operations/showError';
import {readRows, runScript, writeTable} from '@/state/requests';

// Exhibitors and sponsors

type FormSettings = {formsettings?: FormSettingsRecord; responses?: string | null};
export type ExhibitorInfo = Partial<RowOf<typeof ExhibitorModel>> & FormSettings & {exhibitorid: number};
export type SponsorInfo = Partial<RowOf<typeof SponsorModel>> & FormSettings & {sponsorid: number};

/** `obj` fits the device's database, `res` is what the back end answered. */
type CompanyDetails<Info> = {obj: Info & {others: string}; res: CompanyDetailsRecord<Info>};

async function fetchCompany<Info extends {others?: string | null}>(
  service: 'exhibitordetails' | 'sponsordetails',
  company: {exhibitorid: number} | {sponsorid: number},
  edit?: boolean,
): Promise<CompanyDetails<Info> | undefined> {
  const reply = await runScript<{data: CompanyDetailsRecord<object> | null}>(
    kRequestType.MORVELLASCRIPT,
    ApiResourcesT[service],
    {appuserid: NetworkAPI.userAccess.userId, ...company, version: 4, edit},
  );
  const res = NetworkAPI.isValidResponse(reply, 'data') ? (reply.data as CompanyDetailsRecord<Info>) : undefined;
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

/** The statistics of a booth; nothing for those who may not see them. */
export async function fetchBoothStats(
  type: 'exhibitor' | 'sponsor',
  id: number,
): Promise<ExhibitorStatsRecord | undefined> {
  const script = type === 'exhibitor' ? kRequestType.EXHIBITORANALYTICS : kRequestType.SPONSORANALYTICS;
  const reply = await runScript<{result?: ExhibitorStatsRecord}>(script, null, {id}, 'none');
  return NetworkAPI.isValidResponse(reply, 'result') ? reply.result : undefined;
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

/** Saves the form and gives what `fetch` then gives, or tells why that was not possible. */
async function saveCompany<Company>(
  fetch: (id: number) => Promise<Company | undefined>,
  {table, pictures, texts}: CompanyForm,
  answers: readonly FormFieldRecord[],
  fixedFields: readonly FormFieldRecord[],
  id: number,
  onUploadFailed?: UploadFailed,
): Promise<Company | undefined> {
  if (!id) return undefined;
  const columns = await pictureColumns(fixedFields, pictures, '', onUploadFailed);
  const changes = {
    ...columns,
    ...Object.fromEntries(texts.map(name => [name, fixedFields.find(field => field.id === name)?.value])),
    ...(answers.length && {responses: JSON.stringify(answers)}),
  };
  const reply = await writeTable(kHttpMethod.PATCH, table, changes, 'nav', id);
  if (!isTaken(reply)) return undefined;
  const company = await fetch(id);
  if (!company) showNoAnswer();
  return company;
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
  return saveCompany(fetchSingleExhibitor, EXHIBITOR_FORM, answers, fixedFields, exhibitorid, onUploadFailed);
}

/** As `updateExhibitorProfile`, for a sponsor. */
export async function updateSponsorProfile(
  answers: readonly FormFieldRecord[],
  fixedFields: readonly FormFieldRecord[],
  sponsorid: number,
  onUploadFailed?: UploadFailed,
): Promise<CompanyDetails<SponsorInfo> | undefined> {
  return saveCompany(fetchSingleSponsor, SPONSOR_FORM, answers, fixedFields, sponsorid, onUploadFailed);
}

// Products

/** Nothing when the back end gave no answer. */
export function fetchProducts({
  hud,
  ...query
}: {
  hud?: boolean;
  type?: 'all' | 'product' | 'exhibitor' | 'sponsor';
  id?: number;
  featured?: Flag;
  screen?: string;
}): Promise<ProductRecord[] | undefined> {
  return readRows(kRequestType.PRODUCTS, ApiResourcesT.product_list, query, hud ? 'full' : 'none');
}

/** The categories of all products, with what they divide into; nothing when the back end gave no answer. */
export const fetchCategoryList = () =>
  readRows<ProductCategoryRecord>(kRequestType.PRODUCTS, ApiResourcesT.categories, {});
