import {type LocaleModule} from './locale.types';

export declare const interfaceLanguage: LocaleModule['interfaceLanguage'];
export declare const timeZone: LocaleModule['timeZone'];
