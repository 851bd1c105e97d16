/*
 * Describes how a sponsor is stored: keyed by `sponsorid`, with name and description marked as
 * searched and `_normName` declared as the lower-case form of `name`. Both order fields take the
 * same default from `APP_CONFIGS`.
 */
import {APP_CONFIGS} from '@/core/constants/appConstants';
import {type Schema} from '../schema';

export class SponsorModel {
  /**
   * `as const` keeps names and column types as literals, while `satisfies` checks them against
   * `Schema` without widening them.
   */
  static readonly schema = {
    name: 'Sponsor',
    primaryKey: 'sponsorid',
    properties: {
      sponsorid: 'integer',
      categoryid: {type: 'integer', default: 0},
      name: {type: 'text', searched: true},
      description: {type: 'text?', searched: true},
      logoimgpath: 'text?',
      bannerimage: 'text?',
      promovideo: 'text?',
      videourl: 'text?',
      featured: {type: 'flag', default: false},
      featured_order: {type: 'integer', default: APP_CONFIGS.defaultValue},
      isactive: {type: 'flag', default: true},
      sponsor_spoc: 'text?',
      sponsoremail: 'text?',
      category_details: 'record',
      responses: 'text?',
      others: 'text?',
      leadretrievalformid: 'integer?',
      displayorder: {type: 'integer', default: APP_CONFIGS.defaultValue},
      _normName: {type: 'text?', lowerCaseOf: 'name'},
    },
  } as const satisfies Schema;
}
