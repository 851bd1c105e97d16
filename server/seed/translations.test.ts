/*
 * Checks that no translation is missing, language by language. The first test collects the words
 * used in the app's sources and wants a translation for each English text whose key is among them;
 * the second builds a demo world and looks for the language's tag in the event's content. Both
 * compare the list of gaps with an empty one, so a failure names what is missing.
 */
import {readdirSync, readFileSync} from 'node:fs';
import {join} from 'node:path';

import {english} from '@/core/language/english';
import {defaultSettings} from '../settings';
import {World} from '../World';
import {HARBOUR} from './Seed';
import {translations} from './translations';

/**
 * The path is relative, so the tests must run from the project's root. english.ts is left out
 * because it would make every key count as used.
 */
const sources = readdirSync('src', {recursive: true, encoding: 'utf8'}).filter(
  file => /\.tsx?$/.test(file) && !/english\.ts$|\.test\.|^showcase/.test(file),
);
const words = new Set(sources.flatMap(file => readFileSync(join('src', file), 'utf8').match(/\w+/g)));

it.each(Object.keys(translations))('every text that the app shows is there in "%s"', language => {
  const shown = Object.entries(english.dynamic).filter(([key, text]) => text && words.has(key));
  expect(shown.filter(([key]) => translations[language][key] === undefined)).toEqual([]);
});

it.each(Object.keys(translations))('what the demo event offers is there in "%s"', language => {
  const {db} = new World({...defaultSettings, apiKey: ''});
  const isOwn = ({eventid}: {eventid: number}) => eventid === HARBOUR;
  const texts = [
    // Whoever holds a meeting table writes in one language.
    ...db.sessions.filter(row => isOwn(row) && !row.holder).flatMap(({title, description}) => [title, description]),
    ...db.news.filter(isOwn).flatMap(({newstitle, newscontent}) => [newstitle, newscontent]),
    ...db.speaker.filter(isOwn).map(({description}) => description),
    ...db.gamification_challenge.filter(isOwn).flatMap(row => [row.challengename, row.challengedesc]),
  ];
  expect(texts.filter(text => text && !text.includes(`<${language}>`))).toEqual([]);
});
