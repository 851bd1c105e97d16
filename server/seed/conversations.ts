/*
 * Fills the event with private chats, support chats and meetings, mostly around Ana. Small helpers
 * inside the functions write the common columns, and the last argument overrides them for special
 * cases. Ages are given in minutes before now, and each thread is created before its messages,
 * with the age of its newest message repeated by hand. Thread 5001 is the one that addMessages
 * continues later.
 */
import {type Row} from '../tables/schema';
import {timeOf} from '../times';
import {document, HARBOUR, people, type Seed} from './Seed';

const {ana, sam, erin, adam, otto} = people;

/**
 * For pictures and videos this path is the message itself; the words beside them go into
 * mediacaption.
 */
const media = (name: string) => `morvella/${HARBOUR}/chatmedia/${name}`;

/** A long conversation: who writes, and what. "s" is Sam. */
const talk = `s Good morning! Did the rain get you?
a Only from the ankles down.
s That is what quays are for.
a Are you ready for the keynote?
s I have slides. Eleven, and one of them is a dog.
a Then nothing can go wrong.
s Do you still have that piece of larch?
a The dark one? It holds my window open.
s I need it. On stage.
a My window needs it too.
s I will bring you a brick.
a Deal.
s Which tram do you take?
a The 15. I am on it now.
s Wave when you pass the bridge.
a I waved. A lady waved back.
s That was my mother.
a She looked kind.
s She is. Until you touch her boat.
a Noted.
s Did you see the turbine report?
a I wrote half of it.
s Ah. It is very good, that half.
a Which half did you read?
s The one with pictures.
a Also mine.
s Lunch after the keynote?
a If the soup is still there.
s Otto keeps two bowls for us.
a You planned this.
s I build boats. I plan everything.
a And the church door?
s That was luck.
a Luck has good hinges.
s I will use that sentence on stage.`.split('\n');

export function seedConversations(seed: Seed): void {
  const {db} = seed;
  // The sender is also the one who asked for the contact. The minutes have to equal those of the
  // newest message in the thread, since nothing derives updateon from the messages: 5002 says 18,
  // as its last line does.
  const thread = (
    chatthreadid: number,
    senderid: number,
    receiverid: number,
    minutes: number,
    more: Partial<Row<'chatthread'>> = {},
  ) =>
    db.chatthread.insert({
      chatthreadid,
      eventid: HARBOUR,
      senderid,
      receiverid,
      newrequesterid: senderid,
      newrequesterstatus: 'accepted',
      blockstatus: 'no',
      updateon: seed.ago(minutes),
      createdon: seed.ago(minutes + 2000),
      ...more,
    });
  // Returns the inserted row, because a reply needs its chatid. Messages count as read unless the
  // caller says otherwise.
  const write = (
    chatthreadid: number,
    senderid: number,
    receiverid: number,
    minutes: number,
    message: string,
    more: Partial<Row<'chat'>> = {},
  ) => {
    const sendon = seed.ago(minutes);
    return db.chat.insert({
      eventid: HARBOUR,
      chatthreadid,
      chattype: 'text',
      senderid,
      receiverid,
      message,
      sendon,
      isread: 1,
      createdon: sendon,
      ...more,
    });
  };

  thread(5001, ana, sam, 25);
  // The 35 lines are 15 minutes apart, from 600 down to 90 minutes ago. One more would land at 75,
  // behind the picture, the video and the file that follow below.
  talk.forEach((line, index) => {
    // Any line that does not begin with 's ' is Ana's. The two characters in front are cut off
    // afterwards, so each line needs exactly one letter and one space.
    const isSam = line.startsWith('s ');
    write(5001, isSam ? sam : ana, isSam ? ana : sam, 600 - index * 15, line.slice(2));
  });
  write(5001, sam, ana, 90, media('larch.png'), {chattype: 'image', mediacaption: 'Her little brother'});
  write(5001, ana, sam, 84, media('window.mp4'), {chattype: 'video'});
  write(5001, sam, ana, 76, document('keynote_order.pdf'), {chattype: 'file', mediacaption: 'Order of slides'});
  // The row keeps its text; only deletedby marks it as removed by Ana.
  write(5001, ana, sam, 60, 'Wrong window, sorry.', {deletedby: ana});
  const question = write(5001, ana, sam, 58, 'Save me a seat in the first row?');
  write(5001, sam, ana, 50, 'Second row. The first one gets wet.', {parentid: question.chatid});
  write(5001, ana, sam, 25, 'On my way.');

  // The last two messages are unread and go to Ana, so this thread has something new for her.
  thread(5002, erin, ana, 18);
  write(5002, ana, erin, 240, 'How much hemp line do you have here?');
  write(5002, erin, ana, 235, 'More than I can carry. Why?');
  write(5002, ana, erin, 230, 'Two hundred metres for the research boat.');
  write(5002, erin, ana, 20, 'Found it. Booth A12, under the table.', {isread: 0});
  write(5002, erin, ana, 18, 'Bring the small car. Or a big friend.', {isread: 0});

  // Three threads that are not plain conversations: a request by Ana, a request to Ana that she
  // has not read, and one that she has blocked.
  thread(5003, ana, 9211, 130, {newrequesterstatus: 'requested'});
  write(5003, ana, 9211, 130, 'Hello! I saw your flood maps. Coffee at gate 2?');
  thread(5004, 9212, ana, 40, {newrequesterstatus: 'requested'});
  write(5004, 9212, ana, 40, 'Do you measure the Douro as well? I have a bridge there.', {isread: 0});
  thread(5005, 9213, ana, 1400, {blockstatus: 'yes', blockby: ana});
  write(5005, 9213, ana, 1410, 'Buy my boat. Last chance.');
  write(5005, 9213, ana, 1400, 'Very last chance.');

  // A support chat has no thread; the e-mail address ties its messages together. The unixtimestamp
  // is in milliseconds here, while community comments divide by 1000.
  const support = (useremail: string, minutes: number, message: string, more: Partial<Row<'supportchat'>> = {}) => {
    const senton = seed.ago(minutes);
    db.supportchat.insert({
      eventid: HARBOUR,
      useremail,
      chattype: 'text',
      message,
      senton,
      unixtimestamp: timeOf(senton),
      createdon: senton,
      device: 'android.other-phone',
      ...more,
    });
  };
  // Spread over the defaults, it turns a message into one from the staff and clears the device.
  // The useremail stays that of the guest, which keeps the answer in the same conversation.
  const answer = {isadminsent: 1, adminuserid: adam, device: ''};
  support('ana@demo.test', 200, 'Where is the cloakroom?', {isread: 1});
  support('ana@demo.test', 195, 'Left of the entrance, behind the blue door. It is free.', answer);
  support('ana@demo.test', 30, 'Thank you! Is the blue door locked at night?');
  support('otto@demo.test', 900, 'My badge says “Weiß”, and I am Weiss.', {isread: 1});
  support('otto@demo.test', 890, 'We print you a new one. Come to the front desk.', {...answer, isread: 1});
  support('otto@demo.test', 880, 'This conversation was closed.', {...answer, chattype: 'closed', isread: 1});
  support('captain@elsewhere.test', 75, 'Can I moor here with eleven metres?');

  // Runs last, but uses none of the rows above; Otto is handed over as the cook.
  seedMeetings(seed, otto);
}

