import {randomBytes, randomInt} from 'node:crypto';

import {Sessions} from './http/Sessions';
import {seedDatabase} from './seed/seedDatabase';
import {type Settings} from './settings';
import {createDatabase, type Database} from './tables/Table';

interface Mail {
  to: string;
  subject: string;
  passcode?: string;
  /** Signs in once without a passcode. */
  token?: string;
  link?: string;
  /** A table that somebody had sent to themselves. */
  table?: string[][];
}

/** Everything that the demo server keeps: the rows, the sessions, the mails and the stored files. */
export class World {
  db: Database = createDatabase();
  readonly sessions: Sessions;
  outbox: Mail[] = [];
  /** Persons by the token of a sign-in that waits for its passcode, and by that of a mailed link. */
  readonly pending = new Map<string, number>();
  readonly loginTokens = new Map<string, number>();
  /** Wrong passcodes by person since the last mail. */
  readonly wrongTries = new Map<number, number>();
  /** When and from which device somebody was verified last, by person. */
  readonly verified = new Map<number, {device: string; at: number}>();
  /** Uploads by their path, each with who sent it. */
  readonly files = new Map<string, {bytes: Uint8Array; from: string}>();
  /** The paths of the demo event's own files, and those files that were made so far. */
  ownFiles?: Set<string>;
  readonly made = new Map<string, Promise<Uint8Array>>();
  /** The agenda that each person downloaded last. */
  readonly agendas = new Map<number, {text: string; path: string}>();
  /** Names of hashtags by id, kept while the server runs. */
  readonly hashtags = new Map<string, number>();
  startedAt = Date.now();
  resetAt = 0;
  private lastNumber = 0;

  constructor(readonly settings: Settings) {
    this.sessions = new Sessions(settings.sessionHours);
    this.seed();
  }

  private seed(): void {
    this.startedAt = Date.now();
    this.db = createDatabase();
    seedDatabase(this.db, {
      now: this.settings.now?.getTime() ?? this.startedAt,
      attendees: this.settings.attendees,
      surprises: this.settings.surprises,
      passcode: () => this.newPasscode(),
    });
  }

  /** All rows anew; everybody is signed out. */
  reset(): void {
    this.sessions.endAll();
    this.outbox = [];
    this.pending.clear();
    this.loginTokens.clear();
    this.wrongTries.clear();
    this.verified.clear();
    this.files.clear();
    this.ownFiles = undefined;
    this.seed();
    this.resetAt = this.startedAt;
  }

  send(mail: Mail): void {
    this.outbox = [mail, ...this.outbox].slice(0, 50);
    const code = mail.passcode ? `passcode ${mail.passcode}` : mail.subject;
    console.log(`mail to ${mail.to.replace(/[^\x20-\x7e]/g, '?')}: ${code}`);
  }

  newPasscode(): string {
    return this.settings.passcode ?? String(randomInt(100_000, 1_000_000));
  }

  /** A number that was not given out before, for names of files that devices keep for good. */
  nextNumber(): number {
    return ++this.lastNumber;
  }
}

export function randomText(prefix: string): string {
  return `${prefix}_${randomBytes(12).toString('hex')}`;
}
