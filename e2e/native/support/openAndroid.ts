import {readdirSync, readFileSync} from 'node:fs';
import {join} from 'node:path';
import {createContext, runInContext, Script} from 'node:vm';
import {buildSync} from 'esbuild';

import {english} from '@/core/language/english';
import {appAddresses} from '../../../server/pages/appAddresses';
import {translations} from '../../../server/seed/translations';
import {type Language, PATIENCE_MS, savedWhenAsked, signInLink, type TextKey} from '../../support/openPhone';
import {demoNow} from '../../support/signedInStart';
import {startServer} from '../../support/startServer';
import {testLines} from '../../support/testLines';
import {type World} from '../world';
import {type Drawn} from '../world/screen';
import {type Machine, startMachine} from './machine';

const EXPORT = 'build/android';
const SCRIPTS = join(EXPORT, '_expo/static/js/android');
const STORE_KEY = 'a'.repeat(32);

/** A gesture package asks the new architecture for something of the old one. */
const isKnown = (problem: string) => problem.includes("getViewManagerConfig('getConstants')");

/** The script that ships, and what stands around it. */
function compile(): Script[] {
  const {outputFiles} = buildSync({
    entryPoints: [join(__dirname, '../world/index.ts')],
    bundle: true,
    write: false,
    format: 'iife',
    globalName: 'world',
    target: 'es2022',
  });
  const [name] = readdirSync(SCRIPTS);
  return [
    new Script(outputFiles[0].text, {filename: 'world.js'}),
    new Script(readFileSync(join(SCRIPTS, name), 'utf8'), {filename: 'android.js'}),
  ];
}

let scripts: Script[] | undefined;

/** A text of the app, or one of the event's. */
type Text = TextKey | {text: string | RegExp};

/** The phone as a test holds it. What would go wrong on a real one fails the test when it ends. */
export interface AndroidPhone {
  base: string;
  /** The state around the app, and what the app did to it. */
  device: World['device'];
  /** Starts the app, or starts it anew with what it saved. */
  start(link?: string): Promise<void>;
  /** Starts the app by a link and signs somebody into the demo event. There it speaks the phone's language. */
  signIn(name: string, language?: Language): Promise<void>;
  /** The language in which the app is expected to speak from now on. */
  speak(language: Language): void;
  /** Waits for the visible text or label. */
  see(text: Text): Promise<Drawn>;
  /** Waits until it has gone. */
  miss(text: Text): Promise<void>;
  tap(text: Text | Drawn): Promise<void>;
  /** A link is tapped elsewhere while the app runs. */
  follow(link: string): void;
  /** What the camera or the gallery gives next. With `isUnheard` the app is gone by then. */
  holdPhoto(isUnheard?: boolean): void;
  /** Holds a code before the camera until the app shows this. */
  scan(code: string, expected: Text): Promise<void>;
  /** Lets the app do what it is about to do, and fails if something goes wrong meanwhile. */
  rest(milliseconds?: number): Promise<void>;
  /** Draws a finger over the view with this text. */
  drag(text: Text, x: number, y: number): Promise<void>;
  /** Scrolls what lies around this text to a place. */
  scroll(text: Text, x: number, y: number): Promise<void>;
  type(text: string): Promise<void>;
  /** Presses the keyboard's own button. */
  submit(): void;
  back(): void;
  /** Waits until this gives something. */
  until<Found>(what: string, look: (world: World) => Found | undefined | false): Promise<Found>;
  /** The system ends the activity and keeps the process; the app then comes back in the same one. */
  leaveAndReturn(): Promise<void>;
}

const open = new Set<() => Promise<void>>();

afterEach(async () => {
  const closing = Array.from(open, close => close());
  open.clear();
  await Promise.all(closing);
});

