type Listener<Payload> = (payload: Payload) => void;

/**
 * The app's event bus. Each name holds one listener per key, so that a screen that registers again replaces itself.
 * Listeners run inside the firing call, in the order in which their keys came. A payload of false, 0 or nothing reaches
 * them as the empty text.
 */
export class SKEvent {
  private readonly listeners = new Map<string, Map<string, Listener<never>>>();

  listen<Payload = unknown>(name: string, key: string, listener: Listener<Payload>): string | false {
    if (!name) return false;
    const held = this.listeners.get(name);
    if (held) held.set(key, listener);
    else this.listeners.set(name, new Map([[key, listener]]));
    return key;
  }

  on<Payload = unknown>(name: string, key: string, listener: Listener<Payload>): string | false {
    return this.listen(name, key, listener);
  }

  /** Like `listen`; the returned function removes this registration, but not a newer one under the same key. */
  subscribe<Payload = unknown>(name: string, key: string, listener: Listener<Payload>): () => void {
    this.listen(name, key, listener);
    return () => {
      if (this.listeners.get(name)?.get(key) === listener) this.remove(name, key);
    };
  }

  trigger(name: string, payload?: unknown): void {
    this.listeners.get(name)?.forEach(listener => listener((payload || '') as never));
  }

  triggerSpecific(name: string, key: string, payload?: unknown): void {
    this.listeners.get(name)?.get(key)?.((payload || '') as never);
  }

  remove(name: string, key: string): void {
    this.listeners.get(name)?.delete(key);
  }

  removeAll(name: string): void {
    this.listeners.get(name)?.clear();
    this.listeners.delete(name);
  }
}

export const Events = new SKEvent();
