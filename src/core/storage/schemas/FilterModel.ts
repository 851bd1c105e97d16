import {type Schema} from '../schema';

/** Texts that a screen keeps of its last visit, each under a name of its own, such as what stood on a floor plan. */
export class FilterModel {
  static readonly schema = {
    name: 'Filter',
    primaryKey: 'type',
    properties: {type: 'text', data: 'text'},
  } as const satisfies Schema;
}
