/*
 * Tests the programme and the page of a session: places, check-in, reminders, changes by the
 * organisers, editing by a speaker, video, discussion and rating. Most tests begin with enter(),
 * which fills the shared phone and stops at the programme; the helpers after it work on that phone
 * and fail without it. Changes from outside go through change(), and lost or failed answers
 * through fault(), which has to be set before the step that it should hit.
 */
import {openPhone, type Phone, type TextKey} from './support/openPhone';

let phone: Phone;

afterEach(() => phone.close());

const shown = (text: string | RegExp) => phone.page.getByText(text).filter({visible: true}).last();

/**
 * This is called within the tests instead of a beforeEach, since one signs in as somebody else and
 * another has to prepare the page before it signs in.
 */
async function enter(name = 'ana'): Promise<void> {
  phone = await openPhone();
  await phone.signIn(name);
  await phone.openMenu(201);
}

/** The programme runs from yesterday to tomorrow. */
async function openTomorrow(track: string): Promise<void> {
  // Tabs with a digit in their name are the days. Counting starts at 0, so yesterday, today and
  // tomorrow are 0, 1 and 2.
  await phone.tap(phone.page.getByRole('tab', {name: /\d/}).nth(2));
  await phone.tap(phone.page.getByRole('tab', {name: track, exact: true}).filter({visible: true}));
}

/**
 * The title becomes a regular expression without anchors, so a part such as 'Opening keynote'
 * finds the whole card. Signs like ? or ( in a title would act as operators.
 */
const card = (title: string) =>
  phone.page
    .getByRole('button', {name: new RegExp(title)})
    .filter({visible: true})
    .last();
const open = (title: string) => phone.tap(card(title));

/** The organisers change a session, or drop it, and the app hears of it. */
async function change(row: object): Promise<void> {
  // The row is written before the network is reported lost and found, so that the app meets the
  // new data when it asks again. A row with nothing but its sessionid stands for a dropped
  // session.
  await phone.dev('row', {table: 'sessions', ...row});
  await phone.dev('touch');
  await phone.tell('network', false);
  await phone.tell('network', true);
}

/** A question's button, pressed in haste. */
const answer = (key: TextKey) => phone.button(key).dblclick();

it('takes a place once and gives it back, tells every reason against one, and checks in', async () => {
  await enter();
  await openTomorrow('Boat shed');
  await open('Reading the water');
  await phone.tap('kYesIConfirm');
  await phone.see('kRSVPOverlaping');
  await open('Five in a dinghy');
  await phone.see('kSessionFull');

  await open('Steering by stars');
  await phone.see('kRSVPWaitingListCancel');
  await answer('kYesText');
  await phone.miss('kRSVPWaitingListCancel');
  // Opening the card again shows what was kept: the question is now whether to take a place, no
  // longer whether to give one up.
  await open('Steering by stars');
  await answer('kYesIConfirm');
  await phone.see('kRSVPWaitingList');

  await phone.tap(phone.page.getByRole('tab', {name: 'Main hall', exact: true}).filter({visible: true}));
  await open('One hundred knots');
  await phone.tap('kYesIConfirm');
  await phone.see('kRSVPRestrictedTrack');
  // The place held here stands against 'One hundred knots'. Once it is given back, the
  // confirmation that was refused before goes through.
  await open('The splicing table');
  await phone.button('kCancelRSVPTitle').dblclick();
  await phone.miss('kCancelRSVPTitle');
  await open('One hundred knots');
  await answer('kYesIConfirm');
  await phone.see(phone.button('kCancelRSVPTitle'));

  // She is in at once, though the page has heard nothing yet of where she stands.
  await phone.tap(phone.button('kGoBack'));
  await phone.fault({match: 'session_user_info', status: 500, times: 2});
  await open('a film about a lock keeper');
  await phone.tap(phone.button('kCheckIn'));
  await phone.see(shown(/^Checked in/));
});

it('sets, moves and removes a reminder without touching another entry of the calendar', async () => {
  await enter();
  await openTomorrow('Main hall');
  /** Those at the time of the session. */
  const events = async () => {
    // The calendar is read anew at each call, and counts as empty while nothing has been stored.
    const text = await phone.page.evaluate(() => localStorage.getItem('morvella.calendarEvents') ?? '[]');
    const all = JSON.parse(text) as {id: string; title: string; startDate: string; alarmDates: string[]}[];
    // The renamed session still has 'lock keeper' in its title, so the filter finds it before and
    // after the change.
    return all.filter(({title}) => title === 'Dentist' || title.includes('lock keeper'));
  };
  await open('a film about a lock keeper');
  await phone.tap(phone.button('kAddToAgenda'));
  await phone.tap(phone.button('kSaveToCalendar'));
  await phone.see('kEventAdded');
  const [saved] = await events();
  // The copy differs from the session's entry in id and title alone. Its equal times would expose
  // an app that looks for its entry by time.
  const dentist = {...saved, id: 'dentist', title: 'Dentist'};
  await phone.page.evaluate(
    list => localStorage.setItem('morvella.calendarEvents', JSON.stringify(list)),
    [saved, dentist],
  );

  await phone.tap('kReminderSetNow');
  await phone.tap(phone.page.getByRole('button', {name: '20 minutes', exact: true}));
  await phone.tap(shown('20 minutes before the session'));
  await phone.tap(phone.page.getByRole('button', {name: '30 minutes', exact: true}));
  await phone.see(shown('30 minutes before the session'));
  const alarm = new Date(Date.parse(saved.startDate) - 1_800_000).toISOString();
  // Thirty minutes are 1 800 000 ms, so a start at 10:00 rings at 09:30. The list holds a single
  // alarm, as the one for 20 minutes was replaced, and the entry that was set again comes after
  // the dentist.
  expect(await events()).toEqual([dentist, {...saved, alarmDates: [alarm]}]);

  // It goes along when the session is moved, and says so on the open page.
  const starttime_gmt = new Date(Date.parse(saved.startDate) + 600_000).toISOString().slice(0, 19).replace('T', ' ');
  // The start moves by 600 000 ms, ten minutes, and loses its T and its fractions:
  // 2030-01-01T10:00:00.000Z becomes 2030-01-01 10:10:00.
  await change({sessionid: 2008, title: 'The film about a lock keeper, later', starttime_gmt});
  await phone.see(shown('The film about a lock keeper, later'));
  // The distance stays at 30 minutes though the start has moved.
  await phone.see(phone.page.getByText('30 minutes before the session', {exact: true}));
  await phone.tap(shown('30 minutes before the session'));
  await phone.tap('kRemoveReminder');
  await phone.see('kReminderSetNow');
  expect(await events()).toEqual([dentist]);
});

