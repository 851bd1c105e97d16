import {code} from '../server/domain/codes';
import {openPhone, PATIENCE_MS, type Phone, type TextKey} from './support/openPhone';
import {closeTwo} from './support/openTwo';

const [ERIN, ADAM] = [9153, 9156];

let erin: Phone;
let adam: Phone;
afterEach(() => closeTwo(erin, adam));

const input = ({page}: Phone, name: string) => page.getByRole('textbox', {name, exact: true}).last();
const row = ({page}: Phone, text: string) =>
  page.getByRole('button').filter({hasText: text}).filter({visible: true}).first();

async function openStand(phone: Phone): Promise<void> {
  await phone.tap(phone.button('kEventMenu'));
  await phone.tap('kExhibitorDashboard');
  await phone.tap(phone.button('kEdit'));
}

const openSession = (title: string) => async (phone: Phone) => {
  await phone.openMenu(201);
  await phone.tap(row(phone, title));
  await phone.tap(phone.button('kEdit'));
};

const tab = ({page}: Phone, text: string) => page.getByRole('tab', {name: text}).last();

async function openLead(phone: Phone, name: string, type?: string): Promise<void> {
  await phone.tap(phone.button('kEventMenu'));
  await phone.tap(phone.button('KLeadRetrival'));
  await phone.tap(tab(phone, 'Leads'));
  if (type) await phone.tap(tab(phone, type));
  await phone.tap(row(phone, name));
}

async function scanWithoutNetwork(phone: Phone, visitor: number): Promise<void> {
  await phone.tap(phone.button('kEventMenu'));
  await phone.tap(phone.button('KLeadRetrival'));
  await phone.connect(false);
  await phone.tap(phone.button('kScanQRText'));
  await input(phone, 'Code').fill(code('U', visitor));
  await input(phone, 'Code').press('Enter');
  await phone.see('KLeadHasAdded');
}

async function sendWaiting(phone: Phone): Promise<void> {
  await phone.connect(true);
  await phone.tap(phone.button('KMyLeads'));
  await phone.tap(tab(phone, 'Offline'));
  await phone.tap(phone.button('kSyncAll'));
  await phone.miss(tab(phone, 'Offline'));
}

/** Goes back to the list, which is there sooner than the one that the saving may ask for. */
async function leaveWhileSaved(phone: Phone): Promise<void> {
  await phone.fault({match: 'myscans', delay: 2000});
  await phone.tap(phone.button('kDoneText'));
  await phone.back();
  await phone.see('kUpdatedSuccessfully');
}

async function openContact(phone: Phone): Promise<void> {
  await openLead(phone, 'Mia Stone', 'Others');
  await phone.tap(phone.button('kEdit'));
}

async function openProfile(phone: Phone): Promise<void> {
  await phone.tap(phone.button('kEventMenu'));
  await phone.tap(
    phone.page
      .getByRole('button')
      .filter({hasText: 'Erin Vale'})
      .filter({hasText: /my profile/i}),
  );
  await phone.tap(phone.button('kEdit'));
  await phone.tap('kContinueText');
}

/** The desk corrects what her badge says. */
async function openBadge(phone: Phone): Promise<void> {
  await phone.openMenu('kManageText');
  await phone.tap(phone.button('kKioskModeText'));
  await phone.tap(phone.button('kSkip'));
  await phone.tap(phone.button('kScanAQR'));
  await input(phone, 'Search by name').fill('Erin');
  await phone.tap(phone.button('kEdit'));
  for (const digit of '1357') await phone.tap(phone.page.getByRole('button', {name: digit, exact: true}));
}

const openTab = (name: string) => (phone: Phone) => phone.tap(phone.page.getByRole('tab', {name, exact: true}).last());
const fill = (name: string, text: string) => (phone: Phone) => input(phone, name).fill(text);

/** Changes the last coupon of the stand. */
const fillCoupon = (name: string, text: string) => async (phone: Phone) => {
  await phone.tap(phone.button('kEdit'));
  await fill(name, text)(phone);
  await phone.tap(phone.button('kUpdate'));
  await phone.see('kUpdatedSuccessfully');
  await phone.tap(phone.button('kGoBack'));
};

const save = (key: TextKey, says?: TextKey, then?: TextKey) => async (phone: Phone) => {
  await phone.tap(phone.button(key));
  if (then) await phone.tap(phone.button(then));
  if (says) await phone.see(says);
};

