import {parseRecord} from '@/core/common/parseJson';
import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {kHttpMethod, kRequestType} from '@/core/http/requestTypes';
import {ApiResourcesT} from '@/core/http/resources';
import {type HudMode} from '@/core/records/apiRecords';
import {type ExternalLeadRecord, type QRScanResultRecord} from '@/core/records/userRecords';
import {createRealmObjects, updateRealmObjectWithID} from '@/core/storage/database';
import {deleteRows, findRow, findRows} from '@/core/storage/liveRows';
import {type RowOf} from '@/core/storage/schema';
import {OfflineLeadModel} from '@/core/storage/schemas/OfflineLeadModel';
import {files} from '@/platform/files';
import {updateLead} from '@/state/appUser/appUserSlice';
import {store} from '@/state/store';
import {readCardPhoto, scanBusinessCard, updateLeadResponse} from './leadOperations';
import {mergeLeadAnswers} from './mergeLeadAnswers';
import {validateQR} from './qrOperations';

export type QueuedLead = RowOf<typeof OfflineLeadModel>;
type LeadRow = [table: 'userscans' | 'external_leads', id: number];

/**
 * What came of sending a lead. Without a network nobody knows, and the lead can be sent again. The back end can also
 * fail, for example because the session has to be renewed first.
 */
export type Sending = {outcome: 'sent' | 'refused' | 'failed' | 'offline'; found?: QRScanResultRecord};

/** Those of the present user: others may have left their event before theirs were sent. */
export const ownLeads = () => ({appuserid: NetworkAPI.userAccess.userId, eventid: EVENT_CONSTANTS.eventid});

const ownerOf = ({appuserid, eventid}: Pick<Partial<QueuedLead>, 'appuserid' | 'eventid'>) =>
  `${eventid}/${appuserid}/`;

/** Under which the present user's scan of a code is kept. */
export const tokenOfCode = (code: string) => ownerOf(ownLeads()) + code;

const codeOf = (lead: QueuedLead) => lead.token.replace(ownerOf(lead), '');

/** Answers about a lead that the back end has, and those that their form had opened with. */
export type LeadAnswers = Pick<Partial<QueuedLead>, 'scanid' | 'leadform' | 'opened'>;
type NewLead = Pick<QueuedLead, 'token'> & LeadAnswers & Partial<Record<'additionalInfo' | 'photo', string>>;

/** Keeps a lead on the device until the back end has it. Tells whether it is there. */
export function queueLead(lead: NewLead): boolean {
  const row = {...ownLeads(), addedon: Date.now(), ...lead};
  createRealmObjects(OfflineLeadModel, [row], 'token');
  return findRow(OfflineLeadModel, lead.token) !== undefined;
}

/** Keeps the answers about a queued lead. Tells whether they are kept. */
export function keepLeadAnswers(token: string, answers: LeadAnswers): boolean {
  if (!findRow(OfflineLeadModel, token)) return false;
  try {
    if (answers.leadform) updateRealmObjectWithID(OfflineLeadModel, token, answers);
    return true;
  } catch {
    return false;
  }
}

/** Takes a lead off the queue, or marks it as one that could not be sent. */
export function settleOfflineLead(token: string, isRemoved: boolean): void {
  try {
    if (!isRemoved) return updateRealmObjectWithID(OfflineLeadModel, token, {failed: 1});
    const photo = findRow(OfflineLeadModel, token)?.photo;
    deleteRows(OfflineLeadModel, {where: {token}});
    if (photo) void files.remove(photo).catch(() => undefined);
  } catch {
    // It stays as it is and can be sent again.
  }
}

const CONTACT = ['name', 'email', 'phone', 'company', 'designation'];

/** What tells a contact from others, however its names are written. */
function contactKey(info: unknown): string {
  const contact = parseRecord(info);
  const names = [contact.firstName || contact.firstname, contact.lastName || contact.lastname];
  return JSON.stringify([...names, ...CONTACT.map(name => contact[name])].map(value => String(value ?? '').trim()));
}

/** An earlier try can have arrived although its answer did not. */
function findStored(info: string) {
  const {externalleads} = store.getState().appUser.scanData;
  const key = contactKey(info);
  return externalleads.find(
    ({userid, leadinfo}) => userid === NetworkAPI.userAccess.userId && contactKey(leadinfo) === key,
  );
}

/** Takes answers off the queue that newer ones have replaced: sent later, they would put the old ones back. */
export function dropOlderAnswers(...[table, id]: LeadRow): void {
  const isOlder = ({scanid, additionalInfo}: QueuedLead) =>
    table === 'userscans' ? scanid === id : !!additionalInfo && findStored(additionalInfo)?.leadid === id;
  findRows(OfflineLeadModel, {where: ownLeads()})
    .filter(isOlder)
    .forEach(({token}) => settleOfflineLead(token, true));
}

/** The caller's own scan of somebody whom colleagues may have scanned as well. */
export function ownScanOf(appuserid: number) {
  const {userId} = NetworkAPI.userAccess;
  return store
    .getState()
    .appUser.scanData.scans.find(scan => scan.userid === userId && scan.scanneduserid === appuserid);
}

const unsent = (): Sending => ({outcome: NetworkAPI.userAccess.isConnected ? 'failed' : 'offline'});

function storedAnswers(...[table, id]: LeadRow): string | null | undefined {
  const {scans, externalleads} = store.getState().appUser.scanData;
  const lead =
    table === 'userscans' ? scans.find(scan => scan.id === id) : externalleads.find(each => each.leadid === id);
  return lead?.response_lead;
}

