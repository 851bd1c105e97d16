/*
 * Controls what a person's row reveals and which of its columns can change, depending on whether
 * the caller is that person, kiosk staff, an administrator or somebody else. On reading, one
 * function picks and masks the stored columns while another adds interests, category names and
 * tickets from other tables. On writing, protected columns are dropped first, and further columns
 * are then derived from what is left.
 */
import {categoryNames, columnsOfAnswers, interestsOf, publicAnswers, shiftedFor, ticketsOf} from '../domain/people';
import {type Call} from '../http/Call';
import {type Row} from '../tables/schema';
import {type AnyRow} from '../tables/Table';
import {type AllRules, type Wish} from '../tables/TableRules';
import {once} from './once';

type Person = Row<'appuser'>;

/** Only an administrator changes what a person may do, how they sign in and whom they stand for. */
const fixed: ReadonlySet<string> = new Set<keyof Person>([
  'email',
  'isadmin',
  'issuperadmin',
  'isreviewer',
  'isactive',
  'isapproved',
  'userwaitlistmode',
  'usercategory',
  'gamification_teams',
  'exhibitoridfk',
  'sponsoridfk',
  'speakeridfk',
  'userqrstring',
  'externalqr',
  'oldqr',
  'comesfrom',
  'my_sessions',
  'formid',
]);

/** What the kiosk's staff may correct on somebody else's badge. */
const onBadge: ReadonlySet<string> = new Set(['firstname', 'lastname', 'username', 'responses', 'profileurl']);

/** What nobody but the person and the kiosk's staff sees. */
const ownMatters = [
  'userqrstring',
  'externalqr',
  'oldqr',
  'logindeviceid',
  'comesfrom',
  'userattachments',
  'form_values',
];

function shown(call: Call, person: Person, {fields}: Wish): AnyRow {
  // Comes before the kiosk check, so staff see their own row whole as well. A null my_sessions
  // becomes an empty list here; for everybody else the column is taken out.
  if (person.appuserid === call.me) return {...person, my_sessions: person.my_sessions ?? []};
  const {my_sessions: _own, ...row} = person;
  // Kiosk staff get the real address only if the request names the email field; otherwise it goes
  // through shiftedFor, as it does for other callers.
  if (call.isKioskStaff) return {...row, email: fields?.has('email') ? person.email : shiftedFor(call, person.email)};
  const open = Object.entries(row).filter(([column]) => !ownMatters.includes(column));
  return {
    ...Object.fromEntries(open),
    email: shiftedFor(call, person.email),
    responses: publicAnswers(person.responses),
  };
}

function extras(call: Call, person: Person, {fields, query}: Wish): AnyRow {
  const {db} = call;
  const interests = interestsOf(db, person.appuserid).map(interestid => ({interestid}));
  const isOwn = person.appuserid === call.me;
  if (!fields) {
    return {
      userinterests_by_appuserid: interests,
      usercategory_name: categoryNames(db, person),
      ...(isOwn && {my_tickets: ticketsOf(call, person)}),
    };
  }
  // From here on the request has named its fields, so the interests and categories are left out
  // unless the kiosk itself asks.
  if (!call.isKioskStaff) return {};
  const {eventid, userqrstring, oldqr, isadmin, jobtitle} = person;
  if (query.caller !== 'kiosk') return {userqrstring};
  return {
    eventid,
    userqrstring,
    oldqr,
    isadmin,
    jobtitle,
    usercategory_name: categoryNames(db, person),
    userinterests_by_appuserid: interests,
  };
}

export const peopleRules: AllRules = {
  appuser: {
    owner: 'appuserid',
    shown,
    extras,
    mayChange: (call, _person, changes) =>
      call.isKioskStaff && Object.keys(changes).every(column => onBadge.has(column)),
    change(call, person, changes) {
      // Protected columns are dropped silently instead of refusing the change, so a form that
      // sends the whole profile still saves the rest.
      const allowed = Object.entries(changes).filter(([column]) => call.isAdmin || !fixed.has(column));
      const complete: Partial<Person> = Object.fromEntries(allowed);
      if (typeof complete.responses === 'string') Object.assign(complete, columnsOfAnswers(complete.responses));
      const isRenamed = complete.firstname !== undefined || complete.lastname !== undefined;
      if (isRenamed && complete.username === undefined) {
        // With firstname 'Ana' sent and lastname 'Reis' stored, the username becomes 'Ana Reis'.
        // If the last name is null, join leaves 'Ana ' and trim removes the space.
        const names = [complete.firstname ?? person.firstname, complete.lastname ?? person.lastname];
        complete.username = names.join(' ').trim();
      }
      return complete;
    },
    remove: call => call.refuse(),
  },
  userinterests: {
    owner: 'appuserid',
    start(call) {
      if (call.body.unused === 1) call.db.userinterests.deleteWhere(row => row.appuserid === call.me);
    },
    create: once(db => db.userinterests, 'appuserid', 'interestid'),
  },
  tickets: {},
};
