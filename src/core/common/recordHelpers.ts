/*
 * Small helpers for plain records: telling their kind, searching and filtering lists, resetting
 * filters, finding attendees, shaping products and threading comments. Most return a new list or
 * an entry of the given one. resetFilter, shuffleComments and, unless asked to clone,
 * mapProductsJsonToProduct change what they are given, so a caller with frozen or shared state
 * must pass a copy.
 */
import {COMMON_CONSTANTS} from '@/core/constants/appConstants';
import {type FilterGroupRecord} from '@/core/records/deviceRecords';
import {type ProductEntryRecord, type ProductRecord} from '@/core/records/formRecords';
import {type CommentRecord, type LikeRecord} from '@/core/records/socialRecords';
import {folded} from '@/core/storage/folded';
import {deepCopy} from './deepCopy';
import {parseRecord} from './parseJson';
import {isHavingContent} from './text';

/**
 * These checks ask only whether the key is there, so a key holding null or undefined counts too.
 * Each stricter "Object" check wants a second key besides the id, which a bare reference to such a
 * record may lack.
 */
export const isExhibitor = (record: object): boolean => 'exhibitorid' in record;
export const isExhibitorObject = (record: object): boolean => isExhibitor(record) && 'booth' in record;
export const isSponsor = (record: object): boolean => 'sponsorid' in record;
export const isSponsorObject = (record: object): boolean => isSponsor(record) && 'sponsoremail' in record;
export const isSession = (record: object): boolean => 'sessionid' in record;
export const isSessionObject = (record: object): boolean => isSession(record) && 'starttime' in record;
export const isSpeaker = (record: object): boolean => 'speakerid' in record;
export const isSpeakerObject = (record: object): boolean => isSpeaker(record) && 'position' in record;

/**
 * A missing row and an inactive one both give undefined, so callers need a single check.
 */
export function isRealmObjHasActive<T extends {isactive?: unknown}>(row: T | null | undefined): T | undefined {
  return row?.isactive ? row : undefined;
}

/**
 * An empty list gives index 0 and so undefined.
 */
export function pickRandom<T>(list: readonly T[]): T | undefined {
  return list[Math.floor(Math.random() * list.length)];
}

/**
 * Each item draws its random position once, before sorting. Drawing inside the comparison would
 * give contradictory answers for the same pair. The given list keeps its order.
 */
export function shuffleArray<T>(list: readonly T[]): T[] {
  return list
    .map(item => ({item, position: Math.random()}))
    .sort((a, b) => a.position - b.position)
    .map(({item}) => item);
}

/** The list must be sorted by the key, smallest first. */
export function binarySearchObjectByKey<T, K extends keyof T>(list: readonly T[], key: K, value: T[K]): T | undefined {
  let low = 0;
  let high = list.length - 1;
  while (low <= high) {
    const middle = Math.floor((low + high) / 2);
    const found = list[middle][key];
    if (found === value) return list[middle];
    // Order is judged by "<" but a hit needs "===", so the value must have the same type as the
    // keys.
    if (found < value) low = middle + 1;
    else high = middle - 1;
  }
  return undefined;
}

/**
 * A found value that is falsy, such as 0 or null, also comes back as the empty text.
 */
export function getValueById<V>(list: readonly {id?: unknown; value?: V}[], id: string | number): V | '' {
  return list.find(entry => entry.id === id)?.value || '';
}

export function getFilteredValue<V>(list: readonly {name?: string; value?: V}[], name: string): V | '' {
  return list.find(entry => entry.name === name)?.value || '';
}

/**
 * The set keeps the order of first appearance, and the limit counts different icons, not likes.
 */
export function getLikeIcons(likes: readonly LikeRecord[] | null | undefined, max = 5): string[] {
  return [...new Set(likes?.map(like => like.icon))].slice(0, max);
}

/**
 * Ids are compared with their type: a reported "5" does not hide an item with 5.
 */
export function excludeReportedContents<T>(list: readonly T[], key: keyof T, reportedIds: readonly unknown[]): T[] {
  const reported = new Set(reportedIds);
  return list.filter(item => !reported.has(item[key]));
}

