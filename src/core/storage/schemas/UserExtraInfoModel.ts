import {type Schema} from '../schema';

/** Details about a user, kept by user id and kind; `info` is a JSON text. */
export class UserExtraInfoModel {
  static readonly schema = {
    name: 'UserExtraInfo',
    primaryKey: 'id',
    properties: {id: 'integer', type: 'text', info: 'text'},
  } as const satisfies Schema;
}