/** A lead can still be saved when it could not be read before, so that must not take long. */
const READ_LIMIT_MS = 3000;

/** Looks what colleagues have noted of a lead by now. When no answer comes, what is known has to do. */
export async function refreshLead(...[table, id]: LeadRow): Promise<void> {
  const query = {fields: table === 'userscans' ? 'response_lead' : 'response_lead,leadinfo'};
  const reply = await NetworkAPI.request<Pick<ExternalLeadRecord, 'response_lead' | 'leadinfo'>>(
    kHttpMethod.GET,
    kRequestType.INSIGHTS,
    {[ApiResourcesT[table]]: id},
    query,
    'nav',
    {limitMs: READ_LIMIT_MS},
  );
  if (NetworkAPI.isValidResponse(reply, 'response_lead')) store.dispatch(updateLead({...reply, table, id}));
}

/**
 * Adds answers to those that the back end had at the last loading. Tells whether it has them; gives nothing when the lead
 * is no longer there.
 */
export async function sendLeadAnswers({leadform, opened}: LeadAnswers, ...lead: LeadRow): Promise<boolean | undefined> {
  const stored = storedAnswers(...lead);
  const response_lead = leadform && mergeLeadAnswers(opened, leadform, stored);
  if (!response_lead || response_lead === stored) return true;
  const isStored = await updateLeadResponse(...lead, response_lead);
  if (!isStored) return isStored;
  const [table, id] = lead;
  store.dispatch(updateLead({table, id, response_lead}));
  return true;
}

/** What was said about a lead may have been noted only after the try that has brought it to the back end. */
const sendAnswers = async (answers: LeadAnswers, ...lead: LeadRow): Promise<Sending> =>
  (await sendLeadAnswers(answers, ...lead)) ? {outcome: 'sent'} : unsent();

/**
 * The answers that went with a code have replaced those that the back end had of this visitor. Without a network nobody
 * could see the earlier ones, so both together follow. Tells whether the back end has them; until then they wait.
 */
export async function restoreAnswers(found: QRScanResultRecord, lead: QueuedLead): Promise<boolean | undefined> {
  const {token, leadform, scanid} = lead;
  if (scanid) return sendLeadAnswers(lead, 'userscans', scanid);
  const scan = 'id' in found && found.code === 'already_scanned' ? ownScanOf(found.id) : undefined;
  if (!scan || !leadform) return true;
  const whole = mergeLeadAnswers(undefined, leadform, scan.response_lead);
  store.dispatch(updateLead({table: 'userscans', id: scan.id, response_lead: leadform}));
  const answers = {leadform: whole, opened: leadform, scanid: scan.id};
  keepLeadAnswers(token, answers);
  return sendLeadAnswers(answers, 'userscans', scan.id);
}

async function sendContact(info: string, lead: QueuedLead, hud: HudMode): Promise<Sending> {
  const {leadform, addedon} = lead;
  const stored = findStored(info);
  if (stored) return sendAnswers(lead, 'external_leads', stored.leadid);
  const fields = {leadInfo: info, ...(leadform && {leadForm: leadform}), createdOn: addedon};
  const reply = await scanBusinessCard({}, fields, hud);
  if (!reply) return {outcome: 'failed'};
  const {code, id, external} = reply.resource;
  if (code === 'no_internet') return {outcome: 'offline'};
  // The card of an attendee becomes a scan, which such a try can have made as well.
  const scan = code === 'already_scanned' && Number(external) === 0 ? ownScanOf(Number(id)) : undefined;
  if (scan) return sendAnswers(lead, 'userscans', scan.id);
  return {outcome: code === 'success' ? 'sent' : 'refused'};
}

/** Has a card read, or the code of a contact: nobody could do so without a network. */
async function sendUnread(
  reading: ReturnType<typeof scanBusinessCard>,
  lead: QueuedLead,
  hud: HudMode,
): Promise<Sending> {
  const reply = await reading;
  if (!reply) return {outcome: 'failed'};
  const {code, info} = reply.resource;
  // What follows would be sent in the name of whoever signs in next.
  if (code === 'no_internet') return {outcome: 'offline'};
  if (code !== 'lead_scanned') return {outcome: 'refused'};
  const additionalInfo = JSON.stringify(info);
  updateRealmObjectWithID(OfflineLeadModel, lead.token, {additionalInfo});
  return sendContact(additionalInfo, lead, hud);
}

/** Sends a lead that was taken without a network. The caller takes it off the queue. */
export async function sendQueuedLead(lead: QueuedLead, hud: HudMode): Promise<Sending> {
  const {additionalInfo, leadform, addedon, photo, scanid} = lead;
  if (scanid) return sendAnswers(lead, 'userscans', scanid);
  if (additionalInfo) return sendContact(additionalInfo, lead, hud);
  if (photo) return sendUnread(readCardPhoto(photo, hud), lead, hud);
  const code = codeOf(lead);
  const found = await validateQR(code, hud, leadform ?? undefined, addedon);
  if (!found) return {outcome: 'failed'};
  if (found.code === 'no_internet') return {outcome: 'offline'};
  if (found.code === 'invalid_token') return sendUnread(scanBusinessCard({}, {tempToken: code}, hud), lead, hud);
  if (!(await restoreAnswers(found, lead))) return unsent();
  const isLead = 'id' in found && ['appuser', 'exhibitor', 'sponsor', 'speaker'].includes(found.type ?? '');
  return {outcome: isLead && found.code !== 'same_qr' ? 'sent' : 'refused', found};
}