/** Takes the user's choices back, in the groups themselves. */
export function resetFilter(groups: FilterGroupRecord[]): void {
  for (const group of groups) {
    if (group.usetags) group.data = [];
    for (const option of group.data) option.selected = false;
    // This must come after the clearing above, or the preset would be switched off again. A key
    // that no option has leaves the group without a selection.
    const preset = group.defaultSelectedKey && group.data.find(option => option.key === group.defaultSelectedKey);
    if (preset) preset.selected = true;
  }
}

type SearchableAttendee = {email?: string | null; username?: string | null; metadata?: unknown};

function hasAnswer({metadata}: SearchableAttendee, keys: Set<string>, needle: string): boolean {
  // Both the metadata and the form_values within it may be JSON text or already decoded. What
  // can't be read becomes an empty record and so matches nothing.
  return Object.entries(parseRecord(parseRecord(metadata).form_values)).some(
    ([key, value]) => keys.has(key.toLowerCase()) && folded(String(value)).includes(needle),
  );
}

/** The first five attendees with the text in their name, address or answers to the questions named by the keys. */
export function extractMatchesByName<T extends SearchableAttendee>(
  rows: Iterable<T>,
  keyList: string | null | undefined,
  text: string | null | undefined,
): T[] {
  const needle = folded((text ?? '').trim());
  const matches: T[] = [];
  // Every text includes an empty needle, so without this the first five rows would match.
  if (!needle) return matches;
  const keys = new Set((keyList ?? '').split(',').map(key => key.trim().toLowerCase()));
  // A list such as "company, ,hall" leaves an empty key, which names no question.
  keys.delete('');
  for (const row of rows) {
    const isNamed = [row.email, row.username].some(value => value && folded(value).includes(needle));
    // The answers are decoded only if neither address nor name matched, which spares most of the
    // work for rows found by name.
    if (isNamed || hasAnswer(row, keys, needle)) matches.push(row);
    // Stopping here means no further row is pulled from the iterable, which may be long or lazy.
    if (matches.length === 5) break;
  }
  return matches;
}

/** Turns a product of a profile's answers into the form that the back end's product list has. */
export function mapProductsJsonToProduct(
  entry: ProductEntryRecord | ProductRecord,
  {force = false, clone = false}: {force?: boolean; clone?: boolean} = {},
): ProductRecord {
  // An entry with an id counts as mapped already. An id of 0 does not, and is mapped again.
  if ('id' in entry && entry.id && !force) return entry;
  const product = (clone ? deepCopy(entry) : entry) as ProductEntryRecord & ProductRecord;
  // Only null or undefined falls through to productimages. An empty productimage wins and gives an
  // empty list of images.
  const image = product.productimage ?? product.productimages;
  // Each key is written even if its source is missing, so forcing a mapped product without
  // producttitle empties its title.
  return Object.assign(product, {
    id: product.productid || product.id,
    title: product.producttitle || '',
    description: product.productinfo,
    category: product.productcategory,
    subcategory: product.productsubcategory,
    image,
    images: image && isHavingContent(image) ? image.split(COMMON_CONSTANTS.image_separator) : [],
  });
}

/** Puts each reply behind its comment and the earlier replies to it, in the list itself. */
export function shuffleComments<L extends CommentRecord[] | null | undefined>(idKey: string, comments: L): L {
  const idOf = (comment: CommentRecord) => (comment as Record<string, unknown>)[idKey];
  // The entry at index 1 has only one before it and is behind that already, so the walk starts at
  // 2.
  for (let index = 2; index < (comments?.length ?? 0); index += 1) {
    const list = comments as CommentRecord[];
    const {parentid} = list[index];
    if (!parentid) continue;
    let before = index - 1;
    // Walking backwards stops at the latest earlier reply to the same comment, or else at the
    // comment itself, which keeps replies in their order. A reply whose comment comes later or is
    // absent ends at -1 and stays.
    while (before >= 0 && idOf(list[before]) !== parentid && list[before].parentid !== parentid) before -= 1;
    // The inner splice removes the reply first. It stood at or behind the target, so the target
    // index is still right.
    if (before >= 0) list.splice(before + 1, 0, ...list.splice(index, 1));
  }
  return comments;
}
