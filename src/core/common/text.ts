import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {APP_REGEXS} from '@/core/constants/regexs';
import {LanguageText} from '@/core/language/LanguageText';
import {LightColors, SKColors} from '@/core/theme/SKColors';

const emailAtom = String.raw`[^<>()[\]\\.,;:"@\s]+`;
const emailPattern = new RegExp(
  String.raw`^(?:${emailAtom}(?:\.${emailAtom})*|".+")@(?:\[\d{1,3}(?:\.\d{1,3}){3}\]|(?:[a-z\d-]+\.)+[a-z]{2,})$`,
  'i',
);

export function isValidEmail(text: string): boolean {
  return emailPattern.test(text);
}

export function isValidIPv4(text: string | null | undefined): boolean {
  const groups = (text ?? '').split('.');
  return groups.length === 4 && groups.every(group => /^(?:0|[1-9]\d{0,2})$/.test(group) && Number(group) < 256);
}

export function isHavingContent(value: unknown): boolean {
  if (typeof value === 'string') return value.trim() !== '';
  if (value === null || value === undefined) return false;
  return typeof value !== 'object' || Object.keys(value).length > 0;
}

export function convertBlankToUndefined<T>(value: T): T | undefined {
  const isBlank = value === '' || (Array.isArray(value) && value.length === 0);
  return isBlank ? undefined : value;
}

/** What was written on while the beginning was being sent. */
export function withoutBeginning(text: string, beginning: string): string {
  return text.startsWith(beginning) ? text.slice(beginning.length) : text;
}

export function safeString(value: unknown): string {
  return value ? String(value) : '0';
}

/**
 * Whether a code is the other one, or ends with the suffix. That must not begin in the middle of a word or number: "17" is
 * no ending of "EXT-117". An empty one matches nothing, since every text ends with it.
 */
export function equalsOrEndsWith(value: unknown, other: unknown, suffix: string | number): boolean {
  const end = `${suffix}`;
  if (value === other) return true;
  if (typeof value !== 'string' || !end || !value.endsWith(end)) return false;
  return ![value.at(-end.length - 1) ?? '', end[0]].every(sign => /[\p{L}\p{N}]/u.test(sign));
}

export function hasCommonValue(listA: string, listB: string): boolean {
  const values = new Set(listA.split(',').map(value => value.trim()));
  return listB.split(',').some(value => values.has(value.trim()));
}

/** The names of character references that editors of rich texts write. */
const references =
  'amp|lt|gt|quot|apos|nbsp|shy|ensp|emsp|thinsp|zwj|zwnj|lrm|rlm|ndash|mdash|hellip|bull|middot|[lr][sd]quo|[sb]dquo|' +
  'sbquo|[lr]aquo|[lr]saquo|copy|reg|trade|deg|micro|para|sect|euro|pound|cent|yen|curren|times|divide|plusmn|minus|' +
  'sup[123]|frac(?:12|14|34)|ord[fm]|iexcl|iquest|[lrud]arr|permil|prime|infin|ne|le|ge|szlig|aelig|oelig|eth|thorn|' +
  '[a-z](?:acute|grave|circ|uml|tilde|ring|slash|cedil|caron)';
const reference = new RegExp(`&(?:#x[\\da-f]+|#\\d+|${references});`, 'g');

/** Without it the link would lead elsewhere. */
const inQuery = /&amp;(?=[\w.%-]+=)/g;

/** Those of HTML, and those that word processors add. */
const elements =
  'a|abbr|acronym|address|area|article|aside|audio|b|base|bdi|bdo|big|blockquote|body|br|button|canvas|caption|' +
  'center|cite|code|col|colgroup|data|datalist|dd|del|details|dfn|dialog|dir|div|dl|dt|em|embed|fieldset|' +
  'figcaption|figure|font|footer|form|frame|frameset|h[1-6]|head|header|hgroup|hr|html|i|iframe|img|input|ins|kbd|' +
  'label|legend|li|link|main|map|mark|marquee|menu|meta|meter|nav|nobr|noframes|noscript|object|ol|optgroup|option|' +
  'output|p|param|picture|pre|progress|q|rp|rt|ruby|s|samp|script|search|section|select|slot|small|source|span|' +
  'strike|strong|style|sub|summary|sup|svg|table|tbody|td|template|textarea|tfoot|th|thead|time|title|tr|track|tt|' +
  'u|ul|var|video|wbr|[a-z]+:[a-z]+';

