import {type TableName} from '../tables/schema';
import {type AnyRow, type Table} from '../tables/Table';
import ar from './languages/contentAr.json';
import fr from './languages/contentFr.json';
import {type Seed} from './Seed';

/** What the organisers write, by table. What visitors write stays as it is. */
const written: Partial<Record<TableName, string[]>> = {
  event: ['eventname', 'eventdescription', 'announcement'],
  eventsettings: ['gamification_title', 'gamification_desc'],
  apptabs: ['displaytabname'],
  tracks: ['trackname'],
  sessions: ['title', 'description', 'location'],
  speaker: ['description'],
  exhibitors: ['about'],
  sponsor: ['description'],
  maps: ['mapname'],
  places: ['name'],
  news: ['newstitle', 'newscontent'],
  doc_faqs: ['title', 'content', 'category'],
  event_forms: ['formname'],
  surveys: ['description'],
  communitycategory: ['categoryname', 'description'],
  gamification_challenge: ['challengename', 'challengedesc', 'challenge_rule'],
};

/** By language, then by the English text. */
const translations: Record<string, Record<string, string | undefined>> = {fr, ar};

/** What the organisers say in English, in another language. */
export const contentIn = (language: string, english: string): string | undefined => translations[language]?.[english];

/** What the organisers say in English, in each language that knows it. */
export function inAllLanguages(english: string): string {
  const others = Object.keys(translations).flatMap(language => {
    const words = contentIn(language, english);
    return words ? `<${language}>${words}</${language}>` : [];
  });
  return others.length ? `<en>${english}</en>${others.join('')}` : english;
}

/** Lets the event speak all its languages. */
export function translateContent({db}: Seed): void {
  for (const [name, columns] of Object.entries(written)) {
    const table = db[name as TableName] as unknown as Table;
    for (const row of table.all()) {
      const changes: AnyRow = {};
      for (const column of columns) {
        const text = row[column];
        if (typeof text === 'string') changes[column] = inAllLanguages(text);
      }
      table.change(row, changes, {quiet: true});
    }
  }
}
