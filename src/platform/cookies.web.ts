import {type CookiesModule} from './cookies.types';

/** Only the page's own cookies can be reached; those of other sites belong to the browser's user. */
export const clearCookies: CookiesModule['clearCookies'] = async () => {
  for (const cookie of document.cookie.split(';')) {
    const name = cookie.split('=')[0].trim();
    if (name) document.cookie = `${name}=;path=/;max-age=0`;
  }
};
