import {above, allOf, anyOf, contains, is, isNot} from '@/core/http/filter';
import {NetworkAPI, type RequestOptions} from '@/core/http/NetworkAPI';
import {kHttpMethod, kRequestType} from '@/core/http/requestTypes';
import {ApiResourcesT} from '@/core/http/resources';
import {type ApiErrorRecord, type HudMode} from '@/core/records/apiRecords';
import {type BadgeTemplateRecord, type EventFormRecord, type KioskSettingsRecord} from '@/core/records/contentRecords';
import {type Flag} from '@/core/records/contentRecords';
import {type KioskAttendeeRecord} from '@/core/records/kioskRecords';
import {fetchUserCheckinDeatilsByQR} from '@/state/operations/checkinOperations';
import {ofEvent, readTable, rowsOf} from '@/state/requests';

/** How the kiosk of the event works; null for an event that doesn't say, and nothing without an answer. */
export async function fetchKioskSettings(hud: HudMode = 'none'): Promise<KioskSettingsRecord | null | undefined> {
  const rows = await readTable<KioskSettingsRecord>(ApiResourcesT.kiosksettings, {filter: ofEvent()}, hud);
  return rows && (rows[0] ?? null);
}

type BadgeTemplates = {
  templates: BadgeTemplateRecord[];
  /** Paths of the fonts for drawn badges. */
  data: string[];
  /** Paths of the same fonts as texts, for badges that are made as PDF. */
  meta: string[];
};

/** The event's badge designs, with their pictures inside. */
export async function fetchBadgeTemplates(): Promise<BadgeTemplates | undefined> {
  const reply = await NetworkAPI.request<{resource: BadgeTemplateRecord[]; data?: string[]; meta?: string[]}>(
    kHttpMethod.GET,
    kRequestType.INSIGHTS,
    {[ApiResourcesT.badgetemplate]: null},
    {base64: 1, filter: allOf(ofEvent(), is('type', 'badge'))},
    'none',
  );
  const templates = rowsOf(reply);
  if (!templates) return undefined;
  const {data, meta} = reply as Exclude<typeof reply, ApiErrorRecord>;
  return {templates, data: data ?? [], meta: meta ?? []};
}

/** The forms with which the kiosk edits attendees. */
export function fetchCheckoutForms(hud: HudMode = 'none'): Promise<EventFormRecord[] | undefined> {
  const filter = allOf(ofEvent(), is('formtype', 'checkout'), is('ispublished', 1));
  return readTable(ApiResourcesT.event_forms, {filter, fields: 'formid,formjson'}, hud);
}

/** Whoever may come to the event. */
const mayCome = () => [is('isactive', 1), is('isapproved', 1), is('userwaitlistmode', 0), ofEvent()];

/** What a badge and the search need; the back end adds some more for the kiosk. */
const kColumns =
  'appuserid,email,username,firstname,lastname,usercategory,profileurl,externalqr,comesfrom,form_values,responses,formid';
const kTickets = 'ticketname,tickecode,ticketdesc';

type AttendeePage = {rows: KioskAttendeeRecord[]; count?: number};

/**
 * A part of the attendees, in the order of their ids; `count` is how many there are in all. With `since` only those
 * that were changed after this time.
 */
export async function fetchKioskAttendees(
  {offset, limit, since}: {offset: number; limit: number; since?: string},
  options?: RequestOptions,
): Promise<AttendeePage | undefined> {
  const reply = await NetworkAPI.request<{resource: KioskAttendeeRecord[]; meta?: {count?: number}}>(
    kHttpMethod.GET,
    kRequestType.INSIGHTS,
    {[ApiResourcesT.appuser]: null},
    {
      fields: kColumns,
      filter: allOf(...mayCome(), since ? above('updatedon', since) : undefined),
      related: 'tickets_by_appuser_access',
      'tickets_by_appuser_access.fields': kTickets,
      caller: 'kiosk',
      limit,
      offset,
      include_count: !since,
    },
    'none',
    options,
  );
  const rows = rowsOf(reply);
  return rows && {rows, count: (reply as Exclude<typeof reply, ApiErrorRecord>).meta?.count};
}

export type FoundAttendeeRecord = Pick<
  KioskAttendeeRecord,
  'appuserid' | 'username' | 'firstname' | 'lastname' | 'profileurl' | 'email' | 'userqrstring'
>;

type Standing = Partial<Record<'isactive' | 'isapproved' | 'userwaitlistmode', Flag | null>>;

/** Who may come to the event and has this code, with all that a badge needs. */
export async function fetchKioskAttendeeByCode(token: string): Promise<KioskAttendeeRecord | undefined> {
  const fields =
    `${kColumns},isactive,isapproved,userwaitlistmode&related=tickets_by_appuser_access,interests_by_userinterests` +
    `&tickets_by_appuser_access.fields=${kTickets}&interests_by_userinterests.fields=interest&caller=kiosk`;
  // The kiosk has a message of its own.
  const found = await fetchUserCheckinDeatilsByQR(token, fields, true);
  const {isactive = 1, isapproved = 1, userwaitlistmode} = (found ?? {}) as Standing;
  return isactive && isapproved && !userwaitlistmode ? (found as KioskAttendeeRecord | undefined) : undefined;
}

/** The first attendees whose name or address holds the text, without the kiosk's own user. */
export function searchAttendee(text: string): Promise<FoundAttendeeRecord[] | undefined> {
  const filter = allOf(
    ...mayCome(),
    isNot('appuserid', NetworkAPI.userAccess.userId ?? 0),
    anyOf(contains('username', text), contains('email', text)),
  );
  const fields = 'appuserid,username,firstname,lastname,profileurl,email';
  return readTable(ApiResourcesT.appuser, {limit: 5, fields, filter}, 'nav', {limitMs: 5000});
}

/** An attendee with the code that finds them; no row for somebody who may not come, and nothing without an answer. */
export function fetchAttendeeById(appuserid: number): Promise<FoundAttendeeRecord[] | undefined> {
  const filter = allOf(...mayCome(), is('appuserid', appuserid));
  return readTable(ApiResourcesT.appuser, {limit: 1, filter, fields: 'appuserid'}, 'nav', {limitMs: 5000});
}
