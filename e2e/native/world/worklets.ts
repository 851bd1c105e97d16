/*
 * Carries values and calls between the app's engine and the surface's, both of which live in one
 * process. A create function turns a value into a reference, and `copies` keeps behind it a
 * function that builds the value in whichever engine reads it. Scheduled calls read their
 * references on a timer in the target engine; synchronous ones run at once. `installWorklets`
 * hands each engine its module, and `installReanimated` adds the drawing: changed properties go to
 * `animate`, while events of views come back through `listeners`. The unpackers must be loaded
 * before a worklet is read on the surface.
 */
import {removeLacking} from './engine';
import {host} from './host';
import {animate, type Drawn, isView, onEvent, type Props, sizeOf} from './screen';

/*
 * Animations and gestures run in an engine of their own, which shares nothing with the app's: every value that a
 * function takes along is copied over, and a function that was not made for it can't be called there. This does what
 * the package's native part does between the two; what it writes itself in TypeScript runs as it is.
 */

type World = typeof globalThis & Record<string, unknown>;
type Call = (...values: unknown[]) => unknown;

/**
 * `kind` is also the runtime's id in the calls below, and the surface sees its own as
 * `__RUNTIME_KIND`.
 */
interface Realm {
  kind: number;
  world: World;
}

const app: Realm = {kind: 1, world: globalThis as World};
/**
 * The second engine's global object must have been put on the app's globals before this module
 * loads. It is taken off again right after, so that the app's code can't reach over.
 */
const surface: Realm = {kind: 2, world: (globalThis as World).surfaceWorld as World};
delete app.world.surfaceWorld;

/** A copied value: what it is in either engine. */
type Copy = (realm: Realm) => unknown;
const copies = new WeakMap<object, Copy>();

/**
 * The reference is made with the `Object` of the engine that will hold it. It carries nothing but
 * a mark; the value is found through `copies`, which lets go of it together with the reference.
 */
function refer(realm: Realm, copy: Copy): object {
  const reference = new realm.world.Object() as Record<string, unknown>;
  reference.__serializableRef = true;
  copies.set(reference, copy);
  return reference;
}

/**
 * Undefined may come bare, but null may not: it has no entry in `copies` and throws, so it has to
 * pass through `createSerializableNull`.
 */
function copyOf(reference: unknown): Copy {
  if (reference === undefined) return () => undefined;
  const copy = copies.get(reference as object);
  if (!copy) throw new Error('[Worklets] Expected a copied value');
  return copy;
}

/** Makes the value once for each engine. */
function once(copy: Copy): Copy {
  const made = new Map<Realm, unknown>();
  return realm => {
    // Asks `has` instead of looking at the value, because a copy may rightly be undefined.
    if (!made.has(realm)) made.set(realm, copy(realm));
    return made.get(realm);
  };
}

const listCopy = (list: unknown[]): Copy => {
  // The references are looked up now, so an item that wasn't copied throws while the list is being
  // created and not in a later turn.
  const items = Array.from(list, copyOf);
  return ({world, kind}) => world.Array.from(items, item => item({world, kind}));
};

/**
 * `source` is the object that the members were taken from, and serves to recognise a view.
 * `opaque` hides a view's fields from `Object.entries`, so a copy would come out empty, and
 * `isView` would no longer know it.
 */
function objectCopy(members: object, source?: unknown): Copy {
  // A view is the same in both.
  if (isView(source)) return () => source;
  const items = Object.entries(members).map(([name, member]) => [name, copyOf(member)] as const);
  return realm => {
    const made = new realm.world.Object() as Record<string, unknown>;
    for (const [name, item] of items) made[name] = item(realm);
    return made;
  };
}

/**
 * Calls a global of the target engine by name, so that what it builds belongs there. It fails if
 * that engine has no such unpacker yet.
 */
const unpack = (realm: Realm, name: string, ...values: unknown[]) => (realm.world[name] as Call)(...values);

/** A function of one engine that the other can only ask to have called. */
function functionCopy(home: Realm, run: unknown, name: unknown): Copy {
  const copy: Copy = once(realm => {
    if (realm.kind === home.kind) return run;
    const holder = unpack(realm, '__remoteFunctionUnpacker', name) as object;
    // Makes the holder itself a reference. When the surface passes it back, as in `scheduleOnRN`,
    // `copyOf` finds the same copy, which yields the original function at home.
    copies.set(holder, copy);
    return holder;
  });
  return copy;
}

function crash(error: unknown): void {
  const {stack, message} = error as Error;
  host.report(`A function on the surface failed: ${stack ?? message}`);
}

