import {readdirSync, readFileSync} from 'node:fs';
import {join} from 'node:path';

import {english} from '@/core/language/english';
import {translations} from './translations';

const sources = readdirSync('src', {recursive: true, encoding: 'utf8'}).filter(
  file => /\.tsx?$/.test(file) && !/english\.ts$|\.test\.|^showcase/.test(file),
);
const words = new Set(sources.flatMap(file => readFileSync(join('src', file), 'utf8').match(/\w+/g)));

it.each(Object.keys(translations))('every text that the app shows is there in "%s"', language => {
  const shown = Object.entries(english.dynamic).filter(([key, text]) => text && words.has(key));
  expect(shown.filter(([key]) => translations[language][key] === undefined)).toEqual([]);
});
