import {type AddressInfo, createServer, type Socket} from 'node:net';

import {type PrintedPage, readBrotherJob, type RollInside, WrongRoll} from './readBrotherJob';
import {readZebraLabel} from './readZebraLabel';

interface Behaviour {
  labels: number;
  /** Milliseconds before each answer. */
  delay: number;
  /** Hangs up after so many bytes. */
  breaksAfter: number;
}

const usual: Behaviour = {labels: 100, delay: 0, breaksAfter: Infinity};

/** Reads what comes and says what goes back; nothing while a message is not whole. */
type Language<Label> = (received: Buffer, print: (label: Label) => void, behaviour: Behaviour) => Buffer | undefined;

/** A printer that listens on this machine, and forgets nothing that it has printed. */
export async function startPrinter<Label>(language: Language<Label>) {
  const behaviour = {...usual};
  const printed: Label[] = [];
  const errors: unknown[] = [];
  const connections = new Set<Socket>();
  const server = createServer(socket => {
    connections.add(socket);
    let received = Buffer.alloc(0);
    socket.on('error', () => undefined);
    socket.on('data', part => {
      received = Buffer.concat([received, part]);
      if (received.length > behaviour.breaksAfter) return void socket.destroy();
      try {
        const answer = language(received, label => printed.push(label), behaviour);
        if (!answer) return;
        received = Buffer.alloc(0);
        setTimeout(() => socket.write(answer), behaviour.delay);
      } catch (error) {
        errors.push(error);
        socket.destroy();
      }
    });
  });
  await new Promise<void>(resolve => server.listen(0, '127.0.0.1', resolve));
  return {
    port: (server.address() as AddressInfo).port,
    printed,
    /** Whatever the printer did not understand. */
    errors,
    behave: (changes: Partial<Behaviour>) => Object.assign(behaviour, usual, changes),
    stop() {
      connections.forEach(socket => socket.destroy());
      return new Promise(resolve => server.close(resolve));
    },
  };
}

const nothing = Buffer.alloc(0);

export const zebra: Language<string[]> = (received, print, behaviour) => {
  const text = received.toString('latin1');
  const label = text.replace(/~HS$/, '');
  if (label && !label.endsWith('^XZ')) return undefined;
  if (label) {
    print(readZebraLabel(label));
    behaviour.labels--;
  }
  if (label !== text) {
    const paperOut = behaviour.labels ? 0 : 1;
    return Buffer.from(
      `\u0002030,${paperOut},0,1218,000,0,0,0,000,0,0,0\u0003\r\n` +
        '\u0002000,0,0,0,0,2,4,0,00000000,1,000\u0003\r\n\u00021234,0\u0003\r\n',
      'latin1',
    );
  }
  return nothing;
};

function report(kind: number, problem = 0, other = 0): Buffer {
  const bytes = Buffer.alloc(32);
  bytes.set([0x80, 0x20, 0x42]);
  bytes[8] = problem;
  bytes[9] = other;
  bytes[18] = kind;
  return bytes;
}

const ASKS = Buffer.from([0x1b, 0x69, 0x53]);

/** In a network these printers only listen; by cable and radio they answer. */
export const brother =
  (rowBytes: number, inside: RollInside, answers = true): Language<PrintedPage> =>
  (received, print, behaviour) => {
    const isEmpty = !behaviour.labels;
    if (received.subarray(-3).equals(ASKS)) return report(0, isEmpty ? 2 : 0);
    // Only the last byte of a badge is followed by nothing.
    if (received.at(-1) !== 0x1a) return undefined;
    try {
      print(readBrotherJob(received, rowBytes, inside));
    } catch (error) {
      if (error instanceof WrongRoll) return answers ? report(2, 0, 1) : nothing;
      if (String(error).includes('too early')) return undefined;
      throw error;
    }
    behaviour.labels--;
    return answers ? Buffer.concat([report(6), report(1)]) : nothing;
  };
