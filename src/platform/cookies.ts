/*
 * Waits for the native cookie manager and drops its result.
 */
import manager from '@preeternal/react-native-cookie-manager';

import {type CookiesModule} from './cookies.types';

export const clearCookies: CookiesModule['clearCookies'] = async () => {
  await manager.clearAll();
};
