/*
 * Creates the interests, the categories and the people of the main event: a set of named accounts,
 * and a crowd of attendees whose number is an option. Both go through addPerson, which turns a
 * short description into a full row by laying defaults, form answers and the account's own columns
 * over each other, and then adds a row for each interest. The partner event uses addPerson too.
 * Ids are fixed numbers that other seeds repeat: named accounts start at 9151, the crowd at 9211.
 */
import {dice, pick} from '../dice';
import {code} from '../domain/codes';
import {columnsOfAnswers} from '../domain/people';
import {type Row} from '../tables/schema';
import {accessMap} from './access';
import {answeredProfile} from './forms';
import {document, HARBOUR, image, PARTNERS, type Seed, slug} from './Seed';

type Person = Row<'appuser'>;

/**
 * Likes and the interest answers refer to these ids. The category is null for interests that stand
 * outside a group.
 */
const interests: [id: number, name: string, category: string | null][] = [
  [351, 'Rope', 'Materials'],
  [352, 'Wood', 'Materials'],
  [353, 'Sailcloth', 'Materials'],
  [354, 'Boat building', 'Craft'],
  [355, 'Navigation', 'Craft'],
  [356, 'Tidal energy', 'Craft'],
  [357, 'Sea shanties', null],
  [358, 'Anything that floats', null],
];

/**
 * The ids return as text in usercategory, joined by commas when a person is in several, as in
 * '301,302'. Badge templates and one ad use them as well.
 */
const categories: [id: number, name: string, type: string, isinternal: number][] = [
  [301, 'Delegates', 'attendee', 0],
  [302, 'Workshop guests', 'attendee', 0],
  [303, 'Crew', 'attendee', 1],
  [304, 'Speakers', 'speaker', 0],
  [305, 'Exhibitors', 'exhibitor', 0],
  [306, 'Partners', 'sponsor', 0],
];

/**
 * The lowest layer of a person: addPerson spreads it first, so later layers can replace any of
 * these values.
 */
const usual: Partial<Person> = {
  isactive: 1,
  isapproved: 1,
  isnetworking: 1,
  ismeetingavailable: 1,
  show_qr: 1,
  show_email: 1,
  show_social: 1,
  displayfullname: 1,
  language: 'en',
  comesfrom: 'open_registration',
  formid: 3009,
  formsettings: {formlayout: 'sectionwise', profileimage_visibility: 'optional'},
};

/**
 * Name, work, answers and likes are instructions for addPerson, which takes them out before the
 * insert. What remains goes into the row as it is.
 */
interface Account extends Partial<Person> {
  appuserid: number;
  name: string;
  work?: [title: string, company: string, country?: string];
  answers?: Record<string, unknown>;
  likes?: number[];
}

