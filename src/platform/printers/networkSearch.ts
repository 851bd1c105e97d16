import {fetch as fetchNetwork} from '@react-native-community/netinfo';

import {networkLine} from './directPrinters';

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
    const line = networkLine(address, port);
    await line({timeout: KNOCK_TIMEOUT});
    const answer = await line({data: question, timeout: ANSWER_TIMEOUT, isWhole: text => model.test(text)});
    return model.exec(answer)?.[1];
  } catch {
    return undefined;
  }
}

/** Asks every address of the device's own network and gives the answers as "model|address". */
export async function searchNetwork(question: ModelQuestion): Promise<string[]> {
  const network = /^(\d+\.\d+\.\d+\.)\d+$/.exec((await ownAddress()) ?? '')?.[1];
  if (!network) return [];
  const addresses = Array.from({length: 254}, (_, index) => `${network}${index + 1}`);
  const models = await Promise.all(addresses.map(address => askModel(address, question)));
  return addresses.flatMap((address, index) => (models[index] ? [`${models[index]}|${address}`] : []));
}
