import {type LocaleModule} from './locale.types';

export const interfaceLanguage: LocaleModule['interfaceLanguage'] = () => navigator.language;

/** What newer browsers have beside the rest of the language. */
type Clock = {Temporal?: {Now: {timeZoneId(): string}}};

// The older question makes a browser load all that it knows of writing dates, just when the dashboard is being drawn.
export const timeZone: LocaleModule['timeZone'] = () =>
  (globalThis as Clock).Temporal?.Now.timeZoneId() ?? Intl.DateTimeFormat().resolvedOptions().timeZone ?? 'UTC';
