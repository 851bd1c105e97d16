import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {kHttpMethod} from '@/core/http/requestTypes';
import {ApiResourcesT} from '@/core/http/resources';
import {type ActivityRecord} from '@/core/records/userRecords';
import {writeTable} from '@/state/requests';

const table = ApiResourcesT.appuser_activity;

/** Adds an activity of the user's own or, with an id, changes it. Gives whether the back end took it. */
export async function saveActivity(activity: Partial<ActivityRecord>): Promise<boolean> {
  const {eventid} = EVENT_CONSTANTS;
  const isNew = activity.activityid === undefined;
  const row = isNew ? {...activity, eventid, appuserid: NetworkAPI.userAccess.userId} : {...activity, eventid};
  const method = isNew ? kHttpMethod.POST : kHttpMethod.PATCH;
  return NetworkAPI.isValidResponse(await writeTable(method, table, {resource: [row]}, 'full'));
}

export async function deleteActivity(activityid: number): Promise<boolean> {
  return NetworkAPI.isValidResponse(await writeTable(kHttpMethod.DELETE, table, {}, 'nav', activityid), null);
}