/** Runs something in the surface's engine, and then what it left for the end of its turn. */
function onSurface<Result>(run: () => Result): Result {
  try {
    return run();
  } finally {
    // Stands in `finally` so that work queued before a failure still runs. The result is settled
    // by then, so the queued work can't replace it. Without a queue in that engine nothing
    // happens.
    (surface.world.__callMicrotasks as Call | undefined)?.();
  }
}

const realmOf = (id: number) => (id === app.kind ? app : surface);
const later = (realm: Realm, run: () => unknown) =>
  void setTimeout(() => {
    try {
      if (realm === surface) onSurface(run);
      else run();
    } catch (error) {
      // An error of the app's is thrown on and surfaces like any uncaught one of its own. One from
      // the surface is reported instead, as nobody there would catch it.
      if (realm === app) throw error;
      crash(error);
    }
  }, 0);

/**
 * The current value of a synchronizable. The references to it in both engines lead to one cell, so
 * a write replaces the copy for both.
 */
interface Cell {
  copy: Copy;
}
const cells = new WeakMap<object, Cell>();

/**
 * Builds the package's native module for one engine. `here` is the caller's side: references are
 * made in it, and results of synchronous calls are read in it.
 */
function moduleFor(here: Realm) {
  const plain = (value: unknown) => refer(here, () => value);
  const runIn = (realm: Realm, worklet: unknown) => {
    const run = copyOf(worklet)(realm) as Call;
    // What comes back is copied already.
    return copyOf(realm === surface ? onSurface(run) : run())(here);
  };
  return {
    // Steps by three and runs the first of each group: of six texts, those at 0 and 3. They are
    // evaluated in the surface's engine whichever side calls.
    loadUnpackers(...texts: string[]) {
      // Each comes as its code, its place and its source map.
      for (let place = 0; place < texts.length; place += 3) surface.world.eval(`(${texts[place]})();`);
    },
    createSerializableString: plain,
    createSerializableNumber: plain,
    createSerializableBoolean: plain,
    createSerializableBigInt: plain,
    createSerializableNull: () => plain(null),
    createSerializableUndefined: () => plain(undefined),
    createSerializableHostObject: plain,
    // With `isKept` the copy goes through `once`. Without it each reading makes a new array, so a
    // change made to one isn't seen in the next.
    createSerializableArray: (list: unknown[], isKept: boolean) =>
      refer(here, isKept ? once(listCopy(list)) : listCopy(list)),
    createSerializableObject: (members: object, isKept: boolean, source: unknown) =>
      refer(here, isKept ? once(objectCopy(members, source)) : objectCopy(members, source)),
    createSerializableTurboModuleLike: (members: object, prototype: object) =>
      refer(here, realm => Object.setPrototypeOf(objectCopy(members)(realm), prototype) as object),
    // Keys and values come as two lists that belong together by place: ['a', 'b'] and [1, 2] give
    // a map from a to 1 and from b to 2.
    createSerializableMap: (keys: unknown[], values: unknown[]) => {
      const [allKeys, allValues] = [listCopy(keys), listCopy(values)];
      return refer(here, realm => {
        const list = allValues(realm) as unknown[];
        return new realm.world.Map((allKeys(realm) as unknown[]).map((key, place) => [key, list[place]]));
      });
    },
    createSerializableSet: (values: unknown[]) => {
      const all = listCopy(values);
      return refer(here, realm => new realm.world.Set(all(realm) as unknown[]));
    },
    createSerializableRegExp: (source: string, flags: string) =>
      refer(here, ({world}) => new world.RegExp(source, flags)),
    // Name and stack are written over those of the new error, whose own stack would point here and
    // not to where the failure began.
    createSerializableError: (name: string, message: string, stack = '') =>
      refer(here, ({world}) => Object.assign(new world.Error(message), {name, stack})),
    createSerializableInitializer(members: object) {
      const read = objectCopy(members);
      return refer(
        here,
        once(realm => unpack(realm, '__valueUnpacker', read(realm), 'Handle')),
      );
    },
    createSerializableWorklet(members: object) {
      const read = objectCopy(members);
      return refer(
        here,
        once(realm => unpack(realm, '__valueUnpacker', read(realm), 'Worklet')),
      );
    },
    createSerializableNonWorkletFunction(run: unknown, name: unknown) {
      return refer(here, functionCopy(here, run, name));
    },
    // An object with `__workletHash` is a function in parts and has to be unpacked into one;
    // anything else is copied as a plain object.
    createSerializableLEGACY: (members: object, source: unknown) =>
      '__workletHash' in members
        ? refer(here, realm => unpack(realm, '__valueUnpacker', objectCopy(members)(realm), 'Worklet'))
        : refer(here, objectCopy(members, source)),
    createCustomSerializable: (data: unknown, type: number) =>
      refer(here, realm => unpack(realm, '__customSerializableUnpacker', copyOf(data)(realm), type)),
    // `type` is the place in the surface's registry under which the three functions are stored,
    // and the number that `createCustomSerializable` hands to the unpacker later.
    registerCustomSerializable(determine: unknown, pack: unknown, unpackValue: unknown, type: number) {
      const [first, second, third] = [determine, pack, unpackValue].map(worklet => copyOf(worklet)(surface));
      (surface.world.__customSerializationRegistry as object[])[type] = {determine: first, pack: second, unpack: third};
    },
    // A shareable lives in one engine, its home, and the other gets a guest that refers to it.
    // `first` is asked with `home` itself, so that `once` finds the same key and there is a single
    // host; a second one would hold a state of its own.
    createShareable(homeId: number, initial: unknown, _isAtOnce: boolean, atHome: unknown, away: unknown) {
      const home = realmOf(homeId);
      const first = once(realm =>
        unpack(realm, '__shareableHostUnpacker', copyOf(initial)(realm), copyOf(atHome)(realm)),
      );
      const copy: Copy = realm => {
        if (realm.kind === home.kind) return first(home);
        return unpack(realm, '__shareableGuestUnpacker', homeId, refer(realm, copy), copyOf(away)(realm));
      };
      return refer(here, copy);
    },
    // The list is looked up at once but read on the surface's turn. Its functions run in order
    // within that one turn, so a failure in one skips those after it.
    scheduleOnUI(list: unknown) {
      const worklets = copyOf(list);
      later(surface, () => (worklets(surface) as Call[]).forEach(run => run()));
    },
    // `values` may be undefined, in which case the function is called without arguments.
    scheduleOnRN(run: object, values: unknown) {
      const wanted = copyOf(run);
      const read = copyOf(values);
      later(app, () => (wanted(app) as Call)(...((read(app) as unknown[] | undefined) ?? [])));
    },
    scheduleOnRuntimeWithId: (id: number, worklet: unknown) =>
      later(realmOf(id), () => (copyOf(worklet)(realmOf(id)) as Call)()),
    runOnUISync: (worklet: unknown) => runIn(surface, worklet),
    runOnRuntimeSyncWithId: (id: number, worklet: unknown) => runIn(realmOf(id), worklet),
    handlePromise(settle: object, value: unknown) {
      later(app, () => (copyOf(settle)(app) as Call)(copyOf(value)(app)));
    },
    reportFatalErrorOnJS: (message: string) => host.report(message),
    getStaticFeatureFlag: () => false,
    setDynamicFeatureFlag() {},
    // Each engine's reference is entered in `cells` with the same cell, since the getters and the
    // setter find the value by the reference they are given.
    createSynchronizable(initial: unknown) {
      const cell = {copy: copyOf(initial)};
      const copy: Copy = once(realm => {
        const reference = refer(realm, copy);
        cells.set(reference, cell);
        return unpack(realm, '__synchronizableUnpacker', reference);
      });
      const reference = refer(here, copy);
      cells.set(reference, cell);
      return reference;
    },
    // Both getters may read alike, and the locks may do nothing, because the two engines take
    // turns on one thread and no write can fall into the middle of a read.
    synchronizableGetDirty: (reference: object) => cells.get(reference)?.copy(here),
    synchronizableGetBlocking: (reference: object) => cells.get(reference)?.copy(here),
    synchronizableSetBlocking(reference: object, value: unknown) {
      const cell = cells.get(reference);
      if (cell) cell.copy = copyOf(value);
    },
    synchronizableLock() {},
    synchronizableUnlock() {},
    getUIRuntimeHolder: () => ({}),
    getUISchedulerHolder: () => ({}),
  };
}