/** The named accounts of the demo event, by the part of their address before "@demo.test". */
function accounts(seed: Seed): Record<string, Account> {
  const access = (grants = {}) => accessMap(seed.db, HARBOUR, grants);
  const checkIns = ['manageattendees_adminfeature', 'sessioncheckins_adminfeature'];
  // Turns names into a map of true values and adds the two check-in features to whatever is asked
  // for, so one name gives three entries.
  const features = (...names: string[]) => Object.fromEntries([...checkIns, ...names].map(name => [name, true]));
  // Has to be spread before features, so that a named right flips from false to true and the
  // others stay off; the other way round the false values would win. 9157 can thus check people in
  // but not out, and 9160 the reverse, plus the kiosk.
  const noFeatures = {
    manageattendees_checkin: false,
    manageattendees_checkout: false,
    sessioncheckins_checkin: false,
    sessioncheckins_checkout: false,
    kioskmode_adminfeature: false,
  };
  // The key becomes the first part of the address. Some accounts show a special state: 9158 is on
  // the waiting list, 9159 is inactive, 9162 has neither work nor picture, and 9163 is invisible.
  // seedCheckIns passes over the first two.
  return {
    ana: {
      appuserid: 9151,
      name: 'Ana Ferreira',
      work: ['Water engineer', 'Tidewell', 'Portugal'],
      answers: {
        biography: 'I measure what the river brings and what the sea takes. On Sundays I row.',
        phonenumber: '+1 202 555 0143',
        interest: [351, 354],
        isnetworking: 1,
        website: 'https://tidewell.test',
        role: 'owner',
        boatname: 'Gaivota',
        boatlength: '6',
        portfolio: [document('gaivota_lines.pdf')],
      },
      likes: [351, 354],
      phone: '+1 202 555 0143',
      coverimage: image('appusers/cover1'),
      location: '38.7100,-9.1300',
      userattachments: document('welcome.pdf'),
      usercategory: '301,302',
      gamification_teams: '61',
      my_sessions: [2009],
      access: access(),
    },
    sam: {
      appuserid: 9152,
      name: 'Sam Okoye',
      work: ['Boat builder', 'Slipway Nine', 'Nigeria'],
      answers: {
        biography: 'Old wood, new boats. Ask me about larch.',
        phonenumber: '+1 202 555 0144',
        interest: [352, 354, 355],
        isnetworking: 1,
        website: 'https://slipwaynine.test',
        linkedin: 'sam-okoye-boats',
        role: 'builder',
        yard: 'Slipway Nine',
      },
      likes: [352, 354, 355],
      phone: '+1 202 555 0144',
      usercategory: '304',
      speakeridfk: 1201,
      videourl: image('appusers/sam').replace('.png', '.mp4'),
      audiourl: image('appusers/sam').replace('.png', '.wav'),
      location: '38.7102,-9.1311',
      gamification_teams: '61',
      access: access(),
    },
    erin: {
      appuserid: 9153,
      name: 'Erin Vale',
      work: ['Sales', 'Tarline Ropes', 'Portugal'],
      answers: {
        biography: 'Twelve millimetres, forty colours.',
        interest: [351, 353],
        isnetworking: 1,
        role: 'visitor',
      },
      likes: [351, 353],
      usercategory: '305',
      exhibitoridfk: 1301,
      location: '38.7098,-9.1305',
      access: access({leads: true}),
    },
    erik: {
      appuserid: 9154,
      name: 'Erik Sand',
      work: ['Rope maker', 'Tarline Ropes', 'Norway'],
      likes: [351],
      usercategory: '305',
      exhibitoridfk: 1301,
      access: access({leads: true}),
    },
    sara: {
      appuserid: 9155,
      name: 'Sara Lind',
      work: ['Head of partnerships', 'Bluecrane Energy', 'Norway'],
      answers: {biography: 'The tide turns four times a day. So do our turbines.', interest: [356], isnetworking: 1},
      likes: [356, 355],
      usercategory: '306',
      sponsoridfk: 1401,
      access: access({leads: true}),
    },
    adam: {
      appuserid: 9156,
      name: 'Adam Reis',
      work: ['Head of the forum', 'Harbour Makers', 'Portugal'],
      likes: [357, 358],
      usercategory: '303',
      isadmin: true,
    },
    olga: {
      appuserid: 9157,
      name: 'Olga Brandt',
      work: ['Front desk', 'Harbour Makers', 'Portugal'],
      usercategory: '303',
      access: access({
        adminfeatures: {...noFeatures, ...features('manageattendees_checkin', 'sessioncheckins_checkin')},
      }),
    },
    will: {
      appuserid: 9158,
      name: 'Will Hart',
      work: ['Deck hand', 'Tall Ship Aurora', 'Ireland'],
      usercategory: '301',
      userwaitlistmode: 1,
    },
    dina: {
      appuserid: 9159,
      name: 'Dina Costa',
      work: ['Sail maker', 'Loft & Line', 'Portugal'],
      usercategory: '301',
      isactive: 0,
    },
    omar: {
      appuserid: 9160,
      name: 'Omar Haddad',
      work: ['Door and kiosk', 'Harbour Makers', 'Morocco'],
      usercategory: '303',
      access: access({
        adminfeatures: {
          ...noFeatures,
          ...features('manageattendees_checkout', 'sessioncheckins_checkout', 'kioskmode_adminfeature'),
        },
      }),
    },
    otto: {
      appuserid: 9161,
      name: 'Otto Weiss',
      work: ['Ship’s cook', 'Tall Ship Aurora', 'Norway'],
      likes: [357],
      usercategory: '301',
      access: access(),
    },
    nora: {
      appuserid: 9162,
      name: 'Nora Quinn',
      usercategory: '301',
      isnetworking: 0,
      profileurl: null,
      access: access(),
    },
    ivy: {
      appuserid: 9163,
      name: 'Ivy Tan',
      work: ['Naval historian', 'Maritime Archive', 'Japan'],
      likes: [355],
      usercategory: '301',
      isinvisible: 1,
      access: access(),
    },
  };
}

export function addPerson(seed: Seed, email: string | null, account: Account & {eventid?: number}): Person {
  const {db} = seed;
  const {name, work, answers, likes = [], ...columns} = account;
  const eventid = account.eventid ?? HARBOUR;
  // Only the first word is the first name: 'Bea Holm' gives 'Bea' and 'Holm', and a single word
  // leaves the last name empty.
  const [firstname = '', ...rest] = name.split(' ');
  const [designation, company, country] = work ?? [];
  // Work decides whether there is a filled-in form at all. Without it responses is null, any
  // answers are ignored, and no columns are derived from them.
  const responses = work ? answeredProfile({designation, company, country, ...answers}, ['phonenumber']) : null;
  const picture = image(`appusers/${slug(name)}`);
  // The order of the spreads is the rule of precedence: defaults, values worked out here, columns
  // from the answers, then the account's own columns. So profileurl: null removes the picture, and
  // isnetworking: 0 holds even when the answers say 1. The two dates come after columns, so an
  // account cannot set them.
  const person = db.appuser.insert({
    ...usual,
    eventid,
    email,
    firstname,
    lastname: rest.join(' '),
    username: name,
    profileurl: picture,
    userqrstring: code('U', account.appuserid),
    passcode: seed.options.passcode(),
    responses,
    ...(responses && columnsOfAnswers(responses)),
    ...columns,
    createdon: seed.at(-40, '10:00'),
    updatedon: seed.at(-2, '08:00'),
  });
  for (const interestid of likes) db.userinterests.insert({eventid, appuserid: person.appuserid, interestid});
  return person;
}

