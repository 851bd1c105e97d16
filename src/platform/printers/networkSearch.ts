import {fetch as fetchNetwork} from '@react-native-community/netinfo';

import {exchange} from './connection';

/** The phone opens no more connections at a time; any further one would only wait until its time is over. */
const AT_ONCE = 2;
/** Most addresses belong to nobody: a device of the same network takes a connection at once or not at all. */
const KNOCK_TIMEOUT = 250;
const ANSWER_TIMEOUT = 1500;

/** How a maker's printers are asked for their model. */
interface ModelQuestion {
  port: number;
  question: string;
  model: RegExp;
}

async function ownAddress(): Promise<string | undefined> {
  const {details} = await fetchNetwork();
  return details && 'ipAddress' in details && typeof details.ipAddress === 'string' ? details.ipAddress : undefined;
}

async function askModel(address: string, {port, question, model}: ModelQuestion): Promise<string | undefined> {
  try {
    await exchange({address, port, timeout: KNOCK_TIMEOUT});
    const isWhole = (text: string) => model.test(text);
    const answer = await exchange({address, port, data: question, timeout: ANSWER_TIMEOUT, isWhole});
    return model.exec(answer)?.[1];
  } catch {
    return undefined;
  }
}

/** Asks every address of the device's own network and gives the answers as "model|address". */
export async function searchNetwork(question: ModelQuestion): Promise<string[]> {
  const network = /^(\d+\.\d+\.\d+\.)\d+$/.exec((await ownAddress()) ?? '')?.[1];
  if (!network) return [];
  const waiting = Array.from({length: 254}, (_, index) => `${network}${index + 1}`);
  const found: string[] = [];
  const askNext = async (): Promise<void> => {
    for (let address = waiting.shift(); address; address = waiting.shift()) {
      const model = await askModel(address, question);
      if (model) found.push(`${model}|${address}`);
    }
  };
  await Promise.all(Array.from({length: AT_ONCE}, askNext));
  return found;
}
