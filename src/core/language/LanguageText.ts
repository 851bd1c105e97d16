import {dayjs} from '@/core/common/dayjs';
import {escapeRegExp} from '@/core/common/escapeRegExp';
import {isRecord, parseRecord} from '@/core/common/parseJson';
import {EVENT_CONSTANTS, NETWORK_EXTRA_HEADERS} from '@/core/constants/appConstants';
import {buildValue} from '@/platform/buildConfig';
import {forceRTL, needsRestartFor, restartApp} from '@/platform/layoutDirection';
import {interfaceLanguage} from '@/platform/locale';
import {dateLocales} from './dateLocales';
import {english} from './english';

type TextTable = typeof english;

/** Names one of the texts that events can translate. */
export type TextKey = keyof TextTable['dynamic'];

let languageInUse = 'en';

/** Every text of the app by its key, in the language in use. Read it while drawing: a switch replaces the texts. */
export const LanguageText = {
  ...english,
  setContent(code: string, table: TextTable): void {
    languageInUse = code;
    Object.assign(LanguageText, table);
  },
  /** Changes the code alone. */
  setLanguage(code: string): void {
    languageInUse = code;
  },
  getLanguage: (): string => languageInUse,
  getInterfaceLanguage: interfaceLanguage,
};

export function getAppLanguage(): string {
  return LanguageText.getLanguage();
}

export function getInterfaceLanguage(): string {
  return LanguageText.getInterfaceLanguage()?.split('-')[0] || 'en';
}

/** Puts the values into the text's places, which look like {NAME} or ###NAME###. */
export function fillText(text: string | undefined, values: Record<string, string | number>): string {
  return (text ?? '').replace(/\{(\w+)\}|###(\w+)###/g, (place: string, braced?: string, hashed?: string) => {
    const name = braced ?? hashed ?? '';
    return name in values ? `${values[name]}` : place;
  });
}

/**
 * A phrase, which each language words as a whole. Where the table of an event lacks it, the table's own single words stand
 * in the English order.
 */
export function phrase(key: TextKey, values: Record<string, string | number> = {}): string {
  return fillText(fillText(LanguageText.dynamic[key] || english.dynamic[key], LanguageText.dynamic), values);
}

/** Finds the part of a server text that is written in one language. */
export function createLanguageParser(code: string): RegExp {
  const tag = escapeRegExp(code);
  return new RegExp(`<${tag}[^>]*>([\\s\\S]*?)</${tag}>`, 'i');
}

export function isRightToLeft(code: string): boolean {
  return code === 'ar';
}

/** The table's keys with the texts given for them. A key without a text keeps its English one, or reads empty. */
function translate<T extends object>(table: T, texts: Record<string, unknown>, keepEnglish: boolean): T {
  const entries = Object.entries(table).map(([key, text]: [string, unknown]) => {
    const translation = texts[key];
    return [key, typeof translation === 'string' ? translation : keepEnglish ? text : ''];
  });
  return Object.fromEntries(entries) as T;
}

function createTable(content: unknown): TextTable {
  const texts = parseRecord(content);
  return isRecord(texts.dynamic)
    ? {...translate(english, texts, false), dynamic: translate(english.dynamic, texts.dynamic, false)}
    : {...english, dynamic: translate(english.dynamic, texts, true)};
}

/** The texts last loaded for the language that the app was built for. An event in another language must not lose them. */
let buildTable: TextTable | undefined;

/**
 * Switches the whole app to a language. The content holds its texts, as JSON text or decoded: a whole table with the
 * group `dynamic`, or only the translated keys of that group.
 */
export function setLanguageContent(language?: string | null, content?: unknown, applyRestart = false): void {
  const code = language || 'en';
  const isBuildLanguage = code === buildValue('DEFAULT_LANGUAGE');
  NETWORK_EXTRA_HEADERS['X-LANG'] = code;
  EVENT_CONSTANTS.languageParser = code === 'en' ? EVENT_CONSTANTS.defaultParser : createLanguageParser(code);
  // A region has the dates of its language.
  dayjs.locale(dateLocales[code.split('-')[0]]?.() ?? 'en');

  if (content) {
    const table = createTable(content);
    if (isBuildLanguage) buildTable = table;
    LanguageText.setContent(code, table);
  } else if (!isBuildLanguage) {
    LanguageText.setContent(code, english);
  } else if (buildTable) {
    LanguageText.setContent(code, buildTable);
  } else {
    // The splash loads the build language's texts as long as "en" is in use.
    LanguageText.setContent('en', english);
  }

  const willBeRTL = isRightToLeft(code);
  forceRTL(willBeRTL);
  if (applyRestart && needsRestartFor(willBeRTL)) restartApp();
}
