/*
 * Compares opening a conversation of 10,000 messages with opening one of 50. Calling the exported
 * function writes the messages of both to the local database and returns the two sides without
 * running them. Each side shows its conversation on the shared stage, waits frame by frame until
 * the newest message is in view, and returns the mean of its rounds.
 */
import {createRealmObjects} from '@/core/storage/database';
import {ChatModel} from '@/core/storage/schemas/ChatModel';
import {Conversation} from '@/features/networking/components/Conversation';
import {chatTable, useChatInfo} from '@/features/networking/useChatInfo';
import {type Comparison} from './Comparison';
import {nextFrame, settle} from './moments';
import {show} from './stage';

/** The messages of two conversations, by thread. */
const LONG = 1;
const SHORT = 2;
const counts: Record<number, number> = {[LONG]: 10_000, [SHORT]: 50};
const OPENINGS = 5;

const asNothing = () => Promise.resolve(true);

function Talk({chatthreadid}: {chatthreadid: number}) {
  const chat = useChatInfo({chatthreadid, senderid: 1});
  return <Conversation {...chat} table={chatTable} partner={1} sendText={asNothing} sendMedia={asNothing} />;
}

/**
 * Functions rather than elements, so a conversation is created only when the stage renders it.
 */
const screens: Record<number, () => React.JSX.Element> = {
  [LONG]: () => <Talk chatthreadid={LONG} />,
  [SHORT]: () => <Talk chatthreadid={SHORT} />,
};

function isShown(text: string): boolean {
  const found = document.evaluate(`//*[text()="${text}"]`, document.body).iterateNext();
  // A bottom edge at or above zero means the message was scrolled out at the top or has no layout.
  return found instanceof Element && found.getBoundingClientRect().bottom > 0;
}

/** How long an opening takes on the average, until the newest message shows. */
async function open(thread: number): Promise<number> {
  let sum = 0;
  for (let round = 0; round < OPENINGS; round++) {
    const start = performance.now();
    // Not awaited, because the clock stops at the message being seen and not at the promise of the
    // stage.
    void show(screens[thread]);
    do await nextFrame();
    while (!isShown(`Message ${counts[thread] - 1} of ${thread}`));
    // Taken before settling and clearing, which would otherwise count as opening time.
    sum += performance.now() - start;
    await settle();
    await show();
  }
  return sum / OPENINGS;
}

/** A long conversation beside a short one. */
export function openConversation(): Comparison {
  for (const thread of [LONG, SHORT]) {
    // With ids from 100,000 and 200,000 the threads don't overlap. Times rise by a minute with the
    // index, so the newest is "Message 9999 of 1" or "Message 49 of 2", the text that ends a
    // round.
    const rows = Array.from({length: counts[thread]}, (_, index) => ({
      chatid: thread * 100_000 + index,
      eventid: 0,
      chatthreadid: thread,
      chattype: 'text',
      senderid: 1 + (index % 2),
      receiverid: 2 - (index % 2),
      message: `Message ${index} of ${thread}`,
      sendon: new Date(Date.UTC(2030, 0, 1) + index * 60_000).toISOString().slice(0, 19).replace('T', ' '),
      isread: 1,
      senddate: '01 Jan, 2030',
      sendtime: '08:00 am',
    }));
    createRealmObjects(ChatModel, rows);
  }
  return {app: () => open(LONG), floor: () => open(SHORT)};
}
