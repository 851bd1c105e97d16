/*
 * Gives the app's native side a phone made of Node's means: files in a temporary folder, SQLite by
 * sql.js, requests by fetch and key-value stores in memory. Databases, statements and requests are
 * held in maps by number, and the calls look their object up there. The descriptions of modules
 * and views are read once and shared by later machines. A machine outlives the processes run on
 * it: endProcess drops what belongs to a process, and close deletes the folder.
 */
import {randomBytes, randomUUID} from 'node:crypto';
import {
  appendFileSync,
  copyFileSync,
  existsSync,
  mkdirSync,
  mkdtempSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  statSync,
  writeFileSync,
} from 'node:fs';
import {tmpdir} from 'node:os';
import {join, resolve} from 'node:path';
import {encode} from 'fast-png';
import initSqlJs, {type Database, type SqlJsStatic, type Statement} from 'sql.js';

import {cable, closeLines} from '@/platform/printers/testing/cable';
import {type Host, type HttpRequest} from '../world/host.types';
import {androidPackages} from './androidPackages';
import {readExpoModules} from './expoSources';
import {readPackageViews, specReader} from './specSources';
import {readViews} from './viewSources';

interface OpenDatabase {
  path: string;
  content: Database;
}

let SQL: SqlJsStatic | undefined;

/** React Native's switches as the native side of a release has them. */
function featureFlags(): Record<string, boolean | number> {
  const file = 'node_modules/react-native/src/private/featureflags/ReactNativeFeatureFlags.js';
  const found = readFileSync(file, 'utf8').matchAll(/createNativeFlagGetter\('(\w+)', (\S+?)[,)]/g);
  // Each default is written in the file as a literal, such as false or a number, which JSON.parse
  // turns into a value.
  return Object.fromEntries(Array.from(found, ([, name, value]) => [name, JSON.parse(value) as boolean | number]));
}

/**
 * The result is kept after the first call, so packages changed during a run are not read again.
 */
const native = (() => {
  let read: Pick<Host, 'expoModules' | 'specOf' | 'viewProperties' | 'featureFlags'> | undefined;
  return () => {
    const packages = androidPackages();
    return (read ??= {
      expoModules: readExpoModules(packages),
      specOf: specReader(packages),
      viewProperties: {...readPackageViews(packages), ...readViews('node_modules/react-native')},
      featureFlags: featureFlags(),
    });
  };
})();

async function send({method, url, headers, text, form}: HttpRequest, signal: AbortSignal) {
  let body: string | FormData | undefined = text;
  if (form) {
    body = new FormData();
    for (const part of form) {
      if (part.path) body.append(part.name, new Blob([readFileSync(part.path)], {type: part.type}), part.filename);
      else body.append(part.name, part.text ?? '');
    }
  }
  // A form names its own type, with the border between its parts.
  const plain = form ? headers.filter(([name]) => name.toLowerCase() !== 'content-type') : headers;
  // fetch doesn't reject for a status such as 404, which is returned like any other.
  const reply = await fetch(url, {method, headers: Object.fromEntries(plain), body, signal});
  return {
    status: reply.status,
    headers: Object.fromEntries(reply.headers),
    body: new Uint8Array(await reply.arrayBuffer()),
  };
}

export interface Machine extends Host {
  hasOpenDatabase(): boolean;
  /** The system ends the process: what is written stays. */
  endProcess(): void;
  close(): void;
}

interface Wishes {
  locale: string;
  manifest: object;
  assets: string;
  log(level: string, text: string): void;
  report(problem: string): void;
  restart(): void;
}

