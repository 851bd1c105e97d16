import {type Host} from './host.types';

type Call = (...values: unknown[]) => unknown;

/** Makes a value of the machine one of this world, whose lists and errors are of its own classes. */
function adopt(value: unknown): unknown {
  if (typeof value !== 'object' || value === null) return value;
  if (Array.isArray(value)) return Array.from(value, adopt);
  if (ArrayBuffer.isView(value)) return Uint8Array.from(value as Uint8Array);
  if ('then' in value) {
    const answer = value as Promise<unknown>;
    return new Promise((resolve, reject) => {
      // The timers end with the run of the app, which no answer reaches after that.
      answer.then(
        result => setTimeout(() => resolve(adopt(result)), 0),
        error => setTimeout(() => reject(new Error(String((error as Error).message))), 0),
      );
    });
  }
  return Object.fromEntries(Object.entries(value).map(([key, member]) => [key, adopt(member)]));
}

const guarded =
  (run: Call): Call =>
  (...values) => {
    try {
      return adopt(run(...values));
    } catch (error) {
      throw new Error(String((error as Error).message));
    }
  };

const world = globalThis as unknown as {machine?: Host};

export const host = Object.fromEntries(
  Object.entries(world.machine ?? {}).map(([name, member]) => [
    name,
    typeof member === 'function' ? guarded(member as Call) : adopt(member),
  ]),
) as unknown as Host;

// The app finds no way out of its world.
delete world.machine;
