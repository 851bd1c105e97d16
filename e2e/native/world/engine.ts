import {host} from './host';

/*
 * The phone's engine is not the one of this machine. What it lacks goes away here, so that the app fails by it as it
 * would on a phone.
 */

const lackingIn = (world: typeof globalThis): [owner: object, ...names: string[]][] => [
  [world, 'FinalizationRegistry', 'Atomics', 'SharedArrayBuffer', 'WebAssembly', 'Iterator', 'structuredClone'],
  [world.Array, 'fromAsync'],
  [world.Array.prototype, 'toSorted', 'toReversed', 'toSpliced', 'with'],
  [world.Object, 'groupBy'],
  [world.Map, 'groupBy'],
  [world.Promise, 'withResolvers', 'try'],
  [world.String.prototype, 'isWellFormed', 'toWellFormed'],
  [world.Set.prototype, 'union', 'intersection', 'difference', 'symmetricDifference'],
  [world.Set.prototype, 'isSubsetOf', 'isSupersetOf', 'isDisjointFrom'],
  [
    Object.getPrototypeOf(Object.getPrototypeOf(new world.Array()[Symbol.iterator]())) as object,
    ...['map', 'filter', 'take', 'drop', 'flatMap', 'reduce', 'toArray', 'forEach', 'some', 'every', 'find'],
  ],
  [world.Intl, 'PluralRules', 'RelativeTimeFormat', 'ListFormat', 'DisplayNames', 'Segmenter', 'Locale'],
];

export function removeLacking(world: typeof globalThis): void {
  for (const [owner, ...names] of lackingIn(world)) for (const name of names) Reflect.deleteProperty(owner, name);
}

/** The engine reads ISO dates and what it writes itself: "Jan 2, 2027" and "01/02/2027" are no dates there. */
const READABLE =
  /^([+-]\d{6}|\d{4})(-\d\d(-\d\d)?)?(T\d\d:\d\d|$)|^\w{3},? \d\d? \w{3} -?\d{4,6}|^\w{3} \w{3} \d\d -?\d{4,6}/;

const readable = (text: unknown) => (typeof text === 'string' && !READABLE.test(text) ? NaN : text);

function narrowDate() {
  const Full = Date;
  const Narrow = new Proxy(Full, {
    construct: (target, values: unknown[], caller: typeof Full) =>
      Reflect.construct(target, values.length === 1 ? [readable(values[0])] : values, caller) as object,
    get: (target, name) =>
      name === 'parse'
        ? (text: string) => target.parse(String(readable(text)))
        : (Reflect.get(target, name) as unknown),
  });
  Full.prototype.constructor = Narrow;
  globalThis.Date = Narrow;
}

export function setUpEngine(): void {
  removeLacking(globalThis);
  narrowDate();
  Object.assign(globalThis, {
    // React Native makes its console around this.
    nativeLoggingHook: (text: string, level: number) => host.log(['log', 'log', 'warn', 'error'][level] ?? 'log', text),
    nativePerformanceNow: host.now,
    requestAnimationFrame: (run: (time: number) => void) => setTimeout(() => run(host.now()), 16),
    cancelAnimationFrame: (id: number) => clearTimeout(id),
    // Without it React Native would bring a Promise of its own.
    HermesInternal: {
      hasPromise: () => true,
      enablePromiseRejectionTracker() {},
      getRuntimeProperties: () => ({}),
    },
  });
}
