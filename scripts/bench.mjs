/*
 * Runs the benchmark with the browser that `findBrowser` gives; command-line arguments pass
 * through, and a non-zero exit code stops the script.
 */
import {findBrowser} from './lib/findBrowser.mjs';
import {installPackages, main, run, Stop} from './lib/project.mjs';

await main(async () => {
  installPackages();
  const rows = process.argv.slice(2);
  const {code} = await run('npx', ['tsx', 'bench/run.ts', ...rows], {env: {CHROMIUM: findBrowser()}, show: true});
  if (code !== 0) throw new Stop('The measurement did not end.');
});
