import {Common} from '@/core/common/Common';
import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {is} from '@/core/http/filter';
import {NetworkAPI, type RequestOptions} from '@/core/http/NetworkAPI';
import {type HttpMethod, kHttpMethod, kRequestType, type RequestType} from '@/core/http/requestTypes';
import {type ApiResource, ApiResourcesT} from '@/core/http/resources';
import {type ApiErrorRecord, type HudMode} from '@/core/records/apiRecords';
import {type Declared} from '@/core/records/columns';

export const hasSession = () => Common.isHavingContent(NetworkAPI.userAccess.sessionToken);

/** The part of a filter that nearly every request has. */
export const ofEvent = () => is('eventid', EVENT_CONSTANTS.eventid);

/** The part of a filter that names the signed-in user's own rows, by the column that holds their owner. */
export const ofUser = (column = 'appuserid') => is(column, NetworkAPI.userAccess.userId ?? 0);

type Reply<Resource> = {resource: Resource} | ApiErrorRecord;

/** What a reply brings, a list or a record; nothing when it was refused or is empty. */
export function resourceOf<Resource extends object>(reply: Reply<Resource | null>): Resource | undefined {
  const resource = NetworkAPI.isValidResponse(reply) ? reply.resource : undefined;
  return typeof resource === 'object' && resource !== null ? resource : undefined;
}

/** The rows of a reply, or nothing when it was refused or holds no list. */
export function rowsOf<Row>(reply: Reply<Row[]>): Row[] | undefined {
  const rows = resourceOf(reply);
  return Array.isArray(rows) ? rows : undefined;
}

/** What a service of the back end reads, a list or a record; nothing when it refused. */
export async function readResource<Resource extends Declared<Resource> & object>(
  type: RequestType,
  resource: ApiResource,
  query?: object,
  hud?: HudMode,
  options?: RequestOptions,
): Promise<Resource | undefined> {
  const path = {[resource]: null};
  return resourceOf((await NetworkAPI.request(kHttpMethod.GET, type, path, query, hud, options)) as Reply<Resource>);
}

/** The rows that a service of the back end finds, or nothing when it refused. */
export async function readRows<Row extends Declared<Row>>(
  type: RequestType,
  resource: ApiResource,
  query: object,
  hud?: HudMode,
  options?: RequestOptions,
): Promise<Row[] | undefined> {
  const rows = await readResource<object>(type, resource, query, hud, options);
  return Array.isArray(rows) ? rows : undefined;
}

/** The rows of a table, or nothing when the back end refused. */
export const readTable = <Row extends Declared<Row>>(
  table: ApiResource,
  query: object,
  hud?: HudMode,
  options?: RequestOptions,
) => readRows<Row>(kRequestType.INSIGHTS, table, query, hud, options);

/** Has a script of the back end do something. Most can do several things, of which `resource` names one. */
export function runScript<Body extends Declared<Body> = Record<string, unknown>>(
  script: RequestType,
  resource: ApiResource | null,
  body?: object,
  hud?: HudMode,
  options?: RequestOptions,
) {
  const path = resource ? {[resource]: null} : {};
  return NetworkAPI.request(kHttpMethod.POST, script, path, body, hud, options) as Promise<Body | ApiErrorRecord>;
}

type CommonCall = <Body extends Declared<Body> = Record<string, unknown>>(
  resource: ApiResource,
  body?: object,
  hud?: HudMode,
  options?: RequestOptions,
) => Promise<Body | ApiErrorRecord>;

/** Reads what the back end puts together from several tables. */
export const getCommon: CommonCall = (...call) => runScript(kRequestType.COMMONGET, ...call);

/** Has it change something, with all that follows from that. */
export const postCommon: CommonCall = (...call) => runScript(kRequestType.COMMONPOST, ...call);

/** The field list of a form as JSON text, or nothing when the back end refused. */
export async function fetchEventFormById(formid: number): Promise<string | undefined> {
  const query = {fields: 'formjson', eventid: EVENT_CONSTANTS.eventid};
  const path = {[ApiResourcesT.event_forms]: formid};
  const reply = await NetworkAPI.request<{formjson: string | null}>(
    kHttpMethod.GET,
    kRequestType.INSIGHTS,
    path,
    query,
  );
  return NetworkAPI.isValidResponse(reply, 'formjson') ? (reply.formjson ?? '') : undefined;
}

/** Ends a state operation as rejected when the reply did not bring what it needs. */
export function required<Value>(value: Value | null | undefined): Value {
  if (value === undefined || value === null) throw new Error('The reply was refused');
  return value;
}

/** Writes to a table, or with an id to that row of it. */
export function writeTable<Row extends Declared<Row> = Record<string, unknown>>(
  method: HttpMethod,
  table: ApiResource,
  body: object,
  hud: HudMode,
  id: number | string | null = null,
  options?: RequestOptions,
) {
  return NetworkAPI.request(method, kRequestType.TABLE, {[table]: id}, body, hud, options) as Promise<Reply<Row[]>>;
}

/** Creates a row or changes some; each names its event. `more` is what goes beside it, such as a filter. */
export const writeRow = <Row extends Declared<Row> = Record<string, unknown>>(
  method: HttpMethod,
  table: ApiResource,
  row: object,
  hud: HudMode,
  more?: {filter?: string; fields?: string},
  options?: RequestOptions,
) => {
  const body = {...more, resource: [{...row, eventid: EVENT_CONSTANTS.eventid}]};
  return writeTable<Row>(method, table, body, hud, null, options);
};

/** Spreads values over the columns `<name>1`, `<name>2` and so on. */
export function inPlaces<Value>(name: string, values: Value[]): Record<string, Value> {
  return Object.fromEntries(values.map((value, index) => [`${name}${index + 1}`, value]));
}