function seedMeetings(seed: Seed, cook: number): void {
  const {db} = seed;
  const meeting = (
    id: number,
    from: string,
    user1: number,
    user2: number,
    title: string,
    status: string,
    more: Partial<Row<'meeting_new'>> = {},
  ) => {
    // The table keeps seconds, so the milliseconds are divided by 1000, and adding 900 makes each
    // meeting 15 minutes long.
    const starttime = timeOf(from) / 1000;
    db.meeting_new.insert({
      id,
      eventid: HARBOUR,
      starttime,
      endtime: starttime + 900,
      title,
      user1,
      user2,
      createdby: user1,
      updatedby: user1,
      status,
      location: 'Table 3',
      linked_track: 2256,
      ...more,
    });
  };
  // The creator is user1, and updatedby is the same person unless overridden. Here Erin accepted,
  // so the last change is hers.
  meeting(5301, seed.around(75), ana, erin, 'Rope for the research boat', 'accepted', {updatedby: erin});
  meeting(5302, seed.around(180), sam, ana, 'The dark piece of larch', 'scheduled', {
    location: 'Boat shed',
    linked_track: null,
  });
  meeting(5303, seed.around(125), 9214, ana, 'Sensors for our lock', 'scheduled', {
    location: 'Table 5',
    linked_track: 2266,
  });
  meeting(5304, seed.around(190), ana, cook, 'Soup logistics', 'cancelled', {updatedby: cook});
  // Erin's settings repeat the same from and till for the days 1 to 7, stored as JSON text.
  db.meeting_settings.insert({
    id: 5351,
    eventid: HARBOUR,
    appuserid: erin,
    duration: 15,
    breaktime: 5,
    schedule: JSON.stringify([1, 2, 3, 4, 5, 6, 7].map(day => ({day, from: 540, till: 1140}))),
    timezone: 'Europe/Lisbon',
  });
}
