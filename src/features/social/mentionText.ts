import {Common} from '@/core/common/Common';
import {APP_CONFIGS} from '@/core/constants/appConstants';
import {LanguageText} from '@/core/language/LanguageText';

/** Somebody mentioned in a text, by the name that stands there behind "@". */
export type Mention = {id: number; name: string};

export type Token = {start: number; end: number; query: string};

/** The word before the caret that begins with "@" or "#". Inside another word, as in an address, the sign counts not. */
export function findToken(text: string, caret: number, sign: '@' | '#'): Token | undefined {
  const isBlank = (place: number) => place < 0 || /\s/.test(text[place]);
  for (let place = caret - 1; place >= 0 && !isBlank(place); place--) {
    if (text[place] !== sign) continue;
    if (isBlank(place - 1)) return {start: place, end: caret, query: text.slice(place + 1, caret)};
    place--;
  }
  return undefined;
}

/** A stored text as it is shown in a field, with the names of those whom it mentions. */
export const toTypedText = (text: string, mentions: readonly Mention[]): string =>
  Common.replaceMentions(
    text,
    id => mentions.find(mention => mention.id === Number(id))?.name ?? LanguageText.dynamic.kAnonymousText,
  );

/** General punctuation lies between the letters of European and of Asian scripts. */
const WORD = /[\w\u00aa-\u1fff\u2c00-\ud7ff]/;

/**
 * The text as it is stored, with the users' ids in place of their names. The longest name counts, and none inside a
 * longer word. People of one name are told apart by the order in which they were mentioned.
 */
export function toStoredText(text: string, mentions: readonly Mention[]): string {
  const names = [...new Set(mentions.map(({name}) => name))].filter(Boolean).sort((a, b) => b.length - a.length);
  const used = new Map<string, number>();
  let stored = '';
  for (let place = 0; place < text.length; place++) {
    const rest = text[place] === '@' ? text.slice(place + 1) : '';
    const name = rest && names.find(known => rest.startsWith(known) && !WORD.test(rest[known.length] ?? ''));
    if (!name) {
      stored += text[place];
      continue;
    }
    const ids = mentions.filter(mention => mention.name === name).map(({id}) => id);
    const turn = used.get(name) ?? 0;
    used.set(name, turn + 1);
    stored += APP_CONFIGS.mentionReplacer.replace('-d-', `${ids[Math.min(turn, ids.length - 1)]}`);
    place += name.length;
  }
  return stored;
}
