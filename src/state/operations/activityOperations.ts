import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {allOf, atLeast} from '@/core/http/filter';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {kHttpMethod} from '@/core/http/requestTypes';
import {ApiResourcesT} from '@/core/http/resources';
import {type Tries} from '@/core/records/socialRecords';
import {type ActivityRecord} from '@/core/records/userRecords';
import {ofEvent, ofUser, readTable, writeTable} from '@/state/requests';

const table = ApiResourcesT.appuser_activity;

type Activity = Partial<ActivityRecord>;

/** What an earlier try has made though its answer was lost; nothing when the back end does not tell. */
async function findMade({since, contents}: Tries<Activity>): Promise<Activity | undefined> {
  const filter = allOf(ofEvent(), ofUser(), atLeast('createdon', since));
  const rows = await readTable<ActivityRecord>(table, {filter, fields: 'activityid,title'}, 'full');
  const made = rows?.find(({title}) => contents.some(tried => tried.title === title));
  return rows && {activityid: made?.activityid};
}

/**
 * Adds an activity of the user's own or, with an id, changes it. Gives whether the back end took it. `former` are the
 * tries before, which got no answer.
 */
export async function saveActivity(given: Activity, former?: Tries<Activity>): Promise<boolean> {
  const made = given.activityid === undefined && former ? await findMade(former) : {};
  if (!made) return false;
  const activity = {...given, ...made};
  const {eventid} = EVENT_CONSTANTS;
  const isNew = activity.activityid === undefined;
  const row = isNew ? {...activity, eventid, appuserid: NetworkAPI.userAccess.userId} : {...activity, eventid};
  const method = isNew ? kHttpMethod.POST : kHttpMethod.PATCH;
  return NetworkAPI.isValidResponse(await writeTable(method, table, {resource: [row]}, 'full'));
}

export async function deleteActivity(activityid: number): Promise<boolean> {
  return NetworkAPI.isValidResponse(await writeTable(kHttpMethod.DELETE, table, {}, 'nav', activityid), null);
}
