import {type TableName} from '../tables/schema';
import {type AnyRow, type Table} from '../tables/Table';
import content from './languages/content.json';
import {type Seed} from './Seed';

/** What the organisers write, by table. What visitors write stays as it is. */
const written: Partial<Record<TableName, string[]>> = {
  sessions: ['title', 'description', 'location'],
  news: ['newstitle', 'newscontent'],
  doc_faqs: ['title', 'content', 'category'],
  speaker: ['description'],
  exhibitors: ['about'],
  sponsor: ['description'],
  gamification_challenge: ['challengename', 'challengedesc', 'challenge_rule'],
  eventsettings: ['gamification_title', 'gamification_desc'],
};

const translations = new Map(Object.entries<Record<string, string>>(content));

/** What the organisers say in English, in another language. */
export const contentIn = (language: string, english: string): string | undefined =>
  translations.get(english)?.[language];

/** Adds the languages that a text still lacks. */
function translated(text: string): string | undefined {
  const [, english = text] = /^<en>(.*?)<\/en>/s.exec(text) ?? [];
  const found = translations.get(english);
  if (!found) return undefined;
  const missing = Object.entries(found).filter(([language]) => !text.includes(`<${language}>`));
  const start = english === text ? `<en>${english}</en>` : text;
  return start + missing.map(([language, words]) => `<${language}>${words}</${language}>`).join('');
}

/** Lets the event speak all its languages. */
export function translateContent({db}: Seed): void {
  for (const [name, columns] of Object.entries(written)) {
    const table = db[name as TableName] as unknown as Table;
    for (const row of table.all()) {
      const changes: AnyRow = {};
      for (const column of columns) {
        const text = row[column];
        const words = typeof text === 'string' ? translated(text) : undefined;
        if (words) changes[column] = words;
      }
      table.change(row, changes, {quiet: true});
    }
  }
}
