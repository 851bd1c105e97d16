/*
 * Plays the life of a meeting with two phones open at once, so that what one user does can be
 * checked on the other's screen. Ana is signed in before each test, while the second phone starts
 * signed out and takes the user a test needs. A booking runs through openErin, chooseTomorrow and
 * schedule in that order, because each starts on the screen where the one before it ends. The id
 * that schedule returns then serves tapNotice, which opens that meeting on either phone.
 */
import {openPhone, type Phone} from './support/openPhone';

let ana: Phone;
let other: Phone;

beforeEach(async () => {
  // The demo server reports the replies that break off.
  jest.spyOn(console, 'error').mockImplementation();
  // The first phone has to exist before the second, which is opened from it.
  ana = await openPhone();
  await ana.signIn('ana');
  other = await ana.openAnother();
});
afterEach(async () => {
  // Closed in the reverse order of opening.
  await other.close();
  await ana.close();
});

/**
 * Only visible matches count, so a copy of the text in a hidden part of the page neither satisfies
 * a wait nor adds to a count.
 */
const shown = (phone: Phone, text: string | RegExp) =>
  phone.page.getByText(text, {exact: true}).filter({visible: true});
/**
 * The label begins with the start, as in "10:00 - 10:15". The anchor keeps '10:00' from matching a
 * slot that merely ends then. An empty time falls back to the digit pattern and matches whatever
 * slots there are.
 */
const slot = (phone: Phone, time: string) =>
  phone.page.getByRole('button', {name: new RegExp(`^${time || '\\d+:\\d+'} - `)});
/** The days that can be chosen; the last one is tomorrow. */
const days = (phone: Phone) => phone.page.getByRole('button', {name: /^\w+ \d+, \d{4}$/});

/** From a booth's page to the free times of one of its people. */
async function openErin(phone: Phone): Promise<void> {
  await phone.openMenu('exhibitor');
  await phone.see(shown(phone, 'Browse By Categories'));
  await phone.tap('kBrowseByText');
  // Waits for the categories to go before looking for the booth, so that the tap lands in the list
  // that replaces them.
  await phone.miss(shown(phone, 'Browse By Categories'));
  await phone.tap(phone.page.getByRole('button').filter({hasText: 'Tarline Ropes'}).filter({visible: true}).last());
  // The first visit completes a challenge.
  await phone.see(shown(phone, 'Rope first'));
  await phone.tap(phone.button('kClose'));
  // The challenge has to be gone before the next tap, or it could still cover the button.
  await phone.miss(shown(phone, 'Rope first'));
  await phone.tap(phone.button('kLetsMeetText'));
  await phone.tap(phone.page.getByRole('dialog').getByRole('button', {name: /^Erin Vale/}));
  await phone.see('kSelectDatePlaceholder');
}

async function chooseTomorrow(phone: Phone, time: string): Promise<void> {
  await phone.tap(days(phone).last());
  await phone.tap(slot(phone, time));
  await phone.tap(phone.button('kNextText'));
  await phone.see(phone.field('KMeetingTitle'));
}

/** Asks for the meeting and gives its id. */
async function schedule(phone: Phone): Promise<number> {
  // The wait begins before the press, since an answer that came before anybody listened would be
  // missed. It is awaited only after the double click.
  const answer = phone.page.waitForResponse(/schedule_meeting/);
  // Pressed in haste.
  await phone.button('kScheduleMeetingText').dblclick();
  // One answer is read, the first that matches, even if the double click should send two requests.
  const {resource} = (await (await answer).json()) as {resource: {id: number}[]};
  return resource[0].id;
}

/** A tap on the notice that a phone gets of a meeting. */
const tapNotice = (phone: Phone, type: string, associatedid: number) => phone.tell('push', {type, associatedid});

/** The user's meetings of tomorrow, the last day. */
async function openTomorrow(phone: Phone): Promise<void> {
  await phone.openMenu('meetings');
  // Day tabs are told from other tabs by the digit in their name.
  await phone.tap(phone.page.getByRole('tab', {name: /\d/}).filter({visible: true}).last());
}

