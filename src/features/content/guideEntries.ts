import {type EventGuideRecord} from '@/core/records/eventRecords';

type GuideSection = {key: string; data: EventGuideRecord[]};

const isWholeNumber = (text: string) => /^(0|[1-9]\d*)$/.test(text);

/** The guide by category: numbered ones first, in their order, then the others as they come. */
export function guideSections(guide: EventGuideRecord[]): GuideSection[] {
  const byCategory = new Map<string, GuideSection>();
  for (const entry of guide) {
    const key = entry.category ?? '';
    const section = byCategory.get(key);
    if (section) section.data.push(entry);
    else byCategory.set(key, {key, data: [entry]});
  }
  const sections = [...byCategory.values()];
  const numbered = sections.filter(({key}) => isWholeNumber(key)).sort((a, b) => Number(a.key) - Number(b.key));
  return [...numbered, ...sections.filter(({key}) => !isWholeNumber(key))];
}

/** Longer texts, and those that lead on, are read on a page of their own. */
const MOST_LETTERS = 200;

export function isGuidePage({type, content}: EventGuideRecord): boolean {
  return type === 'richtext' && Boolean(content) && (content!.length > MOST_LETTERS || content!.includes('href='));
}

const escapeHtml = (text: string) => text.replace(/&/g, '&amp;').replace(/</g, '&lt;');

/** A whole page around the text of an entry. */
export function guidePage(title: string, content: string): string {
  return `<!doctype html><html><head><meta charset="utf-8"><title>${escapeHtml(title)}</title><meta name="viewport" content="width=device-width, initial-scale=1.0"></head><body>${content}</body></html>`;
}

/** The documents of an entry. */
export function guideFiles(entry: EventGuideRecord): string[] {
  const places = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10] as const;
  return places.flatMap(place => entry[`file${place}`] || []);
}
