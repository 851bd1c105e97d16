import {spawn, spawnSync} from 'node:child_process';
import {createHash, randomBytes} from 'node:crypto';
import {cpSync, existsSync, mkdirSync, readFileSync, readdirSync, rmSync, statSync, writeFileSync} from 'node:fs';
import {createServer} from 'node:net';
import {dirname, join} from 'node:path';
import {fileURLToPath} from 'node:url';

export const root = join(dirname(fileURLToPath(import.meta.url)), '..', '..');
const inRoot = (...names) => join(root, ...names);

/** A failure whose message is all that the person at the keyboard needs. */
export class Stop extends Error {}

/** Runs a script and turns a `Stop` into one clear sentence. */
export async function main(run) {
  try {
    await run();
  } catch (error) {
    console.error(error instanceof Stop ? `\n${error.message}` : error);
    process.exit(1);
  }
}

function digest(files) {
  const hash = createHash('sha256');
  for (const file of files)
    hash
      .update(file)
      .update('\0')
      .update(readFileSync(inRoot(file)));
  return hash.digest('hex');
}

function filesBelow(path) {
  if (!existsSync(inRoot(path))) return [];
  if (statSync(inRoot(path)).isFile()) return [path];
  return readdirSync(inRoot(path))
    .filter(name => name !== '.expo')
    .sort()
    .flatMap(name => filesBelow(join(path, name)));
}

/** Installs the packages when the lock file changed since the last time. */
export function installPackages() {
  const [major, minor] = process.versions.node.split('.').map(Number);
  if (major < 20 || (major === 20 && minor < 19)) {
    throw new Stop(`Node.js 20.19 or newer is needed; this is ${process.versions.node}.`);
  }
  const stamp = inRoot('node_modules', '.installed');
  const wanted = digest(['package-lock.json']);
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === wanted) return;
  console.log('Installing packages …');
  const command = existsSync(inRoot('node_modules')) ? 'install' : 'ci';
  const npm = spawnSync('npm', [command, '--no-audit', '--no-fund', '--loglevel=error'], {cwd: root, stdio: 'inherit'});
  if (npm.error) throw new Stop('npm was not found; it comes with Node.js.');
  if (npm.status !== 0) throw new Stop('The packages could not be installed; npm says why above.');
  writeFileSync(stamp, wanted);
}

/** Runs a tool of the project and resolves to its exit code and output. */
export function run(command, args, {env = {}, cwd = root, show = false} = {}) {
  return new Promise(resolve => {
    const child = spawn(command, args, {cwd, env: {...process.env, ...env}, stdio: ['ignore', 'pipe', 'pipe']});
    let output = '';
    const keep = chunk => {
      output += chunk;
      if (show) process.stdout.write(chunk);
    };
    child.stdout.on('data', keep);
    child.stderr.on('data', keep);
    child.on('error', error => resolve({code: 1, output: String(error)}));
    child.on('close', code => resolve({code: code ?? 1, output}));
  });
}

const isNoTest = file => !/\.test\.tsx?$/.test(file);
const webSources = ['index.ts', 'app.config.ts', 'babel.config.js', 'metro.config.js', 'package-lock.json'];

/**
 * Builds the browser app into `folder` unless it was built from the same sources before; with `page`, a page beside the
 * app, which lies in that folder.
 */
export async function buildWebApp(folder = 'build/web', page = '') {
  const {copyPublicFiles} = await import('../copyPublicFiles.mjs');
  copyPublicFiles();
  const sources = [...webSources, ...['src', 'Languages', 'public', ...(page ? [page] : [])].flatMap(filesBelow)];
  const wanted = digest(sources.filter(isNoTest));
  const stamp = inRoot(folder, '.built');
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === wanted) return;
  console.log(`Building ${page ? `the page ${page}` : 'the browser app'} …`);
  const {code, output} = await run('npx', ['expo', 'export', '-p', 'web', '--output-dir', inRoot(folder)], {
    cwd: inRoot(page),
    env: page ? {EXPO_NO_METRO_WORKSPACE_ROOT: '1'} : {},
  });
  if (code !== 0) throw new Stop(`${output}\nIt could not be built; the reason stands above.`);
  if (page) cpSync(inRoot('public'), inRoot(folder), {recursive: true});
  writeFileSync(stamp, wanted);
}

/** Builds the script that ships for Android into `folder`, as a text, unless it was built from the same sources before. */
export async function buildAndroidApp(folder = 'build/android') {
  const wanted = digest([...webSources, '.env', ...['src', 'Languages'].flatMap(filesBelow)].filter(isNoTest));
  const stamp = inRoot(folder, '.built');
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === wanted) return;
  rmSync(inRoot(folder), {recursive: true, force: true});
  const options = ['--no-bytecode', '--no-minify', '--output-dir', inRoot(folder)];
  const {code, output} = await run('npx', ['expo', 'export', '-p', 'android', ...options]);
  if (code !== 0) throw new Stop(`${output}\nThe Android app could not be built; the reason stands above.`);
  const scripts = inRoot(folder, '_expo', 'static', 'js', 'android');
  // The phone's engine must take it too.
  const system = process.platform === 'darwin' ? 'osx-bin' : 'linux64-bin';
  const compiler = inRoot('node_modules', 'hermes-compiler', 'hermesc', system, 'hermesc');
  const script = join(scripts, readdirSync(scripts)[0]);
  const compiled = await run(compiler, ['-emit-binary', '-w', '-O0', '-out', '/dev/null', script]);
  if (compiled.code !== 0) throw new Stop(compiled.output);
  writeFileSync(stamp, wanted);
}

/** Secrets of this checkout, made at the first start and kept out of the repository. */
export function localSettings() {
  const file = inRoot('.data', 'settings.json');
  if (!existsSync(file)) {
    mkdirSync(dirname(file), {recursive: true});
    writeFileSync(file, JSON.stringify({API_KEY: randomBytes(24).toString('hex')}, null, 2), {mode: 0o600});
  }
  return JSON.parse(readFileSync(file, 'utf8'));
}

/** How the app looks before an event gives it colours of its own. */
export const look = {MR_APP_NAME: 'Morvella', X_CLIENT_NAME: 'morvella', SPLASH_BG_COLOR: '#1c5a74'};

/** Fails with a clear sentence when somebody else listens on the port. */
export function checkPort(port, host) {
  return new Promise((resolve, reject) => {
    const probe = createServer();
    probe.once('error', error =>
      reject(
        new Stop(
          error.code === 'EADDRINUSE'
            ? `Port ${port} is taken by another program. Choose one with PORT=${port + 1} npm start.`
            : `Port ${port} cannot be used: ${error.message}`,
        ),
      ),
    );
    probe.listen(port, host, () => probe.close(resolve));
  });
}

/** Starts the demo server; it ends with this process. */
export async function startServer({port, host = '127.0.0.1', env = {}}) {
  await checkPort(port, host);
  const child = spawn(process.execPath, ['--import', 'tsx', 'server/main.ts'], {
    cwd: root,
    env: {...look, ...process.env, ...localSettings(), PORT: String(port), HOST: host, ...env},
    stdio: ['ignore', 'inherit', 'inherit'],
  });
  child.on('exit', code => process.exit(code ?? 0));
  for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => child.kill(signal));
  for (let tries = 0; tries < 100; tries++) {
    const answer = await fetch(`http://${host}:${port}/`).catch(() => undefined);
    if (answer) return child;
    await new Promise(resolve => setTimeout(resolve, 100));
  }
  throw new Stop('The demo server did not answer within ten seconds.');
}
