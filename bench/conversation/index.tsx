/*
 * Measures how long a conversation of 10,000 messages takes to open, against one of 50.
 * Preparation writes both to the local database and puts a promise of the two sides on window. A
 * side switches the page to its thread through the state setter that the page hands out while
 * rendering, then watches the document frame by frame until the newest message is there.
 */
import {NavigationContainer} from '@react-navigation/native';
import {registerRootComponent} from 'expo';
import {useState} from 'react';
import {SafeAreaProvider} from 'react-native-safe-area-context';
import {Provider} from 'react-redux';

import {PlainStack} from '@/core/navigation/testing/PlainStack';
import {createRealmObjects} from '@/core/storage/database';
import {ChatModel} from '@/core/storage/schemas/ChatModel';
import {Conversation} from '@/features/networking/components/Conversation';
import {chatTable, useChatInfo} from '@/features/networking/useChatInfo';
import {PlatformRoot} from '@/platform/PlatformRoot';
import {preparePlatform} from '@/platform/prepare';
import {store} from '@/state/store';

/** The messages of two conversations, by thread. */
const LONG = 1;
const SHORT = 2;
/**
 * The last message carries the number one below the count, which is how the end of an opening is
 * recognised: "Message 9999 of 1" or "Message 49 of 2".
 */
const counts: Record<number, number> = {[LONG]: 10_000, [SHORT]: 50};

const asNothing = () => Promise.resolve(true);
const sendNothing = () => Promise.resolve();

function Talk({chatthreadid}: {chatthreadid: number}) {
  // The real sendChat is taken out so that the spread doesn't pass it on; the senders given below
  // only resolve.
  const {sendChat: _sendChat, ...chat} = useChatInfo({chatthreadid, senderid: 1});
  return <Conversation {...chat} table={chatTable} sendText={asNothing} sendMedia={sendNothing} mayModerate={false} />;
}

/** Set once the page stands. */
let show: ((thread: number) => void) | undefined;

const nextFrame = () => new Promise(resolve => requestAnimationFrame(resolve));
const pause = (ms: number) => new Promise(resolve => setTimeout(resolve, ms));

function isShown(text: string): boolean {
  // The text must match whole, so "Message 4 of 2" isn't found in "Message 49 of 2". A bottom edge
  // at or above zero means scrolled out at the top or not laid out.
  const found = document.evaluate(`//*[text()="${text}"]`, document.body).iterateNext();
  return found instanceof Element && found.getBoundingClientRect().bottom > 0;
}

/** How long five openings take together, each until the newest message shows. */
async function open(thread: number): Promise<number> {
  // A side may be called before the page has rendered for the first time, when there is no setter
  // yet.
  while (!show) await nextFrame();
  let sum = 0;
  for (let round = 0; round < 5; round++) {
    const start = performance.now();
    show(thread);
    // At least one frame passes before the first look, so a round can't end before the page had a
    // chance to draw.
    do await nextFrame();
    while (!isShown(`Message ${counts[thread] - 1} of ${thread}`));
    sum += performance.now() - start;
    // The pauses lie outside the measured time. Going back to thread 0 in between takes the
    // conversation down, so the next round mounts it anew.
    await pause(200);
    show(0);
    await pause(200);
  }
  return sum;
}

const bench = {app: () => open(LONG), floor: () => open(SHORT)};

async function prepare(): Promise<typeof bench> {
  await preparePlatform();
  for (const thread of [LONG, SHORT]) {
    // Ids start at 100,000 and 200,000, so the threads stay apart while each has at most 100,000
    // messages. Senders alternate between 1 and 2, and messages are a minute apart, which makes
    // the highest index the newest: index 1 is sent at 2030-01-01 00:01:00.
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
  return bench;
}

// The promise is there at once, before the rows are written, so it has to be awaited.
Object.assign(window, {bench: prepare()});

function Page() {
  // Zero stands for no conversation.
  const [thread, setThread] = useState(0);
  show = setThread;
  return thread ? <Talk key={thread} chatthreadid={thread} /> : null;
}

registerRootComponent(function ConversationPage() {
  return (
    <SafeAreaProvider>
      <PlatformRoot>
        <Provider store={store}>
          <NavigationContainer>
            <PlainStack.Navigator>
              <PlainStack.Screen name="Page" component={Page} />
            </PlainStack.Navigator>
          </NavigationContainer>
        </Provider>
      </PlatformRoot>
    </SafeAreaProvider>
  );
});
