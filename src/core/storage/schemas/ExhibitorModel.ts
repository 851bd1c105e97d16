/*
 * Describes the table of exhibitors, one row for each "exhibitorid", with name, booth and about
 * text open to accent-blind search.
 */
import {APP_CONFIGS} from '@/core/constants/appConstants';
import {type Schema} from '../schema';

export class ExhibitorModel {
  /**
   * "_normName" follows "name", and an order by it uses the folded form of that column: "Élan"
   * sorts as "elan", before "Fabrik".
   */
  static readonly schema = {
    name: 'Exhibitor',
    primaryKey: 'exhibitorid',
    properties: {
      exhibitorid: 'integer',
      name: {type: 'text', searched: true},
      booth: {type: 'text?', searched: true},
      about: {type: 'text?', searched: true},
      profileimage: 'text?',
      displayorder: {type: 'integer', default: APP_CONFIGS.defaultValue},
      bannerimage: 'text?',
      promovideo: 'text?',
      featured: {type: 'flag', default: false},
      featured_order: {type: 'integer', default: APP_CONFIGS.defaultValue},
      isactive: {type: 'flag', default: true},
      email: 'text?',
      industry: 'text?',
      country: 'text?',
      categories: 'texts',
      leadretrievalformid: 'integer?',
      responses: 'text?',
      others: 'text?',
      subcategories: 'texts',
      _normName: {type: 'text?', lowerCaseOf: 'name'},
    },
  } as const satisfies Schema;
}
