type Emitter = {emit(name: string, ...values: unknown[]): void};

const callable = new Map<string, () => unknown>();

/** React Native hands over the objects that the native side calls. */
export function registerCallable(name: string, make: () => unknown): void {
  let module: unknown;
  callable.set(name, () => (module ??= make()));
}

/** Tells the app that something happened, as the native side of React Native does. */
export function emit(name: string, ...values: unknown[]): void {
  (callable.get('RCTDeviceEventEmitter')?.() as Emitter | undefined)?.emit(name, ...values);
}
