import * as dates from './dates';
import {escapeRegExp} from './escapeRegExp';
import * as fileHelpers from './fileHelpers';
import * as formHelpers from './formHelpers';
import * as recordHelpers from './recordHelpers';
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
};
