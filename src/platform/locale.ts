/*
 * Takes the first language and calendar the system lists; the time zone falls back to Intl, then
 * to UTC.
 */
import {getCalendars, getLocales} from 'expo-localization';

import {type LocaleModule} from './locale.types';

export const interfaceLanguage: LocaleModule['interfaceLanguage'] = () => getLocales()[0]?.languageTag;

export const timeZone: LocaleModule['timeZone'] = () =>
  getCalendars()[0]?.timeZone ?? Intl.DateTimeFormat().resolvedOptions().timeZone ?? 'UTC';
