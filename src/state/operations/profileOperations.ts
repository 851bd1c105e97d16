import {APP_CONFIGS, NETWORK_EXTRA_HEADERS} from '@/core/constants/appConstants';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {kHttpMethod, kRequestType} from '@/core/http/requestTypes';
import type {EventRecord, EventRow} from '@/core/records/eventRecords';
import {buildValue} from '@/platform/buildConfig';
import {eventDictionary} from '@/state/dictionaries/eventDictionary';

/** The signed-in user's other events of this app. */
export async function fetchSwitchingEvents(): Promise<EventRecord[]> {
  const body = {
    appuserid: NetworkAPI.userAccess.userId,
    type: 'appuserevents_v1',
    app: APP_CONFIGS.bundleID,
    fetchcount: 0,
    group_number: buildValue('MR_GROUP_ID'),
  };
  const reply: unknown = await NetworkAPI.request(kHttpMethod.POST, kRequestType.MORVELLASCRIPT_SUPPORT, {}, body);
  return Array.isArray(reply) ? (reply as EventRow[]).map(eventDictionary) : [];
}

/** The page on which an event's people sign in with an account of their own organisation. */
export function fetchSSOLink(eventid: number): string {
  const page = NetworkAPI.getEndpointWithPath(kRequestType.SSO, {authorize: null});
  return `${page}/?eventid=${eventid}&api_key=${encodeURIComponent(NETWORK_EXTRA_HEADERS['X-DreamFactory-Api-Key'])}`;
}
