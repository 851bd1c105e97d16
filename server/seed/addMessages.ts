import {type Database} from '../tables/Table';
import {timeText} from '../times';
import {HARBOUR, people} from './Seed';

const thread = 5001;
const group = 405;
const {ana, sam} = people;

/** More new messages than a device gets on one page when it comes back. */
export function addMessages(db: Database): void {
  const now = timeText();
  for (let number = 1; number <= 35; number++) {
    const message = `Message ${number} of 35 while you were away.`;
    db.chat.insert({
      eventid: HARBOUR,
      chatthreadid: thread,
      chattype: 'text',
      senderid: sam,
      receiverid: ana,
      message,
      // Ten in a second: more than a page of them could not be told apart by their time.
      sendon: timeText(Date.now() - Math.floor((35 - number) / 10) * 1000),
    });
    db.communitypostcomment.insert({
      eventid: HARBOUR,
      communitycategoryidfk: group,
      commentedby: sam,
      comments: message,
      mediatype: 'text',
      unixtimestamp: Math.floor(Date.now() / 1000),
    });
  }
  const conversation = db.chatthread.get(thread);
  if (conversation) db.chatthread.change(conversation, {updateon: now});
}
