import {type Database} from '../tables/Table';
import {seedEvents} from './events';
import {seedForms} from './forms';
import {seedPeople} from './people';
import {Seed, type SeedOptions} from './Seed';
import {seedTabs} from './tabs';

/** Fills the tables with the demo events. Access maps need the tabs, and people their forms. */
export function seedDatabase(db: Database, options: SeedOptions): void {
  const seed = new Seed(db, options);
  seedEvents(seed);
  seedTabs(seed);
  seedForms(seed);
  seedPeople(seed);
}
