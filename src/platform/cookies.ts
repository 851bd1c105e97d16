import {type CookiesModule} from './cookies.types';

export declare const clearCookies: CookiesModule['clearCookies'];
