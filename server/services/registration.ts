/*
 * Creates an attendee from the registration page in two writes: the row first, then the QR text,
 * which is built from the id the insert has given. Both checks come before the first write, so a
 * refused registration stores nothing.
 */
import {code} from '../domain/codes';
import {columnsOfAnswers, sameText} from '../domain/people';
import {Refusal} from '../http/Refusal';
import {type Row} from '../tables/schema';
import {type World} from '../World';

interface Registration {
  firstname: string;
  lastname: string;
  email: string;
  company: string;
}

/** A new attendee from the registration page. */
export function registerPerson(world: World, eventid: number, {company, ...names}: Registration): Row<'appuser'> {
  const {db} = world;
  if (!names.firstname || !/^[^\s@]+@[^\s@]+$/.test(names.email))
    throw new Refusal('A name and an e-mail address are needed.');
  // The address has to be new within this event; the same person may register for another.
  const isKnown = db.appuser.find(person => person.eventid === eventid && sameText(person.email, names.email));
  if (isKnown) throw new Refusal('This address is registered already.');
  const category = db.usercategories.find(row => row.eventid === eventid);
  const responses = JSON.stringify([
    {id: 'company', name: 'company', key: 'textinput', label: 'Company', value: company, isactive: true},
    {id: 'designation', name: 'designation', key: 'textinput', label: 'Job title', value: '', isactive: true},
  ]);
  // company is kept out of names and travels in responses. The columns read from those answers
  // come last and override the ones above.
  const person = db.appuser.insert({
    eventid,
    ...names,
    username: `${names.firstname} ${names.lastname}`.trim(),
    isactive: 1,
    isapproved: 1,
    isnetworking: 1,
    ismeetingavailable: 1,
    show_qr: 1,
    displayfullname: 1,
    language: 'en',
    usercategory: String(category?.id ?? ''),
    comesfrom: 'open_registration',
    passcode: world.newPasscode(),
    responses,
    ...columnsOfAnswers(responses),
  });
  return db.appuser.change(person, {userqrstring: code('U', person.appuserid)});
}
