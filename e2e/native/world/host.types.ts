import {type ModuleSource, type PropertySources} from '../support/nativeSource.types';

export interface HttpRequest {
  method: string;
  url: string;
  headers: [string, string][];
  text?: string;
  form?: {name: string; text?: string; path?: string; filename?: string; type?: string}[];
}

export interface HttpReply {
  status: number;
  headers: Record<string, string>;
  body: Uint8Array;
}

/** A row's values in the order of the columns. */
export type SqlRow = (string | number | null)[];

/** What lies below the app: the only way from the script's world to the machine. */
export interface Host {
  /** The app's own folder on the phone. */
  folder: string;
  /** The phone's language, such as "en-GB". */
  locale: string;
  /** The app's configuration, as the build writes it into the package. */
  manifest: string;
  /** Switches of React Native that the app's native part leaves as they are. */
  featureFlags: Record<string, boolean | number>;
  expoModules: Record<string, ModuleSource>;
  specOf(name: string): ModuleSource | undefined;
  /** What each view of the phone takes, by its name. */
  viewProperties: Record<string, PropertySources>;
  now(): number;
  uuid(): string;
  randomBytes(count: number): Uint8Array;
  log(level: string, text: string): void;
  /** Something that would go wrong on a phone; the test fails by it. */
  report(problem: string): void;
  /** The app starts itself anew. */
  restart(): void;

  kindOf(path: string): 'file' | 'folder' | undefined;
  sizeOf(path: string): number;
  read(path: string, encoding: 'utf8' | 'base64'): string;
  write(path: string, content: string | Uint8Array, encoding: 'utf8' | 'base64', isAppended: boolean): void;
  /** Writes a PNG of this size, black all over. */
  drawPicture(path: string, width: number, height: number): void;
  remove(path: string): void;
  copy(from: string, to: string): void;
  move(from: string, to: string): void;
  makeFolder(path: string, withParents: boolean): void;
  list(folder: string): string[];
  /** Where the package keeps a bundled file. */
  assetPath(hash: string): string | undefined;

  request(request: HttpRequest, signal: number): Promise<HttpReply>;
  abort(signal: number): void;

  /** Opens a connection and gives its id. */
  connect(address: string, port: number): Promise<string>;
  sendBytes(id: string, base64: string): Promise<void>;
  /** Gives what has come within so many milliseconds. */
  receive(id: string, timeout: number): Promise<string>;
  disconnect(id: string): Promise<void>;

  openDatabase(path: string): number;
  closeDatabase(id: number): void;
  execute(id: number, sql: string): void;
  isInTransaction(id: number): boolean;
  prepare(id: number, sql: string): number;
  bind(statement: number, values: SqlRow): void;
  step(statement: number): SqlRow | undefined;
  columnsOf(statement: number): string[];
  changesOf(statement: number): {changes: number; lastInsertRowId: number};
  finalize(statement: number): void;

  /** Values that outlive the app's process, in named stores. */
  keep(store: string, key: string, value: string | undefined): void;
  kept(store: string): Record<string, string>;
}
