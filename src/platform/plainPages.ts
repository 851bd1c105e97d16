import {buildValue} from './buildConfig';
import {type PlainPagesModule} from './plainPages.types';

/** The system refuses addresses without encryption, except in a build for a server that has none itself. */
export const canShowPage: PlainPagesModule['canShowPage'] = address =>
  !/^\s*http:/i.test(address) || Boolean(buildValue('API_URL')?.startsWith('http:'));
