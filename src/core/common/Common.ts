import * as addresses from './addresses';
import * as dates from './dates';
import * as distance from './distance';
import {escapeRegExp} from './escapeRegExp';
import * as fileHelpers from './fileHelpers';
import * as formHelpers from './formHelpers';
import * as recordHelpers from './recordHelpers';
import * as sessionHelpers from './sessionHelpers';
import * as text from './text';
import * as videoLinks from './videoLinks';

/** The helpers of the core, under the one name by which everything outside it calls them. */
export const Common = {
  ...dates,
  ...text,
  escapeRegExp,
  ...fileHelpers,
  ...videoLinks,
  ...recordHelpers,
  ...formHelpers,
  ...sessionHelpers,
  ...distance,
  ...addresses,
};
