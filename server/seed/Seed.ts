import {type Database} from '../tables/Table';
import {DAY, localTime, MINUTE, momentOf, timeText} from '../times';

export interface SeedOptions {
  /** The moment around which the demo days lie. */
  now: number;
  attendees: number;
  /** Advertisements that open over the event by themselves. */
  surprises: boolean;
  passcode: () => string;
}

const zone = 'Europe/Lisbon';

/** What the seed modules share: the tables, and times that move with the day of the start. */
export class Seed {
  constructor(
    readonly db: Database,
    readonly options: SeedOptions,
  ) {}

  /** The day so many days from today, as the event's clocks count. */
  day(offset: number): string {
    return localTime(this.options.now + offset * DAY, zone).slice(0, 10);
  }

  /** A time of such a day on the event's clocks, in UTC. */
  at(offset: number, time: string): string {
    return timeText(momentOf(`${this.day(offset)} ${time}:00`, zone));
  }

  ago(minutes: number): string {
    return timeText(this.options.now - minutes * MINUTE);
  }

  /** So many minutes from now, on a full five minutes. */
  around(minutes: number): string {
    const step = 5 * MINUTE;
    return timeText(Math.round((this.options.now + minutes * MINUTE) / step) * step);
  }
}

/** The id of the event that most of the demo is about. */
export const HARBOUR = 2417;
export const PARTNERS = 2418;
/** Not open yet: guests can look, and nobody can sign in. */
export const WINTER_CAMP = 2419;

/** Those who have something to say in the demo event. */
export const people: Record<string, number> = {
  ana: 9151,
  sam: 9152,
  erin: 9153,
  erik: 9154,
  sara: 9155,
  adam: 9156,
  otto: 9161,
};

/** The rows of a table that is written as a text, with "|" between the cells. */
export function rows(text: string): string[][] {
  const lines = text.trim().split('\n');
  return lines.map(line => line.split('|').map(cell => cell.trim()));
}

export function image(name: string, eventid = HARBOUR): string {
  return `morvella/${eventid}/images/${name}.png`;
}

export function document(name: string, eventid = HARBOUR): string {
  return `morvella/${eventid}/documents/${name}`;
}

/** A name as a file's name, without accents. */
export function slug(name: string): string {
  const plain = name.normalize('NFD').replace(/[\u0300-\u036f]/g, '');
  return plain.toLowerCase().replace(/[^a-z]+/g, '-');
}