async function openNote(phone: Phone): Promise<void> {
  await phone.dev('row', {table: 'appuser_notes', id: 5599, appuserid: ERIN, note: 'Ask Sam'});
  await phone.tap(phone.button('kEventMenu'));
  await phone.tap(phone.button('kNotesText'));
  await phone.tap(row(phone, 'Ask Sam'));
  await phone.tap(phone.button('kEdit'));
}

const openPost = (link: string | undefined, text: string) => async (phone: Phone) => {
  if (link) await phone.tell('link', `harbour://demo/open/2417/${link}`);
  else await phone.openMenu('social');
  const words = phone.page.getByText(text).filter({visible: true}).first();
  await phone.wheelTo(words);
  await phone.tap(words);
  await phone.tap(phone.page.getByRole('button', {name: 'More', exact: true}).filter({visible: true}).first());
  await phone.tap('kEdit');
};

async function openSurvey(phone: Phone): Promise<void> {
  await phone.openMenu('survey');
  await phone.tap(row(phone, 'Your lunch'));
  await phone.tap(phone.button('kStart'));
}

type Steps = ((phone: Phone) => Promise<void>)[];

/** What Erin changes on her tablet, while her phone still shows how it was. */
const onTablet = (changed: object): Steps => [() => Promise.resolve(), phone => phone.dev('row', changed)];

const lunch = (...values: string[]) =>
  JSON.stringify(values.map((value, place) => ({key: 'textinput', id: `s${place}`, label: 'What?', value})));

