import {randomBytes} from 'node:crypto';

import {DAY, HOUR, MINUTE} from '../times';

export interface Session {
  appuserid: number;
  eventid: number;
  endsAt: number;
  renewableUntil: number;
}

/** The sessions of everybody who is signed in. A session belongs to one person at one event. */
export class Sessions {
  private readonly byToken = new Map<string, Session>();

  constructor(private readonly hours: number) {}

  open(appuserid: number, eventid: number): string {
    const token = randomBytes(32).toString('hex');
    const endsAt = Date.now() + this.hours * HOUR;
    this.byToken.set(token, {appuserid, eventid, endsAt, renewableUntil: endsAt + 30 * DAY});
    return token;
  }

  living(token: string): Session | undefined {
    const session = this.byToken.get(token);
    return session && session.endsAt > Date.now() ? session : undefined;
  }

  /** A new token for an old one, which stays good for requests that are under way. */
  renew(token: string): string | undefined {
    const session = this.byToken.get(token);
    if (!session || session.renewableUntil < Date.now()) return undefined;
    const soon = Date.now() + MINUTE;
    session.endsAt = Math.min(session.endsAt, soon);
    session.renewableUntil = soon;
    return this.open(session.appuserid, session.eventid);
  }

  /** Ends one session, or without a token each, in a way that can still be renewed. */
  expire(token?: string): void {
    for (const [each, session] of this.byToken) {
      if (!token || each === token) session.endsAt = Date.now();
    }
  }

  /** Ends those of an account that is gone. */
  endOf(appuserid: number): void {
    for (const [each, session] of this.byToken) {
      if (session.appuserid === appuserid) this.byToken.delete(each);
    }
  }

  endAll(): void {
    this.byToken.clear();
  }
}
