import {connect, type Socket} from 'node:net';

/** Stands for the phone's cables and radio: each printer is a port of this machine. */
export const attached: {id: string; name: string; maker: string; port: number}[] = [];

const open = new Map<string, {socket: Socket; received: Buffer; isClosed: boolean}>();

const lineOf = (id: string) => {
  const line = open.get(id);
  if (!line) throw new Error(`${id} is not open`);
  return line;
};

export const cable = {
  list: async () => attached.map(({id, name, maker}) => ({id, name, maker})),
  async open(id: string) {
    const socket = connect(attached.find(printer => printer.id === id)?.port ?? 1, '127.0.0.1');
    const line = {socket, received: Buffer.alloc(0), isClosed: false};
    socket.on('data', part => (line.received = Buffer.concat([line.received, part])));
    socket.on('close', () => (line.isClosed = true));
    await new Promise<void>((resolve, reject) => socket.once('connect', resolve).on('error', reject));
    open.set(id, line);
  },
  write: (id: string, base64: string) =>
    new Promise<void>(resolve => lineOf(id).socket.write(Buffer.from(base64, 'base64'), () => resolve())),
  async read(id: string, timeout: number) {
    const line = lineOf(id);
    for (const end = Date.now() + timeout; !line.received.length && Date.now() < end;) {
      if (line.isClosed) throw new Error('The connection has ended');
      await new Promise(resolve => setTimeout(resolve, 5));
    }
    const text = line.received.toString('base64');
    line.received = Buffer.alloc(0);
    return text;
  },
  async close(id: string) {
    lineOf(id).socket.destroy();
    open.delete(id);
  },
};
