import {findBrowser} from './lib/findBrowser.mjs';
import {buildWebApp, installPackages, main, run, Stop} from './lib/project.mjs';

await main(async () => {
  installPackages();
  await buildWebApp();
  // "kiosk" measures that alone.
  const parts = process.argv.slice(2);
  if (!parts.length) {
    const android = await run('npx', ['expo', 'export', '-p', 'android', '--output-dir', 'build/android']);
    if (android.code !== 0) throw new Stop(`${android.output}\nThe Android bundle could not be built.`);
  }
  const {code} = await run('npx', ['tsx', 'bench/run.ts', ...parts], {env: {CHROMIUM: findBrowser()}, show: true});
  if (code !== 0) throw new Stop('The measurement did not end.');
});
