const PAGE = 1000;

const answers = {company: 'Tidewell', designation: 'Boat builder', phonenumber: '+351 555 0143', country: 'Portugal'};
/** Real forms are ten times as long, which would only make the fetching slower. */
const form = Array.from({length: 2}, (_, place) => ({
  id: `field${place}`,
  name: `field${place}`,
  key: 'textinput',
  label: '<en>What brings you?</en><fr>Qu’est-ce qui vous amène ?</fr>',
  isactive: true,
  value: '',
}));

const person = (appuserid: number) => ({
  appuserid,
  email: `person${appuserid}@demo.test`,
  username: `Person ${appuserid}`,
  firstname: 'Person',
  lastname: `${appuserid}`,
  usercategory: '301',
  profileurl: `morvella/2417/images/appusers/${appuserid}.png`,
  externalqr: null,
  comesfrom: 'open_registration',
  form_values: JSON.stringify(answers),
  responses: JSON.stringify(form),
  formid: 3009,
  eventid: 2417,
  userqrstring: `HMF-U-${appuserid}`,
  oldqr: null,
  isadmin: false,
  jobtitle: 'Boat builder',
  usercategory_name: 'Delegates',
  userinterests_by_appuserid: [{interestid: 351}],
  tickets_by_appuser_access: [{ticketname: 'All days'}],
});

const written = new Map<string, Uint8Array<ArrayBuffer>>();

/** A page of an event with so many attendees, written once, so that nobody who measures waits for it. */
export function kioskPage(offset: number, count: number): Uint8Array<ArrayBuffer> {
  const key = `${offset}/${count}`;
  let page = written.get(key);
  if (!page) {
    const rows = Array.from({length: Math.min(PAGE, count - offset)}, (_, place) => person(offset + place));
    page = new TextEncoder().encode(JSON.stringify({resource: rows, meta: {count}}));
    written.set(key, page);
  }
  return page;
}
