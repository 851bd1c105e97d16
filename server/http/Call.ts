import {type Row} from '../tables/schema';
import {type AnyRow, type Database} from '../tables/Table';
import {type World} from '../World';
import {notAllowed, Refusal} from './Refusal';
import {type Session} from './Sessions';

/** Stands in stored texts for the address of this server, which depends on how a request reached it. */
export const SERVER = 'http://this-server.invalid/';

export interface AccessMap {
  adminfeatures?: Record<string, boolean>;
  scanning?: {lead_qualification?: boolean};
  [key: string]: unknown;
}

type Right = 'moderate_social' | 'moderate_gallery' | 'moderate_community';

/** One request of the app, as the services see it. */
export class Call {
  readonly db: Database;

  constructor(
    readonly world: World,
    readonly request: {
      method: string;
      eventid: number;
      session?: Session;
      token: string;
      /** The address of this server as the caller wrote it, with a "/" at the end. */
      base: string;
      device: string;
      params: Record<string, string>;
      query: Record<string, string>;
      body: AnyRow;
      form?: Record<string, unknown>;
    },
  ) {
    this.db = world.db;
  }

  get eventid(): number {
    return this.request.eventid;
  }

  get query(): Record<string, string> {
    return this.request.query;
  }

  get body(): AnyRow {
    return this.request.body;
  }

  get event(): Row<'event'> {
    const event = this.db.event.get(this.eventid);
    if (!event) throw new Refusal('not found', 404);
    return event;
  }

  get eventSettings(): Row<'eventsettings'> {
    const settings = this.db.eventsettings.find(row => row.eventid === this.eventid);
    if (!settings) throw new Refusal('not found', 404);
    return settings;
  }

  /** The person whose session this is, when it is one for this event. */
  get caller(): Row<'appuser'> | undefined {
    const {session} = this.request;
    return session?.eventid === this.eventid ? this.db.appuser.get(session.appuserid) : undefined;
  }

  get user(): Row<'appuser'> {
    if (!this.caller) throw new Refusal('session required', 403);
    return this.caller;
  }

  /** The caller's id, 0 for a guest. */
  get me(): number {
    return this.caller?.appuserid ?? 0;
  }

  get isAdmin(): boolean {
    return this.caller?.isadmin ?? false;
  }

  private get access(): AccessMap | undefined {
    return (this.caller?.access as AccessMap | null) ?? undefined;
  }

  /** Administrators have every organiser feature, others those of their access map. */
  mayOrganise(...features: string[]): boolean {
    return this.isAdmin || features.some(feature => this.access?.adminfeatures?.[feature] === true);
  }

  get isKioskStaff(): boolean {
    return this.mayOrganise('kioskmode_adminfeature');
  }

  hasRight(right: Right): boolean {
    if (this.isAdmin) return true;
    return Object.values(this.access ?? {}).some(
      tab => typeof tab === 'object' && tab !== null && (tab as Record<string, unknown>)[right] === true,
    );
  }

  /** Whether the caller's access map lets them qualify the leads of their booth. */
  get mayQualifyLeads(): boolean {
    return this.isAdmin || this.access?.scanning?.lead_qualification === true;
  }

  speaksAt(sessionid: number): boolean {
    const speakerid = this.caller?.speakeridfk;
    const session = this.db.sessions.get(sessionid);
    return Boolean(speakerid) && ((session?.speakerids ?? []) as unknown[]).includes(speakerid);
  }

  needAdmin(): void {
    if (!this.isAdmin) this.refuse();
  }

  /** Refuses for lack of a right. A guest is told that a session is missing. */
  refuse(): never {
    if (!this.caller) throw new Refusal('session required', 403);
    throw notAllowed();
  }

  /** A whole number out of the body or, for a GET, the query. */
  number(name: string): number {
    const value = this.body[name] ?? this.query[name];
    const number = typeof value === 'object' ? NaN : Number(value ?? 0);
    if (!Number.isFinite(number)) throw new Refusal(`"${name}" must be a number`);
    return number;
  }

  text(name: string): string {
    const value = this.body[name] ?? this.query[name] ?? '';
    return typeof value === 'string' ? value : typeof value === 'number' ? String(value) : '';
  }
}