it('is asked for at a booth, moved, accepted and rated', async () => {
  const title = 'Rope for a small boat';
  await openErin(ana);
  await chooseTomorrow(ana, '10:00');
  // Tried without a title first: the form must ask for it and stay open, so that the title can
  // then be filled in.
  await ana.tap(ana.button('kScheduleMeetingText'));
  await ana.see('kEnterMandatory');
  await ana.field('KMeetingTitle').fill(title);
  const id = await schedule(ana);
  await ana.see('KYouWillBeNotified');
  await ana.see(shown(ana, '10:00 - 10:15'));
  await other.signIn('erin');
  await tapNotice(other, 'meetingcreated', id);
  await other.see(shown(other, '10:00 - 10:15'));

  await ana.tap(ana.button('KEditMeeting'));
  await ana.see('KRescheduleMeeting');
  await chooseTomorrow(ana, '11:00');
  // Moving a meeting must keep its id. A new id would mean that a second meeting was made beside
  // the first.
  expect(await schedule(ana)).toBe(id);
  await ana.miss('KRescheduleMeeting');
  await ana.see(shown(ana, '11:00 - 11:15'));

  // What she reads there is no longer true, and nobody is bound by it.
  await other.tap('KAcceptMeeting');
  // Erin's phone still shows 10:00 while the meeting already stands at 11:00. Her first tap must
  // therefore be refused and bring the new time to her screen; only the next one accepts.
  await other.see('kMeetingSlotNotAvailable');
  await other.see(shown(other, '11:00 - 11:15'));
  await other.button('KAcceptMeeting').dblclick();
  await other.miss('KAcceptMeeting');
  await openTomorrow(other);
  await other.see(shown(other, title));
  // count() does not wait, so the line before has to see the title first. One entry shows that the
  // double click did not list the meeting twice.
  expect(await shown(other, title).count()).toBe(1);

  await tapNotice(ana, 'meetingaccepted', id);
  await ana.see('KMeetindScheduleandConfirm');
  // The meeting lies in the future here, so rating must not be offered yet.
  expect(await ana.button('kRateThisMeetingText').count()).toBe(0);
  await ana.tap(ana.button('kGoBack'));
  await ana.miss('KMeetingDetails');
  // Times are in seconds, not in the milliseconds of Date.now(). With endtime 1,000,000 the start
  // is 999,100, a quarter of an hour earlier, so the meeting has just ended and can be rated.
  const endtime = Math.floor(Date.now() / 1000);
  await ana.dev('row', {table: 'meeting_new', id, starttime: endtime - 900, endtime});
  await tapNotice(ana, 'meetingaccepted', id);
  await ana.see('KMeetingDateTimeOverDesc');
  await ana.tap(ana.button('kRateThisMeetingText'));
  await ana.tap(ana.page.getByRole('radio', {name: '4', exact: true}));
  await ana.button('kSubmitText').dblclick();
  // The sheet stays open when the rating was refused.
  await ana.miss(ana.button('kSubmitText'));
  await ana.tap(ana.button('kRateThisMeetingText'));
  await ana.see('kAlreadyRatedMeeting');
});

it('goes to one of two people who take the same time, and is booked once when the answer gets lost', async () => {
  await other.signIn('sam');
  // Both phones reach the form for 12:00 before either asks for it, so the time was still free
  // when each of them chose it.
  for (const phone of [ana, other]) {
    await openErin(phone);
    await chooseTomorrow(phone, '12:00');
    await phone.field('KMeetingTitle').fill('Rope at noon');
  }
  await schedule(other);
  await other.see('KYouWillBeNotified');
  await ana.tap(ana.button('kScheduleMeetingText'));
  await ana.see('kMeetingSlotNotAvailable');

  // Only the time is chosen again. The title is not typed a second time, and the search for it
  // below shows that it was kept.
  await ana.tap(ana.button('kChange'));
  await ana.tap(slot(ana, '13:00'));
  await ana.tap(ana.button('kNextText'));
  await ana.see(shown(ana, '13:00 - 13:15'));
  // Set only now, so that it hits this request and not the refused one before. The phone must
  // still report success although the answer breaks off.
  await ana.fault({match: 'schedule_meeting', cut: true});
  await ana.tap(ana.button('kScheduleMeetingText'));
  await ana.see('KYouWillBeNotified');
  // After a new start the list no longer rests on what the screen held, so a count of one speaks
  // for a single booking.
  await ana.start();
  await openTomorrow(ana);
  await ana.see(shown(ana, 'Rope at noon'));
  expect(await shown(ana, 'Rope at noon').count()).toBe(1);

  // Another one brings a day before the one that she looks at.
  const tabs = ana.page.getByRole('tab', {name: /\d/}).filter({visible: true});
  // Tomorrow is the second of two tabs. The added meeting lies 86,400 seconds, one day, back, so
  // its tab goes in front and tomorrow becomes the third, nth(2). The locator searches anew at
  // each use and so finds the added tab.
  expect(await tabs.count()).toBe(2);
  const starttime = Math.floor(Date.now() / 1000) - 86_400;
  const people = {user1: 9151, user2: 9152, createdby: 9152};
  const meeting = {title: 'Too early', status: 'accepted', starttime, endtime: starttime + 900, ...people};
  await ana.dev('row', {table: 'meeting_new', id: 2999, ...meeting});
  // The row was written behind the phone's back; losing and regaining the network is what brings
  // it to the screen.
  await ana.tell('network', false);
  await ana.tell('network', true);
  await ana.see(tabs.nth(2));
  await ana.see(shown(ana, 'Rope at noon'));
});

