import TcpSocket from 'react-native-tcp-socket';

import {type Question, SilentPrinter} from './printerLine';

const LONGEST_SENDING = 30_000;

interface Exchange extends Question {
  address: string;
  port: number;
}

/** Sends data over a connection of its own and gives the printer's answer. */
export function exchange({address, port, data, timeout, isWhole}: Exchange): Promise<string> {
  return new Promise((resolve, reject) => {
    let answer = '';
    let isSent = !data;
    let timer: ReturnType<typeof setTimeout>;
    const limit = (milliseconds: number, action: () => void) => {
      clearTimeout(timer);
      timer = setTimeout(action, milliseconds);
    };
    const finish = () => {
      clearTimeout(timer);
      socket.destroy();
      resolve(answer);
    };
    const fail = (error: Error) => {
      clearTimeout(timer);
      socket.destroy();
      reject(error);
    };
    // The phone opens only two connections at a time: one to a device that is gone would block it for minutes.
    const socket = TcpSocket.createConnection({host: address, port, connectTimeout: timeout}, () => {
      if (!data) {
        finish();
        return;
      }
      limit(LONGEST_SENDING, () => fail(new Error('The printer takes no data')));
      socket.write(data, undefined, error => {
        if (error) return fail(error);
        isSent = true;
        if (isWhole) {
          limit(timeout, () => fail(new SilentPrinter()));
        } else {
          // Closing at once could throw away what the printer has not read yet.
          limit(timeout, finish);
          socket.end();
        }
      });
    });
    limit(timeout, () => fail(new SilentPrinter()));
    // The phone's sockets give no more of an error than its text.
    socket.on('error', (error: unknown) => fail(error instanceof Error ? error : new Error(String(error))));
    socket.on('close', () => (isSent && !isWhole ? finish() : fail(new Error('The printer has ended the connection'))));
    socket.on('data', part => {
      answer += String(part);
      if (isWhole?.(answer)) finish();
    });
  });
}
