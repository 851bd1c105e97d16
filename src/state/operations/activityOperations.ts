/*
 * Adds, changes and deletes the user's activities in one table. Adding goes through `createOnce`
 * with the functions of `newActivity`, while a change goes straight to `save`.
 */
import {allOf, atLeast} from '@/core/http/filter';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {type HttpMethod, kHttpMethod} from '@/core/http/requestTypes';
import {ApiResourcesT} from '@/core/http/resources';
import {type ActivityRecord} from '@/core/records/userRecords';
import {createOnce, hasAll, type NewThing, type Tries} from '@/state/appDrafts/createOnce';
import {ofEvent, ofUser, readTable, writeRow, writeTable} from '@/state/requests';

const table = ApiResourcesT.appuser_activity;

type Activity = Partial<ActivityRecord>;

/**
 * Failure gives undefined, not false; `saveActivity` turns it into false with `!!`.
 */
const save = async (method: HttpMethod, activity: object): Promise<true | undefined> =>
  NetworkAPI.isValidResponse(await writeRow(method, table, activity, 'full')) || undefined;

export const newActivity: NewThing<Activity, Activity, true> = {
  // The user's id comes after the spread, so it replaces any `appuserid` the activity brings.
  create: activity => save(kHttpMethod.POST, {...activity, appuserid: NetworkAPI.userAccess.userId}),
  // The filter ignores the activity and takes the user's rows of this event created from `since`
  // on.
  fetchSince(_activity, since) {
    const filter = allOf(ofEvent(), ofUser(), atLeast('createdon', since));
    return readTable<Activity>(
      table,
      {filter, fields: 'activityid,title,description,startdate,enddate,location'},
      'full',
    );
  },
  isSame: hasAll,
};

/** Adds an activity of the user's own or, with an id, changes it, and tells whether the back end has it. */
export async function saveActivity(activity: Activity, former?: Tries): Promise<boolean> {
  // Only an undefined id means new: 0 would go out as a PATCH, where `former` plays no part.
  const isNew = activity.activityid === undefined;
  return !!(await (isNew ? createOnce(newActivity, activity, former) : save(kHttpMethod.PATCH, activity)));
}

export async function deleteActivity(activityid: number): Promise<boolean> {
  return NetworkAPI.isValidResponse(await writeTable(kHttpMethod.DELETE, table, {}, 'nav', activityid), null);
}
