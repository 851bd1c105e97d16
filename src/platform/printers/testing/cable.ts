/*
 * Plays the phone's native printer module with TCP sockets. Opening or connecting puts a line into
 * `open` under an id, and writing, reading and closing look it up there. Incoming bytes gather on
 * the line until a read takes them all.
 */
import {randomUUID} from 'node:crypto';
import {connect, type Socket} from 'node:net';

/** The printers on the phone's cable and radio: each is a port of this machine. */
export const attached: {id: string; name: string; maker: string; port: number}[] = [];

const open = new Map<string, {socket: Socket; received: Buffer; isClosed: boolean}>();

/** Expo hands over errors in this form. */
const failure = (reason: string) =>
  new Error(`Call to function 'LabelPrinters' has been rejected.\n→ Caused by: java.io.IOException: ${reason}`);

/**
 * Called within promises and async methods, so an unknown or closed id reaches the caller as a
 * rejection.
 */
const lineOf = (id: string) => {
  const line = open.get(id);
  if (!line) throw failure(`${id} is not open`);
  return line;
};

async function openLine(id: string, port: number, address = '127.0.0.1') {
  const socket = connect(port, address);
  const line = {socket, received: Buffer.alloc(0), isClosed: false};
  socket.on('data', part => (line.received = Buffer.concat([line.received, part])));
  socket.on('close', () => (line.isClosed = true));
  // The error listener stays after connecting. A later error then rejects a settled promise, which
  // does nothing, instead of ending the process as an unhandled event.
  await new Promise<void>((resolve, reject) =>
    socket.once('connect', resolve).on('error', error => reject(failure(error.message))),
  );
  open.set(id, line);
  return id;
}

/** Stands for the phone's lines to printers. */
export const cable = {
  list: async () => attached.map(({id, name, maker}) => ({id, name, maker})),
  // An unknown id falls back to port 1, where a refused connection is expected.
  open: (id: string) => openLine(id, attached.find(printer => printer.id === id)?.port ?? 1),
  connect: (address: string, port: number) => openLine(randomUUID(), port, address),
  write: (id: string, base64: string) =>
    new Promise<void>(resolve => lineOf(id).socket.write(Buffer.from(base64, 'base64'), () => resolve())),
  async read(id: string, timeout: number) {
    const line = lineOf(id);
    // Bytes that have arrived are handed over even if the printer has hung up since; only an empty
    // line reports the end. When time runs out the text is empty.
    for (const end = Date.now() + timeout; !line.received.length && Date.now() < end;) {
      if (line.isClosed) throw failure('The printer has ended the connection');
      await new Promise(resolve => setTimeout(resolve, 5));
    }
    const text = line.received.toString('base64');
    line.received = Buffer.alloc(0);
    return text;
  },
  async close(id: string) {
    lineOf(id).socket.end();
    open.delete(id);
  },
};

/** The app has ended. */
export function closeLines(): void {
  open.forEach(({socket}) => socket.destroy());
  open.clear();
}
