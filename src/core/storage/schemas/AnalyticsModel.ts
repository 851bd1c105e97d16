/*
 * Describes the table of usage events, which has no primary key, so equal events can stand side by
 * side.
 */
import {toMySqlDateTime} from '@/core/common/dates';
import {getKioskDeviceInfo} from '@/core/constants/appConstants';
import {type Schema} from '../schema';

/** A usage event that waits for its upload. */
export class AnalyticsModel {
  /**
   * The two functions are handed over uncalled: each new row asks for its own time and device
   * data.
   */
  static readonly schema = {
    name: 'Analytics',
    properties: {
      screen: 'text',
      type: {type: 'text', default: 'entry'},
      associatedid: 'integer?',
      searchtext: 'text?',
      hassearchresult: {type: 'integer', default: 0},
      data: {type: 'text', default: getKioskDeviceInfo},
      timestamp: {type: 'text', default: () => toMySqlDateTime()},
    },
  } as const satisfies Schema;
}
