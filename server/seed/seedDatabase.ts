/*
 * Runs the seeding steps one after another on a single Seed, which carries the database and the
 * options to all of them. Steps pass nothing to each other directly; a later one reads from the
 * tables what an earlier one wrote, as the plans do with the exhibitors. A new step therefore
 * belongs after those whose rows it reads.
 */
import {type Database} from '../tables/Table';
import {seedCommunities} from './communities';
import {seedCompanies} from './companies';
import {seedConversations} from './conversations';
import {seedDesigns} from './designs';
import {seedEvents} from './events';
import {seedFeed} from './feed';
import {seedForms} from './forms';
import {seedGames} from './games';
import {seedCheckIns, seedKiosk} from './kiosk';
import {seedNews} from './news';
import {seedPartnerDay} from './partnerDay';
import {seedPeople} from './people';
import {seedPersonal} from './personal';
import {seedPlaces} from './places';
import {seedProgramme} from './programme';
import {Seed, type SeedOptions} from './Seed';
import {seedSessionLife} from './sessionLife';
import {seedSpeakers} from './speakers';
import {seedTabs} from './tabs';
import {translateContent} from './translateContent';

/** In this order: access maps need the tabs, plans the exhibitors, and whatever people did the people. */
const steps = [
  seedEvents,
  seedTabs,
  seedForms,
  seedPeople,
  seedSpeakers,
  seedCompanies,
  seedPlaces,
  seedNews,
  seedProgramme,
  seedSessionLife,
  seedGames,
  seedFeed,
  seedCommunities,
  seedConversations,
  seedPersonal,
  seedKiosk,
  seedDesigns,
  seedCheckIns,
  seedPartnerDay,
  translateContent,
];

/** Fills the tables with the demo events. */
export function seedDatabase(db: Database, options: SeedOptions): void {
  const seed = new Seed(db, options);
  // Nothing is awaited, so steps must finish their work synchronously. One that throws stops those
  // after it.
  for (const step of steps) step(seed);
}
