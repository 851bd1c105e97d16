import {timeText} from '../times';
import {type AnyRow, type Database} from '../tables/Table';
import {type AllRules} from '../tables/TableRules';
import {type Call} from '../http/Call';
import {eventRow} from '../services/eventRows';

/** Devices load the content anew when this stamp has changed. */
export function touchEvent(call: Call): void {
  call.db.eventsettings.change(call.eventSettings, {cachedon: timeText()});
}

export const contentRules: AllRules = {
  event: {
    shown: (call, event) => eventRow(call.db, event),
    mayChange: (call, _event, changes) =>
      Boolean(call.caller?.speakeridfk) && Object.keys(changes).every(column => column === 'isautopublish_qa'),
    changed: touchEvent,
  },
  news: {guest: true},
  doc_faqs: {guest: true},
  event_forms: {guest: true},
  interactivemap_locations: {guest: true},
  speaker: {
    mayManage: (call, speaker) => call.caller?.speakeridfk === speaker.speakerid,
  },
  exhibitors: {
    mayManage: (call, exhibitor) => call.caller?.exhibitoridfk === exhibitor.exhibitorid,
  },
  sponsor: {
    mayManage: (call, sponsor) => call.caller?.sponsoridfk === sponsor.sponsorid,
  },
  gamification_challenge: {
    guest: true,
    extras(call, challenge) {
      if (challenge.challengetype !== 'quest') return {};
      return {gamification_challenge_by_challengeidfk: questTasks(call, challenge.id)};
    },
  },
  poll_questions: {
    mayManage: (call, poll) => call.speaksAt(poll.sessionid),
    mayCreate: (call, poll) => poll.sessionid !== undefined && call.speaksAt(poll.sessionid),
  },
};

/** The tasks of a quest, without their answers. */
export function questTasks({db}: {db: Database}, questid: number): AnyRow[] {
  return db.gamification_challenge
    .filter(row => row.challengeidfk === questid)
    .sort((left, right) => left.displayorder - right.displayorder)
    .map(task => db.gamification_challenge.open(task));
}
