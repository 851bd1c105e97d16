/*
 * Builds a second event beside the main one: five people, one day with four sessions, a speaker,
 * an exhibitor and a quiz that earns points. The rows find each other by fixed ids. Sessions name
 * the track, two of the people name the speaker and the exhibitor that are inserted further down,
 * and the challenge names both the quiz and a session. The category 311 that the people share
 * comes from seedPeople.
 */
import {field, options} from './forms';
import {addPerson} from './people';
import {document, image, PARTNERS, type Seed} from './Seed';

/** The second event: small, in French, and stricter about who comes in and how. */
export function seedPartnerDay(seed: Seed): void {
  const {db} = seed;
  // Spread first into each account, so an account can still replace a field. The null formid is
  // needed because addPerson would otherwise fill in 3009 from its defaults.
  const person = {eventid: PARTNERS, usercategory: '311', formid: null};
  // The same address also exists in the main event, under 9151. The two rows differ in appuserid
  // and eventid, so an address alone does not identify a person.
  addPerson(seed, 'ana@demo.test', {
    ...person,
    appuserid: 9171,
    name: 'Ana Ferreira',
    work: ['Water engineer', 'Tidewell', 'Portugal'],
    answers: {isnetworking: 1},
    speakeridfk: 1221,
  });
  addPerson(seed, 'erin@demo.test', {
    ...person,
    appuserid: 9173,
    name: 'Erin Vale',
    // The event wants complete profiles, and hers lacks the company.
    work: ['Sales', '', 'Portugal'],
    exhibitoridfk: 1321,
  });
  addPerson(seed, 'adam@demo.test', {
    ...person,
    appuserid: 9174,
    name: 'Adam Reis',
    work: ['Head of the forum', 'Harbour Makers', 'Portugal'],
    isadmin: true,
  });
  addPerson(seed, 'otto@demo.test', {
    ...person,
    appuserid: 9175,
    name: 'Otto Weiss',
    work: ['Ship’s cook', 'Tall Ship Aurora', 'Norway'],
    logindeviceid: 'android.other-phone',
  });
  // This person has no address. The phone number is passed as a column of its own, not as an
  // answer of the form.
  addPerson(seed, null, {
    ...person,
    appuserid: 9172,
    name: 'Pia Ramos',
    work: ['Dock worker', 'Port of Lisbon', 'Portugal'],
    phone: '+1 202 555 0172',
  });

  db.scheduledates.insert({scheduledateid: 2291, eventid: PARTNERS, apptabid: 251, scheduledate: seed.day(20)});
  db.tracks.insert({
    scheduletrackid: 2295,
    eventid: PARTNERS,
    scheduledateid: 2291,
    trackname: 'Salle des pilotes',
    displayorder: 1,
  });
  // Callers give only times of day; the date is day 20, the same as the schedule date above. A
  // call without speakers gets a fresh empty list.
  const session = (sessionid: number, title: string, from: string, till: string, speakerids: number[] = []) =>
    db.sessions.insert({
      sessionid,
      eventid: PARTNERS,
      apptabid: 251,
      scheduletrackid: 2295,
      title,
      description: 'Une heure, du café, et les plans sur la table.',
      sessiontype: 'general',
      checkintype: 'selfcheckin',
      starttime_gmt: seed.at(20, from),
      endtime_gmt: seed.at(20, till),
      location: 'Salle des pilotes',
      speakerids,
      exhibitorids: [],
      sponsorids: [],
      allowrating: 1,
      backgroundcolor: '#E4E0F3',
      settings: {allow_rsvp_cancellation: true},
    });
  session(2101, 'What comes next year', '09:30', '10:30');
  session(2102, 'The river in numbers', '10:45', '11:30', [1221]);
  session(2103, 'The new slipway', '11:45', '12:30');
  session(2104, 'Lunch on board', '13:00', '15:00');

  const picture = image('speakers/ana-ferreira', PARTNERS);
  db.speaker.insert({
    speakerid: 1221,
    eventid: PARTNERS,
    firstname: 'Ana',
    lastname: 'Ferreira',
    position: 'Water engineer',
    company: 'Tidewell',
    country: 'Portugal',
    categorytitle: '',
    description: 'Ana mesure ce que le fleuve apporte et ce que la mer emporte.',
    profileimage: picture,
    profilethumbimage: picture,
    featured: 1,
    enablechat: 1,
    file1: document('river.pdf', PARTNERS),
  });
  // The picture files carry the number 1301, which this company has in the main event, although
  // its id here is 1321.
  const logo = image('exhibitors/x1301', PARTNERS);
  db.exhibitors.insert({
    exhibitorid: 1321,
    eventid: PARTNERS,
    name: 'Tarline Ropes',
    booth: 'P1',
    about: 'Des cordes pour chaque noeud.',
    industry: 'Rigging',
    country: 'Portugal',
    categories: ['Rope'],
    subcategories: [],
    profileimage: logo,
    profilethumbimage: logo,
    bannerimage: image('exhibitors/banner1301', PARTNERS),
    displayorder: 1,
    featured: true,
    featured_order: 1,
    isactive: true,
    responses: '[]',
  });

  const quiz = [
    field('radiobuttons', 't1', 'Quelle est la longueur de la nouvelle cale ?', {
      required: true,
      options: options('40 m', '60 m', '90 m'),
    }),
    field('radiobuttons', 't2', 'Qui la construit ?', {required: true, options: options('Slipway Nine', 'Fjordworks')}),
  ];
  // The answers are keyed by the field ids t1 and t2 and repeat the text of an option, so renaming
  // an option means changing it here as well.
  db.event_forms.insert({
    formid: 3021,
    eventid: PARTNERS,
    formtype: 'trivia',
    formname: 'Quiz de la cale',
    formnumber: 1,
    ispublished: 1,
    formjson: JSON.stringify(quiz),
    answers: {t1: '60 m', t2: 'Slipway Nine'},
  });
  // Two questions at ten points make 20 at most. The window closes at the midnight that ends day
  // 20, the day of the sessions.
  db.gamification_challenge.insert({
    id: 6051,
    eventid: PARTNERS,
    challengetype: 'trivia',
    challengename: 'Quiz de la cale',
    challengedesc: 'Dix points par bonne réponse.',
    rewardtype: 'point',
    points: 10,
    trigger_rule: '{"criteria":1}',
    showpopup: 1,
    relatedid: 3021,
    sessionid: 2101,
    settings_json: {startdate: seed.at(-1, '00:00'), enddate: seed.at(21, '00:00')},
    isactive: 1,
    displayorder: 1,
  });
}
