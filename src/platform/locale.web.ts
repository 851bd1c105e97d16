import {type LocaleModule} from './locale.types';

export const interfaceLanguage: LocaleModule['interfaceLanguage'] = () => navigator.language;

export const timeZone: LocaleModule['timeZone'] = () => Intl.DateTimeFormat().resolvedOptions().timeZone ?? 'UTC';