/** The phone below the app: real files, a real database and real requests. */
export async function startMachine({locale, manifest, assets, log, report, restart}: Wishes): Promise<Machine> {
  SQL ??= await initSqlJs();
  const {Database: Content} = SQL;
  const folder = mkdtempSync(join(tmpdir(), 'phone-'));
  mkdirSync(join(folder, 'files'));
  mkdirSync(join(folder, 'cache'));
  const databases = new Map<number, OpenDatabase>();
  const statements = new Map<number, {statement: Statement; database: number}>();
  const requests = new Map<number, AbortController>();
  const stores = new Map<string, Map<string, string>>();
  // One counter numbers databases and statements alike. The first number given is 1, so 0 never
  // stands for either.
  let last = 0;

  const contentOf = (id: number) => databases.get(id)?.content ?? failClosed();
  const statementOf = (id: number) => statements.get(id)?.statement ?? failClosed();

  // sql.js keeps a database in memory, so its content reaches the file only here, when the
  // database is closed or the process ends.
  function save({path, content}: OpenDatabase) {
    if (!path.endsWith(':memory:')) writeFileSync(path, content.export());
  }

  return {
    ...native(),
    folder,
    locale,
    manifest: JSON.stringify(manifest),
    now: () => performance.now(),
    uuid: randomUUID,
    randomBytes: count => randomBytes(count),
    report,
    restart,
    log,

    kindOf: path => (existsSync(path) ? (statSync(path).isDirectory() ? 'folder' : 'file') : undefined),
    sizeOf: path => statSync(path).size,
    read: (path, encoding) => readFileSync(path, encoding),
    write: (path, content, encoding, isAppended) =>
      (isAppended ? appendFileSync : writeFileSync)(path, content, {encoding}),
    drawPicture: (path, width, height) => {
      // One byte for each pixel, all zero: 3 by 2 gives 6 bytes and a black picture.
      const data = new Uint8Array(width * height);
      writeFileSync(path, encode({width, height, data, channels: 1, depth: 8}));
    },
    remove: path => rmSync(path, {recursive: true}),
    copy: copyFileSync,
    move: renameSync,
    makeFolder: (path, withParents) => void mkdirSync(path, {recursive: withParents}),
    list: path => readdirSync(path),
    assetPath: hash => {
      const path = resolve(assets, hash);
      return existsSync(path) ? path : undefined;
    },

    request: async (request, signal) => {
      // The caller's number for the request leads to its controller until the request ends, so a
      // later abort does nothing.
      const controller = new AbortController();
      requests.set(signal, controller);
      try {
        return await send(request, controller.signal);
      } catch (error) {
        // fetch hides the reason for a failed connection behind a general TypeError, whose cause
        // holds it. The text of the cause also keeps such a failure from looking like a fault of
        // the app in a log that is searched for TypeError.
        throw new Error(String((error as Error).cause ?? error));
      } finally {
        requests.delete(signal);
      }
    },
    abort: signal => requests.get(signal)?.abort(),

    connect: cable.connect,
    sendBytes: cable.write,
    receive: cable.read,
    disconnect: cable.close,

    openDatabase: path => {
      const isInMemory = path.endsWith(':memory:');
      if (!isInMemory && Array.from(databases.values()).some(database => database.path === path)) {
        report(`The database ${path} was opened while it is open: it can stay locked until the app is killed`);
      }
      // An existing file is loaded whole; a new path or :memory: starts empty.
      databases.set(++last, {
        path,
        content: new Content(!isInMemory && existsSync(path) ? readFileSync(path) : undefined),
      });
      return last;
    },
    closeDatabase: id => {
      // Saving must come before closing, since a closed database can't be exported.
      save(databases.get(id) ?? failClosed());
      contentOf(id).close();
      databases.delete(id);
    },
    execute: (id, sql) => void contentOf(id).run(sql),
    isInTransaction: id => {
      // A second transaction can't begin within the first.
      try {
        contentOf(id).run('BEGIN');
      } catch {
        return true;
      }
      // BEGIN has worked, so the probe's own transaction must be ended, or asking would leave one
      // open.
      contentOf(id).run('COMMIT');
      return false;
    },
    prepare: (id, sql) => {
      statements.set(++last, {statement: contentOf(id).prepare(sql), database: id});
      return last;
    },
    bind: (id, values) => {
      statementOf(id).reset();
      statementOf(id).bind(Array.from(values));
    },
    step: id => (statementOf(id).step() ? (statementOf(id).get() as (string | number | null)[]) : undefined),
    columnsOf: id => statementOf(id).getColumnNames(),
    // For a finalized statement the number 0 is looked up, which no database has, so this throws
    // as for a closed one.
    changesOf: id => ({
      changes: contentOf(statements.get(id)?.database ?? 0).getRowsModified(),
      lastInsertRowId: 0,
    }),
    finalize: id => {
      statementOf(id).free();
      statements.delete(id);
    },

    // An undefined value deletes the key. The stores are in no file, yet they outlast endProcess,
    // as what an app has saved must.
    keep: (store, key, value) => {
      const values = stores.get(store) ?? new Map<string, string>();
      if (value === undefined) values.delete(key);
      else values.set(key, value);
      stores.set(store, values);
    },
    kept: store => Object.fromEntries(stores.get(store) ?? []),

    hasOpenDatabase: () => Array.from(databases.values()).some(({path}) => !path.endsWith(':memory:')),
    // Databases are saved before they are forgotten. From then on numbers of the ended process
    // lead to failClosed, while files and stores stay for the next one.
    endProcess: () => {
      for (const controller of requests.values()) controller.abort();
      closeLines();
      databases.forEach(save);
      databases.clear();
      statements.clear();
    },
    close: () => rmSync(folder, {recursive: true, force: true}),
  };
}

function failClosed(): never {
  throw new Error('Access to closed resource');
}
