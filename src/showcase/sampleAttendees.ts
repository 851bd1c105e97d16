/*
 * Makes a thousand attendees, an event and a signed-in user, and puts them into a store of their
 * own. Everything is derived from the attendee's number, so each start gives the same people. The
 * sample store takes the app's present state once, lays the samples over it and answers every
 * action with the state it has.
 */
import {configureStore} from '@reduxjs/toolkit';

import {type AttendeeRecord} from '@/core/records/attendeeRecords';
import {type EventRecord} from '@/core/records/eventRecords';
import {store} from '@/state/store';

const COUNT = 1000;
const firstNames = ['Ana', 'Bartholomew', 'Chidi', 'Dagny', 'Émile', 'Fatima', 'Li', 'Oluwaseun', 'Zoë'];
const lastNames = ['Ruiz', 'Featherstonehaugh-Cholmondeley', 'Okafor', 'Lund', 'Õunapuu', 'al-Rashid', 'Wu'];
const jobs = ['Head of Partnerships', 'Engineer', 'Student', 'Senior Vice President, Sustainable Infrastructure'];
const companies = ['Lumen', 'Northern Lights Cooperative', 'Ö'];
/**
 * Goes around the list, so any number from 0 up finds an entry.
 */
const ofList = <Item>(list: Item[], place: number) => list[place % list.length];

export function portrait(place: number): string {
  // Steps of 47 set neighbours clearly apart: 9 gives 423 % 360 = 63. The sums below may pass 360,
  // which hsl takes as a further turn.
  const hue = (place * 47) % 360;
  const head = `<circle cx="50" cy="40" r="18" fill="hsl(${hue},40%,80%)"/>`;
  const body = `<circle cx="50" cy="100" r="38" fill="hsl(${hue + 160},50%,35%)"/>`;
  const ground = `<rect width="100" height="100" fill="hsl(${hue + 30},50%,55%)"/>`;
  const picture = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 100 100">${ground}${head}${body}</svg>`;
  // Encoding is needed because the percent signs within hsl would otherwise be read as escapes in
  // the URL.
  return `data:image/svg+xml,${encodeURIComponent(picture)}`;
}

/**
 * Different divisors leave out different fields, so that many combinations occur. Number 12 is
 * Dagny al-Rashid of Lumen, with a video but neither job nor picture. Nine first and seven last
 * names repeat after 63 people, so full names are not unique.
 */
function sample(appuserid: number): AttendeeRecord {
  const firstname = ofList(firstNames, appuserid);
  const lastname = ofList(lastNames, appuserid);
  return {
    appuserid,
    firstname,
    lastname,
    username: `${firstname} ${lastname}`,
    jobtitle: appuserid % 6 ? ofList(jobs, appuserid) : undefined,
    institution: appuserid % 5 ? ofList(companies, appuserid) : undefined,
    profileurl: appuserid % 3 ? portrait(appuserid) : undefined,
    videourl: appuserid % 4 ? undefined : 'video.mp4',
    usercategory: ofList(['', '1', '1,2,3'], appuserid),
    isnetworking: appuserid % 8 !== 0,
    isinvisible: false,
  };
}

const entities = Object.fromEntries(Array.from({length: COUNT}, (_none, place) => [place + 1, sample(place + 1)]));
const userCategories = ['Visitor', 'Speaker', 'Press'].map((groupname, place) => ({id: place + 1, groupname}));

const eventInfo: EventRecord = {
  eventid: 0,
  eventname: 'Harbour Makers Forum',
  eventstartdate: '2027-03-08',
  eventenddate: '2027-03-10',
  country: 'Portugal',
  imgpaths: {icon: portrait(9)},
};

/**
 * Object keys are strings, and whole numbers among them come in ascending order, so this is 1 to
 * 1000.
 */
export const sampleIds = Object.keys(entities).map(Number);

/** A state that stays as it is, so that the showcase changes nothing in the saved one. */
export const sampleStore = configureStore({
  // The default is evaluated when Redux first calls with no state. After that the same object
  // comes back for any action.
  reducer: (state = withSamples()) => state,
  // Both checks walk through the state in development, which takes time with so many attendees.
  middleware: getDefault => getDefault({immutableCheck: false, serializableCheck: false}),
});

function withSamples() {
  const state = store.getState();
  return {
    ...state,
    appAttendees: {...state.appAttendees, ids: sampleIds, entities},
    appEvent: {...state.appEvent, userCategories, eventInfo},
    appUser: {...state.appUser, isLoggedIn: true, userInfo: {...entities[1], show_qr: true}},
  };
}
