import {type PlainPagesModule} from './plainPages.types';

/** A browser refuses them within a page that came with encryption. */
export const canShowPage: PlainPagesModule['canShowPage'] = address =>
  !/^\s*http:/i.test(address) || location.protocol === 'http:';