/** What two people change of the same row, each with the page as it was before. */
const editors: [table: string, id: number, stored: string[], first: Steps, second: Steps][] = [
  [
    'exhibitors',
    1301,
    ['Tarline Knots', 'Twisted by hand.', 'Last bird\\",\\"couponabout\\":\\"Good again.'],
    [openStand, fill('Name', 'Tarline Knots'), fillCoupon('Title', 'Last bird'), save('kSaveText', 'kProfileUpdated')],
    [
      openStand,
      fill('About', 'Twisted by hand.'),
      fillCoupon('About it', 'Good again.'),
      save('kSaveText', 'kProfileUpdated'),
    ],
  ],
  [
    'sessions',
    2002,
    ['A mast before lunch', 'https://films.test/mast'],
    [
      openSession('A mast in an afternoon'),
      fill('Title', 'A mast before lunch'),
      save('kSaveText', 'kUpdatedSuccessfully', 'kContinueText'),
    ],
    [
      async phone => {
        await openSession('A mast in an afternoon')(phone);
        await fill('Video Gallery 1', 'https://films.test/mast')(phone);
        await phone.kill();
      },
      phone => phone.start(),
      openSession('A mast before lunch'),
      save('kSaveText', 'kUpdatedSuccessfully', 'kContinueText'),
    ],
  ],
  [
    'userscans',
    5704,
    ['],\\"value\\":\\"warm\\"', 'Wants a quote by Friday'],
    [
      phone => openLead(phone, 'Maren Sato'),
      fill('What was said', 'Wants a quote by Friday'),
      save('kDoneText', 'kUpdatedSuccessfully'),
    ],
    [
      phone => openLead(phone, 'Maren Sato'),
      phone => phone.tap(phone.page.getByRole('radio', {name: 'Warm'}).last()),
      save('kDoneText', 'kUpdatedSuccessfully'),
    ],
  ],
  [
    'userscans',
    5702,
    ['],\\"value\\":\\"hot\\"', 'Wants samples in blue.'],
    [
      phone => openLead(phone, 'Bea Holm'),
      fill('What was said', 'Wants samples in blue.'),
      save('kDoneText', 'kUpdatedSuccessfully'),
    ],
    [
      phone => scanWithoutNetwork(phone, 9211),
      phone => phone.tap(phone.page.getByRole('radio', {name: 'Hot'}).last()),
      save('kDoneText', 'kOfflineLeadSuccess'),
      sendWaiting,
    ],
  ],
  [
    'userscans',
    5705,
    ['],\\"value\\":\\"cold\\"', 'Comes back at noon.'],
    [
      phone => openLead(phone, 'Yuki Tanaka'),
      phone => phone.tap(phone.page.getByRole('radio', {name: 'Cold'}).last()),
      save('kDoneText', 'kUpdatedSuccessfully'),
    ],
    [phone => openLead(phone, 'Yuki Tanaka'), fill('What was said', 'Comes back at noon.'), leaveWhileSaved],
  ],
  [
    'external_leads',
    5801,
    ['+44 20 7946 0958', 'Keel & Daughters'],
    [openContact, fill('Phone', '+44 20 7946 0958'), save('kSaveText', 'kUpdatedSuccessfully')],
    [openContact, fill('Company', 'Keel & Daughters'), save('kSaveText', 'kUpdatedSuccessfully')],
  ],
  [
    'appuser',
    ERIN,
    ['Rope is in the family.', 'Tarline Knots Ltd'],
    [openBadge, fill('Company', 'Tarline Knots Ltd'), save('kUpdate')],
    [
      openProfile,
      fill('What brings you to the harbour?', 'Rope is in the family.'),
      phone => phone.tap('kContinueText'),
      save('kSaveText', 'kProfileUpdated'),
    ],
  ],
  [
    'appuser_notes',
    5599,
    ['tar.png', 'Ask Sam and Otto'],
    onTablet({table: 'appuser_notes', id: 5599, image: 'morvella/tar.png'}),
    [openNote, phone => phone.field('kAddYouNote').fill('Ask Sam and Otto'), save('kDoneText')],
  ],
  [
    'socialfeed',
    4010,
    ['tar.png', 'We splice all day.'],
    onTablet({table: 'socialfeed', socialfeedid: 4010, attachement1: 'morvella/tar.png'}),
    [
      openPost(undefined, 'We splice while you wait.'),
      phone => phone.field('kWriteAndPostText').fill('We splice all day.'),
      save('kUpdate'),
    ],
  ],
  [
    'communitypost',
    4413,
    ['How we hang', 'How we test ropes'],
    onTablet({table: 'communitypost', communitypostid: 4413, description: 'How we hang'}),
    [
      openPost('community?id=401', 'How we test'),
      phone => phone.field('kPostTitleText').fill('How we test ropes'),
      save('kUpdate', 'kUpdatedSuccessfully'),
    ],
  ],
  [
    'survey_response',
    6799,
    ['Soup', 'Two'],
    onTablet({table: 'survey_response', id: 6799, responses: lunch('Bread', 'Two')}),
    [openSurvey, phone => phone.field().fill('Soup'), save('kNextText'), save('kSubmitText', 'kCongratulations')],
  ],
  [
    'exhibitors',
    1301,
    ['Tarline Ropes and Knots', 'Knots for every boat.'],
    [openStand, fill('Name', 'Tarline Ropes and Knots'), save('kSaveText', 'kProfileUpdated')],
    // The form has a tab for her stand and one for herself, and she saves the latter first.
    [
      openProfile,
      openTab('Exhibitor'),
      fill('About', 'Knots for every boat.'),
      openTab('Personal'),
      phone => phone.tap('kContinueText'),
      phone => phone.tap('kContinueText'),
      save('kSaveText', 'kProfileUpdated'),
      save('kSaveText', 'kProfileUpdated'),
    ],
  ],
];

it('keeps what two people change of the same thing, each with an older page', async () => {
  erin = await openPhone();
  await erin.dev('row', {table: 'appuser', appuserid: ERIN, isadmin: true});
  await erin.dev('row', {table: 'appuser', appuserid: ADAM, exhibitoridfk: 1301});
  await erin.dev('row', {table: 'event_forms', formid: 3003, formjson: lunch('', '')});
  const answered = {appuserid: ERIN, formid: 3003, formnumber: 1, responses: lunch('Bread', 'One')};
  await erin.dev('row', {table: 'survey_response', id: 6799, ...answered});
  await erin.signIn('erin');
  adam = await erin.openAnother();
  await adam.signIn('adam');
  for (const [table, id, stored, [openFirst, ...first], [openSecond, ...second]] of editors) {
    await Promise.all([openFirst(adam), openSecond(erin)]);
    for (const step of first) await step(adam);
    for (const step of second) await step(erin);
    const missing = async () => {
      const found = await (await fetch(`${erin.base}/dev/row?table=${table}&id=${id}`)).text();
      return stored.filter(text => !found.includes(text));
    };
    // Some editors close while their change is still on its way.
    for (const end = Date.now() + PATIENCE_MS; Date.now() < end && (await missing()).length;) await erin.rest(100);
    expect(await missing()).toEqual([]);
    await Promise.all([erin.start(), adam.start()]);
  }
});
