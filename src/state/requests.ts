import {Common} from '@/core/common/Common';
import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {is} from '@/core/http/filter';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {type HttpMethod, kRequestType} from '@/core/http/requestTypes';
import {type ApiResource} from '@/core/http/resources';
import {type ApiErrorRecord, type HudMode} from '@/core/records/apiRecords';

export const hasSession = () => Common.isHavingContent(NetworkAPI.userAccess.sessionToken);

/** The part of a filter that nearly every request has. */
export const ofEvent = () => is('eventid', EVENT_CONSTANTS.eventid);

/** The part of a filter that names the signed-in user's own rows, by the column that holds their owner. */
export const ofUser = (column = 'appuserid') => is(column, NetworkAPI.userAccess.userId ?? 0);

/** The rows of a reply, or nothing when it was refused or holds no list. */
export function rowsOf<Row>(reply: {resource: Row[]} | ApiErrorRecord): Row[] | undefined {
  return NetworkAPI.isValidResponse(reply) && Array.isArray(reply.resource) ? reply.resource : undefined;
}

/** Ends a state operation as rejected when the reply did not bring what it needs. */
export function required<Value>(value: Value | null | undefined): Value {
  if (value === undefined || value === null) throw new Error('The reply was refused');
  return value;
}

/** Writes to a table, or with an id to that row of it. */
export function writeTable<Row = Record<string, unknown>>(
  method: HttpMethod,
  table: ApiResource,
  body: object,
  hud: HudMode,
  id: number | string | null = null,
) {
  return NetworkAPI.request<{resource: Row[]}>(method, kRequestType.TABLE, {[table]: id}, body, hud);
}

/** Spreads values over the columns `<name>1`, `<name>2` and so on. */
export function inPlaces<Value>(name: string, values: Value[]): Record<string, Value> {
  return Object.fromEntries(values.map((value, index) => [`${name}${index + 1}`, value]));
}
