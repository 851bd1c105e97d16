import {type Schema} from '../schema';

/** A suggested contact that the user dismissed. */
export class RemovedSuggestedUserModel {
  static readonly schema = {
    name: 'RemovedSuggestedUser',
    primaryKey: 'appuserid',
    properties: {appuserid: 'integer'},
  } as const satisfies Schema;
}
