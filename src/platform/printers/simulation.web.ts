import {keyValueStore} from '../keyValueStore';
import {type PrintAnswer} from '../printer.types';

export interface Simulation {
  hasBuiltInPrinter: boolean;
  isOnline: boolean;
  /** "YES" or the text of a failure. */
  answer: PrintAnswer;
  /** How many are left on the roll. */
  labels: number;
  /** Milliseconds that a label takes. */
  delay: number;
}

const usual: Simulation = {hasBuiltInPrinter: false, isOnline: true, answer: 'YES', labels: 500, delay: 800};

/** How the browser's printers behave; set on the tray of printed labels. */
export function readSimulation(): Simulation {
  return {...usual, ...JSON.parse(keyValueStore.get('simulatedPrinter') ?? '{}')};
}

export function changeSimulation(changes: Partial<Simulation>): void {
  keyValueStore.set('simulatedPrinter', JSON.stringify({...readSimulation(), ...changes}));
}