const surfaceModule = moduleFor(surface);

export function installWorklets(): void {
  removeLacking(surface.world);
  Object.assign(surface.world, {
    global: surface.world,
    __DEV__: false,
    _WORKLET: true,
    __RUNTIME_KIND: surface.kind,
    __RUNTIME_NAME: 'UI',
    __workletsModuleProxy: surfaceModule,
    performance: {now: host.now},
    // A frame comes after 16 milliseconds, about 60 a second, and gets the time at which it runs,
    // not the time at which it was asked for.
    __nativeRequestAnimationFrame: (run: Call) =>
      void setTimeout(() => {
        try {
          run(host.now());
        } catch (error) {
          crash(error);
        }
      }, 16),
    _log: (value: unknown) => host.log('log', String(value)),
    _toString: String,
    // The surface passes an id and not the function, which it finds again itself in
    // `__runTimeoutCallback`.
    _scheduleTimeoutCallback: (delay: number, id: number) =>
      void setTimeout(() => onSurface(() => (surface.world.__runTimeoutCallback as Call)(id)), delay),
    _createSerializableString: surfaceModule.createSerializableString,
    _createSerializableNumber: surfaceModule.createSerializableNumber,
    _createSerializableBoolean: surfaceModule.createSerializableBoolean,
    _createSerializableBigInt: surfaceModule.createSerializableBigInt,
    _createSerializableNull: surfaceModule.createSerializableNull,
    _createSerializableUndefined: surfaceModule.createSerializableUndefined,
    _createSerializableHostObject: surfaceModule.createSerializableHostObject,
    _createSerializableArray: (list: unknown[]) => surfaceModule.createSerializableArray(list, false),
    _createSerializableObject: surfaceModule.createSerializableObject,
    _createSerializableWorklet: surfaceModule.createSerializableWorklet,
    _createSerializableInitializer: surfaceModule.createSerializableInitializer,
    _createSerializableSynchronizable: (reference: object) => refer(surface, copyOf(reference)),
  });
  Object.assign(app.world, {_WORKLET: false, __workletsModuleProxy: moduleFor(app)});
}

