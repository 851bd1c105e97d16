import {IS_DEV} from './constants/appConstants';

/** The log of a development build; a released app writes nothing. */
export function devLog(...parts: unknown[]): void {
  // eslint-disable-next-line no-console -- a warning would cover the app's screen in a development build
  if (IS_DEV) console.log(...parts);
}
