import {type CookiesModule} from './cookies.types';

export const clearCookies: CookiesModule['clearCookies'] = async () => {
  const {default: manager} =
    require('@preeternal/react-native-cookie-manager') as typeof import('@preeternal/react-native-cookie-manager');
  await manager.clearAll();
};