/** Not "<3", "<name>", an arrow, a comparison or an address in such brackets: those are what somebody wants to say. */
const tag = new RegExp(`<(?=/?(?:(?:${elements})|([a-z]{2}))[\\s/>]|[!?&])[^\\r>]*(>?)`, 'gi');
const endOfLanguage = /<\/([a-z]{2})>/gi;

/** Tags and character references go, only "</br>" leaves a line break. */
export function parseHTML(text: string): string {
  const languages = new Set(Array.from(text.matchAll(endOfLanguage), ([, language]) => language));
  // A tag without an end is looked at as well, lest the search begins anew at each of its signs.
  return text
    .replace(inQuery, '&')
    .replace(reference, '')
    .replace(tag, (found, language, end) => {
      if (found === '</br>') return '\n';
      return end && (!language || languages.has(language)) ? '' : found;
    });
}

export function compactText<T extends string | null | undefined>(text: T): T | string {
  return text ? text.replace(/(?:\r\n|\n|\r){1,100}/g, ' ') : text;
}

/** "ana@demo.test" reads "a*****@***.test". */
export function encryptEmail<T extends string | null | undefined>(email: T, enabled = true): T | string {
  const [name, domain = ''] = email?.split('@') ?? [];
  return enabled && name ? `${name[0]}*****@***.${domain.slice(domain.indexOf('.') + 1)}` : email;
}

export function replaceMentions(text: string, lookup?: (userid: string) => string | null | undefined): string {
  return text.replace(APP_REGEXS.mention, (token: string, userid: string) => {
    const name = lookup?.(userid);
    return name ? `@${name}` : token;
  });
}

/** The part of a server text that is written in the current language. */
export function parseCurrentLanguageContent<T>(text: T, pattern = EVENT_CONSTANTS.languageParser): T {
  if (typeof text !== 'string') return text;
  for (const parser of [pattern, EVENT_CONSTANTS.defaultParser]) {
    parser.lastIndex = 0;
    const match = parser.exec(text);
    if (match) return (match[1] ?? match[2] ?? text) as T & string;
  }
  return text;
}

/** Puts a new text in the place of the part in the current language, and leaves the other languages theirs. */
export function replaceCurrentLanguageContent(text: string, part: string): string {
  const {languageParser, defaultParser} = EVENT_CONSTANTS;
  for (const parser of [languageParser, defaultParser]) {
    parser.lastIndex = 0;
    const match = parser.exec(text);
    if (match?.[1] === undefined) continue;
    const start = match.index + match[0].indexOf('>') + 1;
    return text.slice(0, start) + part + text.slice(start + match[1].length);
  }
  return part;
}

/** Users leave out the beginning of a web address. What follows a ":" can be a port or a time. */
export function withScheme(address: string): string {
  return /^\s*[a-z][a-z\d+-]*:/i.test(address) ? address : `https://${address.trim()}`;
}

/** In "+44 (0)20 7946 0958" the zero is only dialled within the country. */
export function phoneAddress(number: string): string {
  return `tel:${number.trim().replace(/^(\+.*?)\(0\)/, '$1')}`;
}

/** The keyboard of an Arabic or Persian phone can write a code or a number in the digits of its language. */
export function plainDigits(text: string): string {
  return text.replace(/[٠-٩۰-۹]/g, digit => String(digit.charCodeAt(0) & 15));
}

/** What an empty list says. */
export function composeNotFoundText(what: string, extra1 = '', extra2 = ''): {title: string; subtitle: string} {
  const {kNoTextLC, kFoundText} = LanguageText.dynamic;
  return {title: `${kNoTextLC} ${what} ${kFoundText}`, subtitle: `${what} ${extra1} ${extra2}`};
}

export function getErrorMessageForLoginErrorCode(code: number | undefined): string {
  const texts = LanguageText.dynamic;
  switch (code) {
    case 1:
      return texts.kInvalidEmail;
    case 2:
      return texts.kWaitListMode;
    case 3:
      return texts.kInActiveUserMsg;
    case 4:
      return texts.kEventNotStarted;
    case 5:
      return texts.kInvalidPasscode;
    default:
      return texts.kEmailNotRegistered;
  }
}

export function applyPlural<T>(count: number, one: T, many: T): T {
  return count === 1 ? one : many;
}

export function ordinal_suffix_of(value: number): string {
  const isTeen = Math.floor((value % 100) / 10) === 1;
  return `${value}${(!isTeen && ['', 'st', 'nd', 'rd'][value % 10]) || 'th'}`;
}

type NumberUnit = '' | 'K' | 'M' | 'B' | 'T';

const numberUnits: NumberUnit[] = ['', 'K', 'M', 'B', 'T'];
const numberFormats = new Map<string, Intl.NumberFormat>();