interface Listener {
  run: Call;
  event: string;
  tag: number;
}
const listeners = new Map<number, Listener>();
let lastListener = 0;

/** Tells a view's event to the functions on the surface that wait for it. */
export function sendToSurface(view: Drawn, event: string, values: Props): void {
  // Event and tag must both match. A listener that is removed after this loop still gets the
  // event, as its call is scheduled already.
  for (const {run, ...wanted} of listeners.values()) {
    if (wanted.event !== event || wanted.tag !== view.tag) continue;
    const copy = Object.assign(new surface.world.Object(), values, {eventName: event});
    later(surface, () => run(host.now(), copy));
  }
}

// The renderer's "topScroll" becomes "onScroll", the form in which listeners are compared. Names
// without "top" in front stay as they are.
onEvent((view, type, event) => sendToSurface(view, type.replace(/^top/, 'on'), event));

/** The animations' package, which draws from the surface. */
export function installReanimated(): boolean {
  Object.assign(surface.world, {
    // The wrapper is the very view that the renderer made, because `objectCopy` passes views
    // through. The changes go to `animate`, past the renderer, and show up in `propsOf`.
    _updateProps(changes: {shadowNodeWrapper: Drawn; updates: Props}[]) {
      for (const {shadowNodeWrapper, updates} of changes) animate(shadowNodeWrapper, updates);
    },
    _measure: (view: Drawn) => ({x: 0, y: 0, pageX: 0, pageY: 0, ...sizeOf(view)}),
    _dispatchCommand() {},
    _getAnimationTimestamp: host.now,
    _notifyAboutProgress() {},
    _notifyAboutEnd() {},
    _setGestureState() {},
    // Reads what the renderer gave the view, without what animations have changed since.
    _obtainProp: (view: Drawn, name: string) => view.props[name],
    _maybeFlushUIUpdatesQueue() {},
  });
  Object.assign(app.world, {
    _REANIMATED_IS_REDUCED_MOTION: false,
    __reanimatedModuleProxy: {
      // The function is read for the surface right away, so a bad reference throws here. Ids start
      // at 1 and are what `unregisterEventHandler` takes.
      registerEventHandler(worklet: unknown, event: string, tag: number) {
        listeners.set(++lastListener, {run: copyOf(worklet)(surface) as Call, event, tag});
        return lastListener;
      },
      unregisterEventHandler: (id: number) => void listeners.delete(id),
      getViewProp: async (view: Drawn, name: string) => view.props[name],
      getStaticFeatureFlag: (name: string) => name === 'USE_SYNCHRONIZABLE_FOR_MUTABLES',
      setDynamicFeatureFlag() {},
      subscribeForKeyboardEvents: () => 1,
      unsubscribeFromKeyboardEvents() {},
      configureLayoutAnimationBatch() {},
      setShouldAnimateExitingForTag() {},
      setViewStyle() {},
      markNodeAsRemovable() {},
      unmarkNodeAsRemovable() {},
      getSettledUpdates: () => [],
    },
  });
  return true;
}