it('follows what the organisers change in the open session, and closes the page of one that they drop', async () => {
  await enter();
  await open('A mast in an afternoon');
  await phone.see('kSessionDetailsText');
  await change({sessionid: 2002, title: 'A mast before lunch'});
  await phone.see(shown('A mast before lunch'));
  // Without a title or any other field this drops the session, and the open page has to give way.
  await change({sessionid: 2002});
  await phone.see(shown('No Session Found'));
  await phone.miss('kSessionDetailsText');
});

it('lets a speaker change the own session and its files, of which none gets lost on the way', async () => {
  await enter('sam');
  await open('Opening keynote');
  await phone.tap(phone.button('kEdit'));
  const title = phone.field().first();
  await title.fill('Old boats, new wood');
  await phone.tap(phone.page.getByRole('button', {name: /^Delete keynote/}));
  // Waiting for the chooser and tapping start together; a wait begun after the tap could miss it.
  const [chooser] = await Promise.all([phone.page.waitForEvent('filechooser'), phone.tap(phone.button('kUploadFile'))]);
  await chooser.setFiles({name: 'planks.pdf', mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.4')});
  await phone.see(shown('planks.pdf'));

  // The upload fails at the first attempt. The form has to keep the new title, the added file and
  // the deletion, because the second attempt enters nothing again.
  await phone.fault({method: 'POST', match: 'files/sessions', status: 500});
  await phone.tap(phone.button('kSaveText'));
  await phone.tap(phone.button('kContinueText'));
  await phone.see('kSomethingWentWrongMsg');
  await phone.tap(phone.button('kSaveText'));
  // The second click comes while the saving may still be under way and must not disturb it.
  await phone.button('kContinueText').dblclick();
  await phone.see('kUpdatedSuccessfully');
  await phone.see(shown('Old boats, new wood'));
  await phone.see(shown('planks.pdf'));
  await phone.miss(shown(/^keynote/));
  // The question's sheet takes the button for itself until it has gone.
  await phone.miss(phone.button('kContinueText'));
  await phone.back();
  await phone.see(card('Old boats, new wood'));
});

it('plays a video on while the user browses', async () => {
  phone = await openPhone();
  // The demo event's clip is over before a slow machine has opened the next screen.
  await phone.page.addInitScript(() => {
    // An init script runs in documents that load after it was added, so it comes before the
    // sign-in.
    const {play} = HTMLMediaElement.prototype;
    // A plain function receives the media element as this, which an arrow function would not. The
    // original play still does the work and returns its promise.
    HTMLMediaElement.prototype.play = function loop(this: HTMLMediaElement) {
      this.loop = true;
      return play.call(this);
    };
  });
  await phone.signIn('ana');
  await phone.openMenu(201);
  await open('Opening keynote');
  await phone.tap(phone.page.getByRole('button', {name: 'Watch Video', exact: true}).first());
  await phone.tap(phone.button('kVideo'));
  await phone.see(shown(/Tap here to go back to the player/));
  await phone.tap(phone.button('kGoBack'));
  await phone.tap(phone.button('kGoBack'));
  await phone.miss('kSessionSpeakerText');
  await phone.openMenu(203);
  // The session's card is absent here, so the video button that follows belongs to playing on and
  // not to the session's own screen.
  await phone.miss(card('Opening keynote'));
  await phone.tap(phone.button('kVideo'));
  await phone.see('kWatchLiveText');
});

it('brings the discussion once answers come again, lists others with the same tag, and rates a session', async () => {
  await enter();
  // The discussion has to appear although an answer is cut off on the way.
  await phone.fault({match: 'session_user_info', cut: true});
  await open('Opening keynote');
  await phone.see(shown(/There is soup afterwards/));
  await phone.tap(phone.page.getByRole('button', {name: 'Rope', exact: true}).filter({visible: true}).last());
  await phone.see(card('The splicing table'));
  await phone.tap(phone.button('kGoBack'));

  await phone.tap(phone.button('kRateThisSessionText'));
  // The rating is chosen before the fault is set, so the fault meets the sending.
  await phone.tap(phone.page.getByRole('radio', {name: '4', exact: true}));
  // It counts, though its answer gets lost.
  await phone.fault({match: 'sessionratings', method: 'POST', cut: true});
  await phone.button('kSubmitText').dblclick();
  // The sheet stays open when the rating was refused.
  await phone.miss('kRateSessionSubtitle');
});
