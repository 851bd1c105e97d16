import * as dates from './dates';
import {escapeRegExp} from './escapeRegExp';
import * as fileHelpers from './fileHelpers';
import * as formHelpers from './formHelpers';
import * as recordHelpers from './recordHelpers';
import * as text from './text';
import * as videoLinks from './videoLinks';

/** The helpers that every screen uses, under one name. Modules of the core import them from their own files. */
export const Common = {
  ...dates,
  ...text,
  escapeRegExp,
  ...fileHelpers,
  ...videoLinks,
  ...recordHelpers,
  ...formHelpers,
};