/** `locale` is the phone's language, in which the app then speaks within an event that has it. */
export async function openAndroid(locale = 'en-GB'): Promise<AndroidPhone> {
  scripts ??= compile();
  const server = await startServer({apiKey: 'phone', now: demoNow()});
  const problems = new Set<string>();
  const report = (problem: string) => {
    if (!isKnown(problem)) problems.add(problem);
  };
  const log: string[] = [];
  let dictionary: Record<string, string> = english.dynamic;
  const build = {
    API_KEY: 'phone',
    MR_APP_NAME: 'Morvella',
    X_CLIENT_NAME: 'morvella',
    ...appAddresses(`${server.base}/`),
  };
  const machine: Machine = await startMachine({
    locale,
    manifest: {name: 'Morvella', slug: 'morvella', extra: {build, bundleId: 'com.morvella.events'}},
    assets: join(EXPORT, 'assets'),
    report,
    log: (level, text) => {
      // The app may live with a failure, but not with a fault of its own.
      if (level === 'error' || /\b(Type|Reference|Range)Error\b/.test(text)) report(text);
      else log.push(text);
    },
    restart: () =>
      void setTimeout(() => {
        if (machine.hasOpenDatabase())
          report('The app started itself anew with an open database, which can stay locked');
        // The picker deletes the file of an open camera, which stays only when the whole process ends.
        if (world.device.isCameraOpen) machine.remove(`${machine.folder}/cache/ImagePicker`);
        // The activity keeps the link by which it was started.
        startProcess(world.device.link);
      }, 50),
  });

  // Its owner was asked for notifications before, so that nothing comes up by itself.
  const store = `${machine.folder}/files/morvella.nosync/values/values`;
  machine.keep('secrets', 'keyValueStoreKey', STORE_KEY);
  machine.keep(store, '', STORE_KEY);
  for (const [name, value] of Object.entries(savedWhenAsked)) machine.keep(store, name, value);

  let world: World;
  let endProcess = () => {};

  /** A process of the app: an engine of its own with the script that ships. */
  function startProcess(link?: string): void {
    endProcess();
    const timers = new Set<NodeJS.Timeout>();
    let isAlive = true;
    const timer =
      (begin: typeof setTimeout) =>
      (run: (...values: unknown[]) => void, time?: number, ...values: unknown[]) => {
        // An answer can still come after the end.
        if (!isAlive) return 0;
        const id = begin(() => isAlive && run(...values), time);
        timers.add(id);
        return Number(id);
      };
    const context = createContext({
      machine,
      surfaceWorld: runInContext('globalThis', createContext({})) as object,
      setTimeout: timer(setTimeout),
      setInterval: timer(setInterval as typeof setTimeout),
      ...{clearTimeout, clearInterval, atob, btoa, TextEncoder},
      process: {env: {NODE_ENV: 'production'}},
    });
    endProcess = () => {
      isAlive = false;
      timers.forEach(clearTimeout);
      machine.endProcess();
    };
    const [surroundings, app] = scripts ?? [];
    surroundings.runInContext(context);
    world = (runInContext('world', context) as {phone: World}).phone;
    world.device.link = link;
    app.runInContext(context);
    world.start();
  }

  async function until<Found>(what: string, look: (world: World) => Found | undefined | false): Promise<Found> {
    const lines = testLines();
    const end = Date.now() + PATIENCE_MS;
    while (Date.now() < end && !problems.size) {
      const found = look(world);
      if (found) return found;
      await new Promise(resolve => setTimeout(resolve, 20));
    }
    const seen = world.texts().filter(Boolean).join(' | ');
    const error = new Error(`Not seen: ${what}\nOn the screen: ${seen}\nLogged: ${log.slice(-10).join('\n')}`);
    error.stack = `${error.message}\n${lines}`;
    throw error;
  }

  const textOf = (what: Text) => (typeof what === 'string' ? dictionary[what] : what.text);

  const phone: AndroidPhone = {
    base: server.base,
    get device() {
      return world.device;
    },
    until,
    speak: language => {
      dictionary = {...english.dynamic, ...translations[language]};
    },
    see: what => until(String(textOf(what)), ({find}) => find(textOf(what))),
    start: async link => {
      startProcess(link);
      await until('anything', ({texts}) => texts().some(Boolean));
    },
    signIn: async (name, language = 'en') => {
      await phone.start(signInLink(name));
      await phone.tap(await until('the box', ({findRole}) => findRole('checkbox')));
      await phone.tap('kLoginText');
      phone.speak(language);
      await phone.see('kEventMenu');
    },
    tap: async what => {
      const view = await until(
        `what can be touched: ${'tag' in Object(what) ? 'a view' : String(textOf(what as Text))}`,
        ({find, isReachable}) => {
          const found = typeof what === 'object' && 'tag' in what ? what : find(textOf(what));
          return found && isReachable(found) && found;
        },
      );
      world.touch(view);
      await new Promise(resolve => setTimeout(resolve, 150));
    },
    miss: async what => void (await until(`the end of ${textOf(what)}`, ({find}) => !find(textOf(what)))),
    follow: link => world.emit('url', {url: link}),
    holdPhoto: (isUnheard = false) => {
      const path = `${machine.folder}/${machine.uuid()}.png`;
      machine.copy('src/assets/app/icon.png', path);
      world.device.photos.push({path, isUnheard});
    },
    scan: async (code, expected) => {
      let hasCamera = false;
      // The camera reports a code again and again.
      const reports = setInterval(() => (hasCamera = world.scan(code)), 500);
      await until(String(textOf(expected)), ({find}) => find(textOf(expected)))
        .catch((error: Error) => {
          throw hasCamera ? error : new Error(`The camera is off\n${error.message}`);
        })
        .finally(() => clearInterval(reports));
    },
    rest: async (milliseconds = 700) => {
      await new Promise(resolve => setTimeout(resolve, milliseconds));
      await until('a sound app', () => true);
    },
    drag: async (what, x, y) => world.drag(await phone.see(what), x, y),
    scroll: async (what, x, y) => world.scroll(await phone.see(what), x, y),
    type: async text => world.type(await until('a field', ({field}) => field()), text),
    submit: () => {
      const view = world.field();
      if (view) world.submit(view, String(view.props.text ?? ''));
    },
    back: () => world.back(),
    leaveAndReturn: async () => {
      world.emit('appStateDidChange', {app_state: 'background'});
      world.stop();
      await new Promise(resolve => setTimeout(resolve, 300));
      world.start(11);
      world.emit('appStateDidChange', {app_state: 'active'});
    },
  };
  open.add(async () => {
    endProcess();
    machine.close();
    await server.close();
    expect(Array.from(problems)).toEqual([]);
  });
  return phone;
}
