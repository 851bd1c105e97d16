/**
 * Keeps listeners by event name and calls them within `emit` itself, passing its values on. The
 * module and object classes inherit this unchanged, and `strict` builds on `SharedObject` where a
 * class has no implementation of its own.
 */
type Listener = (...values: unknown[]) => void;

/** Expo's own classes, of which its modules and their objects are made. */
export class EventEmitter {
  #listeners = new Map<string, Set<Listener>>();

  addListener(name: string, listener: Listener) {
    // A set holds a listener that is added twice just once, so one removal ends it.
    this.#listeners.set(name, (this.#listeners.get(name) ?? new Set()).add(listener));
    return {remove: () => this.removeListener(name, listener)};
  }
  removeListener(name: string, listener: Listener) {
    this.#listeners.get(name)?.delete(listener);
  }
  removeAllListeners(name: string) {
    this.#listeners.delete(name);
  }
  emit(name: string, ...values: unknown[]) {
    this.#listeners.get(name)?.forEach(listener => listener(...values));
  }
  listenerCount(name: string) {
    return this.#listeners.get(name)?.size ?? 0;
  }
}

export class NativeModule extends EventEmitter {}

export class SharedObject extends EventEmitter {
  release() {}
}

export class SharedRef extends SharedObject {}