it('can be asked for only when the other side wants to', async () => {
  await other.signIn('sam');
  // The public meetings come a second late, which leaves time to measure the day tab before they
  // appear. Its height on the page must be the same afterwards, or a user would tap beside it.
  await other.fault({match: 'GET /api/get_common/publicmeetings', delay: 1000});
  await other.openMenu('meetings');
  const day = other.page.getByRole('tab', {name: /\d/}).first();
  await other.see(day);
  const place = await day.boundingBox();
  await other.see('kPublicMeetings');
  expect((await day.boundingBox())?.y).toBe(place?.y);
  await other.tap(other.button('kSettings'));
  await other.tap(other.button('KAddMoreText'));
  await other.tap(other.page.getByRole('button', {name: /^Select Weekday/}));
  await other.tap(other.page.getByRole('radio').last());
  for (const [end, time] of [
    ['From', '10:00'],
    ['To', '11:00'],
  ]) {
    await other.tap(other.page.getByRole('button', {name: new RegExp(`^${end}, `)}));
    await other.page.locator('input[type=time]').fill(time);
    await other.tap(other.page.getByRole('dialog').getByText('Confirm', {exact: true}));
    await other.see(other.page.getByRole('button', {name: `${end}, ${time}`}));
  }
  await other.tap(shown(other, 'Meeting Duration'));
  await other.tap(other.page.getByRole('radio', {name: '30 minutes'}));
  // Leaving the settings is what sends them, so the wait has to be set up before the tap. Ana may
  // look for times only once the answer is there.
  const saved = other.page.waitForResponse(/meeting_settings/);
  await other.tap(other.button('kGoBack'));
  await saved;

  await ana.tell('push', {type: 'connectionrequest', postedbyuserid: 9152});
  await ana.tap(ana.button('kLetsMeetText'));
  await ana.see('kSelectDatePlaceholder');
  expect(await days(ana).count()).toBe(1);
  await ana.tap(days(ana));
  await ana.see(slot(ana, '10:00'));
  // The list must hold exactly this one slot, whose half hour shows that the chosen duration was
  // applied, not the quarter of an hour seen elsewhere.
  expect(await slot(ana, '').allTextContents()).toEqual(['10:00 - 10:30']);
});

it('at a table is joined by whom its holder lets in, and left again', async () => {
  await tapNotice(ana, 'meetingcreated', 2041);
  await ana.see(shown(ana, 'Meeting Requests: 1'));
  // Pressed twice, yet the one request may add only one participant.
  await ana.button('kAcceptText').dblclick();
  await ana.see(shown(ana, 'Confirmed Participants: 3'));
  await ana.tap(ana.button('kGoBack'));
  await ana.miss('KMeetingDetails');

  await tapNotice(ana, 'meetingcreated', 2042);
  await ana.see(shown(ana, 'Is there a third oar?'));
  // Accepting is not enough when the table is full: the refusal must be shown.
  await ana.tap(ana.button('kAcceptText'));
  await ana.see('kMeetingRequestCapacityError');
  await ana.tap(ana.button('kGoBack'));
  await ana.miss('KMeetingDetails');

  await tapNotice(ana, 'meetingcreated', 2045);
  await ana.see('KYouWillBeNotified');
  await ana.button('KCancleMeeting').dblclick();
  await ana.miss('KMeetingDetails');
  // The same notice once more: the cancelled meeting must no longer be found, rather than be shown
  // from memory.
  await tapNotice(ana, 'meetingcreated', 2045);
  await ana.see('kNoDataFound');
});