/** Writes 1500 as "1.5K". A unit stops the scaling at that unit. */
export function numberFormatter(locale = 'en', unit?: NumberUnit): {format: (value: number) => string} {
  let numberFormat = numberFormats.get(locale);
  if (!numberFormat) {
    numberFormat = new Intl.NumberFormat(locale, {minimumFractionDigits: 0, maximumFractionDigits: 2});
    numberFormats.set(locale, numberFormat);
  }
  const {format} = numberFormat;
  return {
    format(value) {
      let scaled = Math.abs(value);
      let step = 0;
      while (step < 4 && (unit && step > 0 ? numberUnits[step] !== unit : scaled >= 1000)) {
        scaled /= 1000;
        step += 1;
      }
      return format(scaled) + numberUnits[step];
    },
  };
}

export function currencyFormatter(currency = 'USD', locale = 'en-US'): Intl.NumberFormat {
  return new Intl.NumberFormat(locale, {style: 'currency', currency});
}

export function stringForStat(value: number): string {
  if (value > 1000000) return `${(value / 1000000).toFixed(1)}M`;
  return value > 1000 ? `${(value / 1000).toFixed(1)}K` : `${value}`;
}

/** At 96 pixels an inch. Every unit but "inch" counts as centimetres. */
export function convertToPixel(unit = 'cm', value: number): number {
  return value * (unit === 'inch' ? 96 : 37.795275591);
}

export function componentToHex(value: number): string {
  return value.toString(16).padStart(2, '0');
}

export function rgbToHex(triple: string): string {
  return `#${triple
    .split(',')
    .map(part => componentToHex(parseInt(part, 10)))
    .join('')}`;
}

/** The form in which the colour tables hold a colour. What is no colour gives the app's own blue. */
export function hexToRgb(text: string | null | undefined): string {
  const digits = /^#?([\da-f]{3}|[\da-f]{6})$/i.exec(text ?? '')?.[1];
  if (!digits) return LightColors[SKColors.blue100];
  const pairs = digits.length === 3 ? Array.from(digits, digit => digit + digit) : (digits.match(/../g) ?? []);
  return pairs.map(pair => parseInt(pair, 16)).join(', ');
}

export function uuidv4(): string {
  let time = Math.floor(Date.now() / 1000);
  return 'xxxxxxxx-xxxx-4xxx-yxxx-xxxxxxxxxxxx'.replace(/[xy]/g, place => {
    const digit = Math.floor((time + Math.random() * 16) % 16);
    time = Math.floor(time / 16);
    return (place === 'x' ? digit : (digit & 3) | 8).toString(16);
  });
}

export function fakePromise(): Promise<void> {
  return Promise.resolve();
}

export function jsonToURLEncoded(record: object, prefix?: string): string {
  return Object.entries(record)
    .map(([key, value]: [string, unknown]) => {
      const name = prefix ? `${prefix}[${key}]` : key;
      return typeof value === 'object' && value !== null
        ? jsonToURLEncoded(value, name)
        : `${name}=${encodeURIComponent(String(value))}`;
    })
    .join('&');
}

/** A broken encoding, which a link from outside can carry, is taken as it stands. */
function decodePercent(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}

export function queryToJson(query: string): Partial<Record<string, string>> {
  const pairs = query.split('&').map(piece => piece.split('=').map(decodePercent));
  return Object.fromEntries(pairs.map(([key, value = '']) => [key, value]));
}

/** A seocode with a dot is a host of the event's own and takes the place of the platform's domain behind it. */
export function replaceSEOCODEinURL(template: string, seocode: string): string {
  const place = seocode.includes('.') ? /###SEOCODE###(?:\.[^/]*(?=\/))?/ : '###SEOCODE###';
  return template.replace(place, () => seocode);
}

export function getTokenFromCode(text: string): string {
  const start = text.indexOf('token=');
  return start < 0 ? text : text.slice(start + 'token='.length);
}

export function getSocialMediaLinkForHandle(kind: string, handle: string): string {
  if (handle.includes('/')) return handle;
  const name = handle.trim();
  switch (kind) {
    case 'facebook':
      return `https://www.facebook.com/${encodeURIComponent(name)}`;
    case 'whatsapp':
      return `https://wa.me/${name.replace(/\D/g, '')}`;
    case 'linkedin':
      return `https://www.linkedin.com/in/${encodeURIComponent(name)}`;
    case 'twitter':
      return `http://twitter.com/${encodeURIComponent(name.slice(name.lastIndexOf('@') + 1))}`;
    case 'instagram':
      return encodeURIComponent(name);
    default:
      return handle;
  }
}
