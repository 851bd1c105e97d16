/*
 * Runs the project's checks, all of them or those named on the command line, and adds their
 * results into one count and one exit code. Each part resolves to an exit code and its output, and
 * Jest parts add counts of their own. Groups run one after another and the parts inside a group
 * together, because later groups use what earlier ones built.
 */
import {cpSync, mkdtempSync, readFileSync, rmSync, symlinkSync, writeFileSync} from 'node:fs';
import {tmpdir} from 'node:os';
import {join, relative} from 'node:path';

import {findBrowser} from './lib/findBrowser.mjs';
import {buildAndroidApp, buildWebApp, installPackages, main, root, run, Stop} from './lib/project.mjs';

const tool = (...args) => run('npx', args);

/** Runs Jest projects and reports their own counts, and of what Jest prints only the failures. */
async function jest(name, projects, env, ...options) {
  // A new folder for each run, so a report left by an earlier run can't be read as this one's.
  const report = join(mkdtempSync(join(tmpdir(), 'tests-')), `${name}.json`);
  const {code, output} = await run(
    'npx',
    [
      'jest',
      '--selectProjects',
      ...projects,
      '--json',
      `--outputFile=${report}`,
      '--silent',
      '--passWithNoTests',
      ...options,
    ],
    {env},
  );
  try {
    const {numPassedTests, numFailedTests, numFailedTestSuites, testResults} = JSON.parse(readFileSync(report, 'utf8'));
    // A test file that breaks before its tests start has 0 failed tests but 1 failed suite, and
    // Jest can also end badly with neither. The largest of the three keeps such runs from counting
    // as 0.
    const failed = Math.max(numFailedTests, numFailedTestSuites, code === 0 ? 0 : 1);
    const failures = testResults
      .filter(({status}) => status === 'failed')
      .map(({name: file, message}) => `${relative(root, file)}\n${message}`);
    return {code, output: failures.join('\n') || output, passed: numPassedTests, failed};
  } catch {
    // Without a readable report there are no counts, and the loop below then counts the whole part
    // as one failure.
    return {code: 1, output};
  }
}

/** Generates the Android project in a copy, so that no generated folder stays behind. */
async function generateAndroidProject() {
  const copy = mkdtempSync(join(tmpdir(), 'android-'));
  const left = new Set(['node_modules', 'build', 'dist', 'android', '.git', '.expo', '.data']);
  // Paths are compared whole from the root, so only the folders at the top are left out, not one
  // named `build` further down.
  cpSync(root, copy, {recursive: true, filter: path => !left.has(relative(root, path))});
  symlinkSync(join(root, 'node_modules'), join(copy, 'node_modules'));
  const result = await run('npx', ['expo', 'prebuild', '--platform', 'android', '--no-install'], {
    cwd: copy,
    env: {CI: '1', EXPO_NO_GIT_STATUS: '1'},
  });
  // This removes the link to `node_modules`, not the packages behind it.
  rmSync(copy, {recursive: true, force: true});
  return result;
}

async function buildBrowserApps() {
  await buildWebApp();
  await buildWebApp('build/showcase', 'e2e/showcase');
}

const parts = {
  format: () => tool('prettier', '--check', '--log-level=warn', '.'),
  lint: () => tool('eslint', '--max-warnings=0', '.'),
  'types-android': () => tool('tsc', '-p', 'tsconfig.android.json'),
  'types-web': () => tool('tsc'),
  cycles: () => tool('depcruise', 'src', 'server', 'index.ts', '--output-type', 'err'),
  unit: () => jest('unit', ['app', 'server']),
  'android-bundle': async () => {
    // A failed build throws, so the line after it stands for success; the loop below turns the
    // error into code 1.
    await buildAndroidApp();
    return {code: 0, output: ''};
  },
  'android-project': generateAndroidProject,
  'web-bundle': async () => {
    await buildBrowserApps();
    return {code: 0, output: ''};
  },
  'android-run': () => jest('android-run', ['android'], {}, '--maxWorkers=2'),
  journeys: () => jest('journeys', ['journeys'], {CHROMIUM: findBrowser()}),
};

/** Parts of one group run side by side; the journeys and the runs need their bundles first. */
const groups = [
  ['format', 'lint', 'types-android', 'types-web', 'cycles'],
  ['web-bundle', 'unit'],
  ['android-bundle', 'android-project'],
  ['journeys', 'android-run'],
];

await main(async () => {
  installPackages();
  const chosen = process.argv.slice(2);
  const unknown = chosen.find(name => !(name in parts));
  if (unknown) throw new Stop(`There is no part "${unknown}". The parts are: ${Object.keys(parts).join(', ')}.`);
  // Parts chosen by name run without the bundle groups before them, so their bundles are built
  // here.
  if (chosen.includes('journeys')) await buildBrowserApps();
  if (chosen.includes('android-run')) await buildAndroidApp();

  const start = Date.now();
  let passed = 0;
  let failed = 0;
  const reports = [];
  for (const group of groups) {
    const running = group.filter(name => chosen.length === 0 || chosen.includes(name));
    await Promise.all(
      running.map(async name => {
        const partStart = Date.now();
        const result = await parts[name]().catch(error => ({code: 1, output: String(error.message ?? error)}));
        // A part without counts, such as `lint`, counts as one passed or one failed.
        passed += result.passed ?? (result.code === 0 ? 1 : 0);
        failed += result.failed ?? (result.code === 0 ? 0 : 1);
        const seconds = ((Date.now() - partStart) / 1000).toFixed(0);
        console.log(`${result.code === 0 ? 'ok    ' : 'FAILED'} ${name} (${seconds} s)`);
        // Kept until the end, so the details don't scatter among the lines of parts that still
        // run.
        if (result.code !== 0) reports.push(`\nFAILED ${name}\n${result.output}`);
      }),
    );
  }
  reports.forEach(report => console.log(report));
  // The measurements print how long a whole run takes.
  if (chosen.length === 0) writeFileSync(join(root, 'build', 'testSeconds'), ((Date.now() - start) / 1000).toFixed(0));
  console.log(`\n${passed} passed, ${failed} failed`);
  process.exitCode = failed === 0 ? 0 : 1;
});
