import {type Schema} from '../schema';

export class FilterModel {
  static readonly schema = {
    name: 'Filter',
    primaryKey: 'type',
    properties: {type: 'text', data: 'text'},
  } as const satisfies Schema;
}
