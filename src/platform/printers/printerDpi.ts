import {type PrinterSettings} from '../printer.types';
import {brotherModel} from './brotherModels';

const USUAL = 203;

/** Dots per inch of the chosen printer: the staff sets them for one maker, and the other's models each have their own. */
export function printerDpi({type, brothermodel = '', dpi}: PrinterSettings & {dpi?: number}): number {
  return (type?.toLowerCase() === 'brother' && brotherModel(brothermodel)?.dpi) || dpi || USUAL;
}