const firstNames =
  'Bea Noé Maren Tomás Yuki Ifeoma Lars Inês Karim Aoife Joana Pablo Signe Rui Fatima Hugo Mei Kofi Clara Niamh Diego Amina Sven Leonor Kenji Chidi Elsa Bruno Salma Finn Luz Ingrid Jonas Marta Idris Freya Nuno Hana Emil Sofia'.split(
    ' ',
  );
const lastNames =
  'Holm Silva Okafor Berg Tanaka Moreau Byrne Alaoui Duarte Lunde Rojas Pinto Keane Adeyemi Sato Vidal Nilsen Matos Dubois Amrani Walsh Prado Haugen Teles'.split(
    ' ',
  );
const titles = [
  'Sail maker',
  'Harbour pilot',
  'Rigger',
  'Marine biologist',
  'Naval architect',
  'Boat owner',
  'Ferry captain',
  'Lock keeper',
  'Wood scientist',
  'Teacher',
  'Tide modeller',
  'Museum curator',
];
const companies = [
  'Loft & Line',
  'Port of Lisbon',
  'Northwind Rigging',
  'Institute of the Sea',
  'Keel & Co',
  'Tall Ship Aurora',
  'River School',
  'Cork & Copper',
  'Maritime Archive',
  'Estuary Lab',
];
const countries = ['Portugal', 'Norway', 'France', 'Nigeria', 'Morocco', 'Ireland', 'Japan', 'Chile'];

/** Made-up attendees, the same ones at every start. */
function addCrowd(seed: Seed): void {
  // The fixed start value makes the rolls repeat. The people therefore depend on the number and
  // order of the roll() calls below: one call more, or two swapped, changes those who come after
  // it.
  const roll = dice(2417);
  const access = accessMap(seed.db, HARBOUR);
  for (let index = 0; index < seed.options.attendees; index++) {
    const round = Math.floor(index / firstNames.length);
    const firstname = firstNames[index % firstNames.length] ?? '';
    // Round counts how often the 40 first names have been used up, and it shifts the pairs so that
    // a first name meets another last name the next time. Index 0 is Bea Holm; index 40 has round
    // 1 and (280 + 5) % 24 = 21, which gives Bea Prado.
    const lastname = lastNames[(index * 7 + round * 5) % lastNames.length] ?? '';
    // Other seeds write ids from 9211 to 9220 out by hand, so a crowd of fewer than ten leaves
    // references without a person.
    const appuserid = 9211 + index;
    // Three picks, but the Set drops repeats, so a person has one to three interests and no double
    // rows in userinterests.
    const likes = [...new Set([pick(interests, roll())[0], pick(interests, roll())[0], pick(interests, roll())[0]])];
    // Round 0 adds nothing and later rounds add their number, which keeps addresses apart when a
    // full name comes round again. NFD splits a letter from its accent and the replace drops the
    // accent, so Noé becomes Noe.
    const email = `${firstname}.${lastname}${round || ''}@demo.test`.normalize('NFD').replace(/[\u0300-\u036f]/g, '');
    // The fields roll in the order in which they are written. A location takes two more rolls, but
    // only when its first is below 0.6; rolls of 0.5 give '38.7100,-9.1300'. Spreading false adds
    // nothing and leaves the picture in place.
    addPerson(seed, email.toLowerCase(), {
      appuserid,
      name: `${firstname} ${lastname}`,
      work: [pick(titles, roll()), pick(companies, roll()), pick(countries, roll())],
      answers: {interest: likes, isnetworking: 1, role: 'visitor'},
      likes,
      ...(roll() < 0.15 && {profileurl: null}),
      usercategory: roll() < 0.25 ? '301,302' : '301',
      gamification_teams: roll() < 0.5 ? '61' : '62',
      isnetworking: roll() < 0.92 ? 1 : 0,
      ismeetingavailable: roll() < 0.9 ? 1 : 0,
      location: roll() < 0.6 ? `${(38.7 + roll() / 50).toFixed(4)},${(-9.14 + roll() / 50).toFixed(4)}` : null,
      access,
    });
  }
}

export function seedPeople(seed: Seed): void {
  const {db} = seed;
  for (const [interestid, interest, category_name] of interests) {
    db.interests.insert({interestid, eventid: HARBOUR, interest, category_name});
  }
  for (const [id, groupname, type, isinternal] of categories) {
    db.usercategories.insert({id, eventid: HARBOUR, groupname, type, isinternal});
  }
  // seedPartnerDay gives this id to its people and creates no category itself.
  db.usercategories.insert({id: 311, eventid: PARTNERS, groupname: 'Partenaires', type: 'attendee'});
  for (const [name, account] of Object.entries(accounts(seed))) addPerson(seed, `${name}@demo.test`, account);
  addCrowd(seed);
}
