import {fetch as fetchNetwork} from '@react-native-community/netinfo';

import {exchange} from './connection';

const AT_ONCE = 32;
const TIMEOUT = 700;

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
    const answer = await exchange({address, port, data: question, timeout: TIMEOUT, isWhole: text => model.test(text)});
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
