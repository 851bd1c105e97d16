import {crashReports} from '@/platform/crashReports';
import {type EventPayloads} from './EventNames';

type Listener<Payload> = (payload: Payload) => void;

type Given<Payload> = undefined extends Payload ? [payload?: Payload] : [payload: Payload];

/**
 * The app's event bus. Each name holds one listener per key, so that a screen that registers again replaces itself.
 * Listeners run inside the firing call, in the order in which their keys came. One that throws stops neither the others
 * nor the caller.
 */
export class SKEvent<Payloads extends object = EventPayloads> {
  private readonly listeners = new Map<keyof Payloads, Map<string, Listener<never>>>();

  listen<Name extends keyof Payloads>(name: Name, key: string, listener: Listener<Payloads[Name]>): string | false {
    if (!name) return false;
    const held = this.listeners.get(name);
    if (held) held.set(key, listener);
    else this.listeners.set(name, new Map([[key, listener]]));
    return key;
  }

  on<Name extends keyof Payloads>(name: Name, key: string, listener: Listener<Payloads[Name]>): string | false {
    return this.listen(name, key, listener);
  }

  /** Like `listen`; the returned function removes this registration, but not a newer one under the same key. */
  subscribe<Name extends keyof Payloads>(name: Name, key: string, listener: Listener<Payloads[Name]>): () => void {
    this.listen(name, key, listener);
    return () => {
      if (this.listeners.get(name)?.get(key) === listener) this.remove(name, key);
    };
  }

  trigger<Name extends keyof Payloads>(name: Name, ...[payload]: Given<Payloads[Name]>): void {
    this.listeners.get(name)?.forEach(listener => {
      try {
        listener(payload as never);
      } catch (error) {
        crashReports.record(`A listener of ${String(name)} failed`, String(error));
      }
    });
  }

  triggerSpecific<Name extends keyof Payloads>(name: Name, key: string, ...[payload]: Given<Payloads[Name]>): void {
    this.listeners.get(name)?.get(key)?.(payload as never);
  }

  remove(name: keyof Payloads, key: string): void {
    this.listeners.get(name)?.delete(key);
  }

  removeAll(name: keyof Payloads): void {
    this.listeners.get(name)?.clear();
    this.listeners.delete(name);
  }
}

export const Events = new SKEvent();
