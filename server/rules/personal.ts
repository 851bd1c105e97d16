/*
 * Sets the rules for rows that belong to one person, such as bookmarks, seats, meetings and scans.
 * Tables name the owning column, and those whose rows come from the server refuse creation through
 * a shared function. Where a second row would be a duplicate, create hands back the existing one.
 * Seats, answers, booths and quests are worked out by the domain modules that the hooks call.
 */
import {changedAnswer, newAnswer} from '../domain/answers';
import {isOfBooth, maySeeScan, shownScan, team} from '../domain/booths';
import {changeMeeting} from '../domain/meetingChanges';
import {questProgress, questTeam} from '../domain/quests';
import {fillSeats, placeFor} from '../domain/rsvp';
import {type Call} from '../http/Call';
import {type AllRules} from '../tables/TableRules';
import {once} from './once';

/** Rows that only the server makes. */
const madeByServer = (call: Call) => call.refuse();

export const personalRules: AllRules = {
  bookmarks: {
    owner: 'appuserid',
    personal: ['appuserid'],
    create: once(db => db.bookmarks, 'appuserid', 'type', 'typeid'),
  },
  appuser_notes: {owner: 'appuserid', personal: ['appuserid']},
  notifications: {
    owner: 'sentto',
    personal: ['sentto'],
    create: madeByServer,
    // The list doesn't ask for them, and its sentences need them.
    extras: (_call, {typekey, relatedtext, postedbyusername, postedbyusernetworking}) => ({
      typekey,
      relatedtext,
      postedbyusername,
      postedbyusernetworking,
    }),
  },
  appuser_activity: {
    owner: 'appuserid',
    personal: ['appuserid'],
    // The row stays in the table and is only marked; void discards what change returns.
    remove: ({db}, row) => void db.appuser_activity.change(row, {isdeleted: 1}),
  },
  session_rsvp: {
    owner: 'appuserid',
    personal: ['appuserid'],
    // The spread comes first, so the place worked out by the server replaces an isrsvp that the
    // client sent.
    create: (call, values) => ({...values, isrsvp: placeFor(call, values.sessionid ?? 0)}),
    // Whether there is a seat is for the server to say.
    change: () => ({}),
    // Losing a row can free a seat, so the session's seats are filled again.
    removed: (call, row) => fillSeats(call, row.sessionid),
  },
  session_checkin: {
    owner: 'checkinbyid',
    // Managing check-ins and making them hang on two different organiser rights; holding one
    // doesn't give the other here.
    mayManage: call => call.mayOrganise('sessioncheckins_adminfeature'),
    mayCreate: call => call.mayOrganise('sessioncheckins_checkin'),
    create: once(db => db.session_checkin, 'checkinbyid', 'sessionid'),
  },
  meeting_new: {
    personal: ['user1', 'user2'],
    create: madeByServer,
    // Either side of the meeting may change it, whichever of the two columns holds them.
    mayChange: (call, meeting) => [meeting.user1, meeting.user2].includes(call.me),
    change: changeMeeting,
    remove: madeByServer,
  },
  meeting_settings: {
    owner: 'appuserid',
    personal: ['appuserid'],
    create({db}, values) {
      // Keeps one settings row per person: a second create changes the stored row and returns it
      // as existing.
      const existing = db.meeting_settings.find(row => row.appuserid === values.appuserid);
      return existing ? {existing: db.meeting_settings.change(existing, values)} : values;
    },
  },
  meetingrating: {owner: 'appuserid', personal: ['appuserid']},
  sessionratings: {owner: 'appuserid', personal: ['appuserid']},
  survey_response: {owner: 'appuserid', personal: ['appuserid'], create: newAnswer, change: changedAnswer},
  userscans: {
    owner: 'userid',
    visible: maySeeScan,
    shown: (call, scan) => ({...shownScan(call, scan)}),
    mayManage: isOfBooth,
  },
  external_leads: {
    owner: 'userid',
    visible: (call, lead) => team(call).includes(lead.userid),
    mayManage: (call, lead) => team(call).includes(lead.userid),
  },
  gamification_user_points_log: {
    personal: ['userid'],
    // Entries whose completed is anything but 1 stay hidden, even from the person they are about.
    visible: (_call, log) => log.completed === 1,
    create: madeByServer,
  },
  gamification_quest_response: {
    // Team membership is looked up per quest, so sharing a team in one quest opens no answers in
    // another.
    visible: (call, answer) => call.isAdmin || questTeam(call, answer.questid).includes(answer.userid),
    userIds: call => questTeam(call, call.number('questid')),
    replyExtras: questProgress,
    create: madeByServer,
  },
  ai_chatlogs: {owner: 'appuserid', personal: ['appuserid'], create: madeByServer},
  reported_contents: {
    owner: 'reported_by',
    personal: ['reported_by'],
    create: once(db => db.reported_contents, 'reported_by', 'type', 'typeid'),
  },
};
