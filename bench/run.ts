/*
 * Runs the benchmarks named on the command line, or all of them, and prints a table. The words are
 * checked first, then the builds that the chosen rows need are made side by side, and only after
 * that do the browser and the server start, which the rows share.
 */
import {chromium} from 'playwright-core';

import {buildWebApp, main, run, Stop} from '../scripts/lib/project.mjs';
import {startMeasuredServer} from './measuredServer';
import {type Build, rows} from './rows';

const builds: Record<Build, () => Promise<void>> = {
  pages: () => buildWebApp('build/bench/pages', 'bench/pages'),
  emptyPage: () => buildWebApp('build/bench/emptyPage', 'bench/emptyPage'),
  app: () => buildWebApp(),
  android: async () => {
    const {code, output} = await run('npx', ['expo', 'export', '-p', 'android', '--output-dir', 'build/bench/android']);
    if (code !== 0) throw new Stop(`${output}\nThe Android bundle could not be built.`);
  },
};

/** The rows whose names contain one of the words, or all. */
function chooseRows(words: string[]): typeof rows {
  const has = (name: string, word: string) => name.toLowerCase().includes(word.toLowerCase());
  const unknown = words.filter(word => !rows.some(({name}) => has(name, word)));
  if (unknown.length) {
    throw new Stop(`No row is called ${unknown.join(' or ')}. There are ${rows.map(({name}) => name).join(', ')}.`);
  }
  // A row that fits two words still comes once, in the order of the table: "SCROLL" gives
  // scrollPeople, scrollPosts and scrollPlan.
  return words.length ? rows.filter(({name}) => words.some(word => has(name, word))) : rows;
}

void main(async () => {
  const chosen = chooseRows(process.argv.slice(2));
  const needed = new Set(chosen.flatMap(({needs}) => needs));
  await Promise.all([...needed].map(name => builds[name]()));

  const browser = await chromium.launch({
    executablePath: process.env.CHROMIUM,
    args: ['--disable-background-networking'],
  });
  const bench = {browser, base: await startMeasuredServer()};
  const table: Record<string, string>[] = [];
  // One row at a time, since rows running together would slow each other and spoil the times.
  for (const {name, what, floor = '-', goal = '-', measure} of chosen) {
    const measured = await measure(bench);
    console.log(`${name}: ${measured} (goal ${goal})`);
    table.push({name, what, floor, goal, measured});
  }
  console.table(table);
  await browser.close();
  // An open server would keep Node running, and nothing above closes it.
  process.exit(0);
});
