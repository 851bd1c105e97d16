/*
 * Decides who may see or change the event's content tables, mostly through a guest flag or by
 * matching a key of the caller against the row's own id. The event table also has a hook that
 * stamps the event's settings, which is how devices learn of a change.
 */
import {eventRow} from '../domain/eventRows';
import {questTasks} from '../domain/quests';
import {type Call} from '../http/Call';
import {type AllRules} from '../tables/TableRules';
import {timeText} from '../times';

/** Devices load the content anew when this stamp has changed. */
function touchEvent(call: Call): void {
  call.db.eventsettings.change(call.eventSettings, {cachedon: timeText()});
}

export const contentRules: AllRules = {
  event: {
    shown: (call, event) => eventRow(call.db, event),
    // One column besides isautopublish_qa is enough to fail the test for the whole change, so a
    // speaker can't slip it in alongside.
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
};
