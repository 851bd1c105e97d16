import {APP_CONFIGS, NETWORK_EXTRA_HEADERS} from '@/core/constants/appConstants';
import {allOf, is} from '@/core/http/filter';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {kRequestType} from '@/core/http/requestTypes';
import {type ApiResource, ApiResourcesT} from '@/core/http/resources';
import {type HudMode} from '@/core/records/apiRecords';
import {type FilterGroupRecord} from '@/core/records/deviceRecords';
import {type EventRecord, type EventRow} from '@/core/records/eventRecords';
import {buildValue} from '@/platform/buildConfig';
import {eventDictionary} from '@/state/dictionaries/eventDictionary';
import {getCommon, ofEvent, readRows, readTable, rowsOf, runScript} from '@/state/requests';

type DirectoryType = 'attendee' | 'exhibitor' | 'sponsor';

/** The filters that the back end offers for a directory, besides the app's own; nothing when it gave no answer. */
export async function fetchAppDynamicFilters(type: DirectoryType): Promise<FilterGroupRecord[] | undefined> {
  return rowsOf(await getCommon<{resource: FilterGroupRecord[]}>(ApiResourcesT.dynamic_filters, {type}));
}

/** These ids stand in no column that would tell that they are numbers, and the back end can write them as texts. */
const readIds = async (resource: ApiResource, query: object, hud?: HudMode) =>
  (await readRows<number>(kRequestType.COMMONGET, resource, query, hud))?.map(Number);

/**
 * The ids of those who fit the chosen filters; nothing when the back end gave no answer. `searchText` holds the keys of
 * the options, joined by commas.
 */
export function fetchDynamicFilteredUsers(
  type: DirectoryType,
  searchText: string,
  hud: HudMode = 'full',
): Promise<number[] | undefined> {
  return readIds(ApiResourcesT.search, {searchText, type}, hud);
}

/** The ids of those who are likely to interest the user; nothing when the back end gave no answer. */
export const fetchRecommended = (type: 'speaker' | 'exhibitor' | 'sponsor') =>
  readIds(ApiResourcesT.recommended, {type});

/** Who has which interest: everybody's, or the people with one of them. Nothing when the back end gave no answer. */
export function fetchUserInterests(interestid?: number) {
  return readTable<{appuserid: number; interestid: number}>(
    ApiResourcesT.userinterests,
    {filter: allOf(ofEvent(), interestid ? is('interestid', interestid) : undefined), fields: 'appuserid,interestid'},
    'none',
  );
}

/** The signed-in user's other events of this app; nothing when the back end gave no answer. */
export async function fetchSwitchingEvents(): Promise<EventRecord[] | undefined> {
  const body = {
    appuserid: NetworkAPI.userAccess.userId,
    type: 'appuserevents_v1',
    app: APP_CONFIGS.bundleID,
    fetchcount: 0,
    group_number: buildValue('MR_GROUP_ID'),
  };
  const reply: unknown = await runScript(kRequestType.MORVELLASCRIPT_SUPPORT, null, body);
  return Array.isArray(reply) ? (reply as EventRow[]).map(eventDictionary) : undefined;
}

/** The page on which an event's people sign in with an account of their own organisation. */
export function fetchSSOLink(eventid: number): string {
  const page = NetworkAPI.getEndpointWithPath(kRequestType.SSO, {authorize: null});
  return `${page}/?eventid=${eventid}&api_key=${encodeURIComponent(NETWORK_EXTRA_HEADERS['X-DreamFactory-Api-Key'])}`;
}
