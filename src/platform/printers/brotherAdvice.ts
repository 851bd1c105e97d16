/*
 * Collects warnings about the chosen Brother printer from its model, its roll and the way it is
 * connected. An unknown model ends the search with a single warning, and an empty one with none.
 */
import {type PrinterSettings} from '../printer.types';
import {brotherModel} from './brotherModels';
import {brotherPaper} from './brotherPaper';
import {customRollOf} from './usualRoll';

const UNSURE_ROLLS = ['DieCutW62H60', 'DieCutW62H75'];

/** What the staff should know about the chosen printer before the first person waits for a badge. */
export function brotherAdvice(settings: PrinterSettings): string[] {
  const {brothermodel = '', brotherroll = '', connectViaUSB, ip = '', customroll} = settings;
  const model = brotherModel(brothermodel);
  if (!model) return brothermodel ? [`The kiosk does not know the model ${brothermodel}`] : [];
  const advice = model.advice ? [model.advice] : [];
  // PJ never has its roll checked, QL and PT only once one is chosen, and RJ and TD always,
  // because their paper comes from the custom roll.
  const hasRoll = model.series !== 'QL' && model.series !== 'PT' ? model.series !== 'PJ' : Boolean(brotherroll);
  const paper = hasRoll ? brotherPaper(model, brotherroll, customRollOf(customroll)) : undefined;
  // A text in place of a paper is the reason why this roll can't be used.
  if (typeof paper === 'string') advice.push(paper);
  if (UNSURE_ROLLS.includes(brotherroll) && model.series === 'QL') {
    advice.push('The length of this roll’s labels is not certain: print a badge before the event.');
  }
  if (model.series === 'RJ' || model.name.startsWith('TD-4')) {
    advice.push('If the printer refuses a roll described here, set the roll up in the printer itself.');
  }
  // By radio it answers, and those addresses have colons.
  if (!connectViaUSB && !ip.includes(':')) {
    advice.push('Over the network this printer doesn’t say when its labels run out. By USB it does.');
  }
  return advice;
}
